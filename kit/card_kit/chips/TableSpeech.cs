namespace VELTO_KIT;

/// <summary>A saying that comes and goes by itself. The node stands on the tip of the tail, at whoever speaks.</summary>
public sealed class TableSpeech : Node
{
    const float TailLength = 16, LeaveSeconds = .18f;

    readonly Speech speech;
    readonly Vector2 away;

    /// <param name="away">From the speaker to the words: one step along an axis, y up.</param>
    /// <param name="widest">Longer sayings take two lines.</param>
    public TableSpeech(Vector2 away, float textSize = 25, float widest = float.PositiveInfinity)
    {
        this.away = away;
        Active = false;
        speech = Add(new Speech { TextSize = textSize, Widest = widest });
    }

    /// <summary>What was said last.</summary>
    public string Text => speech.Text;

    /// <summary>A new saying takes the place of the old one, and has its full time. Without a time it stays.</summary>
    public void Say(string text, float? seconds = null, bool gold = false)
    {
        (speech.Text, speech.Gold) = (text, gold);
        speech.Position = away * (speech.BodySize / 2 + new Vector2(TailLength));
        speech.Tail = -speech.Position;

        this.KillTweens();
        (Opacity, Scale) = (1, Vector2.One);
        if (Active)
            this.Pop(.05f);
        else
            this.PopIn(.2f);
        if (seconds is { } rest)
            Hush(after: rest - LeaveSeconds);
    }

    public void Hush(float after = 0) => this.FadeTo(0, LeaveSeconds).SetDelay(after).OnComplete(() => Active = false);
}

namespace VavavuZido;

/// <summary>What a seat calls out, in a bubble that goes by itself: a challenge, or the call for the trump.</summary>
public sealed class SeatShouts : Node
{
    const float RestSeconds = 2.2f, LeaveSeconds = .18f;

    readonly Speech[] bubbles =
    [
        BubbleAt(316, 776, tail: new(-124, 0)),
        BubbleAt(1490, 520, tail: new(-6, 46)),
        BubbleAt(612, 66, tail: new(122, 0)),
        BubbleAt(110, 520, tail: new(6, 46)),
    ];

    public SeatShouts()
    {
        FillsParent = true;
        Children = bubbles;
    }

    public void Say(int seat, string words)
    {
        var bubble = bubbles[seat];
        bubble.KillTweens();
        bubble.Text = words;
        bubble.PopIn().OnComplete(() => bubble.ScaleTo(0, LeaveSeconds).SetDelay(RestSeconds).OnComplete(() => bubble.Active = false));
    }

    static Speech BubbleAt(float x, float y, Vector2 tail) =>
        new() { Place = Place.At(x, y), Size = new(200, 54), Gold = true, Tail = tail, Active = false };
}

namespace TicTacToe;

/// <summary>A face and a line that unroll over the board for a moment.</summary>
sealed class TTTFinishWindow : Node
{
    const float RollSeconds = .2f, HoldSeconds = 1.5f;

    readonly Picture notifierEmoji = new() { Size = new(140), Place = Place.Centre.Up(44) };
    readonly Label notifierMsgText = new("", TextStyle.OnCream(36)) { Place = Place.Centre.Down(74) };
    readonly Paper paper;

    public TTTFinishWindow()
    {
        FillsParent = true;
        Active = false;
        Add(new Veil());
        paper = Add(new Paper { Size = new(560, 300), Children = [notifierEmoji, notifierMsgText] });
    }

    /// <summary>Does nothing while it is shown.</summary>
    public void Show(Sprite? emoji, string message, Colour colour, Action? callback)
    {
        if (Active)
            return;

        notifierEmoji.Sprite = emoji;
        notifierEmoji.Tint = colour;
        notifierMsgText.Text = message;
        paper.Scale = new(1, 0);
        Active = true;
        this.Sequence()
            .Append(paper.ScaleYTo(1, RollSeconds))
            .AppendPause(HoldSeconds)
            .Append(paper.ScaleYTo(0, RollSeconds))
            .AppendCall(() => Active = false)
            .OnComplete(callback);
    }
}

/// <summary>What the finish window tells of: with <c>final</c> the series, else the round that <c>currTrnPIdx</c> won.</summary>
sealed record NotifyData(
    bool final, int currTrnPIdx, int[] playerScores,
    string drawTxt, string winTxt, string looseTxt,
    Sprite? drawSprt, Sprite? winSprt, Sprite? loseSprt);

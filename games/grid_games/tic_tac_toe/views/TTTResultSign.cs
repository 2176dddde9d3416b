namespace TicTacToe;

/// <summary>The banner that tells how a round or the series has ended.</summary>
sealed class TTTResultSign : Banner
{
    public TTTResultSign() : base("", Ramp.Gold) => Active = false;

    /// <summary>What follows a line break is the banner's second line.</summary>
    public void Show(string message, Ramp ramp)
    {
        string[] lines = message.Split('\n');
        Title = lines[0];
        Line = lines.ElementAtOrDefault(1) ?? "";
        Ramp = ramp;
        this.PopIn();
    }
}

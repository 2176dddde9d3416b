namespace ChessGame;

/// <summary>A rank's digit in the upper left corner of a square, or a file's letter in the lower right.</summary>
public sealed class ScaleScript : Node
{
    public string leftText = "", rightText = "";

    readonly TextStyle style;

    public ScaleScript(int square)
    {
        Position = Data.squarePositions[square];
        Size = new(Data.dxy);
        style = new TextStyle(17, ChessArt.IsDark(square) ? ChessArt.Light : ChessArt.Dark, FontWeight.ExtraBold);
    }

    protected override void Draw(Painter painter)
    {
        if (leftText != "")
            painter.Text(leftText, 10, 14, style);
        if (rightText != "")
            painter.Text(rightText, Size.X - 8, Size.Y - 17, style);
    }
}

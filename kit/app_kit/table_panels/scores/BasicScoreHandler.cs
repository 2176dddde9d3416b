/// <summary>One line of the score board: what it is, and the points of the seats. A table of three has no top seat.</summary>
public sealed class BasicScoreHandler : Node
{
    public const float Width = 688;

    const float CaptionWidth = 112, CellWidth = 132;

    static readonly Colour Unplayed = Colour.Hex(0xC9A26C);

    public readonly Label ClientScore, TopScore, LeftScore, RightScore;

    readonly Label caption = new("", TextStyle.Caption(20)) { Align = TextAlign.Left };
    readonly string gameWord;
    bool isStriped;

    public BasicScoreHandler(int seats = 4, float height = 64, string gameWord = "Game")
    {
        (this.gameWord, Size) = (gameWord, new(Width, height));
        caption.Box = new(18, 0, CaptionWidth, height - 2);
        (ClientScore, TopScore, LeftScore, RightScore) = (Cell(0, seats), Cell(1, seats), Cell(2, seats), Cell(3, seats));
        Children = [caption, ClientScore, TopScore, LeftScore, RightScore];
    }

    /// <summary>The game of the match that this line is for, from 1.</summary>
    public int Number
    {
        set => (caption.Text, isStriped) = ($"{gameWord} {value}", value % 2 == 1);
    }

    /// <summary>The middle of a seat's column, from the line's left end.</summary>
    public static float ColumnX(int column, int seats)
    {
        int place = Math.Max(0, column - (4 - seats));
        return CaptionWidth + (place + .5f) * (Width - CaptionWidth) / seats;
    }

    public static bool HasColumn(int column, int seats) => seats == 4 || column != 1;

    public void SetScores(string _cs, string _ts, string _ls, string _rs)
    {
        Write(ClientScore, _cs);
        Write(TopScore, _ts);
        Write(LeftScore, _ls);
        Write(RightScore, _rs);
    }

    protected override void Draw(Painter painter)
    {
        if (isStriped)
            painter.Fill(Area with { Height = Size.Y - 2 }, 18, Surfaces.PaperHollow);
    }

    Label Cell(int column, int seats) => new("–", TextStyle.OnCream(25) with { Colour = Unplayed })
    {
        Active = HasColumn(column, seats),
        Size = new(CellWidth, Size.Y - 2),
        Place = Place.At(ColumnX(column, seats), Size.Y / 2 - 1),
    };

    static void Write(Label cell, string score)
    {
        cell.Text = score;
        cell.Colour = score.StartsWith('-') ? Palette.Negative : Palette.TextOnCream;
    }
}

/// <summary>One line of the score board: what it is, and the points of the four seats.</summary>
public sealed class BasicScoreHandler : Node
{
    public const float Width = 688, Height = 64;

    const float CaptionWidth = 112, ColumnWidth = (Width - CaptionWidth) / 4;

    static readonly Colour Unplayed = Colour.Hex(0xC9A26C);

    public readonly Label ClientScore = Cell(0), TopScore = Cell(1), LeftScore = Cell(2), RightScore = Cell(3);

    readonly Label caption = new("", TextStyle.Caption(20)) { Align = TextAlign.Left, Box = new(18, 0, CaptionWidth, Height - 2) };
    bool isStriped;

    public BasicScoreHandler()
    {
        Size = new(Width, Height);
        Children = [caption, ClientScore, TopScore, LeftScore, RightScore];
    }

    /// <summary>The game of the match that this line is for, from 1.</summary>
    public int Number
    {
        set => (caption.Text, isStriped) = ($"Game {value}", value % 2 == 1);
    }

    /// <summary>The middle of a seat's column, from the line's left end.</summary>
    public static float ColumnX(int column) => CaptionWidth + (column + .5f) * ColumnWidth;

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
            painter.Fill(Area with { Height = Height - 2 }, 18, Surfaces.PaperHollow);
    }

    static Label Cell(int column) => new("–", TextStyle.OnCream(25) with { Colour = Unplayed })
    {
        Size = new(ColumnWidth - 12, Height - 2),
        Place = Place.At(ColumnX(column), Height / 2 - 1),
    };

    static void Write(Label cell, string score)
    {
        cell.Text = score;
        cell.Colour = score.StartsWith('-') ? Palette.Negative : Palette.TextOnCream;
    }
}

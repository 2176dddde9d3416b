/*
 * Builds the paper with one button per entry of Pieces.promote, and a lit copy of the pawn on the
 * veil. The constructor lays everything out once; Ask then fills in the pictures that depend on
 * colour, places both parts for the promoted pawn and opens the panel. A click hands the entry's
 * number to PieceScript.PromotePawn, so the order of Pieces.promote ties buttons, men and the
 * final choice together.
 */
using ChessLogicProtocol;

namespace ChessGame;

/// <summary>The choice of a pawn's new piece. The pawn stays lit above the veil, and the paper keeps clear of it.</summary>
public sealed class PromoteDialog : Panel
{
    public const float ManGrid = 152;

    const float Width = 592, Height = 706, TopUnderPawn = 486, TopOverPawn = 170;

    static readonly Rect WellBox = new(32, 142, 528, 520);

    public readonly List<Button> m_PromotePieces = [];

    readonly Stall stall = new("Promote your pawn", Ramp.Green) { Size = new(Width, Height) };
    readonly Picture well = new() { Box = WellBox };
    /// <summary>
    /// Entry adds one picture per letter in the order of Pieces.promote, and Ask zips the two
    /// lists, so their orders must agree.
    /// </summary>
    readonly List<Picture> men = [];
    readonly Picture pawn = new() { Size = ChessArt.ManSize(PieceScript.Grid), Pivot = ChessArt.Foot, Position = PieceScript.Stand };
    readonly Node spotlight;

    public PromoteDialog()
    {
        spotlight = Veil.Add(new Node("Spotlight")
        {
            Children =
            [
                new Glow(130, Colour.Hex(0xFFE27A, .9f)),
                new Rays(150) { Colour = Colour.Hex(0xFFF3B8, .6f), Count = 12 },
                new Picture(ChessArt.To),
                pawn,
            ],
        });

        stall.Add(well);
        foreach (var (number, letter) in Pieces.promote.Index())
            m_PromotePieces.Add(stall.Add(Entry(number, letter)));
        Body.Add(stall);
    }

    /// <summary>
    /// The well, the pawn and the men get their sprites here, and get them anew on each call,
    /// because one dialog serves both colours.
    /// </summary>
    public void Ask(PieceScript promoted)
    {
        well.Sprite = Well(promoted.isWhite);
        pawn.Sprite = ChessArt.Man(promoted.piece);
        foreach (var (man, letter) in men.Zip(Pieces.promote))
            man.Sprite = ChessArt.Man(Fun.RealPieceFor(letter, promoted.isWhite));

        spotlight.DesignPosition = promoted.DesignPosition;
        stall.Box = new(64, promoted.index < Fun.Side ? TopUnderPawn : TopOverPawn, Width, Height);
        Open();
    }

    public void Warm()
    {
        Sprite.Warm([Well(isForWhite: true), Well(isForWhite: false)]);
        SceneRenderer.Warm(this);
    }

    /// <summary>
    /// Lays the buttons two to a row. Number 3 gets x = 52 + 1 * 252 = 304 and y = 166 + 1 * 246 =
    /// 412, so it ends at 540 by 640, inside WellBox, which ends at 560 by 662. A fifth entry would
    /// start at y = 658 and run out of the well.
    /// </summary>
    Button Entry(int number, char letter)
    {
        var man = new Picture { Size = ChessArt.ManSize(ManGrid), Pivot = ChessArt.Foot, Place = Place.At(118, 166) };
        men.Add(man);
        return new Button("", Ramp.Purple)
        {
            Name = ChessArt.NameOf(letter),
            Box = new(52 + number % 2 * 252, 166 + number / 2 * 246, 236, 228),
            Radius = 26,
            OnClick = () => PieceScript.PromotePawn(number),
            Content =
            [
                new Drawing(PaintFlower) { Box = new(40, 14, 156, 156), Cached = true },
                new Picture(ChessArt.Shadow) { Size = new(128, 24), Place = Place.At(125, 164) },
                man,
                new Label(ChessArt.NameOf(letter), TextStyle.Outlined(26, Ramp.Purple)) { Place = Place.At(118, 195) },
            ],
        };
    }

    static void PaintFlower(Painter painter) => painter.Fill(Shape.Flower(78, 78, 78, 12, .1f), Ramp.Purple.Glow.WithAlpha(.3f));

    static Sprite Well(bool isForWhite) => Sprite.Drawn(isForWhite ? Ramp.Ink : Ramp.Cream, WellBox.Size, PaintWell);

    /// <summary>
    /// The second fill starts 6 lower and is 514 high, so both end at 520 and the deep colour shows
    /// only along the top edge.
    /// </summary>
    static void PaintWell(Painter painter, Ramp ramp)
    {
        var box = new Rect(WellBox.Size);
        painter.Fill(box, 28, ramp.Deep);
        painter.Fill(box with { Y = 6, Height = box.Height - 6 }, 28, Brush.Vertical(ramp.Shade, ramp.Base));
    }
}

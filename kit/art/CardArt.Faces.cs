/*
 * Paints card faces in the 240 by 336 space of Size, with Y growing downwards. PaintFace and
 * PaintPatienceFace lay the blank card first, then a court figure, a large suit or pips, and last
 * the rank and small suit of the index. What is painted later covers what came before, so the
 * order matters. PaintPips takes its places from two tables that must agree: pipSlots holds
 * positions in PipPlaces.
 */
namespace Tavo.Kit;

public static partial class CardArt
{
    const float PipSize = 52;
    /// <summary>
    /// This and the next constant are positions in PipPlaces, the top and bottom of its middle
    /// column; reordering that list means changing them and pipSlots too.
    /// </summary>
    const int UpperMiddlePip = 4;
    const int LowerMiddlePip = 6;

    /// <summary>
    /// Spans X 66 to 232, which leaves the left strip free: the index pip, 46 wide around X 40,
    /// ends at 63.
    /// </summary>
    static readonly Rect CourtWindow = new(66, 13, 166, 307);

    /// <summary>
    /// Row 0 is rank 2 and row 8 is rank 10, so other ranks fall outside the array. PaintFace sends
    /// courts and aces elsewhere before it gets here.
    /// </summary>
    static readonly int[][] pipSlots =
    [
        [4, 6],
        [4, 5, 6],
        [0, 3, 7, 10],
        [0, 3, 5, 7, 10],
        [0, 3, 7, 10, 11, 12],
        [0, 3, 4, 7, 10, 11, 12],
        [0, 3, 4, 6, 7, 10, 11, 12],
        [0, 1, 2, 3, 5, 7, 8, 9, 10],
        [0, 1, 2, 3, 4, 6, 7, 8, 9, 10],
    ];

    /// <summary>The 13 places of pips: the left column, the middle one, the right one, then left and right at half height.</summary>
    public static IReadOnlyList<Vector2> PipPlaces { get; } =
    [
        new(106, 62), new(106, 133), new(106, 204), new(106, 275),
        new(154, 97.5f), new(154, 168.5f), new(154, 239.5f),
        new(202, 62), new(202, 133), new(202, 204), new(202, 275),
        new(106, 168.5f), new(202, 168.5f),
    ];

    /// <summary>Which of the <see cref="PipPlaces"/> a card of rank 2 to 10 shows.</summary>
    public static IReadOnlyList<int> PipSlots(int rank) => pipSlots[rank - 2];

    static void PaintFace(Painter painter, Suit suit, int rank, bool pips)
    {
        painter.Draw(Blank);
        if (rank is >= Jack and <= King)
            painter.Draw(Court(suit, rank), CourtWindow);
        else if (rank == Ace || !pips)
            PaintLargeSuit(painter, suit, new Vector2(148, 190), 116, onFlower: rank == Ace);
        else
            PaintPips(painter, suit, rank);

        PaintRank(painter, suit, rank, new Vector2(40, 48), 76);
        PaintPip(painter, suit, new Vector2(40, 112), 46);
    }

    static void PaintPatienceFace(Painter painter, Suit suit, int rank)
    {
        painter.Draw(Blank);
        if (rank is >= Jack and <= King)
            painter.Draw(Court(suit, rank), new Vector2(120, 221), 210);
        else
            PaintLargeSuit(painter, suit, new Vector2(120, 212), 138, onFlower: rank == Ace);

        PaintRank(painter, suit, rank, new Vector2(47, 48), 86);
        PaintPip(painter, suit, new Vector2(192, 48), 60);
    }

    static void PaintJoker(Painter painter, bool red)
    {
        painter.Draw(Sheet.Cards[red ? "joker-red" : "joker-black"]);
        painter.Text("JOKER", 120, 304, TextStyle.Outlined(30, Colour.Hex(0x2A1430)));
    }

    static void PaintPips(Painter painter, Suit suit, int rank)
    {
        // The two middle pips move to sit evenly between whatever neighbours they have.
        float outwards = rank switch { 2 or 3 => 35.5f, 7 or 8 => -17.75f, _ => 0 };
        foreach (int slot in PipSlots(rank))
        {
            var place = PipPlaces[slot];
            // For 2 and 3 the upper pip goes from 97.5 to 62, level with the top row of the outer
            // columns. For 7 and 8 it drops to 115.25, midway between 62 and 168.5. The lower pip
            // mirrors it.
            place.Y += slot switch { UpperMiddlePip => -outwards, LowerMiddlePip => outwards, _ => 0 };
            // Pips in the lower half stand on their heads. Half of the height is 168, and the
            // added 1 keeps pips at 168.5, such as the centre of a 5, upright.
            PaintPip(painter, suit, place, PipSize, upsideDown: place.Y > Size.Y / 2 + 1);
        }
    }

    static void PaintPip(Painter painter, Suit suit, Vector2 centre, float size, bool upsideDown = false)
    {
        // Moves the origin to the pip's centre, so that the half turn spins it in place; hence the
        // drawing at zero below.
        using var turned = painter.At(centre, degrees: upsideDown ? 180 : 0);
        painter.Tint(ColourOf(suit));
        painter.Draw(Glyph(suit), Vector2.Zero, size);
    }

    static void PaintLargeSuit(Painter painter, Suit suit, Vector2 centre, float size, bool onFlower)
    {
        // The flower comes first, as a backing wider than the emblem: at size 116 its radius is
        // about 79.
        if (onFlower)
            painter.Fill(Shape.Flower(centre.X, centre.Y, size * .68f, 16, .07f), Colour.Hex(IsRed(suit) ? 0xFFE3DF : 0xE9EDF8));
        painter.Draw(Emblem(suit), centre, size);
    }

    /// <summary>Ranks with a tail or two digits are set smaller, so that all fit the strip that a fan shows.</summary>
    static void PaintRank(Painter painter, Suit suit, int rank, Vector2 centre, float size)
    {
        // Share scales the size and lift raises the text: a jack at size 76 is set at 64.6 and 4
        // higher.
        var (text, share, lift) = rank switch
        {
            10 => ("10", .82f, 0),
            Jack => ("J", .85f, 4),
            Queen => ("Q", .92f, 2),
            King => ("K", 1, 0),
            Ace => ("A", 1, 0),
            _ => (rank.ToString(), 1f, 0),
        };
        var style = new TextStyle(size * share, ColourOf(suit), FontWeight.ExtraBold)
        {
            Puff = .03f,
            Spacing = rank == 10 ? -.07f : 0,
        };
        // The two digits of a 10 are also drawn closer together and moved 3 to the left.
        painter.Text(text, centre.X - (rank == 10 ? 3 : 0), centre.Y - lift, style);
    }
}

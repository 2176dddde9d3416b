/*
 * Shows the board as two drawn sprites, squares with ladders and snake bodies below and numbers
 * above, with the moving nodes layered among them. Each head is a node of its own, set on the
 * first point of the curve that its body is painted along, so both must go on using SnakeCurve.
 * Nodes are placed from the board's middle with y up, while the paint methods convert through
 * Painted. Once started, a timer stirs one snake after another.
 */
using Tavo.Kit;
using TavoUI;
using static SnakeLudo.SnakeLayout;

namespace SnakeLudo;

/// <summary>From back to front: squares, ladders, snakes, their heads, the numbers, the pawns.</summary>
sealed class SnakeBoardView : Picture
{
    const float Side = RaceTable.BoardSide, PawnHeight = 71, HeadWidth = 47, StirSeconds = 1.7f;

    /// <summary>Top, foot and lip of the odd squares, row by row.</summary>
    static readonly (int, int, int)[] tints =
    [
        (0xFFE3B0, 0xFFD48C, 0xE9B468), (0xCFF3E4, 0xB2E8D3, 0x86CDB4), (0xFFDCD8, 0xFFC6C2, 0xEDA09E),
        (0xD5E9FF, 0xBBDAFB, 0x93BBE8), (0xE9DBFF, 0xDAC5FA, 0xBBA0E8),
    ];

    static readonly Sprite board = Sprite.Drawn(new Vector2(Side), PaintBoard, bleed: 36);
    static readonly Sprite numbers = Sprite.Drawn(new Vector2(Side), PaintNumbers);

    readonly Dictionary<int, SnakeHead> heads = [];
    readonly PawnLayer pawns = new();
    int stirs;

    public SnakeBoardView() : base(board)
    {
        foreach (var (head, tail) in SnakeLudoBoard.Snakes)
        {
            var curve = SnakeCurve(head, tail);
            // The head looks away from its body. For square 17 the first bend lies to the right,
            // at column 4.3 against about 3.5, so it looks left.
            heads[head] = Add(new SnakeHead(Snakes[head].Ramp, HeadWidth, looksLeft: curve[1].X >= curve[0].X) { Position = curve[0] });
        }

        Children = [new Picture(numbers), pawns];
    }

    /// <param name="from">The place on the screen from which it comes.</param>
    public SnakePawn AddPawn(PlayerColour colour, Vector2 from)
    {
        var pawn = pawns.Add(new BoardPawn(colour, PawnHeight, Square) { Scale = new(.65f) });
        pawn.DesignPosition = from;
        return new(pawn);
    }

    /// <summary>
    /// The square must hold a snake's head; any other key makes the dictionary throw.
    /// </summary>
    public void Bite(int square) => heads[square].Bite();

    public void ThrowPetals(PlayerColour colour)
    {
        var goal = Middle(SnakeLudoBoard.LastSquare);
        Petals.Burst(this, goal, count: 12, Pieces.RampOf(colour), scale: 1.4f);
        Petals.Burst(this, goal, count: 9);
    }

    protected override void OnStarted()
    {
        Every(StirSeconds, Stir);
        SceneRenderer.WarmSamples(this, SnakePawn.NewGlow());
        Sprite.Warm(Enum.GetValues<PlayerColour>().Select(Pieces.Pawn), Pieces.PawnSize * PawnHeight / 100);
    }

    /// <summary>
    /// From the layout's origin in the middle with y up to the painter's top left corner with y
    /// down: (0, 0) becomes (Side / 2, Side / 2).
    /// </summary>
    static Vector2 Painted(Vector2 place) => new(Side / 2 + place.X, Side / 2 - place.Y);

    static Ramp? RampOf(int square) => square switch { 1 => Ramp.Green, SnakeLudoBoard.LastSquare => Ramp.Red, _ => null };

    static (Colour Top, Colour Foot, Colour Lip) ColoursOf(int square)
    {
        // Even squares share one colour; odd ones take their row's tint, and the five tints
        // repeat: square 57 is in row 5, so it gets tint 0. As rows of ten alternate in direction,
        // odd and even also alternate upwards, as with 10 and 11.
        var (top, foot, lip) = square % 2 == 0 ? (0xFFFDF6, 0xFFF3DC, 0xEBD3A6) : tints[(square - 1) / Columns % tints.Length];
        return RampOf(square) is { } ramp ? (ramp.Light, ramp.Base, ramp.Shade) : (Colour.Hex(top), Colour.Hex(foot), Colour.Hex(lip));
    }

    static void PaintBoard(Painter painter)
    {
        Grounds.PaintFrame(painter, new Rect(0, 0, Side, Side));
        painter.Fill(new Rect(0, 0, Side, Side), 12, Colour.Hex(0xC9A26C));
        for (int square = 1; square <= SnakeLudoBoard.LastSquare; square++)
        {
            var (top, foot, lip) = ColoursOf(square);
            painter.Tile(Painted(Middle(square)), Square, top, foot, lip);
        }

        painter.Sign(Signs.Play, Painted(Middle(1)) + new Vector2(5, 4), 30, Ramp.Green.Deep);
        PaintGoal(painter, Painted(Middle(SnakeLudoBoard.LastSquare)));
        // Painted in reverse, so that where ladders cross, the one listed first lies on top; the
        // snakes follow and cover them all.
        foreach (var (foot, top) in SnakeLudoBoard.Ladders.Reverse().Select(ladder => LadderEnds(ladder.From, ladder.To)))
            SnakeArt.PaintLadder(painter, Painted(foot), Painted(top), LadderWidth);
        foreach (var (head, tail) in SnakeLudoBoard.Snakes)
            SnakeArt.PaintBody(painter, [.. SnakeCurve(head, tail).Select(Painted)], SnakeWidth, Snakes[head].Ramp, Snakes[head].Skin);
    }

    static void PaintGoal(Painter painter, Vector2 middle)
    {
        using var clipped = painter.Save();
        painter.Clip(Rect.Around(middle, new Vector2(Square - 3)), 8);
        painter.Rays(middle + new Vector2(0, 8), 60, Colour.Hex(0xFFF3B8, .6f), count: 10);
        painter.Draw(Pieces.Trophy, middle + new Vector2(0, 9), 42);
    }

    static void PaintNumbers(Painter painter)
    {
        for (int square = 1; square <= SnakeLudoBoard.LastSquare; square++)
        {
            // An ordinary number is outlined in its square's own top colour, which barely shows on
            // the bare tile but sets the number off from a snake or ladder beneath it.
            var (ink, outline) = RampOf(square) is { } ramp ? (Colour.White, ramp.Deep) : (Colour.Hex(0x5A4636), ColoursOf(square).Top);
            var style = new TextStyle(17, ink, FontWeight.ExtraBold) { Outline = outline, OutlineWidth = .12f };
            var (x, align) = square == SnakeLudoBoard.LastSquare ? (0, TextAlign.Centre) : (5 - Square / 2, TextAlign.Left);
            painter.Text($"{square}", Painted(Middle(square)) + new Vector2(x, 13 - Square / 2), style, align);
        }
    }

    // In a fixed, scattered order: the game's chance is left to the dice.
    void Stir()
    {
        // Steps of 4 through nine snakes reach each one before repeating: 0, 4, 8, 3, 7, 2, 6, 1,
        // 5. Nine being odd, a snake that blinked in one round flicks in the next. A snake count
        // that shares a factor with 4 would leave some out.
        var head = heads[SnakeLudoBoard.Snakes[stirs * 4 % heads.Count].From];
        if (stirs++ % 2 == 0)
            head.Blink();
        else
            head.Flick();
    }
}

using static Ludo.LudoPawn;
using static Ludo.LudoPlayer;

namespace Ludo;

/// <summary>The points, and the pawns that are not home yet. The track comes first, then each seat's home column.</summary>
sealed class LudoBoard
{
    /// <summary>The length of the track.</summary>
    public const int lastPointIndex = 52;

    public const int Seats = 4, PawnsPerSeat = 4, Quarter = lastPointIndex / Seats;

    /// <summary>Its last point is the goal.</summary>
    public const int HomeColumn = 6;

    /// <summary>Each quarter has a star on its start point, and another so far along.</summary>
    public const int SecondStar = 8;

    public readonly LudoPoint[] points =
    [
        .. Enumerable.Range(0, lastPointIndex + Seats * HomeColumn)
            .Select(index => new LudoPoint(index, isStar: index < lastPointIndex && index % Quarter is 0 or SecondStar)),
    ];

    public readonly List<LudoPawn> pawns = [];

    /// <summary>The colours of the seats, clockwise from the player's.</summary>
    public static ColorType[] GetBoardColorType(int clientColor) => (ColorType)clientColor switch
    {
        ColorType.RED => [ColorType.RED, ColorType.GREEN, ColorType.YELLOW, ColorType.BLUE],
        ColorType.YELLOW => [ColorType.YELLOW, ColorType.GREEN, ColorType.RED, ColorType.BLUE],
        ColorType.GREEN => [ColorType.GREEN, ColorType.RED, ColorType.BLUE, ColorType.YELLOW],
        ColorType.BLUE => [ColorType.BLUE, ColorType.YELLOW, ColorType.GREEN, ColorType.RED],
        _ => [ColorType.RED, ColorType.YELLOW, ColorType.BLUE, ColorType.GREEN],
    };

    public List<LudoPawn> GetPawns(ColorType colour) => pawns.FindAll(pawn => pawn.mColorType == colour);

    public List<LudoPawn> GetPlayablePawns(int diceNumber, ColorType colour) => GetPawns(colour).FindAll(pawn => pawn.CanMove(diceNumber));

    /// <summary>The others' pawns on the track.</summary>
    public List<LudoPawn> GetOpponentPawns(LudoPlayer player) =>
        pawns.FindAll(pawn => pawn.mPlayer != player && pawn is { mStatus: PawnStatus.RUN, pointIndex: < lastPointIndex });
}

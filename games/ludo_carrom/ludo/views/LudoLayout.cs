using TavoUI;

namespace Ludo;

/// <summary>Where the squares of both boards lie, from the board's middle with y up. Each is one quarter, turned four times.</summary>
static class LudoLayout
{
    public const float Square = RaceTable.BoardSide / 15, RushSquare = RaceTable.BoardSide / 11;

    /// <summary>From the middle of a yard to its spots, across and up.</summary>
    public const float SpotStep = 1.05f * Square;

    // The first seat's quarter, in squares from the middle.
    static readonly (int X, int Y)[] track =
        [(-1, -6), (-1, -5), (-1, -4), (-1, -3), (-1, -2), (-2, -1), (-3, -1), (-4, -1), (-5, -1), (-6, -1), (-7, -1), (-7, 0), (-7, 1)];

    static readonly (int X, int Y)[] ring = [(-1, -4), (-1, -3), (-1, -2), (-2, -1), (-3, -1), (-4, -1), (-5, -1), (-5, 0), (-5, 1)];

    public static Vector2 Point(int index)
    {
        if (index < LudoBoard.lastPointIndex)
            return Turned(track[index % track.Length], index / track.Length) * Square;

        var (seat, step) = Math.DivRem(index - LudoBoard.lastPointIndex, LudoBoard.HomeColumn);
        return Turned((0, step - LudoBoard.HomeColumn), seat) * Square;
    }

    public static Vector2 Yard(int seat) => Turned((-4.5f, -4.5f), seat) * Square;

    public static Vector2 YardSpot(int seat, int spot) => Yard(seat) + Turned((-1, 1), spot) * SpotStep + new Vector2(0, 4);

    public static Vector2 RushPoint(int index) => Turned(ring[index % ring.Length], index / ring.Length) * RushSquare;

    public static Vector2 RushYard(int seat) => Turned((-3.5f, -3.5f), seat) * RushSquare;

    /// <summary>The same place for a painter whose origin is the board's middle.</summary>
    public static Vector2 Painted(this Vector2 place) => place with { Y = -place.Y };

    static Vector2 Turned((float X, float Y) place, int quarters) =>
        quarters == 0 ? new(place.X, place.Y) : Turned((place.Y, -place.X), quarters - 1);
}

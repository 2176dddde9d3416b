namespace VELTO_KIT;

public enum CardViewOptions { NONE = 0, STRAIGHT = 1, ROUND = 2, SPLIT = 3 }

/// <summary>Where the cards of a hand lie, as offsets from its holder, and by how many degrees each is turned.</summary>
public sealed record CardSlotUI(IReadOnlyList<Vector2> Positions, IReadOnlyList<float> Rotations)
{
    public CardSlotUI(IReadOnlyList<Vector2> positions, float angle = 0) : this(positions, [.. positions.Select(_ => angle)]) { }
}

/// <summary>The layouts of a hand that is split into sets. Seats count from the person at the bottom: right, top, left.</summary>
public static class CardSlots
{
    public const float RADIAN_VALUE = .01745f, CARD_SPREAD_X = 65, CARD_SPREAD_Y = 20;

    const float SetGap = 1.1f * CARD_SPREAD_X, MidSpread = 35;

    /// <summary>A row with a gap after each three cards, unless fewer than <paramref name="lastSet"/> follow.</summary>
    public static CardSlotUI Division(int count, Vector2 first, int lastSet)
    {
        List<Vector2> positions = [];
        for (var place = first; positions.Count < count; place.X += CARD_SPREAD_X)
        {
            positions.Add(place);
            if (positions.Count % ArrangingUtil.SetSize == 0 && count - positions.Count >= lastSet)
                place.X += SetGap;
        }
        return new(positions);
    }

    /// <summary>A fan with two degrees between its cards.</summary>
    public static CardSlotUI GetCardSlots_Round(int seat, int count, Vector2 pivot = default)
    {
        (Vector2 centre, float radius, float middle, float turn) = seat switch
        {
            0 => (new Vector2(pivot.X, -2000), 2000, 90, 0),
            1 => (new Vector2(200, pivot.Y), 200, -180, 270),
            2 => (new Vector2(pivot.X, 175), 200, -90, 0),
            3 => (new Vector2(-200, pivot.Y), 200, 0, 270),
            _ => (Vector2.Zero, 0, 0, 0),
        };
        var spreads = Enumerable.Range(0, count).Select(card => count - 1 - 2 * card).ToList();
        return new([.. spreads.Select(spread => PointAt((middle + spread) * RADIAN_VALUE))], [.. spreads.Select(spread => turn + spread)]);

        Vector2 PointAt(float angle) => centre + radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
    }

    public static CardSlotUI GetCardSlots_Normal(int seat, int count, Vector2 pivot = default) => seat switch
    {
        0 or 2 => new(Line(count, pivot, new(CARD_SPREAD_X, 0))),
        1 or 3 => new(Line(count, pivot, new(0, CARD_SPREAD_Y)), angle: 90),
        _ => new(new Vector2[count]),
    };

    public static CardSlotUI GetMidCardSlots(int count, Vector2 holder = default) => new(Line(count, holder, new(MidSpread, 0)));

    public static float GetRotationWithCenter(float posX, float pivot) => 10 * MathF.Sin((posX - pivot) * RADIAN_VALUE);

    static Vector2[] Line(int count, Vector2 middle, Vector2 step) =>
        [.. Enumerable.Range(0, count).Select(card => middle + (card - (count - 1) / 2f) * step)];
}

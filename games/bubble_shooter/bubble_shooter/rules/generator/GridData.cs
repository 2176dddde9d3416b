using static BubbleShooter.BubbleType;

namespace BubbleShooter;

/// <summary>What the generator knows about the kinds of bubble.</summary>
static class GridData
{
    /// <summary>The order in which a player earns the kinds.</summary>
    public static readonly IReadOnlyList<BubbleType> serialType =
        [NORMAL, STONE, CHAINED, DOUBLE_CHAINED, DIAMOND, SLIME, WATER_BUBBLE, ICE, COUNTER_BUBBLE, BLACK_HOLE];

    /// <summary>The kinds that make a row hard to clear.</summary>
    public static readonly IReadOnlyList<BubbleType> unblockType = [COUNTER_BUBBLE, STONE, DIAMOND, BLACK_HOLE, WATER_BUBBLE, SLIME, ICE];

    /// <summary>The kinds that go with any others.</summary>
    public static readonly IReadOnlyList<BubbleType> friendForever = [CHAINED, DOUBLE_CHAINED, STONE, SLIME];

    /// <summary>The shapes that are never chained.</summary>
    public static readonly IReadOnlyList<Shape> specialShape = [Shape.STONE_Z_LR, Shape.STONE_Z_TB, Shape.SMALL_DIAMOND];

    /// <summary>The kinds that don't join a level which has this one.</summary>
    public static BubbleType[] enemyList(BubbleType type) => type switch
    {
        COUNTER_BUBBLE => [DIAMOND, BLACK_HOLE, WATER_BUBBLE],
        DIAMOND => [COUNTER_BUBBLE, BLACK_HOLE, WATER_BUBBLE],
        BLACK_HOLE => [DIAMOND, COUNTER_BUBBLE, WATER_BUBBLE],
        WATER_BUBBLE => [ICE, DIAMOND, COUNTER_BUBBLE, BLACK_HOLE],
        ICE => [WATER_BUBBLE],
        _ => [],
    };
}

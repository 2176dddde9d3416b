namespace ZandolMatch3;

/// <summary>The computer's choice, which is also the hint.</summary>
public static class ZandolBot
{
    /// <summary>The card and edge cell with the most points, the earlier of equals; any at all when nothing scores.</summary>
    public static (ZI_Card Card, M3_CELLS Cell) Choose(IReadOnlyList<ZI_Card> hand, CardGrid grid, Random chance)
    {
        var (card, best) = hand.Select(card => (Card: card, Best: grid.BestEdgeCell(card))).MaxBy(move => move.Best.Points);
        return best.Cell is { } cell ? (card, cell) : (chance.Pick(hand), chance.Pick(grid.EdgeCells));
    }
}

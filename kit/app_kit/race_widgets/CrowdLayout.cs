namespace TavoUI;

/// <summary>How pawns share a square: one alone fills it, and each row tells the places of one more, in world units.</summary>
public sealed class CrowdLayout(params (float Scale, (float X, float Y)[] Places)[] rows)
{
    /// <summary>A crowd larger than the last row stays as it stands.</summary>
    public void Arrange(IReadOnlyList<BoardPawn> pawns, Vector2 square, float seconds)
    {
        if (pawns.Count == 0 || pawns.Count > rows.Length + 1)
            return;

        var (scale, places) = pawns.Count == 1 ? (1, [(0, 0)]) : rows[pawns.Count - 2];
        foreach (var (pawn, (x, y)) in pawns.Zip(places))
            pawn.Settle(square + new Vector2(x, y) * Screen.UnitsPerWorld, scale, seconds);
    }
}

using VELTO_KIT.Patience;

namespace Spider;

/// <summary>The moves of a plain, steady player. Each brings the game nearer to its end, so that none goes round in a circle.</summary>
public static class SpiderPlan
{
    /// <summary>None means that it is time to deal.</summary>
    public static List<Hint> Moves(SpiderRules rules)
    {
        var gap = Array.Find(rules.tableaus, pile => pile.IsEmpty);

        // With nothing left to uncover, runs are broken up to fill the gaps, or the stock would never deal.
        if (!rules.deck.IsEmpty && rules.tableaus.All(pile => SpiderRules.RunStart(pile) == 0))
            return [.. rules.tableaus.Where(pile => gap != null && pile.Count > 1).Select(pile => new Hint(pile, pile.TopIndex, gap!))];

        var hints = rules.Moves();
        List<Hint>[] choices =
        [
            hints.FindAll(hint => !hint.dstTableau.IsEmpty),
            hints.FindAll(hint => hint.srcChildID > 0),
            [.. rules.MovesOntoKings()],
        ];
        return Array.Find(choices, moves => moves.Count > 0) ?? [];
    }
}

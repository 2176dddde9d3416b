namespace SixteenBeads.tenzo_16AI;

// The search for capture chains.
public static partial class Thinking
{
    /// <summary>Picks among all chains of the moving bead. Where it has none, the bead stays lifted off the board.</summary>
    public static BestPathInfo GetBestPathInfo(MovePoint point, Player player)
    {
        MathAI.UpdateBoardAt(Data.Empty, point.from);
        int start = point.IsCapture ? point.from : point.to;
        var chains = MathAI.GetCounterRisks(start, player).ConvertAll(landing => new List<int> { start, landing });
        var none = new BestPathInfo([]);
        if (chains.Count == 0)
            return none;

        SearchPathBranches(chains, chains.ConvertAll(_ => false), MathAI.ToOppositeBead(player), player);
        MathAI.UpdateBoardAt(MathAI.ToBead(player), start);
        return FindTheBestPath(none, chains, player, start);
    }

    /// <summary>Grows every chain by one jump a pass until none can go on. Each fork adds a chain at the end of the list.</summary>
    public static void SearchPathBranches(List<List<int>> allPathsList, List<bool> completePath, int oppositeBead, Player player)
    {
        while (completePath.Contains(false))
        {
            for (int index = 0; index < allPathsList.Count; index++)
            {
                if (completePath[index])
                    continue;

                var chain = allPathsList[index];
                FillCaptured(chain, Data.Empty);
                var landings = MathAI.GetCounterRisks(chain[^1], player);
                FillCaptured(chain, oppositeBead);

                foreach (int fork in landings.Skip(1))
                {
                    allPathsList.Add([.. chain, fork]);
                    completePath.Add(false);
                }

                if (landings.Count > 0)
                    chain.Add(landings[0]);
                else
                    completePath[index] = true;
            }
        }
    }

    /// <summary>The longest safe chain, round trips first. A safe round trip also beats an unsafe chain one jump longer.</summary>
    public static BestPathInfo FindTheBestPath(BestPathInfo pathInfo, List<List<int>> allPathsList, Player player, int startFrom)
    {
        if (allPathsList.Count == 0)
            return pathInfo;

        var chains = allPathsList.ConvertAll(chain =>
            new BestPathInfo([.. chain], MathAI.GetRisks(chain[^2], chain[^1], player, PositionBy.CUT)));
        int greatest = chains.Max(chain => chain.path.Count);
        var longest = chains.FindAll(chain => chain.path.Count == greatest);

        List<BestPathInfo> RoundTrips(int length) =>
            chains.FindAll(chain => chain.path.Count == length && chain.path[^1] == startFrom);
        List<BestPathInfo> preferred = RoundTrips(greatest) is [_, ..] longestTrips
            ? [.. longestTrips, .. longest]
            : [.. longest, .. RoundTrips(greatest - 1)];

        return preferred.FirstOrDefault(chain => chain.risk == 0, longest.MinBy(chain => chain.risk));
    }

    static void FillCaptured(List<int> chain, int cell)
    {
        for (int jump = 1; jump < chain.Count; jump++)
            MathAI.UpdateBoardAt(cell, MathAI.CutBeadIndex(chain[jump - 1], chain[jump]));
    }
}

namespace BoxLine;

// The computer's choice: take what can be taken, else give nothing away, else give away the shortest chain.
sealed partial class BLAIManager(Random chance)
{
    /// <summary>By phase. Every box is in exactly one of them, also while two people play.</summary>
    public readonly BLBoxGroup[] BoxGroups = [new(), new(), new(), new(), new()];

    /// <summary>The chains that can be taken now, by the box at which each begins.</summary>
    public readonly OrderedDictionary<BLBox, MatchingBoxGroup> MatchingBoxGroups = [];

    /// <summary>The chains that could be given away, by their number.</summary>
    public readonly OrderedDictionary<string, MatchingBoxGroup> MatchingBoxGroups2 = [];

    public BLTurnData TurnData = BLTurnData.None;

    /// <summary>The lines that take all chains found by <see cref="FindOwnableBoxes"/>, in order.</summary>
    public IEnumerable<(BLBox Box, Direction Side)> Captures =>
        MatchingBoxGroups.Values.SelectMany(chain => chain.MatchingBoxes.Zip(chain.Directions));

    public static Direction GetInverseDirection(Direction direction) => direction.Inverse();

    /// <summary>Whether a side is free and does not become the third of the box beyond it.</summary>
    public static bool isDirSafe(BLBox box, Direction dir) =>
        !box.isDirectionBooked(dir) && box.GetBoxOnDir(dir) is not { Phase: BLPhase.TwoBooked };

    /// <summary>The number after <paramref name="current"/>, through the right range and then the left; -1 after the last.</summary>
    public static int CycleNumber(int leftStart, int leftEnd, int rightStart, int rightEnd, int current)
    {
        if (current < rightStart)
            return current < leftEnd ? current + 1 : -1;
        if (current < rightEnd)
            return current + 1;
        return leftStart <= leftEnd ? leftStart : -1;
    }

    /// <param name="index">The box's booked sides less one.</param>
    public void AssignToBoxGroup(int index, BLBox box)
    {
        if (index is < -1 or > (int)BLPhase.AllBooked)
            return;

        BoxesIn(box.Phase).Remove(box);
        box.Phase = index == -1 ? BLPhase.NoBooked : (BLPhase)index;
        BoxesIn(box.Phase).Add(box);
    }

    public List<BLBox> BoxesIn(BLPhase phase) => BoxGroups[(int)phase].Boxes;

    /// <summary>Whether a box is part of a chain that is about to be taken.</summary>
    public bool isBoxBooked(BLBox box) => MatchingBoxGroups.Values.Any(chain => chain.MatchingBoxes.Contains(box));

    public void FindOwnableBoxes()
    {
        MatchingBoxGroups.Clear();
        foreach (var start in BoxesIn(BLPhase.ThreeBooked))
        {
            if (!isBoxBooked(start))
                MatchingBoxGroups.Add(start, ChainToTake(start));
        }
    }

    /// <summary>Chooses a line that takes nothing and leaves it in <see cref="TurnData"/>.</summary>
    public void FindLine()
    {
        FindEmptyBox();
        if (TurnData.Box == null)
            FindOneBookedBoxes();
        if (TurnData.Box != null)
            return;

        FindBoxesToGiveUp();
        SelectBoxWithLowestBoxCount();
    }

    public void FindEmptyBox() => FindSafeSide(BoxesIn(BLPhase.NoBooked));

    public void FindOneBookedBoxes() => FindSafeSide(BoxesIn(BLPhase.OneBooked));

    public void FindBoxesToGiveUp()
    {
        if (BoxesIn(BLPhase.TwoBooked).Count == 0)
            return;

        MatchingBoxGroups2.Clear();
        foreach (var start in BoxesIn(BLPhase.TwoBooked))
        {
            if (!MatchingBoxGroups2.Values.Any(chain => chain.MatchingBoxes.Contains(start)))
                MatchingBoxGroups2.Add($"{MatchingBoxGroups2.Count}", ChainToGiveUp(start));
        }
    }

    /// <summary>Of equally short chains the one found first is opened.</summary>
    public void SelectBoxWithLowestBoxCount()
    {
        if (MatchingBoxGroups2.Count == 0)
            return;

        var shortest = MatchingBoxGroups2.Values.MinBy(chain => chain.MatchingBoxes.Count);
        TurnData = new(shortest.MatchingBoxes[0], shortest.StartingDirection[0]);
    }

    static MatchingBoxGroup ChainToTake(BLBox start)
    {
        var chain = new MatchingBoxGroup { MatchingBoxes = { start }, Directions = { start.FreeSides.First() } };
        while (chain.MatchingBoxes[^1].GetBoxOnDir(chain.Directions[^1]) is { Phase: BLPhase.TwoBooked or BLPhase.ThreeBooked } next
            && !chain.MatchingBoxes.Contains(next))
        {
            chain.MatchingBoxes.Add(next);
            if (next.Phase == BLPhase.ThreeBooked)
                break;
            chain.Directions.Add(WayOut(next, chain.Directions[^1]));
        }
        return chain;
    }

    static MatchingBoxGroup ChainToGiveUp(BLBox start)
    {
        var chain = new MatchingBoxGroup { MatchingBoxes = { start } };
        var boxes = chain.MatchingBoxes;
        Walk(start.FreeSides.First(), boxes.Add);
        Walk(start.FreeSides.Last(), box => boxes.Insert(0, box));

        var first = boxes[0];
        chain.StartingDirection.AddRange(first.FreeSides.Where(side => boxes.Count == 1 || first.GetBoxOnDir(side) != boxes[1]));
        return chain;

        void Walk(Direction way, Action<BLBox> join)
        {
            var box = start;
            while (box.GetBoxOnDir(way) is { Phase: BLPhase.TwoBooked } next && !boxes.Contains(next))
            {
                join(next);
                (box, way) = (next, WayOut(next, way));
            }
        }
    }

    static Direction WayOut(BLBox box, Direction wayIn) => box.FreeSides.First(side => side != wayIn.Inverse());

    void FindSafeSide(List<BLBox> boxes)
    {
        var safeSides =
            from box in FromRandomStart(boxes)
            from side in FromRandomStart(Directions.All)
            where isDirSafe(box, side)
            select new BLTurnData(box, side);
        TurnData = safeSides.FirstOrDefault(BLTurnData.None);
    }

    /// <summary>Each item once, wrapping round at the end.</summary>
    IEnumerable<T> FromRandomStart<T>(IReadOnlyList<T> items)
    {
        if (items.Count == 0)
            yield break;

        int start = chance.Range(0, items.Count);
        for (int index = start; index != -1; index = CycleNumber(0, start - 1, start, items.Count - 1, index))
            yield return items[index];
    }
}

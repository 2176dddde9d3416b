namespace SixteenBeads.tenzo_16AI;

/// <summary>Chooses the top side's move. A move is its start and every landing; it is empty when there is none.</summary>
public static partial class Decision
{
    static Random random => Chance.Source;

    public static byte[] GetMove()
    {
        var report = Thinking.GetMoveReport(Player.TOP);
        var risky = MathAI.GetRiskyBeads(Player.TOP);
        List<MovePoint> first = [], second = [], third = [];
        var motives = new MovesInfo();
        foreach (var list in new[] { report.best, report.good, report.normal })
            ProcessMovesAsClass(list, risky[0], risky[1], first, second, third, report.blunder, motives);

        return Database.Level switch
        {
            DifficultyLevel.HARD => ChooseHard(report, motives, first, second, third),
            DifficultyLevel.MEDIUM => ChooseMedium(first, second, third, report.blunder),
            _ => ChooseEasy(first, second, third, report.blunder),
        };
    }

    /// <summary>Any move of the best class in the list, chains first. Repeated steps are put off to the very last.</summary>
    public static byte[] HardLevelMove(List<MovePoint> list, List<MovePoint> thirdClass, bool isThridClass)
    {
        List<MovePoint>[] buckets = [[], [], [], [], [], []];
        foreach (var move in list)
        {
            if (IsRepeated(move))
                (isThridClass ? buckets[^1] : thirdClass).Add(move);
            else if (move.type <= MoveType.NORMAL)
                buckets[2 * (int)move.type + (move.havePath ? 0 : 1)].Add(move);
        }
        return PlayAny(buckets);
    }

    /// <summary>Captures the bead that took the bait, or else plays the step with the most urgent motive.</summary>
    public static byte[] GetAggressiveMove(MovesInfo info, List<MovePoint> firstClass)
    {
        if (Database.isLastMoveAggressive || MathAI.ToBead(Database.aggressiveMoveAt) == Data.Empty)
        {
            int answer = firstClass.FindIndex(move =>
                MathAI.GetPositionBy(move.from, move.to) == PositionBy.CUT
                && MathAI.CutBeadIndex(move.from, move.to) == Database.aggressiveMoveFrom);
            if (answer >= 0)
                return GetPathArray(firstClass[answer]);
        }

        foreach (var steps in info.ByUrgency)
        {
            RemoveRepeatedMove(steps, []);
            if (AggressiveMove(steps) is [_, ..] move)
                return move;
        }
        return [];
    }

    public static byte[] AggressiveMove(List<MovePoint> list) =>
        list.Count == 0 ? [] : GetPathArray(list.Aggregate((best, move) => IsBetterPoint(best, move) ? move : best));

    /// <summary>The more valuable target wins, then the one further down, then the bead that comes from further back.</summary>
    public static bool IsBetterPoint(MovePoint oldP, MovePoint newP)
    {
        return Rank(newP).CompareTo(Rank(oldP)) > 0;

        static (int, int, int) Rank(MovePoint move) =>
            (Data.realPositionalValue[move.to], MathAI.GetRow(move.to), -MathAI.GetRow(move.from));
    }

    /// <summary>Moves the first repeated step of a list, if it has one, to another.</summary>
    public static void RemoveRepeatedMove(List<MovePoint> list, List<MovePoint> removeAt)
    {
        int index = list.FindIndex(IsRepeated);
        if (index < 0)
            return;

        removeAt.Add(list[index]);
        list.RemoveAt(index);
    }

    /// <summary>Commits to a move: for one without a chain, it remembers whether that is a bait.</summary>
    public static byte[] GetPathArray(MovePoint point)
    {
        if (point.havePath)
            return [.. point.pathInfo.path.Select(landing => (byte)landing)];

        Database.isLastMoveAggressive = point.selectForAggressive;
        if (point.selectForAggressive)
        {
            Database.aggressiveMoveFrom = point.from;
            Database.aggressiveMoveAt = point.to;
        }
        return [(byte)point.from, (byte)point.to];
    }

    static byte[] ChooseHard(
        MoveReport report, MovesInfo motives, List<MovePoint> first, List<MovePoint> second, List<MovePoint> third)
    {
        if (report.playAggressive && GetAggressiveMove(motives, first) is [_, ..] aggressive)
            return aggressive;

        foreach (var list in new[] { first, second, third })
        {
            if (HardLevelMove(list, third, isThridClass: list == third) is [_, ..] move)
                return move;
        }
        return PlayAny(report.blunder);
    }

    static byte[] ChooseMedium(List<MovePoint> first, List<MovePoint> second, List<MovePoint> third, List<MovePoint> blunder)
    {
        List<MovePoint> sound = [.. first, .. second];
        var captures = sound.Concat(third).Where(move => move.IsCapture && !Data.mostValuablePoints.Has(move.from)).ToList();
        if (captures.Count > 0)
            return PlayAny(captures);

        int valuable = sound.FindIndex(move => move.IsStep && Data.mostValuablePoints.Has(move.to));
        if (valuable >= 0)
            return GetPathArray(sound[valuable]);

        RemoveRepeatedMove(sound, blunder);
        RemoveRepeatedMove(third, blunder);
        return PlayAny(sound, third, blunder);
    }

    /// <summary>Grabs any single bead, and keeps its best moves for last.</summary>
    static byte[] ChooseEasy(List<MovePoint> first, List<MovePoint> second, List<MovePoint> third, List<MovePoint> blunder)
    {
        var singleCaptures = second.Concat(third).Concat(blunder).Where(move => move.ChainLength == 2).ToList();
        RemoveRepeatedMove(second, first);
        RemoveRepeatedMove(third, first);
        return PlayAny(singleCaptures, second, third, blunder, first);
    }

    /// <summary>A random move from the first list that has any.</summary>
    static byte[] PlayAny(params List<MovePoint>[] choices) =>
        Array.Find(choices, list => list.Count > 0) is { } moves ? GetPathArray(random.Pick(moves)) : [];

    /// <summary>The last step once more, or the step back.</summary>
    static bool IsRepeated(MovePoint move) => move.IsStep && Database.lastMove.Has(move.from) && Database.lastMove.Has(move.to);
}

/*
 * Sorts candidate moves for the top side into four classes of preference, from which the rest of
 * the class then picks. Captures, steps in a hunt and ordinary steps each have their own sorter,
 * where the first rule that returns settles the class. Ordinary steps also go into motive lists,
 * whatever their class, and one step may be in several. The caller passes the same lists for
 * several batches, so they are only added to.
 */
namespace SixteenBeads.tenzo_16AI;

// The sorting of classed moves by preference and motive.
public static partial class Decision
{
    /// <summary>An opponent with fewer beads than this is hunted down.</summary>
    const int HuntBelow = 7;

    enum Preference { First, Second, Third, Blunder }

    /// <summary>Adds each move of the list to one of the four classes, and steps also to the motives that they have.</summary>
    public static void ProcessMovesAsClass(
        List<MovePoint> list, List<byte> riskyBeads, List<byte> riskyEmptys,
        List<MovePoint> firstClass, List<MovePoint> secondClass, List<MovePoint> thirdClass, List<MovePoint> blunder,
        MovesInfo movesInfo)
    {
        // Indexed by the number of the preference, so the order must match the enum.
        List<MovePoint>[] classes = [firstClass, secondClass, thirdClass, blunder];
        // In a hunt no step gets a motive, so the motive lists stay as they were.
        bool isHunting = MathAI.CountBeads(Player.BOTTOM) < HuntBelow;
        foreach (var move in list)
        {
            var preference = move.IsCapture ? SortCapture(move)
                : isHunting ? SortHuntingStep(move)
                : SortStep(move, riskyBeads, riskyEmptys, movesInfo);
            classes[(int)preference].Add(move);
        }
    }

    /// <summary>
    /// The chain length counts the start too: 3 means two captures.
    /// </summary>
    static Preference SortCapture(MovePoint move)
    {
        // A side point is given up for no less than two beads.
        if (Data.mostValuablePoints.Has(move.from))
            return move.ChainLength >= 3 ? Preference.First : Preference.Blunder;
        if (move.type != MoveType.NORMAL)
            return Preference.First;

        // Only a single capture is looked at here; a longer normal chain comes second.
        bool clearsSidePoint = move.pathInfo.path is [var from, var to] && Data.mostValuablePoints.Has(MathAI.CutBeadIndex(from, to));
        return clearsSidePoint ? Preference.First : Preference.Second;
    }

    static Preference SortHuntingStep(MovePoint move)
    {
        // A mean of point numbers, not a real distance: with prey at 30, a step from 10 to 15
        // comes first, one from 10 to 9 second.
        int prey = MathAI.GetBeadsCloud(Player.BOTTOM);
        return Math.Abs(prey - move.to) < Math.Abs(prey - move.from) ? Preference.First : Preference.Second;
    }

    static Preference SortStep(MovePoint move, List<byte> riskyBeads, List<byte> riskyEmptys, MovesInfo motives)
    {
        bool leavesFrontRow = Data.mustMoveInOppning.Has(move.from);
        if (Data.mostValuablePoints.Has(move.to))
            motives.gotoMostValuable.Add(move);
        if (leavesFrontRow)
            motives.mustMovingOppning.Add(move);

        if (riskyEmptys.Contains((byte)move.to))
            return FirstFor(motives.gotoRiskyEmpty);
        // Steps onto a risky landing have returned above. If there is just one, filling it
        // protects better than fleeing, which drops to third.
        if (riskyBeads.Contains((byte)move.from))
            return riskyEmptys.Count == 1 && !leavesFrontRow ? Preference.Third : FirstFor(motives.moveRiskyBeads);
        if (Data.topPlayerImportents.Has(move.to))
            return FirstFor(motives.gotoImportents);
        if (move.from == Data.TopGate)
            return Data.IsInTopTriangle(move.to) ? Preference.Third : FirstFor(motives.gotoImportents);

        // No return here: the motive is noted, but the rules below still choose the class.
        if (move.to == Data.TopGate)
            motives.gotoImportents.Add(move);
        if (Data.mostValuablePoints.Has(move.from))
            return Preference.Blunder;
        return Data.notMoveInOppning.Has(move.from) ? Preference.Third : Preference.Second;

        Preference FirstFor(List<MovePoint> motive)
        {
            motive.Add(move);
            return Preference.First;
        }
    }
}

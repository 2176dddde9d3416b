/*
 * Sorts the moves of one side into classes, so that a caller gets a MoveReport to choose from.
 * GetMoveReport fills allMovePoints, where ThinkingStep1 gives each move a first class, then sends
 * the list through a series of passes that may change it. The chain searches lift and put down
 * beads on the shared board, so they run between BackupBoard and RestoreBoard. The order of passes
 * matters, because a rule reads the class, the chain and the done flag that earlier ones left.
 * Board and list are static, so one report must end before another begins.
 */
using static SixteenBeads.tenzo_16AI.MoveType;

namespace SixteenBeads.tenzo_16AI;

/// <summary>Gives every move of a side a class, by a fixed series of rules of thumb.</summary>
public static partial class Thinking
{
    /// <summary>The candidates of the latest report.</summary>
    public static readonly List<MovePoint> allMovePoints = [];

    /// <summary>Leaves the board as it was.</summary>
    public static MoveReport GetMoveReport(Player player)
    {
        // Union drops duplicates: a bead that can both step and capture is listed once, or its
        // moves would be added twice.
        var beads = MathAI.MoveAbleBeads(BeadAction.MOVE, player).Union(MathAI.MoveAbleBeads(BeadAction.CUT, player)).ToList();
        // Returns before the list is cleared, so allMovePoints then still holds the candidates of
        // the previous call.
        if (beads.Count == 0)
            return new MoveReport([], [], [], [], playAggressive: false);

        Database.BackupBoard();
        ListCandidates(beads, player);
        Refine(move => WeighVacatedPoint(move, player));
        Refine(move => CheckThreat(move, player));
        Refine(move => CompareChains(move, player));
        Refine(move => move with { type = ClassByPosition(move) });
        // Runs last, since it turns steps that are still BLUNDER or UNKNOWN into GOOD baits.
        // Before ClassByPosition, an opening of the gate marked GOOD would be reclassed there as a
        // step off the gate.
        FindBaits();
        Database.RestoreBoard();

        return new MoveReport(
            best: allMovePoints.FindAll(move => move.type == BEST),
            good: allMovePoints.FindAll(move => move.type == GOOD),
            normal: allMovePoints.FindAll(move => move.type == NORMAL),
            blunder: allMovePoints.FindAll(move => move.type is BLUNDER or UNKNOWN),
            playAggressive: !allMovePoints.Exists(move => move is { IsCapture: true, type: BEST or GOOD }));
    }

    /// <summary>Adds a candidate, classed by a first look at where it lands.</summary>
    public static void ThinkingStep1(BeadAction action, int beadIndex, int moveIndex, Player player)
    {
        var info = MathAI.GetBeadPointInfo(beadIndex, moveIndex);
        // The first arm that fits wins, and the order differs by action. With risk 1 and
        // counterRisk 1 a capture is GOOD, because counterRisk is asked first, but a step is a
        // BLUNDER.
        var (type, outcome) = action switch
        {
            BeadAction.CUT when info.counterRisk > 0 => (GOOD, AfterMove.COUNTER_RISK),
            BeadAction.CUT when info.risk > 0 => (UNKNOWN, AfterMove.RISK),
            BeadAction.CUT => (GOOD, AfterMove.SAFE),
            _ when info.risk > 0 => (BLUNDER, AfterMove.RISK),
            _ when !MathAI.IsSafeEmptyPointForCut(beadIndex, player) => (UNKNOWN, AfterMove.RISK),
            _ when info.counterRisk > 0 => (GOOD, AfterMove.COUNTER_RISK),
            _ => (NORMAL, AfterMove.SAFE),
        };
        int id = allMovePoints.Count;
        allMovePoints.Add(new MovePoint(id, beadIndex, moveIndex, type, action) { afterMove = outcome, info = info });
    }

    static void ListCandidates(List<int> beads, Player player)
    {
        allMovePoints.Clear();
        foreach (int bead in beads)
        {
            foreach (var action in Enum.GetValues<BeadAction>())
            {
                foreach (int target in MathAI.NeighbourPoints(bead, action, player))
                    ThinkingStep1(action, bead, target, player);
            }
        }
    }

    static void Refine(Func<MovePoint, MovePoint> rule)
    {
        // MovePoint is a struct, so a rule works on a copy and its result has to be stored back by
        // index.
        for (int id = 0; id < allMovePoints.Count; id++)
            allMovePoints[id] = rule(allMovePoints[id]);
    }

    /// <summary>A quiet move that leaves the opponent a landing must at least gain a better point.</summary>
    static MovePoint WeighVacatedPoint(MovePoint move, Player player)
    {
        bool isQuiet = move is { type: NORMAL } or { type: GOOD, IsCapture: true, afterMove: AfterMove.SAFE };
        if (!isQuiet || MathAI.IsSafeEmptyPointForCut(move.from, player))
            return move;

        if (MathAI.AttackersOnto(move.from, player).Any(attacker => MathAI.GetCounterRisks(attacker, Player.TOP).Count > 0))
            return Settle(move, BLUNDER);

        // From a point worth 2 to one worth 3 the difference is 1, thus GOOD. Once settled, the
        // move skips the chain passes.
        return Settle(move, (Data.positionalValue[move.to] - Data.positionalValue[move.from]) switch
        {
            > 0 => GOOD,
            0 => NORMAL,
            < 0 => BLUNDER,
        });
    }

    static MovePoint CheckThreat(MovePoint move, Player player)
    {
        if (move is not { done: false, type: GOOD, afterMove: AfterMove.COUNTER_RISK })
            return move;

        if (move.IsStep)
            return MathAI.IsSafeEmptyPointForCut(move.from, MathAI.OppositePlayer(player)) ? move : Settle(move, BLUNDER);

        move = WithChain(move, player);
        // Without risk at the chain's end there is no reply to weigh. Otherwise UNKNOWN hands the
        // move on to CompareChains, which reuses the chain stored here.
        return move.pathInfo.risk == 0 ? Settle(move, BEST) : move with { type = UNKNOWN };
    }

    /// <summary>A capture is worth what it takes, less what the opponent takes in reply.</summary>
    static MovePoint CompareChains(MovePoint move, Player player)
    {
        if (move is not { done: false, IsCapture: true, type: UNKNOWN or GOOD })
            return move;

        move = WithChain(move, player);
        // Both lengths count points, start included: one capture is 2, two are 3. One for one
        // gives 2 - 2 = 0, an even trade; two for one gives 3 - 2 = 1; one without a reply gives 2
        // - 0 = 2.
        return Settle(move, (move.ChainLength - LongestReply(move.pathInfo, player)) switch
        {
            < 0 => BLUNDER,
            0 => AvengesBait(move) ? BEST : NORMAL,
            1 => GOOD,
            > 1 => BEST,
        });
    }

    /// <summary>In points of the chain that the opponent would pick; 0 when the end is safe.</summary>
    static int LongestReply(BestPathInfo chain, Player player)
    {
        int longest = 0;
        foreach (var (attacker, landing) in MathAI.Pairs(chain.riskList ?? []))
        {
            FillCaptured(chain.path, Data.Empty);
            MathAI.UpdateBoardAt(MathAI.ToBead(player), chain.path[^1]);
            // For a capture the search starts at from and tries every jump there, so landing, id
            // and class have no effect on the reply.
            var reply = GetBestPathInfo(new MovePoint(0, attacker, landing, BEST, BeadAction.CUT), MathAI.OppositePlayer(player));
            longest = Math.Max(longest, reply.path.Count);
            // Undoes chain and reply alike, so the next attacker is tried from the position that
            // GetMoveReport backed up.
            Database.RestoreBoard();
        }
        return longest;
    }

    /// <summary>The side points and the corners can hardly be attacked: take them and keep them. The gate is kept manned.</summary>
    static MoveType ClassByPosition(MovePoint move)
    {
        var type = move.type;
        if (move.IsStep && type is BEST or GOOD)
        {
            if (Data.mostValuablePoints.Has(move.from))
                type = HasOpposingNeighbour(move.from) ? BLUNDER : NORMAL;
            else if (Data.cornersPoints.Has(move.from))
                type = NORMAL;
        }

        // Tests the class as just lowered: a GOOD step out of a corner is NORMAL by now and may
        // still rise to BEST below, whereas a BLUNDER stays one.
        if (move.IsStep && type is GOOD or NORMAL)
        {
            if (move.to == Data.TopGate && Data.IsInTopTriangle(move.from))
                type = BEST;
            else if (move.from == Data.TopGate)
                type = NORMAL;
        }

        // A capture with a known chain is judged by where the chain ends, which may not be
        // move.to. The path must not be empty, or [^1] throws.
        int end = move.havePath ? move.pathInfo.path[^1] : move.to;
        if (type is GOOD or NORMAL && (Data.mostValuablePoints.Has(end) || Data.cornersPoints.Has(end)))
            type = BEST;

        // Overrides every class, even BLUNDER.
        return AvengesBait(move) ? BEST : type;
    }

    static bool HasOpposingNeighbour(int point) =>
        Data.wayMove[point].Any(neighbour => MathAI.ToBead(neighbour) == MathAI.ToOppositeBead(MathAI.ToBead(point)));

    static MovePoint WithChain(MovePoint move, Player player) =>
        move.havePath ? move : move with { pathInfo = GetBestPathInfo(move, player), havePath = true };

    /// <summary>
    /// The done flag only holds off CheckThreat and CompareChains; ClassByPosition and FindBaits
    /// may still change the type.
    /// </summary>
    static MovePoint Settle(MovePoint move, MoveType type) => move with { type = type, done = true };
}

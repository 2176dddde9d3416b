namespace SixteenBeads.tenzo_16AI;

// Baits: steps that give a bead away where the taker gets only that one and is captured in turn.
public static partial class Thinking
{
    const int FewestBeadsForBaits = 11;

    static void FindBaits()
    {
        if (MathAI.CountBeads(Player.TOP) < FewestBeadsForBaits)
            return;

        Refine(move => OffersItself(move) ? AsBait(move) : move);

        int opening = allMovePoints.FindIndex(move => move is { IsStep: true, from: Data.TopGate, type: MoveType.UNKNOWN });
        if (opening >= 0 && OpensGateAsTrap(allMovePoints[opening]))
            allMovePoints[opening] = AsBait(allMovePoints[opening]);
    }

    static bool OffersItself(MovePoint move)
    {
        if (move is not { IsStep: true, type: MoveType.BLUNDER, to: not Data.Centre })
            return false;

        var risks = MathAI.GetRisks(move.from, move.to, Player.TOP, PositionBy.MOVE);
        return risks.Count > 0 && MathAI.Pairs(risks).All(risk => IsTakerCaught(move, landing: risk.B));
    }

    static bool IsTakerCaught(MovePoint bait, int landing)
    {
        if (!MathAI.IsCutOnlyOneBead(landing, bait.to, Player.TOP))
            return false;

        // The beads on the side points are too well placed to be called away for the answer.
        using var trial = new Trial();
        foreach (byte point in Data.mostValuablePoints)
            trial.Lift(point);
        return MathAI.GetRisks(landing, bait.from, Player.BOTTOM, PositionBy.CUT).Count > 0;
    }

    static bool OpensGateAsTrap(MovePoint move)
    {
        const int gate = Data.TopGate;
        using var trial = new Trial().Move(gate, move.to, MathAI.ToBead(gate), captures: false);
        var attackers = MathAI.AttackersOnto(gate, Player.TOP)
            .Where(attacker => !Data.mostValuablePoints.Has(MathAI.CutBeadIndex(attacker, gate)))
            .ToList();

        return attackers.Count > 0 && attackers.TrueForAll(attacker =>
            MathAI.IsCutOnlyOneBead(gate, MathAI.CutBeadIndex(attacker, gate), Player.TOP)
            && MathAI.GetRisks(attacker, gate, Player.BOTTOM, PositionBy.CUT).Count > 0);
    }

    /// <summary>Whether the move captures the bead that has just taken the bait.</summary>
    static bool AvengesBait(MovePoint move) =>
        move.IsCapture
        && Database.isLastMoveAggressive
        && MathAI.CutBeadIndex(move.from, move.to) == Database.aggressiveMoveFrom
        && !Data.mostValuablePoints.Has(move.from);

    static MovePoint AsBait(MovePoint move) => move with { type = MoveType.GOOD, selectForAggressive = true };
}

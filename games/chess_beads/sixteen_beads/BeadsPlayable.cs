/*
 * Lists the taps that make sense at this moment: the frame's own ways to play if it gives a list,
 * otherwise the board's targets or, with none on show, its beads.
 */
using SixteenBeads.tenzo_16AI;

namespace SixteenBeads;

/// <summary>Tells a program that plays the game where to touch.</summary>
sealed class BeadsPlayable(GameManager manager) : Component, IPlayable
{
    public int Progress => manager.m_GameBoardPos.MovesShown;

    public int RoundsFinished => manager.GamesEnded;

    public IEnumerable<Gesture> SensibleMoves() => (manager.frame.WaysToPlay ?? Choices()).Select(Gesture.Tap);

    IEnumerable<Node> Choices()
    {
        var targets = GameData.pointIndicators.FindAll(target => target.Active);
        // Targets are active only after a bead was picked, which is why selectedBead is taken as
        // set here.
        if (targets.Count > 0)
            return CapturesFirst(targets, target => MathAI.IsCutMove(GameData.selectedBead!.beadIndex, target.beadIndex));

        // Captured beads stay in allBead, so the living ones must be filtered out first.
        var beads = GameData.allBead.FindAll(bead => bead.isAlive && bead.CanBePicked);
        return CapturesFirst(beads, bead => MathAI.GetCounterRisks(bead.beadIndex, Database.SideToMove).Count > 0);
    }

    /// <summary>Two sides that only wander would never finish.</summary>
    static List<T> CapturesFirst<T>(List<T> choices, Predicate<T> captures) =>
        choices.Exists(captures) ? choices.FindAll(captures) : choices;
}

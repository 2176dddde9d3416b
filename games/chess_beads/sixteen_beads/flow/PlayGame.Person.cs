using SixteenBeads.tenzo_16AI;
using static SixteenBeads.GameData;

namespace SixteenBeads;

// A person's turn: pick a bead, choose a target, and go on while the bead can capture.
public sealed partial class PlayGame
{
    public bool TakesTouches => isPlaying && !IsHandOverPending && !IsComputersTurn;

    /// <summary>A chain binds its own turn only: once the rules have passed that, the other side's beads may shine.</summary>
    public bool IsInChain => moveSameBead && !IsHandOverPending;

    /// <summary>The bead whose targets are on show.</summary>
    public BeadScript? Picked => Manager.isBeadsGlowEffectRun ? selectedBead : null;

    public void Pick(BeadScript bead)
    {
        if (!TakesTouches)
            return;

        if (bead.CanBePicked)
        {
            selectedBead = bead;
            Play(SoundType.Select);
            Manager.StartEffect(positions[bead.beadIndex]);
            SetPointIndicators(bead.beadIndex);
            return;
        }

        if (bead.type == currentPlayer)
        {
            bead.Refuse();
            sixtnbds_AudioManager.instance?.PlayRefusal();
        }
        if (!moveSameBead)
            Unpick();
    }

    public void Choose(byte point)
    {
        selectedBeadIndicatorIndex = point;
        lastSelectPointIndex = point;
        Manager.StopEffect();
        MakeMove(point);
    }

    void Unpick()
    {
        ResetIndicators(isBeadIndicator: false);
        Manager.StopEffect();
        ClearMoveLine();
    }

    void SetPointIndicators(int beadIndex)
    {
        if (!moveSameBead)
            ShowTargets(beadIndex, MathAI.BeadPossibleMovePoints(beadIndex));
    }

    void ShowTargets(int from, List<int> targets)
    {
        ResetIndicators(isBeadIndicator: false);
        ClearMoveLine();
        foreach (var (index, target) in targets.Index())
        {
            pointIndicators[index].Show(target, captures: MathAI.IsCutMove(from, target));
            Manager.DrawLineIndicate(positions[from], positions[target], index);
        }
    }

    /// <summary>The rules answer through the callback before the bead sets off.</summary>
    void MakeMove(byte beadIndex)
    {
        ResetIndicators(isBeadIndicator: false);
        if (selectedBead is { } bead && Activity.PlayerMove(bead.beadIndex, beadIndex))
            ShowMove(bead, beadIndex);
    }

    void MoveSameBead(List<int> moveablePoints)
    {
        ShineBeads(stop: true);
        StartRoutine(SameBeadMove(moveablePoints));
    }

    IEnumerable<Wait> SameBeadMove(List<int> moveablePoints)
    {
        yield return Wait.Seconds(MoveTime);
        selectedBead?.ShineIt();
        ShowTargets(lastSelectPointIndex, moveablePoints);
        Manager.StartEffect(positions[lastSelectPointIndex]);
    }
}

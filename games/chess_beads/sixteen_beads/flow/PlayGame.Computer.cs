using SixteenBeads.tenzo_16AI;
using static SixteenBeads.GameData;

namespace SixteenBeads;

// The computer's move, which the rules have already made, shown jump by jump.
public sealed partial class PlayGame
{
    void StartAIMove()
    {
        if (aiMovePoints.Count == 0)
        {
            Manager.GameOver(isTopPlayerWin: false);
            return;
        }

        countKill = countKillForText = 0;
        selectedBead = BeadOn(aiMovePoints[0]);
        After(AIWaitingTime, MakeAIMove);
    }

    /// <summary>A path of several legs is all captures, so their count tells how far it has come.</summary>
    void MakeAIMove()
    {
        SetSelectedBeadIndicator(show: false);
        byte from = aiMovePoints[countKill];
        byte to = aiMovePoints[countKill + 1];

        // From now on only the bead that moves stands out.
        ShineBeads(stop: true);
        if (MathAI.IsCutMove(from, to))
        {
            countKill++;
            countKillForText++;
            selectedBeadIndicatorIndex = to;
            CutBeadActivity(MathAI.CutBeadIndex(from, to), isAICut: true);
        }
        ShowMove(selectedBead!, to);

        moveSameBead = aiMovePoints.Count > 2;
        if (moveSameBead && countKill < aiMovePoints.Count - 1)
            After(MoveTime + AIWaitingBetween2Moves, MakeAIMove);
        else
            AIMoveEnd();
    }

    void AIMoveEnd()
    {
        Manager.ShowKillText();
        EndTurn();
        SetBeadIndicators();
    }
}

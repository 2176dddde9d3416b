namespace SixteenBeads.tenzo_16AI;

/// <summary>Makes moves on the live board; the turn passes only here. Whose bead may move is for the caller to check.</summary>
public static class Activity
{
    /// <summary>One step or jump, unchecked; the turn stays.</summary>
    public static void MoveSingleTurn(byte from, byte to)
    {
        if (MathAI.GetPositionBy(from, to) == PositionBy.CUT)
            MathAI.UpdateBoardAt(Data.Empty, MathAI.CutBeadIndex(from, to));
        MathAI.Move(from, to);
    }

    /// <summary>A whole turn: the start, then every landing.</summary>
    public static bool MoveBead(byte[] moveArray)
    {
        if (moveArray.Length < 2)
            return false;

        for (int next = 1; next < moveArray.Length; next++)
            MoveSingleTurn(moveArray[next - 1], moveArray[next]);
        PassTurn();
        return true;
    }

    /// <summary>A whole turn of one step or one capture, if it is legal.</summary>
    public static bool MoveBead(byte from, byte to) =>
        MathAI.GetPositionBy(from, to) is PositionBy.MOVE or PositionBy.CUT && MoveBead([from, to]);

    /// <summary>One step or jump of a person. Nobody has to capture, but a bead that has captured goes on while it can.</summary>
    public static bool PlayerMove(byte from, byte to)
    {
        var position = MathAI.GetPositionBy(from, to);
        if (position is not (PositionBy.MOVE or PositionBy.CUT))
            return false;

        MathAI.Move(from, to);
        if (position == PositionBy.CUT)
        {
            int captured = MathAI.CutBeadIndex(from, to);
            AI16Beads._callback?.CutBead(captured);
            MathAI.UpdateBoardAt(Data.Empty, captured);

            if (MathAI.GetCounterRisks(to, Database.SideToMove) is [_, ..] landings)
            {
                AI16Beads._callback?.ContinueMove(landings);
                return true;
            }
        }

        PassTurn();
        AI16Beads._callback?.NextPlayer();
        return true;
    }

    static void PassTurn()
    {
        Database.isTopPlayerTurn = !Database.isTopPlayerTurn;
        Database.countMoves++;
    }
}

namespace SixteenBeads.tenzo_16AI;

/// <summary>How the rules and the computer answer the game. Every answer comes inside the call that caused it.</summary>
public interface I16BeadsCallback
{
    /// <summary>The computer has found no move.</summary>
    void GameOver(bool isTopPlayerLose);

    /// <summary>The computer's move, already made: its start, then every landing. Its captures are not told one by one.</summary>
    void Move(byte[] movePoints);

    /// <summary>A person's bead has captured and must go on to one of these points.</summary>
    void ContinueMove(List<int> moveablePoints);

    /// <summary>A person captures the bead on this point; it is still on the board.</summary>
    void CutBead(int beadIndex);

    /// <summary>A person's turn is over and has already passed.</summary>
    void NextPlayer();
}

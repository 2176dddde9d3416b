/*
 * Prepares the static board for the bead tests and records the callbacks of the rules as short
 * texts. Opening starts a normal game with a new receiver, and With replaces its beads afterwards.
 * The computer's path is kept apart from the other answers.
 */
using SixteenBeads.tenzo_16AI;

namespace Tavo.Tests.Beads;

/// <summary>Sets up the rules' board and notes what the rules answer.</summary>
sealed class Positions : I16BeadsCallback
{
    public List<string> Answers { get; } = [];

    public byte[] ComputersMove { get; private set; } = [];

    public static Positions Opening(DifficultyLevel level = DifficultyLevel.HARD)
    {
        var game = new Positions();
        AI16Beads.StartAI(game, level);
        // The bait is static too, and one left by an earlier game would influence the next.
        Database.ForgetBait();
        return game;
    }

    public static Positions With(int[] top, int[] bottom, DifficultyLevel level = DifficultyLevel.HARD)
    {
        var game = Opening(level);
        // Only the cells change; the turn and the counters stay as the opening set them.
        Array.Copy(Cells(top, bottom), Database.board, Data.boardSize);
        return game;
    }

    /// <summary>
    /// A point named in both lists goes to the top side. Points without neighbours are not part of
    /// the board and become forbidden.
    /// </summary>
    public static byte[] Cells(int[] top, int[] bottom) =>
    [
        .. Enumerable.Range(0, Data.boardSize).Select(point => (byte)(
            top.Contains(point) ? Data.Top
            : bottom.Contains(point) ? Data.Bottom
            : Data.wayMove[point].Length > 0 ? Data.Empty : Data.Forbidden)),
    ];

    public void GameOver(bool isTopPlayerLose) => Answers.Add($"over {isTopPlayerLose}");

    /// <summary>
    /// Keeps just the latest path, which stays until the next one arrives.
    /// </summary>
    public void Move(byte[] movePoints) => ComputersMove = movePoints;

    public void ContinueMove(List<int> moveablePoints) => Answers.Add($"continue {string.Join(' ', moveablePoints)}");

    public void CutBead(int beadIndex) => Answers.Add($"cut {beadIndex}");

    public void NextPlayer() => Answers.Add("next");
}

/*
 * Compares a reply with the move text and half-move count in Data, then hands it through
 * EngineHelper's queue to MoveAI or BoardGameOver.
 */
namespace ChessGame;

/// <summary>Sifts the computer's replies, and queues for the board those that bring something new.</summary>
public sealed class AICallback : IEngineCallback
{
    public void moveFromAI(string s)
    {
        if (s == Data.AiMoveStr || s == Computer.Notation.Invalid)
            return;

        s = s.Trim();
        // Negative counts are bare results: "0-1" counts as -3, and -1 - (-3) gives 2, its place
        // in GameResult.
        int count = AIToProtocol.CountPgnMove(s);
        if (count >= 0 && count <= Data.totalMove)
            return;

        if (EngineHelper.Instance is not { } dispatcher)
            Log.Error("------------>>> There is no main-thread dispatcher; add one to the scene");
        else if (count < 0)
            dispatcher.Enqueue(() => BoardScript.Instance?.BoardGameOver((GameResult)(-1 - count)));
        else
            dispatcher.Enqueue(() => dispatcher.MoveAI(s));
    }

    void IEngineCallback.methodMoveFromAIo(string text) => moveFromAI(text);
}

/*
 * Keeps nine card games coming without a final score: IsMatchDecided stays false and
 * ProceedToNextGame agrees each time. Players are registered with the UI before the base set-up
 * runs.
 */
using VELTO_KIT;

namespace NineCardGame;

/// <summary>Games follow one another until the person leaves.</summary>
public sealed class NineCardGameController : GameController
{
    public required NineCardUiManager uiManager;

    /// <summary>The games finished since the table opened.</summary>
    public int mRawGameCount;

    protected override void OnGameControllerInitialized()
    {
        uiManager.RegisterPlayers(players);
        base.OnGameControllerInitialized();
    }

    protected override bool ProceedToNextGame()
    {
        // Clears the finished games' data before the next game begins.
        mGameData.AllGameData.Clear();
        mRawGameCount++;
        return true;
    }

    protected override bool IsMatchDecided() => false;

    protected override void FinalScoreCalculation() { }

    /// <summary>
    /// Answers false at once, without asking the person.
    /// </summary>
    protected override void PromptPreviousGameDataLoaded(Action<bool> _PromptfinishedCallback) => _PromptfinishedCallback(false);
}

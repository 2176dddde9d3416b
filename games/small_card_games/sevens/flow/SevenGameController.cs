/*
 * Decides when a match goes on, ends and is won, and which saved records are accepted. It judges
 * by the list of finished games in mGameData and not by mRawGameCount, so games from a resumed
 * match count towards the five.
 */
using VELTO_KIT;

namespace Sevens;

/// <summary>The match: five games, and the lowest total wins.</summary>
public sealed class SevenGameController : GameController
{
    public required SevenUIManager uiManager;

    /// <summary>The games finished since the table opened.</summary>
    public int mRawGameCount { get; private set; }

    protected override void OnGameControllerInitialized()
    {
        uiManager.KeepFacesIn(mGameData);
        uiManager.BeginMatch();
        // Games already in the record get their rows back, after BeginMatch has prepared the
        // boards.
        mGameData.AllGameData.ForEach(uiManager.AddEntry);
        base.OnGameControllerInitialized();
    }

    protected override bool ProceedToNextGame()
    {
        mRawGameCount++;
        return !IsMatchDecided();
    }

    protected override bool IsMatchDecided() => mGameData.AllGameData.Count >= SevenDB.GAME_LENGTH;

    /// <summary>
    /// The last game's record already holds the running totals, so nothing is summed here, but the
    /// list must not be empty.
    /// </summary>
    protected override bool IsMatchWon() => SevenRules.PersonWins(SevenUIManager.TotalsOf(mGameData.AllGameData[^1]));

    protected override void FinalScoreCalculation() => uiManager.ShowFinalScoreboard(IsMatchWon(), mGameData.AllGameData[^1]);

    protected override void PromptPreviousGameDataLoaded(Action<bool> answer)
    {
        uiManager.KeepFacesIn(mGameData);
        TableDialogs.AskToResumeMatch(answer);
    }

    protected override bool IsSound(IGameData record) => base.IsSound(record)
        && record.AllGameData.Count <= SevenDB.GAME_LENGTH
        && players.All(seat => SevenRules.AddsUp(record.AllGameData, seat.indexInPlayerPool));
}

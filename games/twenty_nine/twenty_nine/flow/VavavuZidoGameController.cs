/*
 * Steers a match through its saved record. The standing in that record, not the live game, decides
 * whether the match is over, who won it and what the final board shows. At start-up the players
 * are registered, the saved standing is copied into the game and its display, and leftover state
 * is cleared if the record holds no playable game. SetExtraData goes the other way and writes the
 * running game into the record. After a finished game, ProceedToNextGame tells whether another one
 * follows.
 */
using TavoKit.Analytics;
using TavoKit.MatchID;
using VELTO_KIT;

namespace VavavuZido;

/// <summary>The match: games follow one another until a team stands six game points above or below zero.</summary>
public sealed class VavavuZidoGameController : GameController
{
    const float ResumeQuestionSeconds = .5f;
    const string StatisticsName = "twenty_nine";

    public required VavavuZidoUIManager uiManager;

    string _matchId = "";

    public VavavuZidoGameController() => resumeGame = true;

    public int gameCount => Record.AllGameData.Count;

    /// <summary>The games finished since the table was opened.</summary>
    public int mRawGameCount { get; private set; }

    VavavuZidoGame myGame => (VavavuZidoGame)m_Game;

    VavavuZidoGameData Record => (VavavuZidoGameData)mGameData;

    protected override void OnStarted()
    {
        // The id is kept because ReportMatch must close the statistics under the same id that
        // opened them.
        _matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-TWENTY_NINE-");
        MatchStats.Start(StatisticsName, _matchId);
    }

    protected override void OnGameControllerInitialized()
    {
        uiManager.RegisterPlayers([.. players.Cast<VavavuZidoPlayer>()]);
        if (!myGame.isTvMatch)
            ShowSavedMatch();
        if (!Record.HoldsGame)
            ClearGameStateData();
        base.OnGameControllerInitialized();
    }

    protected override void SetExtraData() => myGame.WriteInto(Record);

    /// <summary>
    /// The record's own check runs only after the base check has passed.
    /// </summary>
    protected override bool IsSound(IGameData record) => base.IsSound(record) && ((VavavuZidoGameData)record).IsSound();

    protected override bool IsMatchDecided() => VavavuZidoRules.IsMatchOver(Record.Standing.TopDown, Record.Standing.LeftRight);

    protected override bool ProceedToNextGame()
    {
        mRawGameCount++;
        return !IsMatchDecided();
    }

    protected override bool IsMatchWon() => VavavuZidoRules.PersonWins(Record.Standing.TopDown, Record.Standing.LeftRight);

    protected override void ReportMatch(bool isWon)
    {
        base.ReportMatch(isWon);
        // The result is sent as 1 for a won match and -1 for a lost one.
        MatchStats.End(StatisticsName, _matchId, isWon ? 1 : -1);
    }

    protected override void FinalScoreCalculation()
    {
        var (topDown, leftRight) = Record.Standing;
        uiManager.SetScoreInScoreBoard(topDown, topDown, leftRight, leftRight);
        uiManager.ShowScoreBoard(IsMatchWon());
    }

    protected override void PromptPreviousGameDataLoaded(Action<bool> answer)
    {
        // A decided match has nothing left to resume, so the answer is false at once and no window
        // opens.
        if (IsMatchDecided())
        {
            answer(false);
            return;
        }

        ShowSavedMatch();
        After(ResumeQuestionSeconds, () => uiManager.ResumeWindow(answer));
    }

    void ShowSavedMatch()
    {
        var (topDown, leftRight) = Record.Standing;
        myGame.allTeamData.TopDownTeamData.gamePoint = topDown;
        myGame.allTeamData.LeftRightTeamData.gamePoint = leftRight;
        uiManager.SetTopDownTeamPointInUI(topDown, isGain: false, _playSound: false, _playAnim: false);
        uiManager.SetLeftRightTeamPointInUI(leftRight, isGain: false, _playSound: false, _playAnim: false);
        // The number shown is that of the game about to be played: with three finished games it is
        // 4.
        uiManager.ShowGameNumber(gameCount + 1);
        uiManager.KeepFacesIn(Record);
    }
}

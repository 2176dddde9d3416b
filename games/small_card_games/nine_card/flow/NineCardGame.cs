/*
 * Runs one game of nine card on top of ArrangingGame: antes, arranging, rounds, result. Once the
 * game is initialized the chips fly in, and only the last ante lets the person arrange.
 * CalculateScore counts the rounds won, and ShowScoreboard reports a winner and passes the tally
 * to the UI, whose OnWin later pays the pot.
 */
using TavoKit.Analytics;
using VELTO_KIT;

namespace NineCardGame;

/// <summary>The ante and three rounds. Its result is the rounds that each seat has won.</summary>
public sealed class NineCardGame(NineCardUiManager ui) : ArrangingGame(ui, "nine_card", NineCardUtil.HandSize)
{
    public required NineCardChipsController Chips;

    public override void StartGame()
    {
        ui.ShowRound(1, RoundsInGame);
        base.StartGame();
    }

    public override bool ProceedToNextRound()
    {
        // The counter is read after the base call and shown plus one, so 1 reads as round 2.
        var hasNext = base.ProceedToNextRound();
        if (hasNext)
            ui.ShowRound(roundCounter + 1, RoundsInGame);
        return hasNext;
    }

    public override Dictionary<int, int> CalculateScore(List<RoundData> _allRoundDatas)
    {
        // Counts afresh from the whole list, so repeated calls don't add up: winners 0, 2, 0 give
        // 2, 0, 1. The increment reads the entry first, so each winning seat must have one after
        // the clearing.
        ClearScoreCard();
        foreach (var round in _allRoundDatas)
            playerScoreTab[round.winnerPlayerIndex]++;
        return playerScoreTab;
    }

    /// <summary>
    /// The way on to the next game is ignored here because the score card takes it. A draw raises
    /// OnDraw instead, which leaves the pot alone.
    /// </summary>
    protected override void OnCreated() => ui.OnWin += (winner, _) =>
    {
        Chips.ShowWinnerOfCurrentGame(winner);
        SystemAnalyticsHandler.OnLeadComplete();
    };

    protected override void OnGameInitialized()
    {
        base.OnGameInitialized();
        Report("game_start", 1, "lobby");
        ui.BeginGame();
        Chips.BringChipsToTable(LetPersonArrange);
    }

    protected override void ApplyBestCombo(ref List<NineCard> hand, bool keepsSets) =>
        NineCardUtil.ApplyBestCombo(ref hand, keepsSets, iterationCheck: true);

    protected override void ShowScoreboard(Action _callback)
    {
        if (NineCardUtil.WinnerOfGame(playerScoreTab) is not NineCardUtil.Nobody and var winner)
            ReportEnd(winner);
        ui.EndCurrentGame(playerScoreTab, _callback);
    }

    /// <summary>A draw is neither paid nor reported.</summary>
    void ReportEnd(int winner)
    {
        var result = winner == 0 ? 1 : -1;
        Report("game_end", result);
        SystemAnalyticsHandler.OnGameDecided(result, AnalyticsEventsExtras.GameModes.GMODE_1P, -1);
        Log.Info($"Qent - GameEnd - NineCard - {(winner == 0 ? "Win" : "Loss : ")}{MatchId}");
    }
}

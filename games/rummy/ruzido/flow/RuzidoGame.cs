/*
 * Runs one game of the match on top of ArrangingGame: it opens the table for arranging, adds the
 * points of the won sets to playerScoreTab and shows the outcome.
 */
using NineCardGame;
using VELTO_KIT;

namespace Ruzido;

/// <summary>Four sets for 360 points. Its result is the running totals of the match.</summary>
public sealed class RuzidoGame(RuzidoUiManager ui) : ArrangingGame(ui, "ruzido", RuzidoUtil.HandSize)
{
    public override Dictionary<int, int> CalculateScore(List<RoundData> rounds)
    {
        // The points are added in place, so a second call with the same rounds would count them
        // twice.
        foreach (var round in rounds)
            playerScoreTab[round.winnerPlayerIndex] += ArrangingUtil.PointsOf(round);
        return playerScoreTab;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Report("game_start", 1, "lobby");
    }

    protected override void OnGameInitialized()
    {
        base.OnGameInitialized();
        ui.ShowTotals(playerScoreTab);
        ui.ShowGameNumber(currentGameIndex + 1);
        LetPersonArrange();
        ui.ShowBestSortButton(() => ApplyBestCombo(ref Person.myCards, keepsSets: false));
    }

    protected override void ApplyBestCombo(ref List<NineCard> hand, bool keepsSets) =>
        RuzidoUtil.ApplyBestCombo(ref hand, keepsSets, iterationCheck: true);

    protected override void OnRoundDecided(RoundData round)
    {
        // The decided round is not yet in previousRoundData, so of four rounds the last is known
        // by three stored ones, and is appended for the save.
        if (previousRoundData.Count == RoundsInGame - 1)
            SaveGame([.. previousRoundData, round]);
    }

    protected override void ShowScoreboard(Action done)
    {
        ui.ShowTotals(playerScoreTab);
        ui.ShowScoreCardAfterAllRound(playerScoreTab, done);
    }
}

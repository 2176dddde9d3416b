namespace VELTO_KIT;

/// <summary>One set from every seat. The best takes the points of all their cards.</summary>
public abstract class ArrangingRound(ArrangingUI uiManager, ArrangingUtil.SetValue valueOf) : Round
{
    protected override int GetWinnerPlayerIndex() => ArrangingUtil.WinnerOf(currentRoundData, valueOf);

    protected override void TakeAwayPlayedCards()
    {
        var winner = currentRoundData.winnerPlayerIndex;
        uiManager.ShowWinnerOfCurrentRound(winner, ArrangingUI.SCOREBOARD_SHOW_DELAY, () =>
        {
            ProfileLoader.instance?.AddToScore(winner, ArrangingUtil.PointsOf(currentRoundData));
            roundCompleteCallback?.Invoke(currentRoundData);
        });
    }
}

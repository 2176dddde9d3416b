using TavoKit.Analytics;
using TavoKit.UI;
using VELTO_KIT;

namespace Ruzido;

/// <summary>The match: games follow one another until a total reaches a thousand.</summary>
public sealed class RuzidoGameController : GameController
{
    public required RuzidoUiManager uiManager;

    /// <summary>The games that have ended.</summary>
    public int mRawGameCount;

    Dictionary<int, int> Totals => mGameData.AllGameData[^1].scoreOfAllPlayers;

    protected override void OnGameControllerInitialized()
    {
        uiManager.RegisterPlayers(players);
        base.OnGameControllerInitialized();
    }

    protected override bool ProceedToNextGame()
    {
        mRawGameCount++;
        return !IsMatchDecided();
    }

    protected override bool IsMatchDecided() => RuzidoUtil.IsMatchOver(Totals);

    protected override bool IsMatchWon() => RuzidoUtil.HasPersonWon(Totals);

    protected override void ReportMatch(bool isWon)
    {
        base.ReportMatch(isWon);
        ((RuzidoGame)m_Game).Report("game_end", isWon ? 1 : -1);
    }

    /// <summary>The score card is up already.</summary>
    protected override void FinalScoreCalculation() => SystemAnalyticsHandler.OnLeadComplete();

    protected override void PromptPreviousGameDataLoaded(Action<bool> answer) => ConfirmationPanel.instance?.ShowConfirmationPanel(
        "Resume Last Game?", () => answer(true), () => answer(false), "Resume", "New Game", "New Game", "card", "none");
}

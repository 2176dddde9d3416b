/*
 * Counts the games, decides from the latest totals whether another one follows, and tests whether
 * a match record can be true. The limits themselves are kept in RuzidoUtil.
 */
using TavoKit.Analytics;
using VELTO_KIT;

namespace Ruzido;

/// <summary>The match: games follow one another until a total reaches a thousand.</summary>
public sealed class RuzidoGameController : GameController
{
    public required RuzidoUiManager uiManager;

    /// <summary>The games that have ended.</summary>
    public int mRawGameCount;

    /// <summary>
    /// The last entry already holds running totals, so nothing is summed; an empty list would
    /// throw.
    /// </summary>
    Dictionary<int, int> Totals => mGameData.AllGameData[^1].scoreOfAllPlayers;

    protected override void OnGameControllerInitialized()
    {
        uiManager.Table.KeepFacesIn(mGameData);
        uiManager.RegisterPlayers(players);
        base.OnGameControllerInitialized();
    }

    protected override bool ProceedToNextGame()
    {
        mRawGameCount++;
        return !IsMatchDecided();
    }

    protected override bool IsMatchDecided() => RuzidoUtil.IsMatchOver(Totals);

    /// <summary>
    /// A bot's thousand ends the match too, but does not take the win from a person who has also
    /// reached it.
    /// </summary>
    protected override bool IsMatchWon() => RuzidoUtil.HasPersonWon(Totals);

    protected override void ReportMatch(bool isWon)
    {
        base.ReportMatch(isWon);
        ((RuzidoGame)m_Game).Report("game_end", isWon ? 1 : -1);
    }

    /// <summary>The score card is up already.</summary>
    protected override void FinalScoreCalculation() => SystemAnalyticsHandler.OnLeadComplete();

    protected override void PromptPreviousGameDataLoaded(Action<bool> answer)
    {
        uiManager.Table.KeepFacesIn(mGameData);
        TableDialogs.AskToResumeMatch(answer, "ruzido");
    }

    /// <summary>
    /// After the third game, index 2, the four totals must add up to 3 * 360 = 1080, each from 0 to
    /// 999.
    /// </summary>
    protected override bool IsSound(IGameData record) => base.IsSound(record)
        && record.AllGameData.Index().All(game => RuzidoUtil.AreTotals(game.Item.scoreOfAllPlayers, games: game.Index + 1));
}

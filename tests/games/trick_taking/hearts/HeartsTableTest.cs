using Hearts;
using VELTO_KIT;

namespace Tavo.Tests.Hearts;

/// <summary>The hearts table, opened inside the app.</summary>
public abstract class HeartsTableTest() : CardTableTest<HeartsGameController, HeartsPlayer>("hearts")
{
    protected static HeartsGame Game => (HeartsGame)Match.m_Game;

    protected static HeartsUIManager UI => Match.uiManager;

    protected static bool IsOver => UI.FinalScoreBoard.Active;

    /// <summary>Puts a bot into the person's seat and lets half a second pass with every frame.</summary>
    protected static void LetBotsPlay(Func<bool> until)
    {
        Players[0].playerType = PlayerType.AI;
        Hurry(until, mostFrames: 5000, act: () =>
        {
            Game.ExchangeCardsBetweenPlayers();
            if (UI.CommonPanel.IsOpen)
                UI.CommonPanel.OkBtn.Click();
            else if (UI.ScoreBoard.IsOpen)
                UI.ScoreBoard.ScoreBtn.Click();
        });
    }
}

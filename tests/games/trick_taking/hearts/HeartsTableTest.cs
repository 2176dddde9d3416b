using Hearts;
using VELTO_KIT;

namespace Tavo.Tests.Hearts;

/// <summary>The hearts table, opened inside the app.</summary>
public abstract class HeartsTableTest : AppTest
{
    protected const string File = "hearts_sessionData.sav";

    protected HeartsTableTest() => Driver.OpenGame("hearts");

    protected static HeartsGameController Match => (HeartsGameController)GameManager.instance!.m_GameController;

    protected static HeartsGame Game => (HeartsGame)Match.m_Game;

    protected static HeartsUIManager UI => Match.uiManager;

    protected static List<HeartsPlayer> Seats => [.. GameManager.instance!.m_PlayerPool.GetPlayers().Cast<HeartsPlayer>()];

    protected static bool IsOver => UI.FinalScoreBoard.Active;

    /// <summary>Drops the table as it stands and opens a new one, on this saved match or on none.</summary>
    protected void Reopen(string? saved)
    {
        var scene = SceneManager.ActiveScene!;
        SceneManager.Unload(scene);
        DataFolder.Delete(File);
        if (saved != null)
            DataFolder.WriteText(File, saved);

        SceneManager.Load(scene.Path);
        Driver.Frames();
        if (saved == null)
            return;
        Driver.Until(() => Driver.CanTap("Resume"), within: 2);
        Driver.Tap("Resume");
    }

    /// <summary>Puts a bot into the person's seat and lets half a second pass with every frame.</summary>
    protected static void LetBotsPlay(Func<bool> until)
    {
        Seats[0].playerType = PlayerType.AI;
        Clock.TimeScale = 5;
        for (var frames = 0; !until(); frames++)
        {
            Assert.True(frames < 5000, "The table has stalled");
            Game.ExchangeCardsBetweenPlayers();
            if (UI.CommonPanel.IsOpen)
                UI.CommonPanel.OkBtn.Click();
            else if (UI.ScoreBoard.IsOpen)
                UI.ScoreBoard.ScoreBtn.Click();
            Engine.Step(.1f);
        }
        Clock.TimeScale = 1;
    }
}

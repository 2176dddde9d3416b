/*
 * Connects the header and the end panel to the shell, and passes the board's result on to the
 * panel.
 */
using Tavo.Kit;
using TavoKit.AdsSystem;

namespace TileMaster;

/// <summary>What stands round the board: the header's buttons and the end of the level.</summary>
sealed class BasicUI : Singleton<BasicUI>
{
    public required LevelHeader Header;
    public required LevelEndPanel LevelEndPanel;

    public bool LevelFailed => LevelEndPanel.Result == GameResult.Lose;

    public void OnLevelComplete() => End(GameResult.Win);

    public void OnLevelFailed() => End(GameResult.Lose);

    /// <summary>
    /// Serves a win and a loss alike: the reloaded scene opens whatever LevelNo then holds, which a
    /// win has already raised by one.
    /// </summary>
    public void OnTapPlay()
    {
        LevelEndPanel.FadeOut();
        GameShell.ReloadScene();
    }

    public void ShowSettingsPanel() => GameShell.ShowSettings();

    public void ShowConfirmationPanel() => GameShell.AskToExit();

    protected override void OnStarted()
    {
        Header.OnBack = ShowConfirmationPanel;
        Header.OnSettings = ShowSettingsPanel;
        LevelEndPanel.OnContinue = OnTapPlay;
    }

    void End(GameResult result)
    {
        AdManager.Instance?.HideBannerAd();
        LevelEndPanel.End(result);
    }
}

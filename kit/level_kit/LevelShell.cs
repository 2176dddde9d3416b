using TavoKit.GameManagementSystem;
using TavoKit.UI;

namespace Tavo.Kit;

/// <summary>What a game for one asks of the shell: the exit question, the settings, a fresh scene and the way out.</summary>
public static class LevelShell
{
    /// <summary>The question offers other games of the open game's kind.</summary>
    public static void AskToExit()
    {
        var game = GameManager.Instance?.CurrentGame;
        ConfirmationPanel.instance?.AskToExit(CloseGame, game?.ExitType ?? "none", game?.ExitName ?? "none");
    }

    public static void ShowSettings() => SettingsPopup.Instance?.Show(SettingsGroupID.GAME_NO_RULE);

    public static void ReloadScene() => GameManager.Instance?.RestartCurrentGameLevel();

    public static void CloseGame() => GameManager.Instance?.CloseGame();
}

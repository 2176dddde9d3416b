using TavoKit.GameManagementSystem;
using TavoKit.UI;

namespace Tavo.Kit;

/// <summary>What a game asks of the shell: the exit question, the settings, a fresh scene and the way out.</summary>
public static class GameShell
{
    public static void AskToExit() => AskToExit(timeWaits: true);

    /// <summary>The question offers other games of the open game's kind.</summary>
    /// <param name="timeWaits">False where the match goes on behind it.</param>
    public static void AskToExit(bool timeWaits)
    {
        var game = GameManager.Instance?.CurrentGame;
        ConfirmationPanel.instance?.AskToExit(CloseGame, game?.ExitType ?? "none", game?.ExitName ?? "none", timeWaits: timeWaits);
    }

    /// <summary>As they are during play, without a rules button.</summary>
    public static void ShowSettings() => SettingsPopup.Instance?.Show(SettingsGroupID.GAME_NO_RULE);

    public static void ReloadScene() => GameManager.Instance?.RestartCurrentGameLevel();

    public static void CloseGame() => GameManager.Instance?.CloseGame();
}

using TavoKit.UI;

namespace VELTO_KIT;

/// <summary>The questions that every card table asks, and its settings.</summary>
public static class TableDialogs
{
    /// <param name="gameName">Keeps the game out of the dialog's recommendations.</param>
    public static void AskToExit(string gameName) => ConfirmationPanel.instance?.AskToExit(LeaveTable, "card", gameName);

    public static void AskToResume(Action<bool> answer) => ConfirmationPanel.instance?.ShowConfirmationPanel(
        "Resume Last Game ?", () => answer(true), () => answer(false), "Resume", "New Game");

    /// <summary>The app's settings, whose rules button opens <paramref name="rules"/>. The scene holds that page.</summary>
    public static void ShowSettings(RulesPanel rules)
    {
        SettingsPopup.Instance?.AssignRules(rules.ShowPanel);
        SettingsPopup.Instance?.Show(SettingsGroupID.GAME_WITH_RULE);
    }

    public static void LeaveTable() => TavoKit.GameManagementSystem.GameManager.Instance?.CloseGame();
}

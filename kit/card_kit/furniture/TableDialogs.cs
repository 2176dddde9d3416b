namespace VELTO_KIT;

/// <summary>The two questions that every card table asks.</summary>
public static class TableDialogs
{
    /// <param name="gameName">Keeps the game out of the dialog's recommendations.</param>
    public static void AskToExit(string gameName) => ConfirmationPanel.instance?.AskToExit(LeaveTable, "card", gameName);

    public static void AskToResume(Action<bool> answer) => ConfirmationPanel.instance?.ShowConfirmationPanel(
        "Resume Last Game ?", () => answer(true), () => answer(false), "Resume", "New Game");

    public static void LeaveTable() => TavoKit.GameManagementSystem.GameManager.Instance?.CloseGame();
}

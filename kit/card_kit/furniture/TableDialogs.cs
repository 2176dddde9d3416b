using TavoKit.UI;

namespace VELTO_KIT;

/// <summary>The questions that every card table asks, and its settings.</summary>
public static class TableDialogs
{
    const string None = "none";

    /// <param name="gameName">The dialog recommends the card games other than this; without it, none.</param>
    public static void AskToExit(string? gameName) =>
        ConfirmationPanel.instance?.AskToExit(LeaveTable, TypeOf(gameName), gameName ?? None);

    /// <summary>The person may also leave for the lobby. Then there is no answer, and the saved match is kept.</summary>
    /// <param name="gameName">The dialog recommends the card games other than this; without it, none.</param>
    public static void AskToResume(Action<bool> answer, string? gameName = null) => ConfirmationPanel.instance?.ShowConfirmationPanel(
        "Resume Last Game ?", () => answer(true), () => answer(false), "Resume", "New Game",
        _gameType: TypeOf(gameName), _gameName: gameName ?? None);

    public static void LeaveTable() => TavoKit.GameManagementSystem.GameManager.Instance?.CloseGame();

    static string TypeOf(string? gameName) => gameName == null ? None : "card";
}

using Tavo.Kit;
using TavoKit.UI;

namespace VELTO_KIT;

/// <summary>The questions that every card table asks, and its settings.</summary>
public static class TableDialogs
{
    const string None = "none";

    /// <param name="gameName">The dialog recommends the card games other than this; without it, none.</param>
    public static void AskToExit(string? gameName) =>
        ConfirmationPanel.instance?.AskToExit(GameShell.CloseGame, TypeOf(gameName), gameName ?? None);

    /// <summary>The person may also leave for the lobby. Then there is no answer, and the saved match is kept.</summary>
    /// <param name="gameName">The dialog recommends the card games other than this; without it, none.</param>
    public static void AskToResume(Action<bool> answer, string? gameName = null) =>
        AskToResume("Resume Last Game ?", "Confirm", answer, gameName);

    /// <summary>The same question at a table that offers only the finished games.</summary>
    public static void AskToResumeMatch(Action<bool> answer, string? gameName = null) =>
        AskToResume("Resume Last Game?", "New Game", answer, gameName);

    /// <summary>The app's settings, whose rules button opens <paramref name="rules"/>. The scene holds that page.</summary>
    public static void ShowSettings(RulesPanel rules)
    {
        SettingsPopup.Instance?.AssignRules(rules.ShowPanel);
        SettingsPopup.Instance?.Show(SettingsGroupID.GAME_WITH_RULE);
    }

    static void AskToResume(string question, string heading, Action<bool> answer, string? gameName) =>
        ConfirmationPanel.instance?.ShowConfirmationPanel(
            question, () => answer(true), () => answer(false), "Resume", "New Game", heading, TypeOf(gameName), gameName ?? None);

    static string TypeOf(string? gameName) => gameName == null ? None : "card";
}

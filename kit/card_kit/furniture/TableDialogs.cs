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
    public static void AskToResume(Action<bool> answer, string? gameName = null) => ConfirmationPanel.instance?.ShowConfirmationPanel(
        "Resume Last Game ?", () => answer(true), () => answer(false), "Resume", "New Game",
        _gameType: TypeOf(gameName), _gameName: gameName ?? None);

    /// <summary>The app's settings, whose rules button opens <paramref name="rules"/>. The scene holds that page.</summary>
    public static void ShowSettings(RulesPanel rules)
    {
        SettingsPopup.Instance?.AssignRules(rules.ShowPanel);
        SettingsPopup.Instance?.Show(SettingsGroupID.GAME_WITH_RULE);
    }

    static string TypeOf(string? gameName) => gameName == null ? None : "card";
}

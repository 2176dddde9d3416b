using Tavo.Kit;
using VELTO_KIT;

namespace ClassicSolitaire;

public static class BasicUI
{
    public static void ShowConfirmationPanel()
    {
        TableDialogs.AskToExit("Classic Solitaire");
        Log.Info("ClassicSolitaire-ShowConfirmationPanel");
    }

    public static void ShowSettingPanel() => LevelShell.ShowSettings();
}

using Tavo.Kit;
using VELTO_KIT;

namespace ClassicSolitaire;

/// <summary>The exit question, which the back key asks too, and the settings.</summary>
public sealed class BasicUI : Singleton<BasicUI>
{
    protected override bool KeepsFirst => true;

    public static void ShowConfirmationPanel()
    {
        TableDialogs.AskToExit("Classic Solitaire");
        Log.Info("ClassicSolitaire-ShowConfirmationPanel");
    }

    public static void ShowSettingPanel() => GameShell.ShowSettings();

    protected override void OnStarted() => BackKey.Register(this, BackRank.Scene, ShowConfirmationPanel);
}

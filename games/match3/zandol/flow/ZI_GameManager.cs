using TavoKit.AdsSystem;
using TavoKit.Utility;
using VELTO_KIT;

namespace ZandolMatch3;

/// <summary>No snapshot of a match: it only asks the next start to go straight to matchmaking.</summary>
public sealed class GameSaveData
{
    public bool IsWasInGame;
}

/// <summary>Decides how a match comes about: from the rules inside the app, or through the game's own lobby.</summary>
public sealed class ZI_GameManager : Component
{
    public const string SavingKey = "ZandolMatch3";
    const float StartAfterSeconds = .2f, WheelAfterSeconds = 1, BannerAfterSeconds = 1;

    static readonly PerRun<bool> inApp = new(() => true);

    public required ZI_GameController gameController;
    public required ZI_UIManager uIManager;
    public required ZI_Profile profile;

    /// <summary>Off, the game stands alone, with its own lobby, chips, wheel and store.</summary>
    public static bool TavoMode { get => inApp.Value; set => inApp.Value = value; }

    public static IEnumerable<Wait> DelayCall(Action? _action, float _duration) => ZI_Utility.DelayCall(_action, _duration);

    public void ProxyGameStart()
    {
        ZM3Console.Out(nameof(ProxyGameStart));
        uIManager.EnableLayer(ViewLayer.GAMEPLAY);
        gameController.Init();
    }

    public void ShowSpinPanel() => ZI_SpinSystem.instance?.Init(active: true);

    protected override void OnStarted()
    {
        var bots = ProfileLoader.instance!;
        bots.MakeProfiles(1);
        if (TavoMode)
        {
            uIManager.OpenRoulesPanel(() =>
            {
                (profile.opponentPic, profile.opponentName) = (bots.GetProfilePicByIndex(0), bots.GetNameByIndex(0));
                ProxyGameStart();
            });
        }
        else
        {
            // Also for those who play again: short of chips they land in the lobby, whose button must work.
            uIManager.OnLobbyPlayClick_proxy += FindRival;
            if (PlayerSettings.Load<GameSaveData>(SavingKey) is { IsWasInGame: true })
                PlayAgain();
        }
        After(BannerAfterSeconds, () => AdManager.Instance?.LoadAndShowBannerAd(isOnTop: true, Orientation.Portrait));
    }

    void PlayAgain()
    {
        PlayerSettings.Save(SavingKey, new GameSaveData());
        if (ZI_ChipSystem.instance!.Chips >= ZI_ChipSystem.EntryFee)
        {
            uIManager.EnableLayer(ViewLayer.MATCHMACKING);
            FindRival();
            return;
        }
        ToastNotification.Instance?.Show(ZandolStrings.NotEnoughChips);
        After(WheelAfterSeconds, ShowSpinPanel);
    }

    void FindRival() => ZI_MatchMackingLobby.instance!.Init((picture, name) =>
    {
        (profile.opponentPic, profile.opponentName) = (picture, name);
        After(StartAfterSeconds, ProxyGameStart);
    });
}

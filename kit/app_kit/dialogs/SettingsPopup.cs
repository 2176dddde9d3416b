using Tavo.Kit;
using TavoKit.Analytics;
using TavoKit.SceneManagementSystem;

namespace TavoKit.UI;

/// <summary>Who opens the settings, which decides the buttons that they offer.</summary>
public enum SettingsGroupID { MAINLOBBY, GAMELOBBY, GAME_WITH_RULE, GAME_NO_RULE }

/// <summary>The app's one settings window. It accepts one button press for each opening; its switches any number.</summary>
public sealed class SettingsPopup : SingletonNode<SettingsPopup>
{
    const float FadeSeconds = .2f, GrowSeconds = .3f;
    const float Width = 580, Margin = 40, RowStep = 100, ButtonHeight = 80, ButtonStep = 98, FootHeight = 62;

    /// <summary>Keeps the paper's lip and shadow on the screen where the window stands at the bottom.</summary>
    const float LandscapeLift = 28;

    public float PortraitWindowScale = 1.05f;
    public float LandscapeWindowScale = .92f;
    public string AboutURL = AppSettings.Text("aboutUrl");
    public string PrivacyURL = AppSettings.Text("privacyUrl");

    /// <summary>While it is set, it runs in place of the reload of the game's scene. Remove what you add.</summary>
    public Action? OnRestartGame;

    public Action? OnLogOutButtonClicked;

    /// <summary>True when the window opens; false at every <see cref="Hide"/> and every back key, open or not.</summary>
    public Action<bool>? OnPopupShow;

    readonly Button RestartButton, MainMenuButton, RulesButton, PrivacyButton, AboutButton;
    readonly ToggleButton SoundToggle, VibrationToggle;
    readonly Stall Window;
    readonly Panel panel;
    Action? showRules;
    bool _buttonInput;

    public SettingsPopup()
    {
        FillsParent = true;
        Window = new Stall("Settings", Ramp.Blue)
        {
            Children =
            [
                SoundToggle = new ToggleButton("Sound", Signs.Sound) { Place = Place.Top.Down(184) },
                VibrationToggle = new ToggleButton("Vibration", Signs.Vibration) { Place = Place.Top.Down(184 + RowStep) },
                RestartButton = Choice("Restart", Ramp.Green, Signs.Restart, Restart),
                MainMenuButton = Choice("Main menu", Ramp.Purple, Signs.Home, GameShell.CloseGame),
                RulesButton = Choice("Rules", Ramp.Blue, Signs.Rules, () => showRules?.Invoke()),
                PrivacyButton = Choice("Privacy", Ramp.Blue, Signs.Lock, () => OpenPage("privacy_policy", PrivacyURL, InfoPage.Privacy)),
                AboutButton = Choice("About", Ramp.Green, Signs.Info, () => OpenPage("open_about", AboutURL, InfoPage.About)),
                LogOutButton = Choice("Log out", Ramp.Red, Signs.Exit, LogOut),
                new Label($"(v{Device.Version})", TextStyle.Caption(18) with { Colour = Colour.Hex(0xB08A5A) })
                {
                    Place = Place.Bottom.Up(44),
                },
            ],
            OnClose = () => Press(null),
        };
        RestartButton.RestartsGame = true;
        MainMenuButton.LeavesGame = true;
        SoundToggle.AddEventListener(() => GlobalSettings.instance.ToggleMusic());
        VibrationToggle.AddEventListener(() => GlobalSettings.instance.ToggleVibration());
        panel = Add(new Panel(PanelClip.Fade, "SettingsWindow") { HoldsGameTime = true, Content = [Window] });
        panel.OpenSeconds = panel.CloseSeconds = FadeSeconds;
    }

    /// <summary>Its wording is left to whoever knows whether the player is signed in.</summary>
    public Button LogOutButton { get; }

    /// <summary>From the showing until it starts to close.</summary>
    public bool IsOpen => panel.IsOpen;

    protected override bool KeepsFirst => true;

    public void Show(SettingsGroupID settingsGroup)
    {
        Log.Info("ShowSettingsPanel");
        var settings = GlobalSettings.instance.globalSettingsData;
        SoundToggle.SetValue(settings.MusicOn);
        VibrationToggle.SetValue(settings.VibrationOn);
        Offer(settingsGroup switch
        {
            SettingsGroupID.MAINLOBBY => [PrivacyButton, AboutButton, LogOutButton],
            SettingsGroupID.GAMELOBBY => [MainMenuButton, PrivacyButton, AboutButton],
            SettingsGroupID.GAME_WITH_RULE => [RestartButton, MainMenuButton, RulesButton],
            SettingsGroupID.GAME_NO_RULE => [RestartButton, MainMenuButton],
            _ => [],
        });

        _buttonInput = true;
        OpenWindow();
        Log.Contain(OnPopupShow, true);
        ButtonStats.Count("settings");
    }

    public void Hide()
    {
        panel.Close();
        Log.Contain(OnPopupShow, false);
    }

    /// <summary>Makes <paramref name="callback"/> the only action of the rules button, until the scene is left.</summary>
    public void AssignRules(Action? callback) => showRules = callback;

    /// <summary>Opens a web page, or without an address the page that ships with the app.</summary>
    public static void OpenPage(string address, string ownPage)
    {
        if (address == "")
            InfoPage.Instance?.Show(ownPage);
        else
            Links.Open(address);
    }

    protected override void OnCreated()
    {
        // Every press hides the window; while it is open, it also keeps the key from the scene.
        BackKey.Pressed += Hide;
        BackKey.Register(panel, BackRank.Dialog, () => { }, () => IsOpen);
    }

    protected override void OnStarted() => Hide();

    protected override void OnDestroyed() => BackKey.Pressed -= Hide;

    static void OpenPage(string countAs, string address, string ownPage)
    {
        ButtonStats.Count(countAs);
        OpenPage(address, ownPage);
    }

    Button Choice(string text, Ramp ramp, Sprite sign, Action action) =>
        new(text, ramp, sign) { Size = new(Width - 2 * Margin, ButtonHeight), OnClick = () => Press(action) };

    void Press(Action? action)
    {
        if (!_buttonInput)
            return;

        _buttonInput = false;
        Log.Contain(action);
        Hide();
    }

    void Restart()
    {
        if (OnRestartGame != null)
            OnRestartGame();
        else
            GameShell.ReloadScene();
    }

    void LogOut()
    {
        ButtonStats.Count("fb_logout");
        OnLogOutButtonClicked?.Invoke();
    }

    /// <summary>Stacks the buttons under the switches; the window is as high as they need.</summary>
    void Offer(Button[] buttons)
    {
        foreach (var button in new[] { RestartButton, MainMenuButton, RulesButton, PrivacyButton, AboutButton, LogOutButton })
            button.Active = buttons.Contains(button);

        float y = Stall.ContentTop + 2 * RowStep + 12;
        foreach (var button in buttons)
        {
            button.Place = Place.Top.Down(y + ButtonHeight / 2);
            y += ButtonStep;
        }
        Window.Size = new(Width, y + FootHeight);
    }

    void OpenWindow()
    {
        Log.Info(" >>>>>>>>>>>> CALLED 1 >>>>>>>>>>>>>>");
        bool isPortrait = SceneLoader.IsPortrait();
        Window.Place = isPortrait ? Place.Centre : Place.Bottom.Up(LandscapeLift);
        Window.Pivot = Window.Anchor;

        Window.KillTweens();
        Window.Scale = Vector2.Zero;
        Window.ScaleTo(isPortrait ? PortraitWindowScale : LandscapeWindowScale, GrowSeconds).SetEase(Ease.OutBack).InRealTime();
        panel.Open();
    }
}

using Tavo.Kit;

/// <summary>A table's own settings. Its buttons act without a question; a table deactivates the rows that it does not offer.</summary>
public sealed class BasicSettingsPanel : TablePanel
{
    public readonly Button RestartButton = Choice("Restart", Ramp.Green, Signs.Restart);
    public readonly Button MainMenuButton = Choice("Main menu", Ramp.Purple, Signs.Home);
    public readonly Button RulesButton = Choice("Rules", Ramp.Blue, Signs.Rules);
    public readonly Button CrossButton;
    public readonly ToggleSlider SoundToggle = new("Sound", Signs.Sound);
    public readonly ToggleSlider VibrationToggle = new("Vibration", Signs.Vibration);
    public readonly RulesPanel? RulesPanel;

    /// <summary>Seconds in which a tap beside the panel may still be the tail of the tap that opened it.</summary>
    public float TapToHideDelay = .8f;

    readonly Column rows;
    float showingTimeStamp;

    /// <param name="rules">Opened by the rules button, which is left out without them. The scene holds this panel too.</param>
    public BasicSettingsPanel(RulesPanel? rules = null) : base(new Stall("Settings", Ramp.Blue))
    {
        HoldsGameTime = true;
        RulesPanel = rules;
        rows = Stall.Add(new Column
        {
            Gap = 18,
            Padding = new Insets(40, Stall.ContentTop, 40, 52),
            Children = [SoundToggle, VibrationToggle, RestartButton, MainMenuButton, RulesButton],
        });
        CrossButton = AddCloseButton(HideSettingsPanel);

        RestartButton.Clicked += GameShell.ReloadScene;
        MainMenuButton.Clicked += GameShell.CloseGame;
        RestartButton.RestartsGame = true;
        MainMenuButton.LeavesGame = true;
        RulesButton.Clicked += ShowRules;
        RulesButton.Active = rules != null;
        SoundToggle.AddEventListener(() => GlobalSettings.instance.ToggleMusic());
        VibrationToggle.AddEventListener(() => GlobalSettings.instance.ToggleVibration());
        Veil.Touch.Clicked += _ => OnBlackBackgroundClicked();
    }

    public bool shown => IsOpen;

    public void LoadSettingsPanel()
    {
        var settings = GlobalSettings.instance.globalSettingsData;
        SoundToggle.SetValue(settings.MusicOn);
        VibrationToggle.SetValue(settings.VibrationOn);
        Present();
        showingTimeStamp = Clock.RealTime;
    }

    public void HideSettingsPanel() => Close();

    public void OnBlackBackgroundClicked()
    {
        if (shown && Clock.RealTime > showingTimeStamp + TapToHideDelay)
            HideSettingsPanel();
    }

    public void HandleEvent() => Hide();

    protected override void Fit()
    {
        rows.Arrange();
        Stall.Size = rows.Size;
        base.Fit();
    }

    static Button Choice(string text, Ramp ramp, Sprite sign) => new(text, ramp, sign) { Size = new(500, 80) };

    void ShowRules()
    {
        RulesPanel?.ShowPanel();
        HideSettingsPanel();
    }
}

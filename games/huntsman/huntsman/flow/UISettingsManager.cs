/*
 * Opens and closes the pause panel and keeps the game's pause state in step with it. Serve gives a
 * level header its back and settings actions, while OnStarted loads the saved switches, wires the
 * panel's buttons and subscribes to the level, completion and confirmation events. These paths
 * share one real-time deadline, settingsPanelOpenTime, before which neither closing the panel nor
 * raising the exit panel has an effect. Opening the panel, the start of a level and the showing of
 * a confirmation each set it anew.
 */
using Tavo.Kit;
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>The pause panel with its three switches, and the ways out of the game.</summary>
sealed class UISettingsManager(PausePanel panel) : Component
{
    const float GuardSeconds = 1, GuardSecondsAtStart = 2;

    /// <summary>Before this real time the panel does not close, so that a double tap does not undo the pause.</summary>
    float settingsPanelOpenTime;

    static bool IsConfirmatioPanelShown => ConfirmationPanel.instance is { IsOpen: true };

    /// <summary>Gives a header's two buttons, and with them the back key, their actions.</summary>
    public void Serve(LevelHeader header)
    {
        (header.OnBack, header.OnSettings) = (GoBack, OpenSettingsPanel);
        header.BackButton.Silent = header.SettingsButton.Silent = true;
    }

    public void OpenSettingsPanel()
    {
        // Between the completion of a level and the showing of LevelComplete the panel stays shut;
        // once that is shown, it may open again.
        if (IsConfirmatioPanelShown || Screens.IsLoading || Game.isLevelComplete && !LevelComplete.IsShown)
            return;
        Audio.PlayButtonAudio();
        // Worked out at each opening, because the same panel also opens before the start and after
        // the end, when Restart must not be usable.
        panel.Restart.Interactable = Game.gameStarted && !Game.HasLevelEnded;
        panel.Open();
        Game.TogglePause(true);
        // Opened at real time 40, the panel ignores attempts to close it until 41.
        settingsPanelOpenTime = Clock.RealTime + GuardSeconds;
    }

    public void CloseSettingsPanel()
    {
        if (IsConfirmatioPanelShown || Clock.RealTime < settingsPanelOpenTime)
            return;
        Audio.PlayButtonAudio();
        Resume();
    }

    public void ExitGame()
    {
        // The close may be refused by the deadline or an open confirmation; the question is asked
        // either way.
        CloseSettingsPanel();
        GameShell.AskToExit();
    }

    public void DirectExitGame()
    {
        CloseSettingsPanel();
        GameShell.CloseGame();
    }

    public void ShowExitPanel(bool changePauseState)
    {
        if (Clock.RealTime < settingsPanelOpenTime)
            return;
        if (changePauseState)
            Game.TogglePause(true);
        // The callback carries the same flag, so a pause set here is lifted when the exit panel
        // closes.
        Node.Add(new ExitPanel(DirectExitGame, () => CloseExitPanel(changePauseState))).Open();
    }

    public void CloseExitPanel(bool changePauseState)
    {
        // Without the flag, a completed level keeps its pause state and an uncompleted one
        // resumes.
        if (changePauseState || !Game.isLevelComplete)
            Game.TogglePause(false);
        if (Node.Find<ExitPanel>() is { } exitPanel)
            exitPanel.Close(exitPanel.Destroy);
    }

    protected override void OnStarted()
    {
        // Values go in before the listeners are attached. A listener flips its flag, so one that
        // ran during SetValue would undo the state just loaded.
        panel.musicToggle.SetValue(Audio.isMusic = SaveLoad.GetMusicState());
        panel.sfxToggle.SetValue(Audio.isSFX = SaveLoad.GetSFXState());
        panel.vibrationToggle.SetValue(Audio.isVibrationOn = SaveLoad.GetVibrationState());
        panel.musicToggle.AddEventListener(OnMusicToggleClick);
        panel.sfxToggle.AddEventListener(OnSFXToggleClick);
        panel.vibrationToggle.AddEventListener(OnVibrationToggleClick);
        panel.CloseButton.Clicked += CloseSettingsPanel;
        panel.Restart.Clicked += Restart;
        panel.Exit.Clicked += ExitGame;
        panel.CreditsTurned += Audio.PlayButtonAudio;

        settingsPanelOpenTime = Clock.RealTime + GuardSecondsAtStart;
        Level.onLevelStart += OnGameStart;
        Game.onLevelComplete += OnLevelComplete;
        ConfirmationPanel.instance?.OnConfirmationPanelShow += OnConfirmationPanelShow;
    }

    protected override void OnDestroyed() => ConfirmationPanel.instance?.OnConfirmationPanelShow -= OnConfirmationPanelShow;

    static void OnMusicToggleClick()
    {
        Audio.PlayButtonAudio();
        SaveLoad.ToggleMusic(Audio.isMusic = !Audio.isMusic);
        // Comes after the flip, so that the music check meets the new setting.
        Audio.CheckToPlayMusic();
    }

    static void OnSFXToggleClick()
    {
        Audio.PlayButtonAudio();
        SaveLoad.ToggleSFX(Audio.isSFX = !Audio.isSFX);
    }

    static void OnVibrationToggleClick()
    {
        Audio.PlayButtonAudio();
        SaveLoad.ToggleVibration(Audio.isVibrationOn = !Audio.isVibrationOn);
        Audio.Vibrate();
    }

    void GoBack()
    {
        if (panel.IsOpen)
            CloseSettingsPanel();
        else
            ExitGame();
    }

    void Resume()
    {
        panel.Close();
        Game.TogglePause(false);
    }

    /// <summary>Play stays paused while the screen darkens.</summary>
    void Restart()
    {
        Audio.PlayButtonAudio();
        panel.Close();
        Screens.OnRestart();
    }

    void OnConfirmationPanelShow(bool isOpen)
    {
        // A call that comes once this component is no longer alive must not change the pause.
        if (!IsAlive)
            return;
        if (isOpen)
            settingsPanelOpenTime = Clock.RealTime + GuardSeconds;
        // When the confirmation closes over an open pause panel, play stays paused; it resumes
        // only if both are closed.
        Game.TogglePause(isOpen || panel.IsOpen);
    }

    void OnGameStart()
    {
        settingsPanelOpenTime = Clock.RealTime + GuardSecondsAtStart;
        // The exit question may have stayed open over the reload.
        if (IsConfirmatioPanelShown || panel.IsOpen)
            Game.TogglePause(true);
    }

    void OnLevelComplete()
    {
        // Goes to Resume directly, past the deadline and the confirmation check in
        // CloseSettingsPanel, so that a freshly opened panel closes as well.
        if (panel.IsOpen)
            Resume();
    }
}

/*
 * Connects the buttons and panels of the scene to their actions and runs the timed steps between
 * them. OnStarted subscribes, sizes the screens, clears the level through ResetLevel, raises
 * onPlay and lifts the veil. The start message leads, by way of an announcement if one is due, to
 * GameManager.GameStart, which sets the launcher going. A level is left through Reload, which
 * loads the scene again, or through LeaveLevel, which changes screens behind the veil. Both run
 * ResetLevel first, since grid, launcher and shared Database state outlast a single screen.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using TavoKit.UI;

namespace BubbleShooter;

/// <summary>Leads through the screens of a level: its opening words, play, and the ways to restart or leave it.</summary>
sealed partial class BubbleUIManager(PlayScreen play, MapScreen map, BubblePanels panels, Veil LoadingCanvas) : Singleton<BubbleUIManager>
{
    const float CoverSeconds = .5f, AnnouncementSeconds = 2.5f, WinMessageSeconds = 1, ReferenceWidth = 720;

    /// <summary>The level holds a kind that the player has not met.</summary>
    public bool _canShowNewSpecialBubble;

    /// <summary>
    /// Set by the first Reload, so that a second press while the scene is being replaced does not
    /// reset and reload again.
    /// </summary>
    bool isReloading;

    /// <summary>
    /// Raised after ResetLevel, so what a listener writes to the shared state, such as the
    /// launcher's shot count, is not wiped by that reset.
    /// </summary>
    public event Action? onPlay;

    public bool isMenuPanelActive => panels.m_MenuButtonPanel.IsOpen;

    static Database State => Database.Shared;

    static GameManager Game => GameManager.Instance!;

    static BubbleGrid Grid => BubbleGrid.Instance!;

    static PlayerShootController Launcher => PlayerShootController.Instance!;

    static AudioManager Sound => AudioManager.Instance!;

    static OfflineDataHandler Saved => OfflineDataHandler.init;

    static bool IsOneClick => SystemAnalyticsHandler.OneClickGamePlayMode;

    public void ShowLevelStartPopMessage()
    {
        Sound.Play_PopMessageAudio();
        SetLevelStars_Position();
        // Levels count from 0 in the state, so currentLevel 0 reads "Level 1".
        play.Plate.Level = $"Level {State.currentLevel + 1}";
        panels.StartMessage.Text = play.Plate.Level;
        panels.StartMessage.Show();
        panels.Announcement.Describe(State.newSpecialBubbleIndexValue);
    }

    /// <summary>
    /// The level can't begin under the message, because the next step runs only when the hiding is
    /// done.
    /// </summary>
    public void HidePopMessage_Invoke() => panels.StartMessage.Hide(then: ShowNewSpecialbubblePopUp);

    public void ShowGameWinPopMessage()
    {
        Sound.Play_PopMessageAudio();
        panels.WinMessage.Show().OnComplete(() => After(WinMessageSeconds, HideWinPopMessage_Invoke));
    }

    public void ButtonPressed_MenuButton()
    {
        Launcher.ResetTutorial();
        panels.m_MenuButtonPanel.Close();
        GameShell.ShowSettings();
    }

    /// <summary>Fits the screens between levels to the width of the canvas.</summary>
    public void SetCanvasScaleValueBasedOnCamera() =>
        Array.ForEach<Panel>([panels.Won, panels.Lost, panels.LevelData, panels.AllCompleted], ResizePanels);

    /// <summary>Plays the current level in a fresh scene.</summary>
    public void RestertGame()
    {
        (State.startFromMap, State.mapLevel) = (true, State.currentLevel);
        // Reload runs State.Reset on its way, so the two values set above reach the next scene
        // only as long as that reset leaves them alone.
        Reload();
    }

    /// <summary>
    /// The order matters: listeners come first, ResetLevel comes before onPlay, and the veil lifts
    /// last so that the setup stays covered.
    /// </summary>
    protected override void OnStarted()
    {
        Listen();
        ListenToBar();
        ListenToMap();
        ResizePanels(map.Side);
        SetCanvasScaleValueBasedOnCamera();
        GetPositionValue();
        SetStartsToInActive();
        ResetLevel();
        Saved.UnlockedLevelDataStore();
        Saved.LoadUserInfo();
        onPlay?.Invoke();
        ShowBoosters();
        panels.Warm();
        Sprite.Warm([Lake.Copy]);
        Uncover();
    }

    // The popup outlives the scene.
    protected override void OnDestroyed() => SettingsPopup.Instance?.OnRestartGame -= RestertGame;

    /// <summary>
    /// A canvas 720 wide gives scale 1, and one 1080 wide gives 1.5. Only the width counts.
    /// </summary>
    static void ResizePanels(Panel panel) => panel.Scale = new(Screen.Size.X / ReferenceWidth);

    static void CloseGame() => GameShell.AskToExit(timeWaits: false);

    static void ButtonPressed_BackToLobby() => GameShell.CloseGame();

    void Listen()
    {
        SettingsPopup.Instance?.OnRestartGame += RestertGame;
        BackKey.Register(this, BackRank.Scene, CloseGame);
        play.BackButton.Clicked += ButtonPressed_MenuPanelExit;
        play.MenuButton.Clicked += ButtonPressed_MenuButton;
        panels.m_MenuButtonPanel.Retry.Clicked += ButtonPressed_Retry;
        panels.m_MenuButtonPanel.Exit.Clicked += ButtonPressed_MenuPanelExit;

        panels.QuitButtons.Main.Clicked += ButtonPressed_QuitGameBack;
        BackKey.Register(panels.Quit, BackRank.Dialog, ButtonPressed_QuitGameBack);
        // In one-click mode this button closes the game; otherwise ButtonPressed_Exit takes the
        // same way out as the back buttons of the won and lost panels.
        panels.QuitButtons.AddSecond(
            new Button("Quit", Ramp.Red) { OnClick = ButtonPressed_Exit, LeavesGame = IsOneClick, RestartsGame = true });

        panels.Won.Buttons.Main.Clicked += ButtonPressed_NextButton;
        panels.Lost.Buttons.Main.Clicked += ButtonPressed_Retry;
        panels.Won.Buttons.AddBack(ButtonPressed_WinLoseLevelBack);
        panels.Lost.Buttons.AddBack(ButtonPressed_WinLoseLevelBack);
    }

    /// <summary>
    /// Both ways through end in Game.GameStart, at once or when the announcement has closed, so the
    /// level starts once either way.
    /// </summary>
    void ShowNewSpecialbubblePopUp()
    {
        if (!_canShowNewSpecialBubble)
        {
            Game.GameStart();
            return;
        }

        // Cleared before the panel opens, so one finding is announced only once.
        _canShowNewSpecialBubble = false;
        panels.Announcement.Open(() => After(AnnouncementSeconds, HideNewSpecialbubblePop_Invoke));
    }

    void HideNewSpecialbubblePop_Invoke() => panels.Announcement.Close(Game.GameStart);

    void HideWinPopMessage_Invoke() => panels.WinMessage.Hide(then: Grid.ShootBubbleConvertToScore_GameWin_Corroutine);

    void ButtonPressed_MenuPanelExit()
    {
        // During a swap the launcher is not ready. If the panel could open then, closing it would
        // call Resume, which frees the launcher before the shots have arrived.
        if (!Launcher.IsReady)
            return;

        Launcher.Pause();
        panels.m_MenuButtonPanel.Close();
        panels.Quit.Open();
    }

    void ButtonPressed_QuitGameBack()
    {
        // The button and the back key both lead here. The check keeps a repeated call from
        // resuming the launcher when no question is open.
        if (panels.Quit.IsOpen)
            panels.Quit.Close(Launcher.Resume);
    }

    void ButtonPressed_Exit()
    {
        if (IsOneClick)
        {
            GameShell.CloseGame();
            return;
        }
        panels.Quit.Close();
        ButtonPressed_WinLoseLevelBack();
    }

    /// <summary>Ends whatever the level still has under way, and forgets it.</summary>
    void ResetLevel()
    {
        // Runs at the start of a scene as well as at the end of a level, so each step has to cope
        // with having nothing to clear.
        Grid.ClearGrid();
        Launcher.DestroyShootBubblesAtEndOfLevel();
        State.Reset();
        play.Boosters.ResetFillImage();
        Saved.ResetBombFireBallCount();
        CancelCalls();
        panels.HideMessages();
        ShowHide_ExtraBubbleButton(false);
    }

    void Reload()
    {
        if (isReloading)
            return;

        isReloading = true;
        Node.Interactive = false;
        ResetLevel();
        GameShell.ReloadScene();
    }

    /// <summary>Leaves the level behind a fade, and shows what comes next in its place.</summary>
    void LeaveLevel(Action next)
    {
        panels.Won.Close();
        panels.Lost.Close();
        ResetLevel();
        // An Uncover still under way would switch the veil off when it completes, in the middle of
        // this fade, so it is stopped first.
        LoadingCanvas.KillTweens();
        LoadingCanvas.Active = true;
        // The screens change only at full cover. The play screen goes before next runs, so next
        // may show whatever replaces it.
        LoadingCanvas.FadeTo(1, CoverSeconds).OnComplete(() =>
        {
            play.Active = false;
            next();
            Uncover();
        });
    }

    /// <summary>
    /// The veil is switched off once it is clear, which is why LeaveLevel has to switch it on again
    /// before fading.
    /// </summary>
    void Uncover() => LoadingCanvas.FadeTo(0, CoverSeconds).OnComplete(() => LoadingCanvas.Active = false);
}

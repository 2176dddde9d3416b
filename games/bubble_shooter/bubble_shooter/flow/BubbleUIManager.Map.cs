/*
 * Leads the player from a finished level to the next one. OnGameOver shows the result, whose
 * buttons restart at once or leave for the level's data or the map. The level panel shows stars
 * and the aim line, and playing from it restarts the game with that choice. Level indexes in the
 * shared state count from 0 and are shown from 1. ListenToMap connects the buttons and back keys
 * of these screens.
 */
using Tavo.Kit;

namespace BubbleShooter;

// Between levels: the result, the level's data, the map and what opens over it.
sealed partial class BubbleUIManager
{
    const float ComingSoonSeconds = .5f;

    /// <param name="currentLevelIndex">The level's number, from 1.</param>
    public void OnGameOver(GameManager.WinLoseStatus winLose, int currentLevelIndex, int achievedStarCount, int score)
    {
        // Any status but Lose is treated as a win.
        bool isWon = winLose != GameManager.WinLoseStatus.Lose;
        play.SwapButton.Rest();
        play.Counter.FadeTo(0, CounterFadeSeconds);
        Sound.Play_LevelWinLoseAudio(isWon);
        Saved.Statistics.CountLevel(isWon, achievedStarCount);
        Saved.SaveUserInfo();
        if (isWon)
            panels.Won.Open($"LEVEL  {currentLevelIndex}", achievedStarCount, score);
        else
            panels.Lost.Open(score);
        Game.LevelUpdate();
    }

    public void ButtonPressed_ShowLevelDataScreen()
    {
        map.Side.Close();
        // Index 4 is shown as level 5, and its stars are looked up under 5 as well.
        panels.LevelData.Stall.Title = $"LEVEL {State.currentLevel + 1}";
        panels.LevelStars.Count = Saved.GetLevelStarData(State.currentLevel + 1);
        // The switch shows the opposite of shortRay: on means a long aim line.
        // ButtonPressed_LevelScreenLongRay turns it back the same way.
        panels.LongAimLine.SetValue(!State.shortRay);
        panels.LevelData.Open();
    }

    /// <summary>In place of a level, once the last is won.</summary>
    public void ShowEndOfMap()
    {
        // The play screen is hidden first, as no level was built for it.
        play.Active = false;
        ButtonnPressed_Map(true);
        ShowALlLevelCompleteScreen();
    }

    public void ShowLevelComingSoon()
    {
        var banner = panels.ComingSoon;
        // Presses while the banner is up are ignored, so only one closing timer runs.
        if (!banner.Active)
            banner.Open(() => After(ComingSoonSeconds, HideLevelComingSoon_Invoke));
    }

    public void GoToMainManue()
    {
        panels.LevelData.Hide();
        ButtonnPressed_Map(true);
    }

    public void ButtonnPressed_Map(bool show)
    {
        // The map is filled before it is shown, because focusing needs its buttons. This also
        // makes the furthest level current, in place of any level chosen before.
        if (show)
            BubbleMapManager.Instance!.UpDateMap();
        BubbleMapManager.Instance!.SetMapObject(show);
    }

    /// <summary>The switch in the side panel does all the work.</summary>
    public void ButtonnPressed_Sound() { }

    void ShowALlLevelCompleteScreen()
    {
        map.Side.Close();
        panels.AllCompleted.Open();
    }

    void HideLevelComingSoon_Invoke() => panels.ComingSoon.Close();

    void ListenToMap()
    {
        map.ExitButton.Clicked += CloseGame;
        map.MenuButton.Clicked += ButtonPressed_MenuButton;
        map.HelpButton.Clicked += () => ButtonPressed_HelpPanel_SettingsPanel(SidePanel.Help);
        map.SettingsButton.Clicked += () => ButtonPressed_HelpPanel_SettingsPanel(SidePanel.Settings);
        map.Side.SoundSwitched += Saved.SetAudioToggleValue;

        panels.PlayChosen += ButtonPressed_PlayLevel;
        panels.BackChosen += ButtonPressed_LevelBack;
        panels.LongAimLine.AddEventListener(ButtonPressed_LevelScreenLongRay);
        panels.LobbyButton.Clicked += ButtonPressed_BackToLobby;
        BackKey.Register(panels.LevelData, BackRank.Dialog, ButtonPressed_LevelBack);
        BackKey.Register(panels.AllCompleted, BackRank.Dialog, ButtonPressed_LevelBack);
    }

    /// <summary>
    /// One-click play reloads straight away; otherwise the level is left first, and the level's
    /// data or the end of the map follows.
    /// </summary>
    void ButtonPressed_NextButton()
    {
        if (IsOneClick)
            Reload();
        else
            LeaveLevel(State.currentLevel < BubbleMapManager.NumberOfLevels ? ButtonPressed_ShowLevelDataScreen : ShowEndOfMap);
    }

    void ButtonPressed_Retry()
    {
        panels.m_MenuButtonPanel.Close();
        if (IsOneClick)
            RestertGame();
        else
            LeaveLevel(ButtonPressed_ShowLevelDataScreen);
    }

    void ButtonPressed_WinLoseLevelBack() => LeaveLevel(GoToMainManue);

    void ButtonPressed_LevelScreenLongRay() => State.shortRay = !panels.LongAimLine.value;

    void ButtonPressed_PlayLevel()
    {
        // StartLevel takes its aim line from mapShortRay, so the choice must be stored there
        // before the restart.
        State.mapShortRay = State.shortRay;
        RestertGame();
    }

    void ButtonPressed_LevelBack()
    {
        panels.LevelData.Close();
        panels.AllCompleted.Close();
        // Over the map, closing the panels is enough. From elsewhere the map is opened and faded
        // in from nothing.
        if (map.Active)
            return;

        ButtonnPressed_Map(true);
        map.Opacity = 0;
        map.FadeTo(1, CoverSeconds / 2);
    }

    /// <summary>A button opens the side panel on its page; pressed again, it closes it.</summary>
    void ButtonPressed_HelpPanel_SettingsPanel(int value)
    {
        // Only the button of the page on show closes the panel. With Help open, pressing Settings
        // turns to that page, which is remembered for the next press.
        if (map.Side.IsOpen && value == State._help_Settings_PanelRefferenceValue)
            map.Side.Close();
        else
            map.Side.OpenOn(State._help_Settings_PanelRefferenceValue = value);
    }
}

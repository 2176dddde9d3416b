/*
 * Runs the overlay during play and the dark picture between levels. The start button leads through
 * OnClickStartGame to SetupGameplay, which shows the overlay and raises the level's start. Wins,
 * deaths and restarts go through LoadNextLevel, which darkens the screen and reloads the scene
 * once. The rest passes short effects and counts on to the views.
 */
using TavoKit.MatchID;
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>The overlay of play, and the way from one level to the next behind the dark picture.</summary>
sealed class UIManager(GameplayOverlay overlay, HitFlashes flashes, Node dark) : Singleton<UIManager>
{
    const float FadeSeconds = .5f, FadeOutDelay = .3f, OverlayDeafSeconds = 3;

    static readonly PerRun<string> matchId = new(() => "");

    public static string MatchId => matchId.Value;

    /// <summary>The scene is on its way out.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>
    /// It is the dark picture that fades: out uncovers the scene, and FadeIn covers it.
    /// </summary>
    public void FadeOut() => Fade(from: 1, FadeOutDelay);

    public void FadeIn(float delay) => Fade(from: 0, delay);

    public void LoadNextLevel(float loadDelay, float fadeInDelay)
    {
        // A second request while the scene is leaving is dropped, so it reloads just once.
        if (IsLoading)
            return;
        IsLoading = true;
        // After a death the same generated level comes back, because LevelManager reads this flag
        // to reuse the saved layout.
        SaveLoad.SetIsReplaying(Game.isPlayerDead);
        FadeIn(fadeInDelay);
        After(loadDelay, Game.ReloadScene);
    }

    public void SetupGameplayOnStart(float delay) => After(delay, SetupGameplay, realTime: true);

    public void OnClickStartGame()
    {
        // A second tap on the button would otherwise set up play twice.
        if (Game.gameStarted)
            return;
        Audio.PlayButtonAudio();
        Game.gameStarted = true;
        SetupGameplayOnStart(0);
    }

    public void OnClickNextLevel()
    {
        // Leaving is refused while coins are being counted on the panel.
        if (LevelComplete.isProgressing)
            return;
        Audio.PlayButtonAudio();
        LevelComplete.HideLevelComplete();
        OnRestart();
    }

    public void OnRestart() => LoadNextLevel(loadDelay: .5f, fadeInDelay: .1f);

    public void ShowGameplayUI(float delay)
    {
        overlay.Show(delay);
        // The overlay appears after the delay but takes input only three seconds later: with a
        // delay of 1, after 4 real seconds.
        After(delay + OverlayDeafSeconds, () => overlay.Interactive = true, realTime: true);
    }

    public void HideGameplayUI() => overlay.Hide();

    public void OnLevelComplete() => overlay.levelCountPanel.Celebrate();

    /// <summary>
    /// Shows the guards struck out of all: with 4 in the level and 3 alive, 1 of 4. It relies on
    /// enemyCount leaving out the place given to the power-up.
    /// </summary>
    public void UpdateEnemyCountUI() => overlay.levelCountPanel.Show(Level.enemyCount - Enemies.enemyAlive, Level.enemyCount);

    public void SlashFlash() => flashes.Slash();

    public void DamageFlash() => flashes.Damage();

    public void ShowKillStreak(int count, Vector2 position) => Level.Yard.KillStreak.ShowKillStreak(count, position);

    protected override void OnCreated() => matchId.Value = MatchIdGeneration.GenerateMatchIdWithGameName("-HUNTSMAN-");

    protected override void OnStarted()
    {
        overlay.Header.Title.Text = $"Level {Game.levelIndex}";
        overlay.Active = !Game.isFirst;
        overlay.Hint.Active = Game.levelIndex == 1;
        Controls.onClickGround += overlay.Hint.Dismiss;
        Controls.onClickEnemy += _ => overlay.Hint.Dismiss();
        foreach (var button in new[] { overlay.Header.BackButton, overlay.Header.SettingsButton })
        {
            button.Touch.Entered += _ => Controls.OnPointerEnter();
            button.Touch.Exited += _ => Controls.OnPointerExit();
        }
    }

    void Fade(float from, float delay)
    {
        // A fade still running would go on changing the opacity against the new one.
        dark.KillTweens();
        dark.Opacity = from;
        // Ends at the opposite of its start: from 1 to 0, or from 0 to 1.
        dark.FadeTo(1 - from, FadeSeconds).SetDelay(delay);
    }

    void SetupGameplay()
    {
        ShowGameplayUI(delay: 1);
        // The number counts up only when a new level is reached, not on level 1 or in a replay.
        overlay.ShowStageCount(Game.levelIndex, countsUp: Game.levelIndex > 1 && !Game.isReplaying, onCount: Audio.PlayClickAudio);
        LevelComplete.HideLevelComplete();
        Log.Contain(Game.onUnPause);
        Log.Contain(Level.onLevelStart);
    }
}

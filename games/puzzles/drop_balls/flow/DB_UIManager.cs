/*
 * Carries the start and end of a level to the header, the end panel, the touch lock and the
 * statistics. OnStarted makes the match id that OnLevelStart and End both report under, so it has
 * to run before either of them. Continuing from the end panel reloads the scene.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using TavoKit.MatchID;

namespace DropBalls;

/// <summary>The header, the end panel and the statistics of one attempt.</summary>
sealed class DB_UIManager : Singleton<DB_UIManager>
{
    const string StatisticsName = "drop_balls";

    public required LevelHeader header;
    public required LevelEndPanel LevelEndPanel;
    public required LessonPill lesson;
    public required DB_PinPuller puller;

    public static DB_UIManager? instance => Instance;

    public string matchId { get; private set; } = "";

    public Label CurrentLevelText => header.Title;

    public Label NewMsg => LevelEndPanel.Won.NewMsg;

    public void OnLevelStart(int levelIndex)
    {
        // Levels are counted from 0 inside and from 1 on the screen and in the statistics.
        CurrentLevelText.Text = $"Level {levelIndex + 1}";
        lesson.Active = levelIndex == 0;
        MatchStats.Start(StatisticsName, matchId, count: levelIndex + 1);
        // Pins stay out of reach from here until UnlockTouch is called on the puller.
        puller.LockTouch();
    }

    public void OnLevelComplete() => End(GameResult.Win, count: 1);

    public void OnLevelFailed() => End(GameResult.Lose, count: -1);

    public void OnTapPlay()
    {
        LevelEndPanel.FadeOut();
        GameShell.ReloadScene();
    }

    public void ShowSettingsPanel() => GameShell.ShowSettings();

    public void OnBackButtonPress() => ShowConfirmationPanel();

    public void ShowConfirmationPanel() => GameShell.AskToExit();

    protected override void OnStarted()
    {
        matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-DROP_BALLS-");
        (header.OnBack, header.OnSettings, LevelEndPanel.OnContinue) = (OnBackButtonPress, ShowSettingsPanel, OnTapPlay);
        // The first pin pulled sends the lesson away.
        puller.Pulled += lesson.Dismiss;
    }

    /// <summary>
    /// Both outcomes pass through here; the count is 1 for a win and -1 for a loss. Touches are
    /// locked so that no pin can be pulled behind the panel.
    /// </summary>
    void End(GameResult result, int count)
    {
        MatchStats.End(StatisticsName, matchId, count);
        puller.LockTouch();
        LevelEndPanel.End(result);
    }
}

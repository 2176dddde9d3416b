using QV;
using Tavo.Kit;
using TavoKit.MatchID;

namespace DropBalls;

/// <summary>The header, the end panel and the statistics of one attempt.</summary>
sealed class DB_UIManager : Singleton<DB_UIManager>
{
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
        CurrentLevelText.Text = $"Level {levelIndex + 1}";
        lesson.Active = levelIndex == 0;
        Count("game_start", levelIndex + 1, phylum: "lobby");
        puller.LockTouch();
    }

    public void OnLevelComplete() => End(GameResult.Win, count: 1);

    public void OnLevelFailed() => End(GameResult.Lose, count: -1);

    public void OnTapPlay()
    {
        LevelEndPanel.FadeOut();
        LevelShell.ReloadScene();
    }

    public void ShowSettingsPanel() => LevelShell.ShowSettings();

    public void OnBackButtonPress() => ShowConfirmationPanel();

    public void ShowConfirmationPanel() => LevelShell.AskToExit();

    protected override void OnStarted()
    {
        matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-DROP_BALLS-");
        (header.OnBack, header.OnSettings, LevelEndPanel.OnContinue) = (OnBackButtonPress, ShowSettingsPanel, OnTapPlay);
        puller.Pulled += lesson.Dismiss;
    }

    void End(GameResult result, int count)
    {
        Count("game_end", count);
        puller.LockTouch();
        LevelEndPanel.End(result);
    }

    void Count(string counter, int count, string phylum = "") =>
        StatsController.GetInstance()?.Count(counter, count, "", phylum, "drop_balls", "", matchId, true);
}

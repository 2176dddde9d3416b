using Tavo.Kit;

namespace Two048;

/// <summary>Keeps the score and the best score, and shows the end.</summary>
sealed class Two048UIManager : Component
{
    public const string HIGH_SCORE_KEY = "g_2048_high_score";

    public required GridView m_GridView;
    public required ScorePlate m_CurrentScoreText, m_HighScoreText;
    public required GameOverPanel m_GameOverPanel;
    public required Button m_RestartBtn;
    public required LessonPill lesson;

    /// <summary>All that makes way for the risen board at the end.</summary>
    public required Node surroundings;

    public int mCurrentScore { get; private set; }

    public int mHighScore { get; private set; }

    protected override void OnStarted()
    {
        mHighScore = Math.Max(0, Preferences.GetInt(HIGH_SCORE_KEY));
        ShowScores();

        m_GridView.OnScore += OnScore;
        m_GridView.OnMove += lesson.Dismiss;
        m_GridView.OnGameOver += OnGameOver;
        m_RestartBtn.Clicked += GameShell.ReloadScene;
        m_GameOverPanel.RestartButton.Clicked += GameShell.ReloadScene;
        m_GameOverPanel.BackButton.Clicked += GameShell.AskToExit;
    }

    void OnScore(int exponent)
    {
        mCurrentScore += NumberGrid.ValueOf(exponent);
        if (mCurrentScore > mHighScore)
            Preferences.SetInt(HIGH_SCORE_KEY, mHighScore = mCurrentScore);
        ShowScores();
    }

    void ShowScores()
    {
        m_CurrentScoreText.Show(mCurrentScore);
        m_HighScoreText.Show(mHighScore);
    }

    void OnGameOver()
    {
        var grid = m_GridView.Grid;
        surroundings.FadeTo(0, .2f);
        m_GameOverPanel.Present(m_GridView.board, highest: grid.Cells.MaxBy(cell => grid[cell]), mCurrentScore, mHighScore);
    }
}

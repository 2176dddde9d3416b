/*
 * Adds up the score from the merges that GridView reports, stores a new best at once, and cheers
 * large tiles. OnScore only changes the numbers; OnFrame compares them with shownScore and updates
 * the plates, so several merges in one frame give one gain. At the end OnGameOver hands the board
 * and the totals to the panel.
 */
using Tavo.Kit;

namespace Two048;

/// <summary>Keeps the score and the best score, and shows the end.</summary>
sealed class Two048UIManager : Component
{
    public const string HIGH_SCORE_KEY = "g_2048_high_score";

    /// <summary>The game goes on beyond its 2048, but that tile and each greater one is cheered once.</summary>
    const int GoalExponent = 11;

    const float CheerSeconds = 1.5f;

    public required GridView m_GridView;
    public required ScorePlate m_CurrentScoreText, m_HighScoreText;
    public required GameOverPanel m_GameOverPanel;
    public required Button m_RestartBtn;
    public required LessonPill lesson;
    public required Lettering title;
    public required Confetti confetti;

    /// <summary>All that makes way for the risen board at the end.</summary>
    public required Node surroundings;

    /// <summary>
    /// shownScore trails mCurrentScore until the next frame, and the difference is the gain to
    /// show.
    /// </summary>
    int nextCheered = GoalExponent, shownScore;
    bool isRecord;

    public int mCurrentScore { get; private set; }

    public int mHighScore { get; private set; }

    protected override void OnStarted()
    {
        // A stored negative number counts as 0.
        mHighScore = Math.Max(0, Preferences.GetInt(HIGH_SCORE_KEY));
        ShowScores();

        m_GridView.OnScore += OnScore;
        m_GridView.OnGameOver += OnGameOver;
        m_RestartBtn.Clicked += GameShell.ReloadScene;
        m_GameOverPanel.RestartButton.Clicked += GameShell.ReloadScene;
        m_GameOverPanel.BackButton.Clicked += GameShell.AskToExit;
    }

    // All merges of a move show as one gain.
    protected override void OnFrame()
    {
        if (shownScore == mCurrentScore)
            return;

        m_CurrentScoreText.ShowGain(mCurrentScore - shownScore);
        shownScore = mCurrentScore;
        ShowScores();
    }

    void OnScore(int exponent)
    {
        mCurrentScore += NumberGrid.ValueOf(exponent);
        // Stays true once the old best is passed: mHighScore then equals the score, and each
        // further merge exceeds it again.
        isRecord = mCurrentScore > mHighScore;
        if (isRecord)
            Preferences.SetInt(HIGH_SCORE_KEY, mHighScore = mCurrentScore);

        lesson.Dismiss();
        // The first 2048 has exponent 11 and raises the bar to 12, so a second 2048 passes quietly
        // and 4096 is cheered next.
        if (exponent >= nextCheered)
        {
            nextCheered = exponent + 1;
            Cheer();
        }
    }

    void Cheer()
    {
        Sounds.MatchWon.Play();
        title.DropIn();
        confetti.Play();
        After(CheerSeconds, () => confetti.Stop());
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
        // Takes mCurrentScore, not shownScore, because the last merges may not have reached the
        // plates yet.
        m_GameOverPanel.Present(m_GridView.board, highest: grid.Cells.MaxBy(cell => grid[cell]), mCurrentScore, mHighScore, isRecord);
    }
}

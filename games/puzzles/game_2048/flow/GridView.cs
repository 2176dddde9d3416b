/*
 * Plays the moves of the 2048 grid and times what follows them. A swipe first settles the move
 * before it, then changes Grid at once, starts the slides, and leaves two things for later: the
 * merge step waits in the ticker that OnFrame drives, and SpawnNew comes through a delayed call.
 * The merge step raises OnMerge and OnScore, and the check after a spawn or a vain swipe raises
 * OnGameOver.
 */
using Tavo.Kit;

namespace Two048;

/// <summary>Makes the moves. The grid changes at once; merges and the new tile follow when the tiles have slid.</summary>
sealed class GridView : Component
{
    public int ROW_COL_SIZE = 4;

    /// <summary>Seconds for a slide.</summary>
    public float m_AnimationDuration = .7f;

    public required InputRecognition m_InputRecognition;
    public required GridBoard board;

    /// <summary>Where the latest move merged, in order. A cell that merged twice stands here twice.</summary>
    readonly List<Cell> mLastMergeBoxList = [];
    readonly Ticker mAnimationDelayTicker = new();

    public event Action<Cell>? OnMerge;

    /// <summary>With the exponent of the merged tile.</summary>
    public event Action<int>? OnScore;

    public event Action? OnGameOver;

    /// <summary>
    /// Made on first use, so ROW_COL_SIZE must be set before then; a later change does not resize
    /// it.
    /// </summary>
    public NumberGrid Grid => field ??= new(ROW_COL_SIZE);

    public bool mIsGameOver { get; private set; }

    public int Moves { get; private set; }

    public void OnSwipeFromInput(Direction direction)
    {
        // The waiting merges read their tiles from Grid, so they must run before SwipeGrid moves
        // those tiles away. Hiding the copies also frees the cells they were sliding to, so that
        // Show can refresh the whole board.
        FinishMerges();
        board.HideMovingCopies();
        board.Show(Grid);
        if (mIsGameOver)
            return;

        var slides = Grid.SwipeGrid(direction);
        if (slides.Count == 0)
        {
            board.Nudge(direction);
            CheckGameOver();
            return;
        }

        foreach (var slide in slides)
            board.AnimateBoxToBox(slide.From, slide.To, m_AnimationDuration, arrived: () => board.Show(Grid));
        // The exponents 1, 1, 2 swiped left gather in one cell with two merges, which adds that
        // cell twice.
        mLastMergeBoxList.AddRange(slides.Where(slide => slide.Merges).Select(slide => slide.To));
        QueMergeAnimation();
        After(m_AnimationDuration, SpawnNew);
        Moves++;
    }

    public void SpawnNew()
    {
        // The pop comes before Show: a box that already had its value would not fade in.
        SpawnRandom();
        board.Show(Grid);
        CheckGameOver();
    }

    public void OnGameOverConfirm()
    {
        // Pending scores must reach the listeners before OnGameOver, which shows the final score.
        FinishMerges();
        mIsGameOver = true;
        OnGameOver?.Invoke();
    }

    protected override void OnStarted()
    {
        m_InputRecognition.OnSwipe += OnSwipeFromInput;
        board.MakeGrid(ROW_COL_SIZE);
        SpawnRandom(preferredValue: 1);
        SpawnRandom(preferredValue: 1);
    }

    protected override void OnFrame()
    {
        if (!mAnimationDelayTicker.isRunning)
            return;

        mAnimationDelayTicker.UpdateTick(Clock.Delta);
        if (mAnimationDelayTicker.HasEnoughTimePassed())
            FinishMerges();
    }

    void SpawnRandom(int preferredValue = 0)
    {
        if (Grid.SpawnRandom(Chance.Source, preferredValue) is { } cell)
            board[cell].PopTo(NumberGrid.ValueOf(Grid[cell]));
    }

    void QueMergeAnimation()
    {
        mAnimationDelayTicker.SetFrequency(m_AnimationDuration);
        mAnimationDelayTicker.QueAction(ShowMerges);
        mAnimationDelayTicker.Start();
    }

    /// <summary>Runs the merge step now if it is still waiting, so that no score is lost.</summary>
    void FinishMerges() => mAnimationDelayTicker.Execute();

    void ShowMerges()
    {
        foreach (var cell in mLastMergeBoxList)
        {
            board.ShowMerge(cell, NumberGrid.ValueOf(Grid[cell]));
            OnMerge?.Invoke(cell);
            OnScore?.Invoke(Grid[cell]);
        }
        mLastMergeBoxList.Clear();
    }

    /// <summary>
    /// Raises the end only on the change from open to stuck, so repeated checks do not announce it
    /// again.
    /// </summary>
    void CheckGameOver()
    {
        if (!Grid.IsStuck)
            mIsGameOver = false;
        else if (!mIsGameOver)
            OnGameOverConfirm();
    }
}

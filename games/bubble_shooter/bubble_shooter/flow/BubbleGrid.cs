/*
 * Takes a level from its start to its end on one shared field. StartLevel picks the level and
 * builds it, and the first scroll brings it into view. Each finished shot enters through
 * OnShotEnded, which leads to a match check, a fall or straight to CompleteShoot. CompleteShoot
 * then scrolls the grid, tells the game manager and may offer extra shots. The other parts of the
 * class handle falling bubbles, the win and the effects, and share the field, the state and the
 * screens with this one.
 */
namespace BubbleShooter;

/// <summary>Runs the playfield: builds the level, sees each shot to its end, and scrolls the grid.</summary>
sealed partial class BubbleGrid : Singleton<BubbleGrid>
{
    const float ArriveSeconds = 1.5f, ScrollSeconds = .5f, SettleSeconds = .02f;
    const int ReplaysUntilEasier = 5, ReplayBonus = 5, MostLeftOverForBonus = 14, FewShots = 10;

    /// <summary>Takes the place of the generator's own settings for new levels.</summary>
    public PG_Values? customPGValues { get; init; }

    /// <summary>The next <see cref="CompleteShoot"/> does its work.</summary>
    public bool isCompleteShoot = true;

    readonly PlayScreen play;
    /// <summary>
    /// Set by the first offer of extra shots, and keeps CompleteShoot from making another.
    /// </summary>
    bool _isCalledExtraBubble;

    public BubbleGrid(PlayScreen play)
    {
        this.play = play;
        // The screen and this class hold the same field, which reports back here as its listener.
        play.Grid.Field = Field = new BubbleField(State, this);
    }

    public BubbleField Field { get; }

    static Database State => Database.Shared;

    static GameManager Game => GameManager.Instance!;

    static BubbleUIManager Screens => BubbleUIManager.Instance!;

    static AudioManager Sound => AudioManager.Instance!;

    static OfflineDataHandler Saved => OfflineDataHandler.init;

    static ParticleController Particles => ParticleController.Instance!;

    /// <summary>Stops all that is under way, so that nothing happens in a level which was left.</summary>
    public void ClearGrid()
    {
        // Routines and tweens stop before the loose bubbles go, so none is still moving a
        // destroyed bubble.
        StopRoutines();
        this.KillTweens();
        play.LooseBubbles.DestroyChildren();
        Field.Score.currentLevelScore = 0;
    }

    public void OnShotEnded(ShotFlight flight, FlightState end)
    {
        // A placed bubble counts from its cell, not from where its flight stopped.
        shotEnd = flight.Placed?.Position ?? flight.Position;
        if (end == FlightState.BurntOut)
            DropSelectedBubbles(Field.EndFireBall());
        else if (flight.Placed is { } cell)
            StartRoutine(StartCheckingMatch(cell));
        else
            CompleteShoot();
    }

    public void CompleteShoot()
    {
        // Several paths can end the same shot, so only the first call works until the flag is
        // raised again.
        if (!isCompleteShoot)
            return;

        isCompleteShoot = false;
        // A null height means that the grid stays where it is.
        if (Field.CompleteShoot() is { } height)
            RepositionGridAfterEveryShot(height);
        Screens.ShowBoosters();
        if (Game.gameStatus == GameManager.GameStatus.Playing)
            Game.BubbleRepositionedAfterCompleteShoot();
        if (!_isCalledExtraBubble && !Game.isGameOver && State.currentLevelBubbleCounter <= FewShots)
            OfferExtraShots();
    }

    protected override void OnStarted()
    {
        Screens.onPlay += StartLevel;
        Game.onGameOver += GameOver;
    }

    void StartLevel()
    {
        (State._bombCount, State._fireBallCount) = (Saved.GetBombCount(), Saved.GetFireCount());
        // The map's request is read here and cleared just below; clearing it first would lose the
        // chosen level and aim line.
        State.currentLevel = State.startFromMap ? State.mapLevel : OfflineDataHandler.FurthestLevel;
        State.shortRay = State.mapShortRay;
        (State.startFromMap, State.mapLevel, State.mapShortRay) = (false, 0, false);
        Log.Info($"StartLevel : {State.currentLevel}");

        // Levels count from 0, so an index equal to NumberOfLevels is already past the last one.
        if (State.currentLevel < BubbleMapManager.NumberOfLevels)
            GenerateNewLevelToPlay(State.currentLevel);
        else
            Screens.ShowEndOfMap();
    }

    void GenerateNewLevelToPlay(int levelIndex)
    {
        // One who starts the same level again and again gets a few shots more, and at last an easier level.
        State._repeatedValue = levelIndex == State._previousLevel ? State._repeatedValue + 1 : 0;
        State._previousLevel = levelIndex;
        // The first start counts 0 and each replay adds 1, so the fifth replay in a row is stuck.
        // The count then returns to 0, which also rules out the bonus for that start.
        bool isStuck = State._repeatedValue >= ReplaysUntilEasier;
        if (isStuck)
            State._repeatedValue = 0;
        // Replays 1 to 4 earn 5 more shots if between 1 and 14 bubbles were counted as left over.
        bool earnsBonus = State._repeatedValue > 0 && State._failedLevelDropBubbleCount is > 0 and <= MostLeftOverForBonus;

        // A level with a text of its own is used as it stands, stuck or not. Beyond those, a stuck
        // player gets a newly generated easy level and others get LoadProceduralLevelData's.
        var level = levelIndex < LevelText.AllLevels.Count ? LevelText.AllLevels[levelIndex]
            : isStuck ? Saved.GenerateLevel(levelIndex, CreatePgValues(defaultValue: true, Difficulty.EASY))
            : Saved.LoadProceduralLevelData(levelIndex, CreatePgValues(defaultValue: false, Difficulty.AUTO));
        Field.Build(level, earnsBonus ? ReplayBonus : 0);
        Saved._thisLevelShootBubbleCount = State.currentLevelBubbleCounter;

        var bubbles = State.activeBubbleList.ConvertAll(cell => cell.Bubble.Look);
        BubbleArt.Warm(bubbles);
        // Both pools are sized from the level just built, so they must come after Field.Build.
        GenerateDropBubbles();
        GeneratePopBubble();
        Screens._canShowNewSpecialBubble = Saved.CheckForNewSpecialBubble(bubbles.Select(look => SpecialBubble.NumberOf(look.Type)));
        Screens.ShowLevelStartPopMessage();
        RepositionGridAfterFirstShot();
    }

    /// <summary>
    /// Custom values keep their own difficulty, and d counts only when new values are made here.
    /// </summary>
    PG_Values CreatePgValues(bool defaultValue, Difficulty d) => (defaultValue ? null : customPGValues) ?? new PG_Values { difficulty = d };

    IEnumerable<Wait> StartCheckingMatch(BubbleCell cell)
    {
        Sound.Play_BubbleStuckAudio();
        yield return Wait.Seconds(SettleSeconds);

        var outcome = cell.StartCheckingMatch();
        // A black hole takes precedence over falling bubbles. Each branch leads to CompleteShoot,
        // except that a fall which ends the level leads to the game's end.
        if (outcome.BlackHole is { } hole)
            GetDropBubbleFor_BlackHole(cell, hole.Position);
        else if (outcome.Falling is { } falling)
            DropSelectedBubbles(falling);
        else
            CompleteShoot();
    }

    void RepositionGridAfterFirstShot() => ScrollTo(Field.FirstHolderY, ArriveSeconds).OnComplete(Screens.HidePopMessage_Invoke);

    void RepositionGridAfterEveryShot(float height)
    {
        // Shooting is barred while the grid moves, and allowed again when the scroll completes.
        State.readyForShoot = false;
        ScrollTo(height, ScrollSeconds).SetEase(Ease.Linear).OnComplete(() => State.readyForShoot = true);
    }

    Tween ScrollTo(float height, float seconds) => this.TweenValue(Field.HolderY, height, seconds, y => Field.HolderY = y);

    void OfferExtraShots()
    {
        _isCalledExtraBubble = true;
        Sound.Play_LowMoves();
        Screens.Show_10ShotsLeft();
        Screens.ShowHide_ExtraBubbleButton(true);
        Log.Info("Get +10 Extra bubbles");
    }
}

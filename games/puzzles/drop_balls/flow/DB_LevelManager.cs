/*
 * Picks the level from the preferences, builds it and pours its balls. OnCreated settles the
 * index, then OnStarted announces the level and runs LoadLevel as a routine: fixtures first, then
 * pooled balls one by one, then the big balls, and only then are the pins unlocked. A win stores
 * the next index, and OpenLevel stores a chosen one and reloads the scene. Bursting big balls draw
 * on the same pool of coloured balls as the pouring.
 */
using Tavo.Kit;

namespace DropBalls;

/// <summary>Knows which level is due and builds it. After the last comes the first again.</summary>
sealed class DB_LevelManager : Singleton<DB_LevelManager>, ILevelled
{
    public const string LevelKey = "currentlevelindex";

    /// <summary>Balls of a group appear side by side and already falling: on one spot they would throw each other out.</summary>
    static readonly float[] Lanes = [0, .22f, -.11f, .11f, -.22f];

    const float EntrySpeed = 2.5f;

    /// <summary>Less than a frame, but of game time: while that stands still, no ball falls out of the next one's way.</summary>
    const float PouringGap = .01f;

    public required DB_GameManager game;
    public required DB_PinPuller puller;
    public required DB_BallManager balls;
    public required DB_Pot PotObject;
    public required Node3 BlockParent, PieceParent;
    public required Pane pane;
    public IReadOnlyList<LevelDataHolderScript> Levels = LevelText.Shipped;

    /// <summary>
    /// The next unused ball of either pool. Nothing hands a ball back during a level, so the
    /// coloured balls poured and those from bursts may not exceed 60 together, nor the grey ones
    /// 60; beyond that the list throws.
    /// </summary>
    int coloredBallIndex, greyBallIndex;

    public static DB_LevelManager? instance => Instance;

    public int CurrentLevelIndex { get; private set; } = -1;

    public int TotalBallCountInLevel { get; private set; }

    public LevelDataHolderScript Level { get; private set; } = new();

    /// <summary>
    /// Worked out anew at each use by going through the blocks of all levels.
    /// </summary>
    public IEnumerable<Shape> BlockPrefabs => Levels.SelectMany(level => level.BlockInfos).Select(block => block.BlockPrefab).Distinct();

    public IEnumerable<Wait> LoadLevel(int levelIndex)
    {
        Level = Levels[Sound(levelIndex)];
        coloredBallIndex = greyBallIndex = 0;
        PotObject.StandAt(Level.PotPosition + Lowered(default));
        pane.Corners = Level.Pane;
        // Walls and pins have to stand before the first ball appears, or it would fall through.
        BuildFixtures();

        // All coloured groups are poured before the first grey one.
        foreach (var (groups, take) in new (List<BallSpawnInfo>, Func<DB_Ball>)[]
            { (Level.ColoredBallSpawnInfo, GetColoredBall), (Level.GreyBallSpawnInfo, GetGreyBall) })
        {
            foreach (var (place, count) in groups)
            {
                for (int index = 0; index < count; index++)
                {
                    // Lanes repeat after five balls: the sixth of a group appears on the middle
                    // lane again, the seventh at .22. The speed is set on the body that Appear
                    // returns.
                    take().Appear(Lowered(place) + Vector3.UnitX * Lanes[index % Lanes.Length]).Speed = new(0, -EntrySpeed, 0);
                    game.PlayOnBallPottedSfx();
                    yield return Wait.Seconds(PouringGap);
                }
            }
        }

        foreach (var big in Level.BigBallSpawnInfo)
        {
            PieceParent.Add(new DB_BigBall(this, game) { Position = Lowered(big.SpawnPosition) });
            VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MINIMAL);
        }
        // Set before the pins are freed, so that no pull finds the count still at 0.
        TotalBallCountInLevel = Level.TotalBallCount;
        puller.UnlockTouch();
    }

    public DB_Ball GetColoredBall() => balls.ColoredBalls[coloredBallIndex++];

    public DB_Ball GetGreyBall() => balls.GreyBalls[greyBallIndex++];

    /// <summary>
    /// Past the last level Sound gives 0: with ten levels, 9 + 1 = 10 is out of range and the first
    /// comes again. The property and the stored value change together.
    /// </summary>
    public void OnLevelComplete() => Preferences.SetInt(LevelKey, CurrentLevelIndex = Sound(CurrentLevelIndex + 1));

    /// <summary>
    /// Falls back to the last template if no ShapeID matches; the result is null only when the
    /// levels have no blocks at all.
    /// </summary>
    public Shape? GetBlockTemplateOfShape(Shape shape) =>
        BlockPrefabs.FirstOrDefault(template => template.ShapeID == shape.ShapeID) ?? BlockPrefabs.LastOrDefault();

    /// <summary>
    /// Counts from 1, while the stored index counts from 0: OpenLevel(3) stores 2, which OnCreated
    /// reads after the reload.
    /// </summary>
    public void OpenLevel(int level)
    {
        Preferences.SetInt(LevelKey, level - 1);
        GameShell.ReloadScene();
    }

    protected override void OnCreated()
    {
        if (!Preferences.HasKey(LevelKey))
            Preferences.SetInt(LevelKey, 0);
        // The stored index may lie beyond a shorter list of levels, in which case the first level
        // is taken.
        CurrentLevelIndex = Sound(Preferences.GetInt(LevelKey));
    }

    protected override void OnStarted()
    {
        // Reads CurrentLevelIndex, which OnCreated must have set by now.
        game.OnLevelStart();
        StartRoutine(LoadLevel(CurrentLevelIndex));
    }

    /// <summary>
    /// Level data is shifted by one common offset, so each place has to go through here; with
    /// default it gives the bare offset, for places that are added to it.
    /// </summary>
    static Vector3 Lowered(Vector2 place) => new(place + LevelDataHolderScript.Offset, 0);

    int Sound(int levelIndex) => levelIndex >= 0 && levelIndex < Levels.Count ? levelIndex : 0;

    void BuildFixtures()
    {
        foreach (var info in Level.BlockInfos)
        {
            // The drawn wall and its body come from the same template and must stay so, or balls
            // would bounce off something unseen.
            BlockParent.Add(new Node3("Block")
            {
                Position = Lowered(info.BlockPosition),
                Rotation = Maths3.Euler(info.BlockRotation.X, info.BlockRotation.Y, info.BlockRotation.Z),
                Scale = info.BlockScale,
                Solids = Models.Wall(info.BlockPrefab),
                Components = [Bodies.Wall(info.BlockPrefab)],
            });
        }
        // Big balls and bombs know a spike by this name alone.
        foreach (var spike in Level.SpikeInfos)
            BlockParent.Add(new Node3(Names.Spike) { Position = Lowered(spike.SpikePosition), Solids = Models.Spike, Components = [Bodies.Spike()] });
        // Pins must be added in the order of the data, since the level's Solution refers to them
        // by their index in this list.
        foreach (var (place, degrees, length) in Level.PinInfos)
            puller.Pins.Add(PieceParent.Add(new DB_Pin(length, game) { Position = Lowered(place), Rotation = Maths3.Euler(0, 0, degrees) }));
        foreach (var place in Level.BombSpawnPosition)
            PieceParent.Add(new DB_Bomb(game, PotObject) { Position = place + Lowered(default) });
    }
}

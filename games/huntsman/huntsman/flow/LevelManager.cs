/*
 * Builds the level when the scene starts, choosing by Game.levelIndex between the made levels and
 * a generated one. A made level is handed whole to levelCreationSystem; a generated one gets its
 * numbers from levelScaleData, its size from FixBoundary and its objects from PlaceObjects. Game
 * is set on enabling, because start and destruction both report the stage to it. Once the objects
 * stand, OnStarted readies the guards, the path graph and the screens.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>Builds the level of this scene: a made one, or after those a generated one.</summary>
sealed class LevelManager(Yard yard) : Singleton<LevelManager>
{
    const float ScanDelay = .5f, PlayDelay = .2f;
    const int MostGuardsWithoutPowerUp = 3;

    public readonly IReadOnlyList<LevelCreationData> levelData = LevelText.Made;
    public readonly LevelScaleData levelScaleData = DifficultyBlocks.Make();
    public readonly LevelCreationSystem levelCreationSystem = new(yard);
    public bool generateOnStart = true;
    public Vector2 levelSize;
    public int enemyCount = 3;
    public Action? onLevelStart;

    public GameManager Game { get; private set; } = null!;

    public Yard Yard => yard;

    public Terrain Terrain { get; } = new();

    /// <summary>
    /// The bottom edge lies at y = 0 and the level is centred on x = 0. A size of 10 by 20 gives
    /// the centre (0, 10) and the boundary (5, 20).
    /// </summary>
    public Vector2 center => new(0, levelSize.Y / 2);

    /// <summary>The right and the top edge.</summary>
    public Vector2 GetBoundaryOfLevel() => center + levelSize / 2;

    /// <summary>
    /// Needs levelSize to be set. The height is rounded before the terrain takes the size, and the
    /// terrain has its size before the yard is enclosed around it.
    /// </summary>
    public void FixBoundary()
    {
        levelSize.Y = MathHelpers.RoundTransform(levelSize.Y);
        Terrain.Size = levelSize;
        yard.Enclose(Terrain);
    }

    public void ScanAstarPath(float delay) => After(delay, () => Terrain.Scan());

    protected override void OnStarted()
    {
        Game.OnStageStart();
        // On the first visit TutorialSystem loads the lesson and brings up the picture itself, so
        // nothing more is done here.
        if (!generateOnStart || Game.isFirst)
            return;

        // levelIndex counts from 1: with 10 made levels, 10 is still made and 11 is the first
        // generated one.
        Game.isProcedural = Game.levelIndex > levelData.Count;
        if (Game.isProcedural)
            GenerateProceduralLevel();
        else
            GeneratePremadeLevel();

        Enemies.InitializeEnemies();
        ScanAstarPath(ScanDelay);
        SaveLoad.SetLastPlayedLevelIndex(Game.levelIndex);
        Log.Info("Level is valid");
        Screens.FadeOut();
        Indicators.SetupIndicatorsOnStart();
        // Otherwise play waits for the start button, which goes through
        // UIManager.OnClickStartGame.
        if (Game.gameStarted || (Game.isTesting && !Game.isProcedural))
            Screens.SetupGameplayOnStart(PlayDelay);
    }

    protected override void OnEnabled() => Game = GameManager.Instance!;

    protected override void OnDestroyed() => Game.OnStageEnd();

    /// <summary>
    /// The colours follow each other in index order: with 2 green and 1 yellow, indexes 0 and 1 are
    /// green, 2 is yellow and 3 onwards are red.
    /// </summary>
    static EnemyType GetEnemyIndex(LevelData level, int i) =>
        i < level.greenEnemy.count ? EnemyType.Green
        : i < level.greenEnemy.count + level.yellowEnemy.count ? EnemyType.Yellow
        : EnemyType.Red;

    void GeneratePremadeLevel()
    {
        var data = levelData[Game.levelIndex - 1];
        levelCreationSystem.LoadData(data);
        enemyCount = data.enemyData.Count;
        yard.ShowWeather(data.hasCloud, data.hasRain);
    }

    void GenerateProceduralLevel()
    {
        levelScaleData.levelIndex = Game.levelIndex;
        var level = levelScaleData.GetLevelData(levelData.Count);
        (enemyCount, levelSize) = (level.enemyCount, level.Size);
        FixBoundary();

        // OnStarted stores the last played index only after building, so this still reads the one
        // from before. Stored earlier, it would make a new level look like one played already.
        bool isReplay = Game.isReplaying || SaveLoad.GetLastPlayedLevelIndex() == Game.levelIndex;
        // A saved layout is used again only if it loads and suits this level's data; otherwise a
        // new one is made and saved.
        if (!isReplay || SaveLoad.LoadSavedLevel() is not { } layout || !Layouts.IsPlayable(layout, level))
        {
            Log.Info("Creating new level");
            layout = SaveLoad.SaveCurrentLevel(Layouts.Make(level, Chance.Source));
        }
        PlaceObjects(layout, level);
    }

    void PlaceObjects(SaveLoad.GameData gameData, LevelData level)
    {
        yard.Pave(gameData.groundSpriteIndex);
        foreach (var (template, place) in gameData.Obstacles().OrderByDescending(obstacle => obstacle.Place.Y))
            levelCreationSystem.PlaceObstacle(new ObstacleEntity(template) { Position = place });
        yard.Furnish(Terrain);

        var start = gameData.PlacesOf(SpawnType.PLAYER)[0];
        var guards = gameData.PlacesOf(SpawnType.ENEMY);
        // From four guards on, the guard place nearest to the player holds the power-up instead.
        // The -1 matches no index, so smaller levels keep all their guards.
        int powerUp = enemyCount > MostGuardsWithoutPowerUp ? MathHelpers.GetClosestEntity(start, guards) : -1;
        foreach (var (index, place) in guards.Index())
        {
            if (index == powerUp)
                levelCreationSystem.PlacePowerUp(place);
            else
                levelCreationSystem.PlaceGuard(GetEnemyIndex(level, index), place, Chance.Range(0f, 360f));
        }
        // The power-up took one guard's place: 5 places leave 4 guards to count. The index it took
        // is skipped, so the colour belonging to it is one guard short.
        enemyCount -= powerUp >= 0 ? 1 : 0;
        levelCreationSystem.PlacePlayer(start);
    }
}

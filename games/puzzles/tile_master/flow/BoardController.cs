/*
 * Runs an attempt: OnStarted lays out the saved level, and each tap moves a tile from Board to
 * Tray, with the heap and tray views following. OnTileTapped locks further taps until the tile
 * lands, then CheckForTileElimination unlocks them and looks for a triple or a full tray. A triple
 * vanishes first, and only then does OnTripleGone decide whether the level is over. GameFinish
 * settles the result once, and KeepWin saves a win, usually before the last tiles have vanished.
 */
using Tavo.Kit;
using TavoKit.AdsSystem;
using TavoKit.Analytics;
using TavoKit.MatchID;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace TileMaster;

/// <summary>Leads one attempt at a level, from laying it out to its one result.</summary>
sealed partial class BoardController : Singleton<BoardController>
{
    public const string key_MatchMasterLevel = "MM_Level";

    const string StatisticsName = "tile_match";
    const int HighestLevel = 999_999;

    /// <summary>
    /// A stored number outside 1 to 999,999 is pulled into that range, and a first run starts at 1.
    /// </summary>
    static readonly PerRun<int> levelNumber = new(() => Math.Clamp(Preferences.GetInt(key_MatchMasterLevel, 1), 1, HighestLevel));

    public IReadOnlyList<Level> Levels = LevelText.Made;

    public required TileHeap m_TileParentTransform;
    public required TrayView BottomTileParentTransform;
    public required Label m_LevelText;
    public required BasicUI screens;

    string matchId = "";

    /// <summary>Counts from 1.</summary>
    public static int LevelNo
    {
        get => levelNumber.Value;
        set => Preferences.SetInt(key_MatchMasterLevel, levelNumber.Value = value);
    }

    public TileBoard Board { get; private set; } = new(new Level());

    public TileTray Tray { get; private set; } = new();

    public bool TileCanBeTapped { get; private set; }

    public bool IsDecided { get; private set; }

    public int TilesTaken { get; private set; }

    /// <summary>On the board, in the tray or still vanishing.</summary>
    int _tileRemainOnBoard;

    /// <summary>
    /// Separate from IsDecided, because a win is saved when the last triple is complete but only
    /// shown once it has vanished.
    /// </summary>
    bool isWinKept;

    protected override bool KeepsFirst => true;

    /// <param name="levelNo">Counts from 0.</param>
    public void LoadLevel(int levelNo)
    {
        m_LevelText.Text = $"Level - {levelNo + 1}";
        // Beyond the made levels an empty one is filled by the generator.
        var level = levelNo < Levels.Count ? Levels[levelNo] : new Level();
        if (levelNo >= Levels.Count)
            LevelEditor.LevelGenerator(level, levelNo, TileArt.TileIcons.Count, Chance.Source);

        // Has to come before the tutorial starts, which switches tiles of the heap on and off.
        LoadLevel(level, m_TileParentTransform);
        if (levelNo == 0)
            TutorialActivation(true);
        else if (levelNo == 1)
            trayLesson.PopIn();
    }

    public void LoadLevel(Level level, TileHeap holderTransform)
    {
        (Board, Tray) = (new TileBoard(level), new TileTray());
        _tileRemainOnBoard = level.Tiles.Count();
        holderTransform.Show(Board, OnTileTapped);
        TileCanBeTapped = true;
    }

    public void RestartGame() => GameShell.ReloadScene();

    public void GameEndStatus(bool isWon)
    {
        if (isWon)
            GameFinish(won: true);
        else
            RestartGame();
    }

    protected override void OnStarted()
    {
        matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-TILE_MATCH-");
        AdManager.Instance?.LoadAndShowBannerAd(isOnTop: false, Orientation.Portrait);
        LoadLevel(LevelNo - 1);
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, LevelNo);
        MatchStats.Start(StatisticsName, matchId, count: LevelNo);
        Log.Info($"game_start {matchId}");
    }

    void OnTileTapped(Tile tile)
    {
        if (!TileCanBeTapped || IsDecided)
            return;

        // Stays false until the landed callback below, so only one tile is under way at a time.
        TileCanBeTapped = false;
        TilesTaken++;
        SoundManager.Instance?.PlayMusic(AudioType.TAP);
        foreach (int freed in Board.Take(tile.Id))
            m_TileParentTransform[freed].TileActivation(true);

        // Must come before UpdateTutorial, which picks its tile by the number in the tray: with
        // one tile there, the hand goes to entry 1 of TutorialOrder, id 3.
        int place = Tray.Add(tile.TypeId);
        BottomTileParentTransform.Receive(tile, place, landed: () => CheckForTileElimination(place));
        if (TutorialStarted)
            UpdateTutorial();
    }

    void CheckForTileElimination(int place)
    {
        TileCanBeTapped = true;
        // Tested before IsFull, so a tile that takes the last place and completes a triple does
        // not lose.
        if (Tray.TakeTriple(place))
        {
            // Saves the win before the animation, so that leaving during it does not cost the
            // level.
            if (Tray.Icons.Count == 0 && !Board.Level.Tiles.Any())
                KeepWin();
            SoundManager.Instance?.PlayMusic(AudioType.MATCHED);
            BottomTileParentTransform.Vanish(place, OnTripleGone);
            trayLesson.Dismiss();
            // The first triple ends the tutorial, which makes the remaining tiles active again.
            if (TutorialStarted)
                TutorialActivation(false);
        }
        else if (Tray.IsFull)
        {
            BottomTileParentTransform.Refuse();
            Sounds.Refused.Play();
            GameFinish(won: false);
        }
        BottomTileParentTransform.Warn(Tray.HasOnePlaceLeft);
    }

    void OnTripleGone()
    {
        // Counts vanished tiles, not taken ones: with six tiles it goes 6, 3, 0, and the win
        // follows at 0. Until then the tray closes its gap.
        _tileRemainOnBoard -= TileTray.Triple;
        if (_tileRemainOnBoard < 1)
            GameFinish(won: true);
        else
            BottomTileParentTransform.GenerateTilePositionsAtBottom();
    }

    void GameFinish(bool won)
    {
        if (IsDecided)
            return;

        IsDecided = true;
        m_TileParentTransform.LetsTouchesThrough = true;
        if (won)
        {
            screens.OnLevelComplete();
            BottomTileParentTransform.FadeTo(0, screens.LevelEndPanel.EndScreenShowingDelay).SetEase(Ease.InQuad);
            // Does nothing if the win is already kept, but covers a win that arrives through
            // GameEndStatus.
            KeepWin();
        }
        else
        {
            screens.OnLevelFailed();
            ReportEnd(-1);
            SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, LevelNo);
        }
        SystemAnalyticsHandler.OnLeadComplete();
    }

    /// <summary>With the last triple complete, though it has yet to vanish.</summary>
    void KeepWin()
    {
        if (isWinKept)
            return;

        isWinKept = true;
        LevelNo++;
        ReportEnd(1);
    }

    void ReportEnd(int result)
    {
        MatchStats.End(StatisticsName, matchId, result);
        SystemAnalyticsHandler.OnGameDecided(result, GameModes.GMODE_1P, LevelNo);
        Log.Info($"game_end {matchId}");
    }
}

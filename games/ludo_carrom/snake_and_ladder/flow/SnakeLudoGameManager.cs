/*
 * Directs a game from the menu to the result. OnStarted seats the players and links the callbacks;
 * SetGamePlayerLimit then sets up a match, and BeginTurn hands control to the current player. The
 * player plays its turn on the screen and comes back through PlayerTurn, or through FinishPlayer
 * when it reaches the last square, until the match is over and GameOver shows the standings. The
 * rules and the order of play live in Match, while this class holds the screen parts and the
 * delays between steps.
 */
using Tavo.Kit;
using TavoKit.AdsSystem;
using TavoUI;
using static VibrationSystem;

namespace SnakeLudo;

/// <summary>Runs snakes and ladders: menu, colour picker, turns, result, and the ways to restart or leave.</summary>
sealed class SnakeLudoGameManager : Singleton<SnakeLudoGameManager>
{
    /// <summary>The menu does not offer the online type.</summary>
    public enum GameType { Online, PvP, Computer }

    /// <summary>
    /// AudioPlay uses the value as an index into audioClipList, so both must keep the same order.
    /// </summary>
    public enum Clips { move, snake, dice, returnMove, ladder, turn, gameOver }

    const float Volume = .5f, FinishSeconds = .1f;
    const int CloseSquares = 20;

    /// <summary>Lets the last arrival be seen before the result covers it.</summary>
    const float ResultDelay = .9f;

    static readonly SoundClip[] audioClipList =
        [Sounds.Hop, Load("snake"), Sounds.Dice, Sounds.PieceDown, Load("ladder"), Sounds.YourTurn, Sounds.MatchWon];

    /// <summary>As the menu lists them.</summary>
    static readonly GameType[] offeredTypes = [GameType.Computer, GameType.PvP];

    public readonly SnakeMatch Match = new(Chance.Source);

    public required RaceFrame frame;
    public required SnakeBoardView GamePlay;
    public required LudoBeadSelection LudoBeadSelection;
    public GameType gameType = GameType.Computer;

    /// <summary>
    /// The colour chosen before a replay; null in a game started from the menu.
    /// </summary>
    int? knownBead;

    public SnakeLudoPlayer[] PlayerList => Match.PlayerList;

    public IReadOnlyList<SnakeLudoPlayer> ActivePlayerList => Match.Order.Playing;

    public int currentPlayerIndex => Match.Order.CurrentIndex;

    public bool againTurn => Match.PlaysAgain;

    public RaceTable Table => frame.Table;

    public static void AnalyticsFunction(string data) => Log.Info(data);

    public void SetGameType(GameType type) => gameType = type;

    /// <summary>
    /// Match.Seat must run before the plates are shown, because ActivePlayerList comes from the
    /// match. Against the computer the first turn waits for the picker, whose OnSelected calls
    /// BeginTurn; otherwise the turn begins at once.
    /// </summary>
    public void SetGamePlayerLimit(int limit)
    {
        bool withComputer = gameType != GameType.PvP;
        // Records the type and the number of players in the frame, whose Replay hands them back to
        // OnStarted.
        frame.Setup = new((int)gameType, limit);
        Match.Seat(limit, withComputer);
        Table.SetAvatar(isPvP: !withComputer);
        foreach (var player in ActivePlayerList)
            player.Plate.Active = true;

        GamePlayActive();
        Table.Tell(null, $"Race to square {SnakeLudoBoard.LastSquare}", "Ladders lead up, snakes lead down");
        if (gameType == GameType.Computer)
            LudoBeadSelection.AskOrRepeat(knownBead);
        else
            BeginTurn();
    }

    public void GamePlayActive() => frame.ShowTable();

    /// <summary>
    /// Called when a turn has ended. PassTurn comes before BeginTurn, which reads the current
    /// player from the order.
    /// </summary>
    public void PlayerTurn()
    {
        if (Match.IsOver)
        {
            Table.ShowTurn(null);
            After(ResultDelay, GameOver);
            return;
        }

        Match.PassTurn();
        BeginTurn();
    }

    /// <summary>
    /// Finish must come first, because the number of finished players read after it is the rank
    /// shown on the plate. The next turn is scheduled here, so the player must not pass it on as
    /// well.
    /// </summary>
    public void FinishPlayer(SnakeLudoPlayer player)
    {
        Match.Finish();
        player.Plate.ShowRank(Match.Order.Finished.Count);
        Sounds.Homecoming.Play(Volume);
        After(FinishSeconds, PlayerTurn);
        AdManager.Instance?.ShowInterstitialAdForced();
    }

    public void GameOver()
    {
        var standings = Match.Order.Ranking.Select(player => new Standing(player.Plate, player.PlayerName));
        // A result counts as close if seat 0 had at most 20 squares left.
        frame.Result.Show([.. standings], Table, wasClose: PlayerList[0].remPoint <= CloseSquares);
        if (frame.Result.Celebrates)
            AudioPlay(Clips.gameOver);
        else
            Sounds.MatchLost.Play(Volume);
    }

    public void AudioPlay(Clips audio)
    {
        // The device vibrates for seat 0 alone, and for three of the clips, with the start of a
        // turn the strongest; the sound plays whoever's turn it is.
        if (currentPlayerIndex == 0 && audio is Clips.snake or Clips.ladder or Clips.turn)
            VibrationSystem.instance?.Vibrate(audio == Clips.turn ? DurationType.MEDIUM_HIGH : DurationType.MEDIUM);
        audioClipList[(int)audio].Play(Volume);
    }

    public void LudoHomeButton() => frame.AskToExit("broad", "snake and ladder", timeWaits: false);

    public void ShowSettingMenu() => GameShell.ShowSettings();

    /// <summary>To the game's own menu.</summary>
    public void LobbyButton() => GameShell.ReloadScene();

    public void VeltoLobby() => GameShell.CloseGame();

    /// <summary>
    /// The players and callbacks must be ready before a replay is taken up, since a replay starts
    /// the match from within this method. Without one, the menu starts it through OnStart.
    /// </summary>
    protected override void OnStarted()
    {
        foreach (var player in PlayerList)
            player.SitDown(this, Table.Seats[player.PlayerNo]);

        frame.Connect(leaveMenu: VeltoLobby, leaveMatch: LudoHomeButton, ShowSettingMenu, frame.Replay, goToMenu: LobbyButton);
        // The index follows the choices of the menu: 0 is the computer and 1 is pass and play.
        frame.Menu.Ways.OnChosen = index => SetGameType(offeredTypes[index]);
        frame.Menu.OnStart = SetGamePlayerLimit;
        LudoBeadSelection.OnBead = (seat, colour, name) => PlayerList[seat].BeadSelection(colour, name);
        LudoBeadSelection.OnSelected = BeginTurn;
        BackKey.Register(this, BackRank.Scene, LudoHomeButton);
        if (RaceFrame.TakeReplay() is not { } replay)
            return;

        knownBead = replay.Bead;
        // Set before the player limit, which reads gameType to decide who is seated and whether
        // the picker is used.
        SetGameType((GameType)replay.GameType);
        SetGamePlayerLimit(replay.PlayerCount);
    }

    void BeginTurn() => Match.Order.Current.PlayerTurn();

    static SoundClip Load(string name) => SoundClip.Load("games/ludo_carrom/snake_and_ladder/sounds/snake_and_ladder.sound", name);
}

/*
 * Drives a rush match from the first turn to the result. GamePlay places the beads and starts the
 * clock, which OnFrame counts down while isGamePlay holds. Each seat plays its own turn and comes
 * back through PlayerTurn, which either passes the turn or, once the clock has run out, ends the
 * match. So time running out never cuts a move short: OnFrame only clears the flag and tells the
 * current seat.
 */
using TavoKit.Analytics;
using TavoUI;
using static Ludo.LudoAudioManager;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace Ludo;

/// <summary>Runs a match of rush ludo: the clock, the turns, the ranking by kills and the result.</summary>
sealed partial class RushLudoGameManager : Singleton<RushLudoGameManager>
{
    /// <summary>An online match is played against the computer too, behind a waiting screen.</summary>
    public enum GameType { Online, PvP, Computer }

    const int CloseKills = 2;

    public readonly RushMatch Match = new();

    public required RaceFrame frame;
    public required RushBoardView gameBoard;
    public required ChatManagerLudo ChatSystem;
    public required Button BotActiveButton;
    public GameType gameType = GameType.Computer;
    public int playerLimit;

    public static RushLudoGameManager? instance => Instance;

    public RushLudoPlayer[] players => Match.players;

    public IReadOnlyList<RushLudoPlayer> ActivePlayerList => Match.Order.Playing;

    public List<RushLudoPlayer> PlayerScoreList => Match.Ranking;

    public int currentPlayerIndex => Match.Order.CurrentIndex;

    public bool againTurn => Match.PlaysAgain;

    /// <summary>The clock runs. The turn in which it stops is still played out.</summary>
    public bool isGamePlay { get; private set; }

    public RaceTable Table => frame.Table;

    GameModes Mode => (GameModes)playerLimit;

    public void GamePlay()
    {
        frame.ShowTable();
        gameBoard.Active = isGamePlay = true;
        // Gives the beads their views, which a turn needs in order to offer and move them.
        foreach (var player in ActivePlayerList)
            player.PlaceBeads();
        SystemAnalyticsHandler.OnGameStarted(Mode, -1);
        // Called on the seat itself, as this class's PlayerTurn would pass the turn before anyone
        // had played.
        Match.Order.Current.PlayerTurn();
    }

    public void PlayerTurn()
    {
        // Checked before PassTurn, so another roll earned by the last move is not played.
        if (!isGamePlay)
        {
            GameOver();
            return;
        }

        Match.PassTurn();
        Match.Order.Current.PlayerTurn();
        RushLudoAudioManager.instance?.AudioPlay(Clips.your_turn);
    }

    /// <summary>
    /// Sorts nothing itself: it writes each seat's place from the match's ranking, index 0 as place
    /// 1.
    /// </summary>
    public void ScoreSort()
    {
        foreach (var (index, player) in PlayerScoreList.Index())
            player.SetScore(index + 1);
    }

    public void ActiveStarWeel(List<RushLudoBead> beads) => beads.ForEach(bead => bead.SetActiveButton(true));

    /// <summary>Shows the way out of auto-play in place of the hint.</summary>
    public void ShowAutoPlay(bool isOn)
    {
        Table.Hint.Active = !isOn;
        // Auto-play calls this again each time the ring runs out, and the button should pop only
        // when it first appears.
        if (isOn && !BotActiveButton.Active)
            BotActiveButton.Pop(.04f);
        BotActiveButton.Active = isOn;
    }

    public void BotDeactive()
    {
        // Comes first, because WaitingActive sets the ring's limit by whether the seat is on
        // auto-play: .1 for a person, .75 to .95 otherwise.
        players[0].LeaveAutoPlay();
        if (players[0].AwaitsRoll)
            players[0].WaitingActive();
    }

    public void GameOver()
    {
        var ranking = PlayerScoreList;
        int userPos = 1 + ranking.IndexOf(players[0]);
        var standings = ranking.Select(player => new Standing(player.Plate, player.PlayerNames, player.KillCount));
        // With 5 kills for the leader and 3 for the player the gap is 2, still close; a player who
        // leads has a gap of 0.
        frame.Result.Show([.. standings], Table, wasClose: ranking[0].KillCount - players[0].KillCount <= CloseKills);
        RushLudoAudioManager.instance?.AudioPlay(Clips.game_end, isLost: !frame.Result.Celebrates);
        if (gameType != GameType.PvP)
            SystemAnalyticsHandler.OnGameComplete(userPos, Mode, -1);

        ChatSystem.SetActiveChatSystem(false);
        BotActiveButton.Active = false;
        foreach (var seat in Table.Seats)
            seat.Active = false;
    }

    protected override void OnFrame()
    {
        if (!isGamePlay)
            return;

        Match.Clock.Tick(Clock.Delta);
        isGamePlay = !Match.Clock.HasRunOut;
        gameBoard.Dial.Show(Match.Clock.min, Match.Clock.Seconds);
        // Reached once per match, since the next frame stops at the check above.
        if (!isGamePlay)
            Match.Order.Current.TellTimeIsUp();
    }
}

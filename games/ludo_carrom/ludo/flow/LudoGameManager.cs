using TavoKit.Analytics;
using TavoKit.MatchID;
using TavoUI;
using UserProfile;
using static Ludo.LudoPlayer;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace Ludo;

/// <summary>Runs a match of classic ludo: seats the players, gives the turns and reports the start and the end.</summary>
sealed class LudoGameManager : Singleton<LudoGameManager>
{
    public enum GameType { COMPUTER, PVP }

    public enum PlayerPosition { BottomLeft, TopLeft, TopRight, BottomRight }

    const string StatisticsName = "ludu";

    /// <summary>Lets the last homecoming be seen before the result covers it.</summary>
    const float ResultDelay = .9f;

    public readonly LudoMatch Match = new(Chance.Source);

    public required RaceTable Table;
    public required LudoBoardManager Board;
    public required LudoChatingSystem Chat;
    public LudoUiManager? UiManager;
    public GameType mGameType;
    public int playerLimit;
    public ColorType[] playerColorTypes = LudoBoard.GetBoardColorType(0);

    public static LudoGameManager? instance => Instance;

    public string _matchId { get; private set; } = "";

    public LudoPlayer[] allPlayer => Match.allPlayer;

    public IReadOnlyList<LudoPlayer> players => Match.Order.Playing;

    public IReadOnlyList<LudoPlayer> winerList => isGameOver ? Match.Order.Ranking : Match.Order.Finished;

    public int currentPlayerIndex => Match.Order.CurrentIndex;

    public int againTurnCounter => Match.PlaysAgain ? 1 : 0;

    public bool isGameOver => Match.IsOver;

    public bool isClientWiner => isGameOver && mGameType == GameType.COMPUTER && winerList[0].mPlayerType == PlayerType.CLIENT;

    GameModes Mode => playerLimit is >= 1 and <= 6 ? (GameModes)playerLimit : GameModes.NONE;

    public void SetGameType(int gameType) => mGameType = (GameType)gameType;

    public void SetPlayerLimit(int limit) => playerLimit = limit;

    public void SetPlayerColor(int colorIndex)
    {
        playerColorTypes = LudoBoard.GetBoardColorType(colorIndex);
        GameInit();
    }

    public void GameInit()
    {
        Match.AgainstComputer = mGameType == GameType.COMPUTER;
        foreach (int position in LudoMatch.PositionsFor(playerLimit))
            AddPlayer(position);
        Table.SetAvatar(isPvP: !Match.AgainstComputer, guest: ProfileManager.Instance?.m_DefaultProfileSprite);
        Chat.SetActive(Match.AgainstComputer);

        SystemAnalyticsHandler.OnGameStarted(Mode, -1);
        MatchStats.Start(StatisticsName, _matchId, mode: $"{Mode}");
        PlayerTurn();
    }

    public void AddPlayer(int playerPosition)
    {
        var player = Match.Seat(playerPosition, playerColorTypes[playerPosition]);
        player.SitDown(this, Table.Seats[playerPosition]);
        Board.PawnInit(playerPosition, player);
        Chat.AddPlayerEmojiPosition(playerPosition);
    }

    public void PlayerTurn() => Match.Mover.PlayerTurn(GetDiceNumber());

    public int GetDiceNumber() => Match.GetDiceNumber();

    public void NextPlayer()
    {
        Match.Mover.PlayerTurnEnd();
        Match.PassTurn();
        if (!isGameOver)
        {
            PlayerTurn();
            return;
        }

        Table.ShowTurn(null);
        After(ResultDelay, () => UiManager?.ShowFinalScore(isClientWiner, winerList));
    }

    public void AgainTurn(int counter) => Match.PlaysAgain = counter == 1;

    public void AddWiner(LudoPlayer player)
    {
        player.PlayerWin(Match.Order.Finished.Count);
        if (isGameOver)
            GameOver();
    }

    public void GameOver()
    {
        if (mGameType == GameType.PVP)
            return;

        int userPos = 1 + winerList.ToList().IndexOf(allPlayer[(int)PlayerPosition.BottomLeft]);
        SystemAnalyticsHandler.OnGameComplete(userPos, Mode, -1);
        MatchStats.End(StatisticsName, _matchId, userPos);
    }

    public bool GetGameOverStatus() => isGameOver;

    public IReadOnlyList<LudoPlayer> GetPlayers() => players;

    public void ClientTurn(bool isActive) => Table.RollArrow.Active = isActive && mGameType == GameType.COMPUTER;

    protected override void OnStarted() => _matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-LUDU-");
}

/*
 * Sets up a rush match from the menu's choices and brings it to GamePlay by one of three ways.
 * SetGameType has to come before SetPlayerLimit, which seats the players and then branches:
 * against the computer the colour picker calls GamePlay, online the waiting screen does once the
 * last opponent has joined, and PvP starts at once. OnStarted wires the menu and sends a replay
 * through the same two calls.
 */
using Tavo.Kit;
using TavoKit.GameManagementSystem;
using TavoKit.Utility;
using TavoUI;

namespace Ludo;

// The way into a match: menu, colour picker or waiting screen; and the ways out.
sealed partial class RushLudoGameManager
{
    /// <summary>As the menu lists them.</summary>
    static readonly GameType[] offeredTypes = [GameType.Online, GameType.Computer, GameType.PvP];

    public required LudoMenuStage MainMenuUI;
    public required LudoBeadSelection Picker;
    public required RushWaitingScreen WaitingMenu;

    /// <summary>The opponents that have still to join.</summary>
    readonly List<RushLudoPlayer> activePlayerListUi = [];

    /// <summary>
    /// Stays null unless OnStarted takes a replay; handed to the picker in a match against the
    /// computer.
    /// </summary>
    int? knownBead;

    /// <summary>
    /// The type is stored before the connection is checked, so being offline brings a warning but
    /// does not undo the choice.
    /// </summary>
    public void SetGameType(GameType type)
    {
        gameType = type;
        if (type != GameType.Online || Device.IsReachable)
            return;

        Log.Warning("Error. Check internet connection!");
        ToastNotification.Instance?.Show("Error! \nCheck Internet Connection!", duration: 3, sign: ToastSign.Failure);
    }

    public void SetPlayerLimit(int limit)
    {
        frame.Setup = new((int)gameType, playerLimit = limit);
        // Fills ActivePlayerList, which the loop below and WaitForPlayers go through.
        Match.Seat(limit);
        Table.SetAvatar(isPvP: gameType == GameType.PvP);
        foreach (var player in ActivePlayerList)
        {
            player.AI = player.playerNo > 0 && gameType != GameType.PvP;
            // Online, the opponents' plates stay hidden at first, since they have yet to join.
            player.Plate.Active = gameType != GameType.Online || player.playerNo == 0;
            player.SetScore(null);
        }

        gameBoard.Dial.Show(Match.Clock.min, Match.Clock.Seconds);
        Table.Tell(null, "Capture as many pawns as you can", "The most kills win when the clock runs out");
        // Online, the chat is turned on only in LetOneJoin, after the last opponent.
        ChatSystem.SetActiveChatSystem(gameType == GameType.Computer);
        frame.ShowTable();
        if (gameType == GameType.Computer)
            Picker.AskOrRepeat(knownBead);
        else if (gameType == GameType.Online)
            WaitForPlayers();
        else
            GamePlay();
    }

    public void HomeButton() => frame.AskToExit("none", "none", timeWaits: false);

    public void ShowSettingMenu() => GameShell.ShowSettings();

    public void LudoMainMenu() => GameManager.Instance?.LoadGameScene(0);

    public void GoToLobby() => GameShell.CloseGame();

    protected override void OnCreated()
    {
        // ChatManagerLudo reads this in its OnStarted; with 1, an opponent answers the player's
        // emotions.
        Preferences.SetInt(ChatManagerLudo.RushModeKey, 1);
        foreach (var player in players)
            player.SitDown(this, Table.Seats[player.playerNo], gameBoard.ScoreBoard[player.playerNo]);
    }

    protected override void OnStarted()
    {
        frame.Connect(leaveMenu: LudoMainMenu, leaveMatch: HomeButton, ShowSettingMenu, frame.Replay, GameShell.ReloadScene);
        // The menu's order differs from the enum's: Computer is 2 in the enum but 1 in the list,
        // so indexes are translated both ways.
        frame.Menu.Ways.Chosen = Array.IndexOf(offeredTypes, gameType);
        frame.Menu.Ways.OnChosen = index => SetGameType(offeredTypes[index]);
        frame.Menu.OnStart = SetPlayerLimit;
        MainMenuUI.Kinds.OnChosen = _ => LudoMainMenu();
        BotActiveButton.Clicked += BotDeactive;
        Picker.GameBoard = gameBoard.Turn;
        Picker.OnBead = (seat, colour, name) => players[seat].BeadSelection(colour, name);
        Picker.OnSelected = GamePlay;
        SceneRenderer.Warm(WaitingMenu);
        BackKey.Register(this, BackRank.Scene, HomeButton);
        if (RaceFrame.TakeReplay() is not { } replay)
            return;

        // Set before SetPlayerLimit, which passes it on to the picker.
        knownBead = replay.Bead;
        // A plain cast, because Setup stores the enum's value and not the menu's index.
        SetGameType((GameType)replay.GameType);
        SetPlayerLimit(replay.PlayerCount);
    }

    void WaitForPlayers()
    {
        activePlayerListUi.AddRange(ActivePlayerList.Skip(1));
        gameBoard.Active = false;
        WaitingMenu.Show([.. ActivePlayerList.Select(player => player.Plate)]);
        After(Chance.Range(.5f, 1f), LetOneJoin);
    }

    /// <summary>
    /// Lets one random opponent join and calls itself until the list is empty. Three opponents take
    /// .5 to 1 second for the first and .8 to 1.5 for each other, 2.1 to 4 seconds in all.
    /// </summary>
    void LetOneJoin()
    {
        var player = Chance.Pick(activePlayerListUi);
        activePlayerListUi.Remove(player);
        WaitingMenu.Join(player.Plate);
        if (activePlayerListUi.Count > 0)
        {
            After(Chance.Range(.8f, 1.5f), LetOneJoin);
            return;
        }

        WaitingMenu.Hide();
        ChatSystem.SetActiveChatSystem(true);
        GamePlay();
    }
}

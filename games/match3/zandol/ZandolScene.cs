/*
 * Builds the card game as one tree: the views become children, the logic becomes components, and
 * each is handed the others it needs. ZI_GameManager then decides by TavoMode whether play begins
 * from the rules or the lobby, and ZI_GameController sets up the match. The loop, the player pool
 * and the hint controller share one array of seats, so they agree on the players and their order.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <param name="standalone">Turns the game's own lobby on for the rest of the run. No tile leads there.</param>
public sealed class ZandolScene(bool standalone = false) : Scene
{
    /// <summary>
    /// Eight prizes make sectors of 45 degrees, and WheelOffset is three and a half of them, so
    /// another number of prizes needs another offset. The wheel's panel and the spin system get
    /// this same array, which keeps the prize shown and the prize paid alike.
    /// </summary>
    static readonly int[] Prizes = [1000, 200, 400, 100, 500, 300, 800, 250];

    /// <summary>Makes the first prize the one that is centred under the pointer of the unturned wheel.</summary>
    const float WheelOffset = 157.5f;

    protected override Node Build()
    {
        // Done before anything is built, because ZI_GameManager and ZI_GameController choose their
        // path by this flag.
        if (standalone)
            ZI_GameManager.TavoMode = false;

        var table = new ZandolTable();
        var chips = new ZI_ChipSystem();
        var profile = new ZI_Profile();
        var wheel = new WheelPanel(Prizes);
        var ui = new ZI_UIManager
        {
            Table = table,
            lobbyLayer = new LobbyScreen(),
            matchmackingLayer = new MatchmakingScreen(),
            zandolGoldStore = new ZI_Store(new StoreScreen(), Skins.Grounds(), Skins.Backs()),
            rulesPanel = new RulesPanel(ZandolStrings.Rules, "How to play", figure: new LineChart()),
            m_ScoreCard = new ScoreCard(),
            chips = chips,
            profile = profile,
        };
        // Subscribed before the chip system starts. Its OnStarted writes the balance once, and
        // that write gives the purse its first figure.
        chips.OnSyncUI += balance => wheel.Purse.Balance = balance;

        // The person has to come first: ZandolPlayable takes player 0 as the one whose cards it
        // drags.
        ZI_Player[] seats = [Seat(table.Person, PlayerType.CLIENT, ui), Seat(table.Rival, PlayerType.AI, ui)];
        var loop = new ZI_GamePlayLoop { m_Board = table.Board, m_AllPlayers = seats, uIManager = ui, tutTxt = table.Caption };
        // The loop and the controller refer to each other, so neither can be complete at its
        // making. The loop comes first and receives its controller here, and its hint controller
        // below, once those exist.
        var match = loop.m_GameController = new ZI_GameController
        {
            m_Deck = new ZI_Deck(),
            m_Board = table.Board,
            m_PlayerPool = new ZI_PlayerPool { m_AllPlayers = seats, profile = profile },
            m_GamePlayLoop = loop,
            gameplayThemeBG = table.Ground,
            m_AIAssistSlider = table.Assist.Switch,
        };
        loop.m_HintController = new ZI_HintController2
        {
            m_GameController = match,
            m_Board = table.Board,
            m_GamePlayLoop = loop,
            m_AllPlayers = seats,
            m_BoardHightParent = table.Hint,
            tutTextObj = table.Caption,
            AIAssistTglObj = table.Assist,
        };

        // What was made above joins the game through these two lists. The players are in neither,
        // as Seat has already attached them to their views.
        return new Node("Zandol")
        {
            Children =
            [
                table,
                ui.lobbyLayer,
                ui.matchmackingLayer,
                ui.zandolGoldStore.PanelRoot,
                new ZI_ProfileEdit(),
                wheel,
                new ZI_CoinCollector { chipCoutRT = ui.lobbyLayer.Purse },
                new ZI_CoinCollectAnimator { coinPrefabs = () => new Picture(Signs.Chip) { Size = new(96) }, totalCoinToAnimate = 8 },
                ui.m_ScoreCard,
                ui.rulesPanel,
            ],
            Components =
            [
                new CommonCardGameAudioClipDB(),
                new ProfileLoader(),
                ui,
                chips,
                profile,
                ui.zandolGoldStore,
                new ZI_SpinSystem { panel = wheel, chips = chips, chartValues = Prizes, rotationOffset = WheelOffset },
                new ZI_MatchMackingLobby { screen = ui.matchmackingLayer, profile = profile, chips = chips },
                match.m_Deck,
                match.m_PlayerPool,
                match,
                loop,
                loop.m_HintController,
                new ZI_GameManager { gameController = match, uIManager = ui, profile = profile },
                new ZandolPlayable(loop),
            ],
        };
    }

    /// <summary>
    /// Adds the player as a component of its seat's view and returns it, so that the caller can put
    /// it into the shared array.
    /// </summary>
    static ZI_Player Seat(ZandolTable.Seat view, PlayerType type, ZI_UIManager ui) =>
        view.AddComponent(new ZI_Player { m_BgRT = view.Plate, m_CardHolderTrans = view.Hand, m_PlayerType = type, uIManager = ui });
}

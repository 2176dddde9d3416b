using Tavo.Kit;
using VELTO_KIT;

namespace ZoroVozazo;

public sealed class CallBridgeScene : Scene
{
    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        CardPool[] pools = [new(), new(), new(), new()];
        var ui = new ZorovozazoUIManager
        {
            Table = new TrickTable(Felt.Emerald, CallBridgeFelt.Weave, pools),
            Corners = new TableCorners("Call Bridge", CardArt.Pip(Suit.Spade)) { Line = "First to 13 wins" },
            messageBox = new BasicMessageBox("The first game has no bids. First to 13 wins."),
            bidPanel = new BidPanel(),
            ScoreBoard = new BasicScoreBoard(),
            FinalScoreBoard = new BasicFinalScoreBoard(),
        };

        var deck = new ZoroVozazoDeck();
        var records = new ZoroVozazoGameDataController();
        var bids = new ZoroVozazoCallSystem();
        var round = new ZoroVozazoRound { uiManager = ui };
        var game = new ZoroVozazoGame { m_Round = round, m_CallSystemObject = bids, uiManager = ui };
        var seats = new ZoroVozazoPlayerPool { cardPools = pools, uiManager = ui };
        var match = new ZoroVozazoGameController
        {
            m_Game = game,
            gameDataController = records,
            uiManager = ui,
            m_saveFilename = "call_bridge",
        };

        return new Node("CallBridge")
        {
            Children =
            [
                ui.Table,
                ui.Corners,
                ui.bidPanel,
                ui.messageBox,
                new EmojiPanel(),
                ui.ScoreBoard,
                ui.FinalScoreBoard,

                new Node("UIManager") { Tag = ZorovozazoUIManager.MY_TAG_NAME, Components = [ui, new Main()] },
                new Node("Players") { Components = [seats, new ChatManager()] },
                new Node("Game") { Components = [deck, records, bids, round, game, match] },
            ],
            Components = [new GameManager { m_Deck = deck, m_PlayerPool = seats, m_GameController = match }],
        };
    }
}

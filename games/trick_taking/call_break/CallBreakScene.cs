using Tavo.Kit;
using VELTO_KIT;

namespace CallBreak;

public sealed class CallBreakScene : Scene
{
    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        CardPool[] pools = [new(), new(), new(), new()];
        var ui = new CallbreakUIManager
        {
            Table = new TrickTable(Felt.Emerald, CallBreakFelt.Weave, pools),
            Corners = new TableCorners("Call Break", CardArt.Pip(Suit.Spade)) { Line = "Five games" },
            bidPanel = new BidPanel(),
            ScoreBoard = new BasicScoreBoard(),
            FinalScoreBoard = new BasicFinalScoreBoard { ScoreFormat = "0.0#" },
        };

        var deck = new CallBreakDeck();
        var records = new CallBreakGameDataController();
        var bids = new CallBreakCallSystem();
        var round = new CallBreakRound { uiManager = ui };
        var game = new CallBreakGame { m_Round = round, m_CallSystemObject = bids, uiManager = ui };
        var seats = new CallBreakPlayerPool { cardPools = pools, game = game, uiManager = ui };
        var match = new CallBreakGameController
        {
            m_Game = game,
            gameDataController = records,
            uiManager = ui,
            m_saveFilename = "call_break",
        };

        return new Node("CallBreak")
        {
            Children =
            [
                ui.Table,
                ui.Corners,
                ui.bidPanel,
                new EmojiPanel(),
                ui.ScoreBoard,
                ui.FinalScoreBoard,

                new Node("UIManager") { Tag = CallbreakUIManager.MY_TAG_NAME, Components = [ui] },
                new Node("Players") { Components = [seats, new ChatManager()] },
                new Node("Game") { Tag = CallBreakGame.MY_TAG_NAME, Components = [deck, records, bids, round, game, match] },
            ],
            Components = [new GameManager { m_Deck = deck, m_PlayerPool = seats, m_GameController = match }],
        };
    }
}

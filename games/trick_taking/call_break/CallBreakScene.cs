/*
 * Puts a call break match together and returns it as one tree of nodes. The objects are made from
 * the inside out: first the card pools and the UI manager, then the game, then the seats and the
 * match controller that need them. All of them share the one UI manager, and TableFlow receives
 * the deck, the seats and the match.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace CallBreak;

public sealed class CallBreakScene : Scene
{
    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        // One pool for each of the four seats. The table and the player pool get this same array,
        // so the cards a seat handles are those the table lays out.
        CardPool[] pools = [new(), new(), new(), new()];
        var ui = new CallbreakUIManager
        {
            Table = new TrickTable(Felt.Emerald, CallBreakFelt.Weave, pools),
            Corners = new TableCorners("Call Break", CardArt.Pip(Suit.Spade)) { Line = "Five games" },
            bidPanel = new BidPanel(),
            ScoreBoard = new BasicScoreBoard(),
            FinalScoreBoard = new BasicFinalScoreBoard { ScoreFormat = "0.0#" },
        };

        // The game and the controller cast uiManager to CallbreakUIManager, and the controller
        // casts m_Game to CallBreakGame; another type would compile here and throw during play.
        var game = new CallBreakGame
        {
            m_Round = new CallBreakRound { uiManager = ui },
            m_CallSystemObject = new CallBreakCallSystem(),
            uiManager = ui,
        };
        var seats = new CallBreakPlayerPool { cardPools = pools, game = game, uiManager = ui };
        var match = new CallBreakGameController
        {
            m_Game = game,
            gameDataController = new CallBreakGameDataController(),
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
                new TableFlow(new CallBreakDeck(), seats, match) { Chat = new(), GameTag = CallBreakGame.MY_TAG_NAME },
            ],
        };
    }
}

/*
 * Assembles the landscape table on which call bridge is played. The table, corners, panels and
 * boards are made first and gathered in one UI manager, which the game, the round, the seats and
 * the match then share. The returned node lists those pieces beside a TableFlow, which takes the
 * deck, the seats and the match.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace ZoroVozazo;

public sealed class CallBridgeScene : Scene
{
    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        // The table and the player pool hold this same array, so both work on the same four pools.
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

        var game = new ZoroVozazoGame
        {
            m_Round = new ZoroVozazoRound { uiManager = ui },
            m_CallSystemObject = new ZoroVozazoCallSystem(),
            uiManager = ui,
        };
        var seats = new ZoroVozazoPlayerPool { cardPools = pools, uiManager = ui };
        var match = new ZoroVozazoGameController
        {
            m_Game = game,
            gameDataController = new ZoroVozazoGameDataController(),
            uiManager = ui,
            m_saveFilename = "call_bridge",
        };

        // The manager's panels are children in their own right, while the manager itself sits as a
        // component on a tagged node.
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
                new TableFlow(new ZoroVozazoDeck(), seats, match) { Chat = new() },
            ],
        };
    }
}

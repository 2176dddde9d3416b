/*
 * Puts the spades table together: views first, then the game, the seats and the match that use
 * them, and last the node tree. One SpadesUIManager is shared by the round, the game, the seats
 * and the match, so they all act on the same screen. Its panels are both assigned to it and listed
 * as children, so a new panel needs both steps.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Spades;

public sealed class SpadesScene : Scene
{
    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        // One pool for each of the four seats. The table and the player pool get this same array,
        // so a seat's cards are the ones the table shows.
        CardPool[] pools = [new(), new(), new(), new()];
        var ui = new SpadesUIManager
        {
            Table = new TrickTable(Felt.Royal, SpadesArt.Weave, pools),
            Corners = new TableCorners("Spades", SpadesArt.Emblem) { Line = "First team to 500" },
            bidPanel = new BidPanel(),
            m_NilBidPanel = new NilBidPanel(),
            TeamBoard = new SpadesScoreBoard(),
            ScoreBoard = new BasicScoreBoard(),
            FinalScoreBoard = new BasicFinalScoreBoard(teams: true, footnote: "Each bag left over adds 0.1 to the points"),

            // As large as the settings window over the other tables.
            SettingsPanel = new BasicSettingsPanel { Zoom = 1.15f },
        };

        // SpadesGame casts its uiManager to SpadesUIManager, so another kind of table UI would
        // fail there.
        var game = new SpadesGame
        {
            m_Round = new SpadesRound { uiManager = ui },
            m_CallSystemObject = new SpadesCallSystem(),
            uiManager = ui,
        };
        var seats = new SpadesPlayerPool { cardPools = pools, game = game, uiManager = ui };
        var match = new SpadesGameController
        {
            m_Game = game,
            gameDataController = new SpadesGameDataController(),
            uiManager = ui,
            m_saveFilename = "spades",
        };

        return new Node("Spades")
        {
            Children =
            [
                ui.Table,
                ui.Corners,
                ui.bidPanel,
                ui.m_NilBidPanel,
                new EmojiPanel(),
                ui.SettingsPanel,
                ui.TeamBoard,
                ui.ScoreBoard,
                ui.FinalScoreBoard,

                new Node("UIManager") { Tag = SpadesUIManager.MY_TAG_NAME, Components = [ui] },
                new TableFlow(new SpadesDeck(), seats, match) { Chat = new(), GameTag = "SpadesGame" },
            ],
        };
    }
}

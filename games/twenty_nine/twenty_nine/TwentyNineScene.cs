/*
 * Builds the landscape scene of one Twenty-Nine table. Build makes the views first, then the
 * auction, round, game, seats and match controller around one shared UI manager, and last the node
 * tree that puts them on screen. At run time the table flow drives the deck, seats and match,
 * while the game reaches the screen through the UI manager.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace VavavuZido;

public sealed class TwentyNineScene : Scene
{
    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        CardPool[] pools = [new PersonsHand(), new BotsHand(), new BotsHand(), new BotsHand()];
        // Kept in locals because each object goes to two places: the table's furniture and a
        // property of the UI manager. A second instance would leave the manager updating something
        // that is not on the table.
        var (info, tools) = (new InfoBlock { Place = Place.At(364, 602) }, new TableTools());
        var stand = new TrumpStand { Place = Place.At(1100, 230) };
        var ui = new VavavuZidoUIManager
        {
            Table = new TrickTable(Felt.Plum, TableArt.Weave, pools) { Furniture = [info, tools, stand] },
            Corners = new TableCorners("Twenty-Nine", TableArt.Icon),
            GameScoreKeeper = info,
            Tools = tools,
            TrumpSuitPos = stand,
        };

        var auction = new VavavuZidoCallSystem();
        var round = new VavavuZidoRound();
        // The auction and the round must exist before the game, which takes both, yet both need
        // the game as well. The chained assignment hands the new game back to them and closes the
        // circle.
        var game = auction.game = round.game = new VavavuZidoGame { m_Round = round, m_CallSystemObject = auction, uiManager = ui };
        var seats = new VavavuZidoPlayerPool { cardPools = pools, game = game, uiManager = ui };
        var match = new VavavuZidoGameController
        {
            m_Game = game,
            gameDataController = new VavavuZidoGameDataController(),
            uiManager = ui,
            m_saveFilename = "twenty_nine",
        };

        return new Node("TwentyNine")
        {
            Children =
            [
                ui.Table,
                ui.Corners,
                ui.LeftRightTeamScoreView,
                ui.TopDownTeamScoreView,
                ui.MarriageController,
                ui.BidTextHolder,
                ui.Shouts,
                ui.ExtraMsg,
                ui.NewBidPanel,
                ui.TrumpPanel,
                ui.NewCommonPanel,
                ui.SeventhAnnounce,
                ui.SeventhCardPanel,
                ui.MarriagePanel,
                ui.DRSS_panel,
                ui.EmojiPanel,
                ui.lasthandPanel,
                ui.FinalScoreBoard,
                ui.RulesPanel,

                new Node("UIManager") { Tag = VavavuZidoStrings.UiTagName, Components = [ui] },
                new TableFlow(new VavavuZidoDeck(), seats, match) { Chat = new(), GameTag = VavavuZidoStrings.GameTagName },
            ],
        };
    }
}

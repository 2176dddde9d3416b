/*
 * Puts together the five-seat teen patti table and hands it back as one tree of nodes. Build makes
 * the table and its panels first, then the game, the seats, the match controller, the round and
 * the turn system, which all share one UI manager. These objects refer to each other in circles,
 * so the links that can't be given at construction are set afterwards, before the tree is
 * returned.
 */
using VELTO_KIT;

namespace TeenPattie;

public sealed class TeenPattieScene : Scene
{
    /// <summary>
    /// The type's full name is needed, since Orientation alone would mean this nullable property
    /// here.
    /// </summary>
    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        var table = new TeenPattieTable([new(), new(), new(), new(), new()]);
        var ui = new TeenPattieUIManager
        {
            Table = table,
            Corners = new TableCorners("Teen Patti", Sprite.Load("games/teen_patti/teen_patti/art/icon.svg"))
            {
                Line = $"Boot ${Betting.Boot}",
            },
            bidPanel = new TeenPattieBidSystem { Name = "BidUI" },
            Gifts = new TeenPattieGiftManager { Table = table, avatars = [.. table.Seats] },
            SideShowPanel = new SideShowQuestion(),
            StartPanel = new TeenPattieConfirmationPanel(),
            RewardPanel = new RefillPanel(TeenPattieGame.playerCoins, yes: "Yes", no: "No"),
            InfoPanel = new LimitsPanel(),
            RulePanel = new RulesPanel(TeenPattieStrings.Rules),
        };

        var deck = new TeenPattieDeck();
        // The game comes before the round and the turns because both require it; its own links to
        // them stay unset until they exist.
        var game = new TeenPattieGame { uiManager = ui, teenPattieDeck = deck };
        var seats = new TeenPattiePlayerPool { cardPools = table.Pools, teenPattieGame = game, uiManager = ui };
        var match = new TeenPattieGameController
        {
            m_Game = game,
            gameDataController = new TeenPattieGameDataController(),
            uiManager = ui,
            m_saveFilename = "teen_patti",
            shouldSaveGameData = false,

            // Every hand reports its own start.
            m_GameStartedEvent = false,
        };
        // The game casts its m_Round to TeenPattieRound, so a round of another type would fail
        // there.
        var round = new TeenPattieRound { teenPattieUIManager = ui, teenPattieGame = game, teenPattieGameController = match };
        var turns = new TeenPattieCallSystem { teenPattieUIManager = ui, teenPattieGame = game, teenPattieRound = round };

        (game.m_Round, game.m_CallSystemObject, game.teenPattieGameController) = (round, turns, match);
        (ui.teenPattieGame, ui.teenPattieRound, ui.teenPattieCallSystem) = (game, round, turns);
        // The turns require the round when they are made, so the way back can only be set now.
        round.teenPattieCallSystem = turns;
        ui.Gifts.Charge = ui.UpdatePlayerAmountOnGift;

        var warming = new LateWarming
        {
            CardWidths = [FiveSeatTable.HandCardWidth, FiveSeatTable.ShownCardWidth],
            Style = CardStyle.SIMPLE,
            Panels = [ui.SideShowPanel, ui.InfoPanel, ui.RewardPanel],
        };

        // The gifts and the UI manager are components, not nodes, so each hangs on a node made for
        // it.
        return new Node("TeenPatti")
        {
            Components = [warming],
            Children =
            [
                table,
                ui.Corners,
                ui.bidPanel,
                new Node("Gifts") { FillsParent = true, Components = [ui.Gifts] },
                new EmojiPanel(),
                ui.SideShowPanel,
                ui.InfoPanel,
                ui.StartPanel,
                ui.RewardPanel,
                ui.RulePanel,

                new Node("UIManager") { Tag = TeenPattieUIManager.MY_TAG_NAME, Components = [ui] },
                new TableFlow(deck, seats, match) { Chat = new(), GameTag = TeenPattieGame.MY_TAG_NAME },
            ],
        };
    }
}

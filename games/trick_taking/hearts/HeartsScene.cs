/*
 * Builds the landscape hearts table and wires its parts together. The pass tray, indicator and
 * button belong both to the table, as its furniture, and to the UI manager. The game, the round,
 * the seats and the match share that manager, and the seats also hold the game. Two clicks lead
 * back into the game: one makes the exchange, the other runs whatever the message panel has
 * pending.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Hearts;

public sealed class HeartsScene : Scene
{
    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        // Each seat's slots lie before its hand: the person's in the tray, a bot's close to its fan.
        HeartsCardPool[] pools =
        [
            new(slotWidth: PassTray.CardWidth, step: PassTray.CardStep, before: 378),
            new(slotWidth: 54, step: 42, before: 100),
            new(slotWidth: 46, step: 36, before: 84),
            new(slotWidth: 54, step: 42, before: 100),
        ];

        var tray = new PassTray();
        // The indicator and the button take almost the same place and start inactive. While the
        // person picks, HeartsPlayer switches one off whenever it switches the other on.
        var passIndicator = new Pill("", Ramp.Gold) { Size = new(348, 52), Place = Place.At(800, 590), Active = false };
        var passButton = new Button("Pass", Ramp.Green) { Size = new(400, 88), Place = Place.At(800, 598), Active = false };
        var ui = new HeartsUIManager
        {
            Table = new TrickTable(Felt.Ruby, Weave, pools) { Furniture = [tray, passIndicator, passButton] },
            Corners = new TableCorners("Hearts", CardArt.Pip(Suit.Heart)) { Line = "Fewest points win" },
            Tray = tray,
            PassIndicator = passIndicator,
            PassButton = passButton,
            ScoreBoard = new BasicScoreBoard(),
            CommonPanel = new HeartsCommonPanel(),
            FinalScoreBoard = new BasicFinalScoreBoard { LowestWins = true },
        };

        var game = new HeartsGame { m_Round = new HeartsRound { uiManager = ui }, uiManager = ui };
        var seats = new HeartsPlayerPool { allCardPools = pools, game = game, uiManager = ui };
        var match = new HeartsGameController
        {
            m_Game = game,
            gameDataController = new HeartsGameDataController(),
            uiManager = ui,
            m_saveFilename = "hearts",
            resumeGame = true,
        };

        // The handler can be attached for the whole match, because the exchange does nothing until
        // every seat has three cards chosen, and nothing once they are passed.
        ui.PassButton.Clicked += game.ExchangeCardsBetweenPlayers;
        ui.CommonPanel.OkBtn.Clicked += game.CloseButtonCallBack;

        return new Node("Hearts")
        {
            Children =
            [
                ui.Table,
                ui.Corners,
                new EmojiPanel(),
                ui.ScoreBoard,
                ui.CommonPanel,
                ui.FinalScoreBoard,

                new Node("UIManager") { Tag = HeartsUIManager.MY_TAG_NAME, Components = [ui] },
                new TableFlow(new HeartsDeck(), seats, match) { Chat = new(), GameTag = "HeartsGame" },
            ],
        };
    }

    static void Weave(Painter painter) => SuitRings.Weave(painter, Suit.Heart);
}

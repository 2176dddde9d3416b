/*
 * Builds the landscape blackjack table and wires its objects by hand. The visuals and the UI come
 * first, then the game that requires them, then the seats and the visit that require the game.
 * TableFlow is given the deck, the seats and the visit, with the chip store and the analytics as
 * its components.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace TAVO_BlackJack;

public sealed class BlackJackScene : Scene
{
    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        var corners = new TableCorners("Blackjack", Sprite.Load("games/poker_blackjack/blackjack/art/icon.svg"));
        var table = new SeatedTable(
            Felt.Royal, BlackJackFelt.Weave, corners, "black jack", [new SeatSpot(118, 724, ProfileViewOptions.TOP_DOWN, Radius: 64)])
        {
            WarmsCards = false,
        };
        var visuals = new BlackJackPlayerVisuals(table);
        var ui = new BlackJackUIManager { Corners = corners, Visuals = visuals };

        var round = new BlackJackRound();
        // One round object fills both m_BlackJackRound and m_Round, so calls through either reach
        // the same state.
        var game = new BlackJackGame
        {
            Table = table,
            Visuals = visuals,
            UI = ui,
            ChipStore = new BlackJackChipStore(),
            blackJack_Analytics = new BlackJack_Analytics(),
            m_BlackJackRound = round,
            m_Round = round,
        };
        // Set afterwards because the two refer to each other, and the game requires its round on
        // creation.
        round.m_blackJackGame = game;

        var seats = new BlackJackPlayerPool { Game = game };
        var visit = new BlackJackGameController
        {
            m_Game = game,
            gameDataController = new BlackJackGameDataController(),
            m_saveFilename = "blackjack",
        };

        // Cards come in three widths here, the person's, the dealer's and the split hands', and
        // each is listed.
        var warming = new LateWarming
        {
            CardWidths = [BlackJackCardPool.PersonsCardWidth, BlackJackCardPool.DealersCardWidth, BlackJackCardPool.SplitCardWidth],
            Panels = [ui.m_refillWindow],
        };

        return new Node("BlackJack")
        {
            Components = [warming],
            Children =
            [
                table,
                visuals,
                ui,
                new TableFlow(new BlackJackDeck(), seats, visit) { Components = [game.ChipStore, game.blackJack_Analytics] },
            ],
        };
    }
}

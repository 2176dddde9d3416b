/*
 * Builds the whole poker table in one pass. The visuals, panels, betting rules and pot come first,
 * then the game that holds them, and last the node tree, where the flow node gets the deck, the
 * seats and the visit controller. The pot and the game share one Betting, so that both see the
 * same chips and bets.
 */
using VELTO_KIT;

namespace PokerCardGame;

public sealed class PokerScene : Scene
{
    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        var table = new PokerPlayerVisuals([new(), new(), new(), new(), new()]);
        var corners = new TableCorners("Poker", Sprite.Load("games/poker_blackjack/poker/art/icon.svg"))
        {
            Line = $"Blinds {Betting.SmallBlind} / {Betting.BigBlind}",
        };
        var ui = new UIManager();
        var emotes = new EmojiPanel();
        var refill = new RefillPanel(PokerSeat.FullStack, "Out of chips");

        // Numbers the seats from 0 to SeatCount - 1. PlayerOn finds a player by seat.Index, so
        // these numbers have to match the places in the game's users list.
        var betting = new Betting([.. Enumerable.Range(0, HelperMethods.SeatCount).Select(seat => new PokerSeat(seat))]);
        var pot = new PotManager { Betting = betting, Heap = table.Pot };
        var round = new PokerRound();
        var game = new PokerGame
        {
            Betting = betting,
            Table = table,
            Corners = corners,
            Controls = ui,
            Pot = pot,
            chatUi = emotes,
            m_getMoreChipsPanel = refill,
            m_PokerRound = round,
            m_Round = round,
        };
        // The round and the game refer to each other, so the round can get its game only once the
        // game exists.
        round.m_PokerGame = game;

        var seats = new PokerPlayerPool { Game = game };
        var visit = new PokerGameController
        {
            m_Game = game,
            gameDataController = new PokerGameDataController(),
            m_saveFilename = "poker",
        };

        var warming = new LateWarming
        {
            CardWidths = [FiveSeatTable.HandCardWidth, PokerCardPool.BoardCardWidth, FiveSeatTable.ShownCardWidth],
            Panels = [ui.m_raisePanel, refill],
        };

        return new Node("Poker")
        {
            Components = [warming],
            Children =
            [
                table,
                corners,
                ui,
                emotes,
                refill,
                new TableFlow(new PokerDeck(), seats, visit) { Components = [pot] },
            ],
        };
    }
}

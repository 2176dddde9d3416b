/*
 * Builds the node tree for one hand and wires its parts together. Build makes the piles, rack and
 * controls first, seats them at the table as furniture, and then hands the same objects to the
 * game and its screen manager, which run as components of one node.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Rummy;

/// <summary>One hand of gin rummy. The next hand of the match is a new load of this scene.</summary>
public sealed class GinRummyScene : Scene
{
    const float PilesY = 326;

    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        var deck = new RummyDeck
        {
            Closed = new CardPile("Closed pile") { Place = Place.At(706, PilesY) },
            Open = new CardPile("Open pile") { Place = Place.At(894, PilesY) },
        };
        var botHand = new Node("Bot's hand") { Place = Place.At(1104, 84), LetsTouchesThrough = true };
        var rack = new Rack(new RackSteps(Step: 104, Gap: 34));
        var controls = new RummyControls();
        var icon = Sprite.Load("games/rummy/gin_rummy/art/icon.svg");
        var corners = new TableCorners("Gin Rummy", icon) { Line = $"First to {RummyGameManager.scoreLimit}" };
        var table = new SeatedTable(Felt.Emerald, Weave, corners, "Gin Rummy", [SeatSpot.BesideRack, SeatSpot.Top])
        {
            Furniture = [deck.Closed, deck.Open, botHand, controls, rack],
        };

        var ui = new RummyUiManager { Table = table, Rack = rack, BotHand = botHand, Controls = controls };
        // The two managers need each other, so ui is made first and gets its game here. The game's
        // OnCreated already reads ui.Table, to make a player for each avatar.
        var game = ui.game = new RummyGameManager { Deck = deck, ui = ui };

        return new Node("GinRummy")
        {
            Children =
            [
                table,
                ui.rummyOppCall,
                ui.GameOverMenu,
                ui.m_FinalScoreboard,
                new Node("Game") { Components = [game, ui, new RummyAudioManager(), new RummyPlayable(game)] },
            ],
        };
    }

    /// <summary>
    /// The frame is centred at 800, midway between the piles at 706 and 894, so it has to move with
    /// them.
    /// </summary>
    static void Weave(Painter painter) => CardPile.WeaveFrame(painter, new(800, PilesY + 6), width: 400);
}

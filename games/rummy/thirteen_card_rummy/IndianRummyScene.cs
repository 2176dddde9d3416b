/*
 * Builds the table in one pass: piles, pot, rack and menu become the furniture of a seated table,
 * and the UI, input and game manager are joined to them. The same objects go to the table, which
 * holds them, and to the components, which act on them. The components on the Game node then run
 * the match.
 */
using Tavo.Kit;
using VELTO_KIT;
using static ProfileViewOptions;

namespace IndianRummy;

public sealed class IndianRummyScene : Scene
{
    const float PilesY = 326;

    // Play goes from the person to the right. A table of three has the two seats at the top.
    static readonly SeatSpot[] spots =
    [
        SeatSpot.BesideRack,
        new(1395, 190, TOP_DOWN, ShowsScore: false),
        new(956, 76, SIDE_BY_SIDE, Radius: 56, ShowsScore: false),
        new(520, 76, SIDE_BY_SIDE, Radius: 56, ShowsScore: false),
        new(205, 190, TOP_DOWN, ShowsScore: false),
    ];

    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        var closed = new CardPile("Closed pile") { Place = Place.At(650, PilesY) };
        var open = new CardPile("Open pile") { Place = Place.At(950, PilesY) };
        var pot = new IndianRummyPot { Place = Place.At(800, PilesY - 26) };
        var rack = new Rack();
        var menu = new IndianRummyProfileMenu { CardGlow0 = closed, CardGlow1 = open };
        var corners = new TableCorners("Rummy", Sprite.Load("games/rummy/thirteen_card_rummy/art/icon.svg"));
        var table = new SeatedTable(Felt.Emerald, Weave, corners, "rummy", spots)
        {
            Furniture = [closed, open, pot, menu, rack],
        };

        var ui = new IndianRummyUIManager { Table = table, Rack = rack, Pot = pot };
        var input = new IndianRummyInputManager();
        var game = new IndianRummyGameManager
        {
            Deck = new IndianRummyDeck { Closed = closed, Open = open, Air = table.Air },
            ui = ui,
            menu = menu,
            input = input,
        };
        // The manager takes all three when it is constructed and each of them needs the manager,
        // so this way back can only be set afterwards.
        input.game = menu.game = ui.game = game;
        WarmJokers(rack.Steps.CardWidth);
        WarmJokers(CardVisual.TableSize.X);

        return new Node("IndianRummy")
        {
            Children =
            [
                table,
                ui.GameOverMenu,
                new Node("Game") { Components = [new IndianRummyProfileManager(), ui, game, input, new IndianRummyPlayable(game)] },
            ],
        };
    }

    /// <summary>
    /// Dividing by the art's width makes X equal to the given width and keeps the card's
    /// proportions; the badge is a square.
    /// </summary>
    static void WarmJokers(float width)
    {
        Sprite.Warm([CardArt.Joker(red: true)], CardArt.Size * width / CardArt.Size.X);
        Sprite.Warm([Signs.Wild], new Vector2(width * LooseCard.BadgeShare));
    }

    /// <summary>
    /// The centre 800 is midway between the piles at 650 and 950, so it must move with them.
    /// </summary>
    static void Weave(Painter painter) => CardPile.WeaveFrame(painter, new(800, PilesY + 6), width: 480);
}

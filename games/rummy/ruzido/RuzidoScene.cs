/*
 * Builds the node tree of the Ruzido table and wires its parts together. Build makes the hand, the
 * played sets and the controls, puts them into a SeatedTable and gives them all to one
 * RuzidoUiManager. The game, the round and the player pool receive that same manager, so they act
 * on one table. The match controller joins game and manager, and TableFlow takes the deck, the
 * seats and the match.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Ruzido;

public sealed class RuzidoScene : Scene
{
    // The fourth card of a set at the side lies towards its seat.
    static readonly SetSpot[] sets =
    [
        new(Start: default, End: new(800, 420), Step: 42.5f, Arrow: new(800, 262), Degrees: 180),
        new(Start: new(1360, 330), End: new(1136, 322), Step: 42.5f, Arrow: new(996, 322), Degrees: -90) { Anchor = 0 },
        new(Start: new(800, 150), End: new(800, 226), Step: 42.5f, Arrow: new(800, 470), Degrees: 0),
        new(Start: new(240, 330), End: new(464, 322), Step: 38.5f, Arrow: new(604, 322), Degrees: 90) { Anchor = 1 },
    ];

    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        // A set is named by its value, so a set of four gets the name of its best three cards.
        var hand = new ArrangingHand
        {
            SplitSlots = count => RuzidoUtil.GetCardSlots_Division(count),
            NameOfSet = set => RuzidoUtil.GetNameByCombo(RuzidoUtil.ValueOf(set)),
        };
        var (middle, controls) = (new PlayedSets(sets), new ArrangingControls());
        var viewButton = new Button(Signs.Cards, Ramp.Blue, 64) { Name = "Card view", Box = new(1420, 30, 64, 64) };
        var rules = new RulesPanel(RuzidoRules.Text);
        // The spots follow the same seat order as the rows of sets: the person, right, top, left.
        // A change to one order needs the same change in the other.
        SeatSpot[] spots = [SeatSpot.BesideRack, SeatSpot.Right, SeatSpot.Top with { Y = 68, Radius = 54 }, SeatSpot.Left];
        var table = new SeatedTable(Felt.Plum, Weave, new TableCorners("Ruzido", Signs.GoldStar), "ruzido", spots)
        {
            Rules = rules,
            Furniture = [viewButton, controls, hand, middle],
        };

        // The table must exist by now, since the score card takes its avatars for names and
        // pictures.
        var ui = new RuzidoUiManager
        {
            Table = table,
            Hand = hand,
            Middle = middle,
            Controls = controls,
            ViewBtn = viewButton,
            ScoreCard = new RuzidoScoreCardUI(table.Avatars),
        };
        var views = new RuzidoSettingsPanel(ui);
        viewButton.Clicked += views.LoadSettingsPanel;

        var game = new RuzidoGame(ui) { m_Round = new RuzidoRound(ui) };
        var seats = new RuzidoPlayerPool(ui);
        var match = new RuzidoGameController
        {
            m_Game = game,
            gameDataController = new RuzidoGameDataController(),
            uiManager = ui,
            m_saveFilename = "ruzido",
            resumeFinishedGames = true,
        };

        return new Node("Ruzido")
        {
            Children =
            [
                table,
                ui.ScoreCard,
                views,
                rules,

                new Node("UIManager") { Tag = TAGS.UI_MANAGER, Components = [ui] },
                new TableFlow(new RuzidoDeck(), seats, match),
            ],
        };
    }

    static void Weave(Painter painter)
    {
        painter.Fade(.07f);
        painter.Draw(Grounds.Rangoli, new Vector2(800, 330), 400);
    }
}

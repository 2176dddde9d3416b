/*
 * Builds the nine card table and connects its parts. Build makes the hand, the middle, the pot and
 * the bulbs first, then the table that holds them, and then the NineCardUiManager that the game,
 * its round and the player pool share. The chips controller takes its seat nodes from that
 * manager, and the match controller receives the game. The returned tree carries the managers as
 * components of a tagged node and hands deck, seats and match to a TableFlow.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace NineCardGame;

public sealed class NineCardScene : Scene
{
    const float Step = 47.5f;

    static readonly Vector2 arrow = new(800, 238);

    /// <summary>
    /// In seat order: the person, then right, then left. Each set travels from its seat towards the
    /// middle.
    /// </summary>
    static readonly SetSpot[] sets =
    [
        new(Start: default, End: new(800, 408), Step, arrow, Degrees: 180),
        new(Start: new(1360, 330), End: new(1100, 290), Step, arrow, Degrees: -90),
        new(Start: new(240, 330), End: new(500, 290), Step, arrow, Degrees: 90),
    ];

    static readonly Sprite nine = Sprite.Drawn(new Vector2(26), painter =>
        painter.Text("9", 13, 13, new TextStyle(30, Ramp.Purple.Shade, FontWeight.ExtraBold)), bleed: 4);

    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        var hand = new ArrangingHand
        {
            SplitSlots = count => NineCardUtil.GetCardSlots_Division(count),
            NameOfSet = set => NineCardUtil.GetNameByCombo(NineCardUtil.ValueOf(set)),
            firstCardStartPosition = 260,
            cardSpreadPositionWhenFirstGiven = -65,
        };
        var (middle, controls, pot) = (new PlayedSets(sets), new ArrangingControls(), new NineCardPot());
        // The places are in seat order too, because UpdateBulb uses the seat as an index.
        var bulbs = new NineCardBulbController(Place.At(204, 760), Place.At(1484, 490), Place.At(116, 490));
        var rules = new RulesPanel(NineCardRules.Text);
        // The same seat order again. NineCardPlayerPool adds opponentCount + 1 = 3 players, so a
        // change in their number needs a matching entry here, in sets and among the bulb places.
        SeatSpot[] spots = [SeatSpot.BesideRack, SeatSpot.Right, SeatSpot.Left];
        var table = new SeatedTable(Felt.Ruby, Weave, new TableCorners("Nine Card", nine), "nine card", spots)
        {
            Rules = rules,
            Furniture = [bulbs, controls, pot, hand, middle],
        };

        // The table has to exist first, since the score card takes its avatars.
        var ui = new NineCardUiManager
        {
            Table = table,
            Hand = hand,
            Middle = middle,
            Controls = controls,
            Bulbs = bulbs,
            ScoreCard = new NineCardScoreCardUI(table.Avatars),
        };
        var chips = new NineCardChipsController { Pot = pot, Seats = ui.GetPlayerPosListInUI() };

        var game = new NineCardGame(ui) { m_Round = new NineCardRound(ui), Chips = chips };
        var seats = new NineCardPlayerPool(ui);
        var match = new NineCardGameController
        {
            m_Game = game,
            gameDataController = new NineCardGameDataController(),
            uiManager = ui,
            m_saveFilename = "nine_card",
        };

        return new Node("NineCard")
        {
            Children =
            [
                table,
                ui.ScoreCard,
                rules,

                new Node("UIManager") { Tag = TAGS.UI_MANAGER, Components = [ui, chips, new NineCardSettingsPanel()] },
                new TableFlow(new NineCardDeck(), seats, match),
            ],
        };
    }

    static void Weave(Painter painter)
    {
        painter.Fade(.07f);
        painter.Draw(Grounds.Rangoli, new Vector2(800, 330), 440);
    }
}

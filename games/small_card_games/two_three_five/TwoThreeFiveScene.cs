/*
 * Builds the node tree of the table: the felt with its three card pools, the UI, the seats, the
 * match and the deal, and the flow node that receives deck, seats and match. The same pools, table
 * and ui instances are handed to several owners, so Build creates them before the objects that
 * refer to them. WidenTrick then changes where and how large the three played cards lie.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace ThreeTwoFive;

public sealed class TwoThreeFiveScene : Scene
{
    /// <summary>
    /// Used both for the scale of the played cards and for warming their faces, so the faces are
    /// prepared at the width at which they are shown.
    /// </summary>
    const float PlayedCardWidth = 150;

    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        var tray = new ExchangeTray();
        // The order is the seat order used everywhere else: index 0 is the person's pool, the only
        // one here with enableSpacingMod on.
        ThreeTwoFiveCardPool[] pools = [new(tray) { enableSpacingMod = true }, new(tray), new(tray)];
        var table = new TrickTable(Felt.Plum, ThreeTwoFiveArt.Weave, pools) { ShowsLabels = false, Furniture = [tray] };
        WidenTrick(table, pools);
        tray.Warm();

        // It hides the numbers in the felt whole, instead of cutting them in half.
        table.Banner.Place = Place.At(800, 212);

        var trumpHolder = new ThreeTwoFiveTrumpHolder();
        var ui = new ThreeTwoFiveUIManager
        {
            Table = table,
            Corners = new TableCorners("Two Three Five", ThreeTwoFiveArt.Emblem, plateWidth: 284) { Line = "Six rounds" },
            Marks = [.. table.Seats.Select((holder, seat) => new SeatMarks(holder, table.Bubbles[seat], seat))],
            TrumpSelector = new ThreeTwoFiveTrumpSelector(trumpHolder),
            TurnNotifier = new TTFTurnNotifier(table.TurnSign.Call, table.TurnSign.Call),
            ExchangeNotifier = new TTFExchangeNotifier { Place = Place.At(800, 620) },
            Okey = new Button("OK", Ramp.Green) { Place = Place.At(800, 610) },
            ScoreBoard = new BasicScoreBoard(ThreeTwoFiveRules.Seats, ThreeTwoFiveRules.GamesInMatch, "Round"),
            FinalScoreBoard = new BasicFinalScoreBoard(seats: ThreeTwoFiveRules.Seats) { LastSeatWinsTies = true },
        };

        // The seats get the very pools that the table shows, so a change to a seat's hand is seen
        // on the felt.
        var seats = new ThreeTwoFivePlayerPool { cardPools = pools, uIManager = ui };
        var match = new ThreeTwoFiveGameController
        {
            gameDataController = new ThreeTwoFiveGameDataController(),
            uIManager = ui,
            m_saveFilename = "two_three_five",
            resumeGame = true,
        };
        // The game needs the match as its gameController, so it can only be attached once the
        // match exists.
        match.m_Game = new ThreeTwoFiveGame
        {
            m_Round = new ThreeTwoFiveRound(),
            m_CallSystemObject = new ThreeTwoFiveCallSystem(),
            gameController = match,
            uIManager = ui,
        };

        return new Node("TwoThreeFive")
        {
            Children =
            [
                table,
                .. ui.Marks,
                trumpHolder,
                ui.TrumpSelector,
                ui.ExchangeNotifier,
                ui.Okey,
                ui.Corners,
                new EmojiPanel(),
                ui.ScoreBoard,
                ui.FinalScoreBoard,

                new Node("UIManager") { Components = [ui, ui.TurnNotifier] },
                new TableFlow(new ThreeTwoFiveDeck(), seats, match) { Chat = new() },
                new Node("Switches") { Components = [new TTFControlGlobals(), new TTFTimeStepSetter()] },
            ],
        };
    }

    /// <summary>Three cards have more room than four, so they lie larger and side by side.</summary>
    static void WidenTrick(TrickTable table, ThreeTwoFiveCardPool[] pools)
    {
        // One factor serves both axes, which keeps the proportions of the card. If TableSize.X
        // were 100, the scale would be 1.5.
        var scale = PlayedCardWidth / CardVisual.TableSize.X;
        (Vector2 Place, float Tilt)[] played = [(new(0, 326), 0), (new(24, 348), -7), (new(-24, 348), 7)];
        // Zip pairs by index, so the entries must follow the pool order. The person's card lies
        // straight at x 0, and the other two are shifted 24 to either side and tilted by 7 in
        // opposite directions.
        foreach (var (pool, card) in pools.Zip(played))
            (pool.target.Position, pool.CardPlayedTilt, pool.CardPlayedScaling) = (card.Place, card.Tilt, new Vector2(scale));

        pools[0].m_LocalAngleOffset = 5;
        table.TurnSign.Place = Place.At(800, 458);
        // The card place on the turn sign takes the same scale, so that it matches the enlarged
        // played cards.
        table.TurnSign.CardPlace.Size = CardVisual.TableSize * scale;
        table.TurnSign.Call.Place = Place.Centre.Down(148);
        CardBuilder.WarmFaces(PlayedCardWidth);
    }
}

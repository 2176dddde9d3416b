/*
 * Builds the sevens table in one pass, from the views up to the objects that run the match. The
 * trays come first, since the pools need their spots, and the same pools then serve both the table
 * and the seats. One SevenUIManager is handed to the round, the game, the seats and the match, so
 * they all act on the same screen.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Sevens;

public sealed class SevensScene : Scene
{
    public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

    protected override Node Build()
    {
        var trays = new SuitTrays();
        SevenCardPool[] pools = [.. Enumerable.Range(0, SevenRules.Seats).Select(_ => new SevenCardPool(trays.Targets))];
        // Starts hidden; SevenUIManager.ShowPassBtn brings it up when the person has no card to
        // play.
        var passButton = new Button("Pass", Ramp.Green, Signs.Skip)
        {
            Size = new(256, 76),
            TextSize = 32,
            Place = Place.At(800, 644),
            Active = false,
        };
        var table = new TrickTable(Felt.Royal, SevensArt.Weave, pools) { ShowsLabels = false, Furniture = [trays, passButton] };

        // The trays take the middle, so the call and the hand stand a little lower than at other tables.
        table.TurnSign.CardPlace.Active = false;
        table.TurnSign.Place = Place.At(800, 508);
        pools[0].Place = Place.At(800, 800);

        // The pass icons stand in seat order, right, top and left, because PassIconVisible looks a
        // bot up by its seat number less one.
        var ui = new SevenUIManager
        {
            Table = table,
            Corners = new TableCorners("Sevens", SevensArt.Seven),
            Trays = trays,
            m_PassButton = passButton,
            m_PassIconList =
            [
                new PassIcon(tail: new(0, 44)) { Place = Place.At(1484, 526) },
                new PassIcon(tail: new(-100, 0)) { Place = Place.At(1120, 72) },
                new PassIcon(tail: new(0, 44)) { Place = Place.At(116, 526) },
            ],
            ScoreBoard = new BasicScoreBoard(),
            FinalScoreBoard = new BasicFinalScoreBoard { LowestWins = true },
        };

        // The game resets this state while the seats read and change it, so both must hold the
        // same instance.
        var state = new SevenDB();
        var game = new SevenGame { m_Round = new SevenRound { uiManager = ui }, uiManager = ui, tableState = state };
        var seats = new SevenPlayerPool { cardPools = pools, uiManager = ui, tableState = state };
        var match = new SevenGameController
        {
            m_Game = game,
            gameDataController = new SevenGameDataController(),
            uiManager = ui,
            m_saveFilename = "sevens",
            resumeFinishedGames = true,
        };

        return new Node("Sevens")
        {
            Children =
            [
                table,
                .. ui.m_PassIconList,
                ui.Corners,
                ui.ScoreBoard,
                ui.FinalScoreBoard,

                new Node("UIManager") { Components = [ui] },
                new TableFlow(new SevenDeck(), seats, match) { Components = [state] },
            ],
        };
    }
}

/*
 * Plays tic-tac-toe through the scene, in series of three rounds or parts of them, and checks
 * pieces, texts, counters and ranked results. Move strings hold one cell per digit, with the sides
 * taking turns. Play waits before each tap until a move is accepted, PlayRound also waits for the
 * round to be counted, and PlaySeries goes on with the Next match button until the end panel
 * shows. Tap alone does not wait, which lets a test tap too early.
 */
using QV;
using TavoKit.Analytics;
using TicTacToe;

namespace Tavo.Tests.TicTacToe;

/// <summary>Cells are numbered 0 to 8, row by row.</summary>
public sealed class TTTSceneTests() : BoardGameTest("tic_tac_toe")
{
    /// <summary>
    /// The opener has the first, third and fifth digits: 0, 1, 2 fill the top row in the first
    /// string, while in the second the other side gets 3, 4, 5. Drawn fills all nine cells, so its
    /// opener also makes the last move.
    /// </summary>
    const string OpenerWins = "03142", SecondWins = "038415", Drawn = "012435768";

    static TTTGameManager Game => SceneManager.Find<TTTGameManager>()!;

    static TTTUIManager Screens => Game.uiManager;

    static List<TTTGamePiece> Pieces => Screens.gamePieceVisuals.Live;

    static int RoundsFinished => SceneManager.Find<TTTPlayable>()!.RoundsFinished;

    List<StatsCounter> Counters => Counted("tic_tac_toe");

    // The loser of a round opens the next; after a draw, whoever did not fill the last cell.
    [Theory]
    [InlineData(OpenerWins, OpenerWins, OpenerWins, "Player 1 wins!", 1)]
    [InlineData(SecondWins, Drawn, OpenerWins, "Player 2 wins!", -1)]
    [InlineData(OpenerWins, OpenerWins, Drawn, "It's a draw", 0)]
    [InlineData(Drawn, OpenerWins, OpenerWins, "It's a draw", 0)]
    public void TwoPeoplePlayASeriesThatIsCountedButNotRanked(string first, string second, string third, string title, int result)
    {
        Choose(TwoPlayers);

        // In the second case player 1 opens and loses, so opens again; the draw takes nine moves
        // and player 1 fills the last cell, so player 2 opens round three and wins it. That is two
        // wins to none, hence -1.
        PlaySeries(first, second, third);

        Assert.True(Driver.Shows(title));
        Assert.Equal(
            "game_start lead_start lead_end lead_start lead_end lead_start lead_end game_end",
            string.Join(' ', Counters.Select(row => row.counter)));
        Assert.Equal(result, Counters[^1].count);
        Assert.Empty(RankedResults);
    }

    [Fact]
    public void EachRoundAgainstTheComputerIsRankedByItsOwnResult()
    {
        Choose(Computer);
        var player = new ImpatientPlayer(Driver);
        List<int> shown = [];

        for (int round = 1; round <= 36; round++)
        {
            // RoundsFinished runs on from one series to the next, so it can be compared with the
            // loop's own count up to 36.
            player.PlayCalmly(() => RoundsFinished == round);
            shown.Add(Driver.Shows("You Win!") ? 1 : Driver.Shows("You Lose!") ? -1 : 0);
        }

        Assert.Equal(shown, RankedResults);
        Assert.Equal([-1, 0, 1], shown.Distinct().Order());
    }

    [Fact]
    public void OnlyAPersonIsToldToTapASquare()
    {
        Choose(Computer);
        Driver.Until(() => Game._canTakeClientMove);
        Assert.True(Driver.Shows("Tap a free square. Three in a line wins"));

        Play("4");
        Driver.Until(() => Screens.aiThinkingParent.Active, within: 2);
        Assert.True(Driver.Shows("Three in a line wins"));
    }

    [Fact]
    public void ATakenCellLeavesTheTurnOpenAndAnEarlyTapDoesNothing()
    {
        Choose(TwoPlayers);

        Play("44");
        Assert.True(Game._canTakeClientMove);
        Play("0");
        // Tap skips the wait that Play makes, so this one comes before the next move is accepted
        // and must leave no piece.
        Tap(1);

        Assert.Equal([(new(1, 1), SYMBOLS.CROSS), (new Cell(0, 0), SYMBOLS.CIRCLE)], Pieces.Select(piece => (piece.Cell, piece.sym)));
    }

    [Fact]
    public void TheSymbolsChangeHandsInTheSecondRound()
    {
        Choose(TwoPlayers);
        PlayRound(SecondWins);

        Driver.TapAndSettle("Next match");
        Play("4");

        Assert.True(Driver.Shows("Match 2/3"));
        // Player 1 lost round one and opens this one, now with the circle. The text is read
        // straight after the tap, without a wait, and still names the player who made the move.
        Assert.True(Driver.Shows("Player 1's turn"));
        Assert.Equal(SYMBOLS.CIRCLE, Assert.Single(Pieces).sym);
        Assert.Same(TTTArt.Circle, Screens.frame.Header.PlayerProfile.Piece);
    }

    [Theory]
    [InlineData("03142", 0, 750)]
    [InlineData("01346", -90, 750)]
    [InlineData("01428", -45, 1061)]
    [InlineData("20416", -135, 1061)]
    public void TheStrikeRunsAlongTheWinningLine(string moves, int degrees, int length)
    {
        Choose(TwoPlayers);

        Play(moves);
        Driver.Wait(.6f);

        Assert.Equal((1, 0), (SystemAnalyticsHandler.GamesCompleted.Count, SystemAnalyticsHandler.InteristitialAdCounter));
        var strike = Assert.Single(Screens.winMarkVisuals.Live);
        Assert.Equal(degrees, strike.Rotation, 0);
        // A diagonal is longer by the square root of two: 750 * 1.414 gives 1061 after rounding.
        Assert.Equal(length, strike.Size.X, 0);
        // In each of these strings the third move is the opener's second mark and the middle of
        // the line, so the strike has to be centred on that piece.
        Assert.Equal(Pieces[2].Position, strike.Position);
    }

    [Theory]
    [InlineData("Play again")]
    [InlineData("Restart")]
    public void TheSameSeriesBeginsAnew(string way)
    {
        Choose(TwoPlayers);
        if (way == "Restart")
            Driver.TapAndSettle("Settings");
        else
            PlaySeries(OpenerWins, OpenerWins, OpenerWins);

        Driver.TapAndSettle(way);
        Play("4");

        Assert.Equal(1, Screens.frame.Table.Opacity);
        Assert.True(Driver.Shows("Match 1/3") && Driver.Shows("Player 1's turn"));
        Assert.Equal("0", Screens.frame.Header.PlayerProfile.Score);
        Assert.Equal(SYMBOLS.CROSS, Assert.Single(Pieces).sym);
        // Starting anew adds no second game_start; the one counted comes from Choose.
        Assert.Single(Counters, row => row.counter == "game_start");
    }

    [Theory]
    [InlineData("""{"isValid":true,"gameplayMode":1,"boardMode":0,"player1Symble":0}""", true)]
    [InlineData("""{"isValid":false,"gameplayMode":1,"boardMode":0,"player1Symble":0}""", false)]
    [InlineData("""{"isValid":true,"gameplayMode":7,"boardMode":0,"player1Symble":0}""", false)]
    [InlineData("""{"isValid":true,"gameplayMode":1,"boardMode":0,"player1Symble":-1}""", false)]
    [InlineData("""{"isValid":true}""", false)]
    public void OnlyAPresetOfKnownValuesCountsAndOnlyOnce(string record, bool counts)
    {
        DataFolder.WriteText("TICTACTOE.settings", record);

        Assert.Equal(counts, PreloadConfigUtility.IsPreloadConfigExist(out _));
        // A valid record is used up by the first call, so the second must find none.
        Assert.False(PreloadConfigUtility.IsPreloadConfigExist(out _));
    }

    [Fact]
    public void OneClickPlayStartsOneMatchAlsoAfterARestart()
    {
        OpenInOneClickPlay();

        Driver.TapAndSettle("Settings");
        Driver.TapAndSettle("Restart");
        Driver.Wait(2);

        Assert.Equal(["game_start", "lead_start", "lead_start"], Counters.Select(row => row.counter));
        Assert.Equal("P2C", Counters[0].kingdom);
        Assert.True(Driver.Shows("Your turn"));
        Assert.Empty(Pieces);
    }

    [Fact]
    public void ANewMatchCancelsTheStepsOfTheLastOne()
    {
        Choose(TwoPlayers);
        Play("4");

        Driver.Do(Screens.OnPlayClick);
        // Two seconds give whatever the tap had set going time to show itself; neither a piece nor
        // a change of turn may reach the new match.
        Driver.Wait(2);

        Assert.True(Driver.Shows("Player 1's turn"));
        Assert.Empty(Pieces);
    }

    void PlaySeries(params string[] rounds)
    {
        foreach (var (index, moves) in rounds.Index())
        {
            if (index > 0)
                Driver.TapAndSettle("Next match");
            PlayRound(moves);
        }
        Driver.Until(() => EndPanel.Shown != null);
        Driver.Settle();
    }

    void PlayRound(string moves)
    {
        // Read before the moves, since the last of them may finish the round before the wait below
        // begins.
        int finished = RoundsFinished;
        Play(moves);
        Driver.Until(() => RoundsFinished > finished);
        Driver.Wait(.8f);
    }

    void Play(string moves)
    {
        foreach (char cell in moves)
        {
            Driver.Until(() => Game._canTakeClientMove);
            Tap(cell - '0');
        }
    }

    void Tap(int cell) => Driver.Tap($"InElm_{cell / 3}_{cell % 3}");
}

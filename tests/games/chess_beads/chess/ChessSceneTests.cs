/*
 * Drives the chess scene through taps, drags and keys, then compares what it shows with the rules'
 * own board. Start must run first: it picks a mode and restarts until the person has the wanted
 * colour. Play sends moves written as two squares through Tap, while PlayWithScriptedComputer
 * alternates those taps with replies handed to AICallback. The board, the game data and the rules
 * are all reached through static members, so every helper acts on the game now running.
 */
using ChessGame;
using TavoKit.UI;
using TavoUI;

namespace Tavo.Tests.Chess;

public sealed class ChessSceneTests() : BoardGameTest("chess")
{
    const string FoolsMate = "f2f3 e7e5 g2g4 d8h4";

    /// <summary>
    /// Read anew on each use, because a restart puts another board in place of the old one.
    /// </summary>
    static BoardScript Board => BoardScript.Instance!;

    /// <summary>
    /// The default of -1 tells a level that was not stored from a stored level 0.
    /// </summary>
    static int Level => Preferences.GetInt(GameManger.levelKey, -1);

    [Fact]
    public void AGameWithEveryKindOfMovePlaysToItsMate()
    {
        Start(TwoPlayers, Player.WHITE);
        // e5d6 captures en passant, e8g8 castles, and c7d8 takes the queen while reaching the last
        // rank, which opens the choice of a piece.
        Play("e2e4 g8f6 e4e5 d7d5 e5d6 g7g6 d6c7 f8g7 g1f3 e8g8 c7d8");
        Driver.Wait(1);
        // A tap on the board while the choice is open must change nothing; the moves after it only
        // work if the choice still stands.
        Tap("g8");
        Choose("Queen");
        Play("b8c6 f3g5 f6e8 d8e8 g7b2 d1f3 b2a1 e8f8 g8f8");
        Driver.Drag(At("f3"), At("f7"));
        Assert.True(Driver.Shows("Checkmate!"));

        // The two waits bracket the result panel: it must still be absent after 2.2 seconds and be
        // there half a second later.
        Driver.Wait(2.2f);
        AssertBoardShowsTheRules();
        Assert.Null(EndPanel.Shown);
        // White lost the pawn on b2, the rook on a1 and the promoted queen on f8. Black lost two
        // pawns, the queen, a knight, a rook and the pawn on f7.
        Assert.Equal((3, 6), (Data.cutPieceCountWhite, Data.cutPieceCountBlack));
        Assert.All(Data.pieceScripts.Where(piece => !piece.isActive), piece => Assert.Equal(piece.isWhite, piece.Position.Y > 0));
        Driver.Wait(.5f);
        Assert.True(Driver.Shows("Player 1 wins!"));
        Assert.Equal((-1, 0), (Level, RankedResults.Count));
    }

    [Fact]
    public void AQuickRecaptureTakesTheCaptorAndACapturedPieceIsOutOfReach()
    {
        Start(TwoPlayers, Player.BLACK);
        // White moves first and the person holds Black, so the opening turn belongs to player 2.
        Assert.True(Driver.Shows("Player 2's Turn"));
        Play("e2e4 d7d5 e4d5");
        Assert.True(Driver.Shows("Player 1's Turn"));
        Play("d8d5");
        Driver.Wait(1);
        AssertBoardShowsTheRules();
        // Only e4d5 and d8d5 capture, so exactly one white piece is off the board and Single finds
        // it.
        Driver.Tap(Data.pieceScripts.Single(piece => piece is { isActive: false, isWhite: true }).DesignPosition);
        Assert.Empty(Methods.Targets);
    }

    [Fact]
    public void ACarriedManGoesBackFromBesideTheBoardOrUnderADialogAndAKingPutOnHisRookCastles()
    {
        Start(TwoPlayers, Player.WHITE);
        Play("e2e4 e7e5 g1f3 b8c6 f1c4 g8f6");
        // The drop point lies one square below g1, off the board. The rook goes back but stays
        // selected, so its targets remain until the tap on the empty a5.
        Driver.Drag(At("h1"), At("g1") - new Vector2(0, Data.dxy));
        Assert.NotEmpty(Methods.Targets);
        Tap("a5");
        Assert.Empty(Methods.Targets);

        Driver.Press(At("d2"));
        Driver.Move(At("d4"));
        // The dialog opens while the pawn is in the air, and the release happens beneath it. The
        // count must stay at the six half-moves already played.
        Driver.Key(Key.Escape);
        Driver.Release(At("d4"));
        Driver.Wait(1);
        Choose("No");
        Assert.Equal(6, Data.totalMove);

        // The king is dropped on h1, yet the expected row has him on g1 and the rook on f1.
        Driver.Drag(At("e1"), At("h1"));
        Assert.Contains("RNBQ1RK1 b", Referee.Fen);
    }

    /// <summary>
    /// Black gives the mate in these moves, so the person wins as Black and loses as White. From an
    /// unset level a win stores 2 and a loss stores 0.
    /// </summary>
    [Theory]
    [InlineData(Player.BLACK, BoardGameResult.Win, 1, 2)]
    [InlineData(Player.WHITE, BoardGameResult.Lose, -1, 0)]
    public void AResultAgainstTheComputerIsReportedAndMovesItsLevel(Player colour, BoardGameResult shown, int points, int level)
    {
        Start(Computer, colour);
        PlayWithScriptedComputer(FoolsMate);
        Driver.Wait(3);
        Assert.Equal((shown, level), (EndPanel.Shown, Level));
        Assert.Equal(shown == BoardGameResult.Lose, Driver.Shows("Good try!"));
        Assert.Equal([points], RankedResults);

        Choose("Play again");
        Assert.True(Data.IsAgainstComputer && Data.isGamePlaying);
        // The new game must take its strength from the level that the finished game has just
        // stored.
        Assert.Equal(GameManger.Instance!.ELOs[level], Data.elo);
    }

    [Fact]
    public void ADrawReportsNothingWonAndKeepsTheLevel()
    {
        Start(Computer, Player.WHITE);
        // A bare result in place of a move ends the game. A draw still reports 0 points, unlike a
        // two-player game, which reports nothing.
        new AICallback().moveFromAI("1/2-1/2");
        Driver.Wait(1.2f);
        Assert.Equal((BoardGameResult.Draw, -1), (EndPanel.Shown, Level));
        Assert.Equal([0], RankedResults);
    }

    [Fact]
    public void TheComputerWaitsForThePromotionAndShowsItsOwn()
    {
        Start(Computer, Player.WHITE);
        PlayWithScriptedComputer("a2a4 h7h5 a4a5 h5h4 a5a6 h4h3 a6b7 h3g2 b7a8");
        Driver.Wait(5);
        // b7a8 is the ninth half-move, and its promotion is still unanswered, so no tenth may have
        // followed.
        Assert.Equal(9, Data.totalMove);

        Driver.Tap("Knight");
        new AICallback().moveFromAI("5. ... gxh1Q");
        Driver.Wait(3);
        AssertBoardShowsTheRules();
        // The rooks on h1 and a8 were captured, which leaves only the castling rights Q and k.
        Assert.StartsWith("Nnbqkbnr/p1ppppp1/8/8/8/8/1PPPPP1P/RNBQKBNq w Qk", Referee.Fen);
    }

    [Fact]
    public void AMoveThatTheRulesRefuseIsReplacedByARandomOne()
    {
        Start(Computer, Player.WHITE);
        Play("e2e4");
        // The queen on d8 is shut in by the pawn on e7, so the rules refuse this move. One error
        // is logged and another move brings the count to 2.
        new AICallback().moveFromAI("1. ... Qh4");
        Driver.Wait(3);
        Assert.Single(Driver.TakeErrors());
        Assert.Equal(2, Data.totalMove);
        AssertBoardShowsTheRules();
    }

    [Fact]
    public void AReplyOnItsWayDoesNotReachTheNextGameAndADamagedLevelDoesNoHarm()
    {
        Preferences.SetInt(GameManger.levelKey, -7);
        Start(Computer, Player.WHITE);
        Play("e2e4");
        Driver.Wait(.85f);
        new AICallback().moveFromAI("0-1");
        Driver.Do(SettingsPopup.Instance!.OnRestartGame!);
        Driver.Wait(5);
        // The restart may change colours. With the person as White nothing has been played yet;
        // otherwise the computer has already opened.
        Assert.Equal((false, Data.IsBottomWhite ? 0 : 1), (Data.gameOver, Data.totalMove));
    }

    [Fact]
    public void TheBackKeyAsksInAGameButNotInTheMenu()
    {
        Driver.Key(Key.Escape);
        Driver.WaitForLobby();
        Open();
        Choose(TwoPlayers);
        Driver.Key(Key.Escape);
        Driver.Wait(.5f);
        Assert.True(Driver.CanTap("Yes"));
    }

    static Vector2 At(string square) => Board.LocalToDesign(Data.squarePositions[Methods.Index(square)]);

    /// <summary>
    /// Compares square by square, with a blank standing for an empty square on both sides.
    /// </summary>
    static void AssertBoardShowsTheRules() => Assert.Equal(
        ChessLogicProtocol.LogicData.squares.Select(ChessLogicProtocol.Fun.Piece),
        ChessLogicProtocol.LogicData.squares.Select(square => Methods.GetPieceScript(Methods.Index(square.position), true)?.piece ?? ' '));

    void Start(string mode, Player colour)
    {
        Driver.Tap(mode);
        while (Data.plyer != colour)
        {
            var before = Board;
            Driver.Do(GameManger.Instance!.RestartGame);
            // Waiting for a different board instance matters: the old one could still be in place
            // and pass as the new game.
            Driver.Until(() => BoardScript.Instance is { } board && board != before && Data.isGamePlaying);
        }
        Driver.Wait(.6f);
    }

    void Tap(string square)
    {
        Driver.WaitOutDoubleClick(At(square));
        Driver.Tap(At(square));
    }

    void Play(string moves)
    {
        foreach (string move in moves.Split(' '))
        {
            int before = Data.totalMove;
            Tap(move[..2]);
            Tap(move[2..]);
            // The count must grow for each move, so a refused move fails here under its own name
            // instead of upsetting a later check.
            Assert.True(Data.totalMove > before, move);
        }
    }

    /// <summary>The computer's moves come as its replies, and the real one never gets to answer.</summary>
    void PlayWithScriptedComputer(string moves)
    {
        // Stopped first, so that no real reply can mix with the scripted ones.
        ChessModule.Instance!.Stop();
        foreach (string move in moves.Split(' '))
        {
            if (!Data.IsComputersTurn)
            {
                Play(move);
                continue;
            }

            // Black's pieces are lower case, while the move text wants the kind as a capital.
            char kind = char.ToUpper(Methods.GetPieceScript(Methods.Index(move[..2]), true)!.piece);
            Driver.Wait(1);
            new AICallback().moveFromAI($"{Data.totalMove}. {ChessLogicProtocol.RandomMove.TextOf(kind, move[..2], move[2..])}");
            Driver.Frames(2);
        }
    }
}

/*
 * Tests the chess rules by sending commands to a Referee and comparing its answers. Most cases set
 * up a position, send commands parted by commas, and check the answer to the last one, in which
 * semicolons part the events. The history tests walk back and forth through the moves with undo,
 * redo and reset.
 */
using static ChessGame.Computer.Notation;

namespace Tavo.Tests.Chess;

public sealed class ChessRulesTests
{
    /// <summary>
    /// Castles has just kings and rooks on their home squares, with every right to castle. In Pawn
    /// the e7 pawn promotes on the black king's rank, so a queen or rook gives check at once.
    /// </summary>
    const string Castles = "r3k2r/8/8/8/8/8/8/R3K2R w KQkq -", Pawn = "7k/4P3/8/8/8/8/p7/4K3 w - -";

    /// <summary>
    /// Some cases turn on a rule that is easy to overlook. The refused Nh4 must not use up the
    /// right to take en passant. Nd2 needs no file letter, because the knight on f3 is pinned by
    /// the rook on f8.
    /// </summary>
    [Theory]
    [InlineData(null, "chess turn", "white")]
    [InlineData(null, "select e2", "error 2")]
    [InlineData(null, "select e9", "error 1")]
    [InlineData(null, "board undo", "error 2")]
    [InlineData(null, "CHESS NEW, e4, chess turn", "black")]
    [InlineData(Opening, "move e2 e4", "error 1")]
    [InlineData(Opening, "promote Q", "error 1")]
    [InlineData(Opening, "e2e4", "refused")]
    [InlineData(Opening, "NF3", "refused")]
    [InlineData(Opening, "Qg1f3", "refused")]
    [InlineData(Opening, "e4=Q", "refused")]
    [InlineData(Opening, "select g1", "f3 h3")]
    [InlineData("k7/8/8/8/3B4/8/8/K7 w - -", "select d4", "c5 e5 c3 e3 b6 f6 b2 f2 a7 g7 g1 h8")]
    [InlineData(Opening, "e4, d5, e5, f5, chess fen", "rnbqkbnr/ppp1p1pp/8/3pPp2/8/8/PPPP1PPP/RNBQKBNR w KQkq f6 0 3")]
    [InlineData(Opening, "e4, a6, e5, d5, Nh4, exd6", "moved e5 d6 past d5")]
    [InlineData(Opening, "e4, e5, Bc4, Nc6, Qh5, Nf6, Qxf7+", "moved h5 f7; cut p; mate BLACK_KING e8")]
    [InlineData(Opening, "e4, f5, exf5, g5, Qh5, chess moves", "Pe2e4 Pf7f5 Pe4f5xP Pg7g5 Qd1h5#")]
    [InlineData("k4r2/8/8/8/8/5N2/8/1N3K2 w - -", "Nd2", "moved b1 d2")]
    [InlineData(Castles, "o-o", "moved e1 g1 h1 f1")]
    [InlineData(Castles, "Ke1g1", "refused")]
    [InlineData(Pawn, "e8, Kg7", "which piece; refused")]
    [InlineData(Pawn, "e8, promote q", "which piece")]
    [InlineData(Pawn, "e8, promote R, chess moves", "Pe7e8=R+")]
    [InlineData("7k/5K2/8/6Q1/8/8/8/8 w - -", "Qg6", "moved g5 g6; draw")]
    [InlineData("7k/5K2/6Q1/8/8/8/8/8 b - -", "random_move black", "no move")]
    [InlineData("kb6/8/8/8/8/8/1r6/K6N w - -", "Kxb2", "moved a1 b2; cut r; draw")]
    public void CommandsAreAnswered(string? fen, string commands, string answer) => Assert.Equal(answer, new Referee(fen).Say(commands));

    /// <summary>
    /// After b4 the sole way out of check is cxb3 en passant, so it is not mate; after a4 a like
    /// capture on a3 keeps Black from stalemate. Taking on c6 would clear both pawns off the rank
    /// and open the king to the rook on h5. Rxh8 ends the king's side castling of both players.
    /// </summary>
    [Theory]
    [InlineData("k7/2P5/1K6/8/8/8/8/8 w - -", "c8", "moved c7 c8; which piece")]
    [InlineData("k7/P1P5/1K6/8/8/8/8/8 w - -", "c8, promote Q", "promoted True; mate BLACK_KING a8")]
    [InlineData("8/2P5/8/8/8/8/2K5/k7 w - -", "c8, promote N", "promoted True")]
    [InlineData("8/8/2Q5/k7/2p5/K7/1P6/8 w - -", "b4", "moved b2 b4; check BLACK_KING a5")]
    [InlineData("8/8/2Q5/k7/2p5/K7/1P6/8 w - -", "b4, select c4", "b3")]
    [InlineData("7k/5K2/6Q1/8/1p6/1P6/P7/8 w - -", "a4", "moved a2 a4")]
    [InlineData("7k/8/8/KPp4r/8/8/8/8 w - c6", "select b5", "b6")]
    [InlineData(Castles, "Rxh8, chess fen", "r3k2R/8/8/8/8/8/8/R3K3 b Qq - 0 1")]
    [InlineData("8/8/8/8/8/8/1k6/R3K3 w Q -", "O-O-O", "refused")]
    public void TheRareCornersOfTheRulesHold(string fen, string commands, string answer) =>
        Assert.Equal(answer, new Referee(fen).Say(commands));

    /// <summary>
    /// A move made while looking back first returns to the latest position: after e4, e5 and two
    /// undos, Nf3 is played as the third half-move.
    /// </summary>
    [Theory]
    [InlineData(Opening, "board undo", "nothing")]
    [InlineData(Opening, "e4, d5, exd5, board undo", "undid Pe4d5xP [p] d5 e4")]
    [InlineData(Opening, "e4, a6, e5, d5, exd6, board undo, board redo", "redid Pe5d6xP [ ] e5 d6; cut p")]
    [InlineData(Opening, "e4, e5, board undo, board undo, Nf3", "reset; moved g1 f3")]
    [InlineData(Castles, "O-O, board undo", "undid O-O [K] g1 e1 f1 h1")]
    [InlineData(Pawn, "e8=Q, board undo, board redo", "redid Pe7e8=Q+ [ ] e7 e8; check BLACK_KING h8")]
    [InlineData(Pawn, "e8, board undo, promote Q", "reset; promoted True; check BLACK_KING h8")]
    public void TheHistoryCanBeWalked(string fen, string commands, string answer) => Assert.Equal(answer, new Referee(fen).Say(commands));

    [Fact]
    public void UndoingShowsEachEarlierPlacementAndResetTheLatest()
    {
        var referee = new Referee();
        Stack<string> placements = [];
        // The line brings in en passant, other captures, a promotion to knight and castling, which
        // change more than a simple step does.
        foreach (string move in "e4 Nf6 e5 d5 exd6 g6 dxc7 Bg7 cxb8=N O-O Nf3".Split(' '))
        {
            // Saved before the move, so popping gives the placements in the order of the undos.
            placements.Push(Referee.Fen.Split(' ')[0]);
            Assert.StartsWith("moved", referee.Say(move));
        }

        string latest = Referee.Fen;
        while (placements.TryPop(out string? placement))
            Assert.StartsWith(placement, referee.Say("board undo, chess fen"));
        Assert.Equal(latest, referee.Say("board reset, chess fen"));
    }
}

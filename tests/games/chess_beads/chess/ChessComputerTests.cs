/*
 * Tests the chess computer and holds its move generator against the rules of the game.
 * Position.After returns the next position and leaves the old one usable, whereas Referee works on
 * a board behind static members, which has to be set up again when a test goes back. WhiteScore
 * plays two strengths against each other and serves the tests of playing skill. The rest covers
 * repeated positions, the reading of written replies and the level that follows from results.
 */
using ChessGame;
using ChessGame.Computer;
using ChessLogicProtocol;

namespace Tavo.Tests.Chess;

public sealed class ChessComputerTests
{
    [Theory]
    [InlineData(Notation.Opening, new[] { 20, 400, 8902, 197281 })]
    [InlineData("8/2p5/3p4/KP5r/1R3p1k/8/4P1P1/8 w - -", new[] { 14, 191, 2812, 43238 })]
    [InlineData("r3k2r/p1ppqpb1/bn2pnp1/3PN3/1p2P3/2N2Q1p/PPPBBPPP/R3K2R w KQkq -", new[] { 48, 2039, 97862 })]
    [InlineData("4r3/6k1/8/8/8/8/8/R3K2R w KQ -", new[] { 4 })]
    public void RulesAndComputerCountTheSequencesOfMoves(string fen, int[] counts)
    {
        var referee = new Referee(fen);
        var lengths = Enumerable.Range(1, counts.Length);
        // The counts stand for lengths 1, 2 and so on: 20 first moves from the opening, then 400
        // sequences of two half-moves.
        Assert.Equal(counts, lengths.Select(length => ByComputer(Notation.Read(fen)!.Value, length)));
        Assert.Equal(counts, lengths.Select(length => ByRules(fen, length)));

        static int ByComputer(Position position, int length) =>
            length == 0 ? 1 : position.LegalMoves().Sum(move => ByComputer(position.After(move), length - 1));

        int ByRules(string from, int length)
        {
            Referee.SetUp(from);
            return Referee.LegalMoves().Sum(move => length == 1 ? 1 : ByRules(After(from, move), length - 1));
        }

        string After(string from, string move)
        {
            // The deeper calls have left another position on the shared board, so it is set up
            // again before every move.
            Referee.SetUp(from);
            return referee.Say($"{move}, chess fen");
        }
    }

    [Theory]
    [InlineData(12)]
    public void InRandomGamesTheRulesAgreeWithTheComputerAndReadItsReplies(int games)
    {
        var random = new Random(1);
        for (int game = 0; game < games; game++)
        {
            var referee = new Referee();
            for (int halfMove = 0; halfMove < 300; halfMove++)
            {
                var position = Notation.Read(Referee.Fen)!.Value;
                var moves = position.LegalMoves();
                Assert.Equal(moves.Select(LongText).Order(), Referee.LegalMoves().Order());

                var move = random.Pick(moves);
                string answer = referee.Play(position, move);
                var next = position.After(move);
                bool isStuck = next.LegalMoves().Count == 0;
                // Mate needs a check with no reply; without check, no reply or a dead position is
                // a draw.
                Assert.Equal(next.IsInCheck && isStuck, answer.Contains("mate"));
                Assert.Equal(!next.IsInCheck && (isStuck || next.IsDead), answer.Contains("draw"));
                if (isStuck || next.IsDead)
                    break;
            }
        }

        static string LongText(Move move) => RandomMove.TextOf(" PNBRQK"[(int)move.Piece], Squares.Name(move.From), Squares.Name(move.To))
            + (move.Promotion == Kind.None ? "" : $"={" PNBRQK"[(int)move.Promotion]}");
    }

    [Theory]
    [InlineData(1, 4)]
    [InlineData(2, 4)]
    public void AStrengthBeatsTheOneBelow(int level, int games)
    {
        var (strong, weak) = (Strength.All[level], Strength.All[level - 1]);
        // The stronger side has White in the even games and Black in the odd ones, where White's
        // score is turned round. Over four games .75 means three points, such as three wins and a
        // loss.
        double score = Enumerable.Range(0, games).Average(game => game % 2 == 0
            ? WhiteScore(Notation.Opening, strong, weak, game, 200)
            : 1 - WhiteScore(Notation.Opening, weak, strong, game, 200));
        Assert.InRange(score, .75, 1);
    }

    /// <summary>
    /// A score of 1 needs mate within 50 moves; a game cut off there would count .5 and fail.
    /// </summary>
    [Theory]
    [InlineData(3, "8/8/8/4k3/8/8/8/KQ6 w - -")]
    [InlineData(3, "8/8/8/4k3/8/8/8/KR6 w - -")]
    public void AStrongComputerMatesALoneKing(int level, string fen) =>
        Assert.Equal(1, WhiteScore(fen, Strength.All[level], Strength.All[3], seed: 1, moves: 50));

    [Fact]
    public void TheComputerDoesNotCheckForEver()
    {
        var position = Notation.Read("6k1/5pp1/8/8/8/qq6/4Q3/7K w - -")!.Value;
        var check = new Search(Strength.All[3], 1, [], CancellationToken.None).Choose(position)!.Value;
        // The same search is asked again, now told that the position after its check has come up
        // twice. The seed is unchanged, so a different move can be put down to the repetition.
        ulong twice = position.After(check).Key;
        Assert.NotEqual(check, new Search(Strength.All[3], 1, [twice, twice], CancellationToken.None).Choose(position));
    }

    [Fact]
    public void EndlessChecksDoNotDriveTheComputerIntoMate()
    {
        var position = Notation.Read("6k1/3R4/8/8/4N3/8/pp5K/q7 w - -")!.Value;
        List<ulong> earlier = [];
        for (int halfMove = 0; halfMove < 20; halfMove++)
        {
            earlier.Add(position.Key);
            position = position.After(position.WhiteToMove
                ? position.LegalMoves().First(move => move.Piece == Kind.Knight && position.After(move).IsInCheck)
                : new Search(Strength.All[3], halfMove, earlier, CancellationToken.None).Choose(position)!.Value);
            // Whoever is to move must have no move that leaves the other side without a reply, so
            // Black may not step into a mate in one.
            Assert.All(position.LegalMoves(), move => Assert.NotEmpty(position.After(move).LegalMoves()));
        }
    }

    /// <summary>
    /// The count is of half-moves: 2. Nf3 is the third. exd1N+ is read as exd1=N, with the check
    /// sign dropped and the promotion sign put in.
    /// </summary>
    [Theory]
    [InlineData("0-1", -3, null)]
    [InlineData("", 0, null)]
    [InlineData("1. e4 e5 2. Nf3", 3, "Nf3")]
    [InlineData("1. e4 e5 2. O-O+", 3, "O-O")]
    [InlineData("501. ... exd1N+", AIToProtocol.AlwaysNew, "exd1=N")]
    [InlineData("3. Qh5 Nf6 4. Qxf7# 1-0", AIToProtocol.AlwaysNew, "Qxf7")]
    public void RepliesAreCountedAndRead(string reply, int count, string? move)
    {
        Assert.Equal(count, AIToProtocol.CountPgnMove(reply));
        if (move != null)
            Assert.Equal(move, AIToProtocol.GetAIMove(reply).move);
    }

    /// <summary>
    /// A win at counter 14 raises the level and a loss at 6 lowers it, both with the counter back
    /// at 10. Level 4 stays at 4, and its counter goes on to 15. The win in the very first game
    /// moves up at once.
    /// </summary>
    [Theory]
    [InlineData(1, 10, 0, true, 2, 10)]
    [InlineData(0, 10, 9, false, 0, 10)]
    [InlineData(2, 10, 10, true, 2, 11)]
    [InlineData(2, 14, 20, true, 3, 10)]
    [InlineData(2, 6, 20, false, 1, 10)]
    [InlineData(4, 14, 20, true, 4, 15)]
    public void TheLevelFollowsTheResults(int level, int counter, int games, bool won, int newLevel, int newCounter) =>
        Assert.Equal(new(newLevel, newCounter, games + 1), new LevelRecord(level, counter, games).After(won, new Random(1)));

    /// <summary>A game that is undecided after that many moves is a draw.</summary>
    internal static double WhiteScore(string fen, Strength white, Strength black, int seed, int moves)
    {
        var (position, random) = (Notation.Read(fen)!.Value, new Random(seed));
        List<ulong> earlier = [];
        // The list of earlier positions also counts the half-moves, so 50 moves allow 100 of them.
        while (earlier.Count < 2 * moves && !position.IsDead)
        {
            earlier.Add(position.Key);
            // No move at all is stalemate, or mate against the side to move.
            if (new Search(position.WhiteToMove ? white : black, random.Next(), earlier, default).Choose(position) is not { } move)
                return !position.IsInCheck ? .5 : position.WhiteToMove ? 0 : 1;
            position = position.After(move);
        }
        return .5;
    }
}

/*
 * Tests the carrom rules on a CarromMatch without a scene. A turn runs from TakeTurn through a
 * strike to OnStrikeEnd, and the next TakeTurn shows who strikes then. Arrange sets up a position
 * and Drop reports falls by letter, which leaves physics out of the judging; Play steps the table
 * for the tests that need real movement. The scene tests use Arrange and Drop as well.
 */
using CARROM;
using static CARROM.RedCoverType;

namespace Tavo.Tests.CarromGame;

public sealed class CarromRulesTests
{
    [Fact]
    public void TheFormationHasNineOfEachColourRoundTheRedPiece()
    {
        var pawns = new CarromMatch(CarromGameType.PVP).mAllPawns;
        // The order of the letters is the order of the pawn ids, so the red piece is id 16, which
        // the places below put in the centre.
        Assert.Equal("WWBBWWBBBBWWBBWWRBW", string.Concat(pawns.Select(pawn => pawn.mCurrentType.ToString()[0])));
        var places = new[] { 1, 12, 16, 18 }.Select(id => Vector2.Round(pawns[id].At));
        Assert.Equal([new(-58, -34), new(29, 51), new(0, 0), new(0, 68)], places);
    }

    // White strikes. What falls: w, b, r, and s for the striker. What follows: the pieces left of each colour,
    // r if the red piece is on the board, the scores, and what happens next.
    [Theory]
    [InlineData(NOT_COVERED, 9, 9, "", NOT_COVERED, "9 9 r 0:0 pass")]
    [InlineData(NOT_COVERED, 9, 9, "wb", NOT_COVERED, "8 8 r 1:1 again")]
    [InlineData(NOT_COVERED, 9, 9, "b", NOT_COVERED, "9 8 r 0:1 pass")]
    [InlineData(NOT_COVERED, 9, 9, "s", NOT_COVERED, "9 9 r 0:0 foul")]
    [InlineData(NOT_COVERED, 9, 9, "r", PENDING, "9 9 - 0:0 again")]
    [InlineData(NOT_COVERED, 9, 9, "rw", PENDING, "8 9 - 1:0 again")]
    [InlineData(NOT_COVERED, 5, 9, "rs", NOT_COVERED, "6 9 r 3:0 foul")]
    [InlineData(NOT_COVERED, 1, 4, "w", NOT_COVERED, "2 4 r 7:5 foul")]
    [InlineData(NOT_COVERED, 1, 4, "rw", NOT_COVERED, "2 4 r 7:5 foul")]
    [InlineData(NOT_COVERED, 4, 1, "b", NOT_COVERED, "5 1 r 4:8 foul")]
    [InlineData(PENDING, 4, 4, "w", COVERED, "3 4 - 7:5 again")]
    [InlineData(PENDING, 4, 4, "b", NOT_COVERED, "4 3 r 5:6 pass")]
    [InlineData(PENDING, 4, 4, "ws", NOT_COVERED, "4 4 r 5:5 foul")]
    [InlineData(PENDING, 1, 4, "w", COVERED, "0 4 - 10:5 won")]
    [InlineData(PENDING, 1, 1, "wb", COVERED, "0 0 - 10:9 won")]
    [InlineData(PENDING, 1, 4, "ws", NOT_COVERED, "2 4 r 7:5 foul")]
    [InlineData(PENDING, 4, 1, "b", NOT_COVERED, "4 0 - 5:9 lost")]
    [InlineData(COVERED, 4, 4, "w", COVERED, "3 4 - 6:5 again")]
    [InlineData(COVERED, 1, 4, "w", COVERED, "0 4 - 9:5 won")]
    [InlineData(COVERED, 1, 4, "ws", COVERED, "1 4 - 8:5 foul")]
    [InlineData(COVERED, 4, 1, "b", COVERED, "4 0 - 5:9 lost")]
    [InlineData(COVERED, 4, 1, "bs", COVERED, "5 1 - 4:8 foul")]
    [InlineData(COVERED, 1, 1, "wb", COVERED, "0 0 - 9:9 lost")]
    public void AStrikeIsJudged(RedCoverType red, int white, int black, string falls, RedCoverType redAfter, string expected)
    {
        // A score is nine less the pieces left, plus one if this strike covers the red piece: with
        // it pending and one white left, "w" gives 10. If it was covered before, the same fall
        // gives 9, since Arrange awards no point for it. A foul costs a piece as well: "w" with
        // one white left and red uncovered returns that piece and one more, so two are left and
        // the score is 7.
        var match = new CarromMatch(CarromGameType.PVP);
        Arrange(match, red, white, black);
        match.TakeTurn();
        Drop(match, falls);

        var outcome = match.OnStrikeEnd();
        // This call hands over the turn if the strike lost it. Player 0 still being current
        // afterwards is what "again" means below.
        match.TakeTurn();
        var (first, second) = (match.m_AllPlayers[0], match.m_AllPlayers[1]);
        // The winner is looked at first, because after the end the current player says nothing
        // about the result.
        string next = (outcome, match.mCurrentPlayerID) switch
        {
            ({ Winner: { } winner }, _) => winner == 0 ? "won" : "lost",
            (_, 0) => "again",
            _ => outcome.IsFoul ? "foul" : "pass",
        };
        char redPiece = match.mAllPawns[CarromMatch.RED_PAWN_ID].mIsPot ? '-' : 'r';
        Assert.Equal(expected, $"{first.mPawnLeft} {second.mPawnLeft} {redPiece} {first.score}:{second.score} {next}");
        Assert.Equal((redAfter, false), (match.mRedCoverStatus, match.Striker.mIsPot));
    }

    [Fact]
    public void TheStrikerTakesTheNearestFreeSpotOrAnyWhenThereIsNone()
    {
        var match = new CarromMatch(CarromGameType.PVP);
        // The piece blocks the middle of the striker's line. The free spot is 40 to its left, at
        // -30; going right by as much would end at 50, farther from the middle.
        match.mAllPawns[0].PutAt(new(10, -207));
        match.TakeTurn();
        Assert.Equal(new(-30, -207), match.Striker.At);

        // Eight pieces 50 apart, from -175 to 175, fill the other player's line. With no free spot
        // left, an overlapping one has to count as valid, or that player could not strike.
        for (int id = 0; id < 8; id++)
            match.mAllPawns[id].PutAt(new(-175 + 50 * id, 207));
        match.TakeTurn();
        Assert.True(match.IsCollidingAt(match.Striker.At) && match.IsStrikerSpotValid);
    }

    [Theory]
    [InlineData(NOT_COVERED, PawnType.RED)]
    [InlineData(COVERED, PawnType.BLACK)]
    public void TheComputerPotsRedBeforeItsLastPieceAndIgnoresWhatHasFallen(RedCoverType red, PawnType target)
    {
        var match = new CarromMatch(CarromGameType.VS_AI);
        Arrange(match, red, white: 1, black: 1);
        foreach (var pawn in match.mAllPawns.Where(pawn => !pawn.mIsPot))
        {
            pawn.PutAt(pawn.mCurrentType switch { PawnType.RED => new(150, 0), PawnType.BLACK => new(220, -200), _ => new(-200, 280) });
            // The pot angles belong to a place on the board, so they are renewed after the piece
            // has moved.
            pawn.UpdatePotAngles();
        }

        var shot = match.m_AllPlayers[1].GetShot(new(1));
        var way = match.mAllPawns.Single(pawn => !pawn.mIsPot && pawn.mCurrentType == target).At - shot.StrikerPos;
        // Follows the shot as far as the target is away and allows 20 units of error. With the red
        // piece on the board it is the target, and once it is covered the last black one is.
        Assert.InRange(Vector2.Distance(way, shot.Direction * way.Length()), 0, 20);
    }

    [Fact]
    public void AFullStrikeComesToRestInsideTheSides()
    {
        var chance = new Random(1);
        for (int position = 0; position < 30; position++)
        {
            var match = new CarromMatch(CarromGameType.PVP);
            // Random places may overlap, so the table also has to push pieces apart and still come
            // to rest.
            foreach (var pawn in match.mAllPawns)
                pawn.PutAt(new(chance.Range(-283f, 283), chance.Range(-283f, 283)));
            match.TakeTurn();
            float angle = chance.Range(0f, MathF.Tau);

            // Play gives up after ten seconds, so a board that never rests fails the limit of
            // five.
            Assert.InRange(Play(match, new(new(MathF.Cos(angle), MathF.Sin(angle)), 800, match.Striker.At)), 0, 5);
            foreach (var disc in match.Table.Discs.Where(disc => disc.InPlay))
                Assert.InRange(MathF.Max(MathF.Abs(disc.At.X), MathF.Abs(disc.At.Y)) + disc.Radius, 0, Measures.HalfField + .01f);
        }
    }

    [Fact]
    public void TheComputerFinishesMatchesAgainstItself() =>
        Assert.All(Enumerable.Range(1, 3), seed => Assert.InRange(StrikesOf(seed), 1, 299));

    /// <summary>
    /// Keeps the first pieces of each colour and lets the rest fall. The red piece stays only while
    /// it is not covered; PENDING and COVERED both take it off the board.
    /// </summary>
    internal static void Arrange(CarromMatch match, RedCoverType red, int white, int black)
    {
        match.mRedCoverStatus = red;
        var gone = Of(match, 'w').Skip(white).Concat(Of(match, 'b').Skip(black)).Concat(Of(match, 'r').Skip(red == NOT_COVERED ? 1 : 0));
        // The list is complete before the first fall, because Of selects by mIsPot and Fall
        // changes it.
        foreach (var pawn in gone.ToList())
            pawn.Fall();
    }

    /// <summary>
    /// Reports falls as part of the current strike, so OnStrikeEnd judges them. Of skips fallen
    /// pieces, so a repeated letter takes the next piece of that colour.
    /// </summary>
    internal static void Drop(CarromMatch match, string falls)
    {
        foreach (char letter in falls)
        {
            if (letter == 's')
                match.PotStriker(Measures.Pots[0]);
            else
                match.Pot(Of(match, letter).First(), Measures.Pots[0]);
        }
    }

    /// <summary>
    /// Matches the first letter of the type's name, so w, b and r find WHITE, BLACK and RED pieces
    /// still on the board.
    /// </summary>
    static IEnumerable<Pawn> Of(CarromMatch match, char letter) =>
        match.mAllPawns.Where(pawn => !pawn.mIsPot && pawn.mCurrentType.ToString()[0] == char.ToUpper(letter));

    static int StrikesOf(int seed)
    {
        var (match, chance, strikes) = (new CarromMatch(CarromGameType.VS_AI), new Random(seed), 0);
        for (; !match.mIsGameOver && strikes < 300; strikes++)
        {
            match.TakeTurn();
            // Both sides are played by the same shot finder, and the seed makes the match
            // repeatable.
            Play(match, match.Current.GetShot(chance));
            match.OnStrikeEnd();
        }
        return strikes;
    }

    /// <summary>Answers the seconds until the board is at rest.</summary>
    static float Play(CarromMatch match, Shot shot)
    {
        // The shot carries its own striker place, which has to be set before the flick.
        match.Striker.PutAt(shot.StrikerPos);
        match.Striker.Flick(shot.Direction, shot.Strength);
        float seconds = 0;
        for (; !match.IsAtRest && seconds < 10; seconds += Clock.PhysicsStep)
            match.Step();
        return seconds;
    }
}

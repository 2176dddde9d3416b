/*
 * Runs a candy board in simulated time. The board hands its delayed calls to a lambda, which
 * queues them by due time, and waiting runs those that have fallen due while moving the clock on.
 * Playing a level repeats one round until the game is over: let the board come to rest, charge
 * thinking time, then swipe the planner's move.
 */
using CandyMatch;
using CCLevelData = CandyMatchLevelEditor.CCLevelData;

namespace Tavo.Tests.CandyMatches;

/// <summary>A level on the real rules and a clock of its own, with nothing shown.</summary>
sealed class HeadlessGame
{
    /// <summary>How long a person looks for a move, where that counts.</summary>
    const float ThinkingSeconds = 2.5f;
    const int MostCalls = 100_000;

    /// <summary>
    /// The running number breaks ties, so calls due at the same moment run in the order they were
    /// scheduled.
    /// </summary>
    readonly PriorityQueue<Action, (double Due, int Number)> calls = new();
    double now;
    int callCount;

    public HeadlessGame(CCLevelData level, int seed = 1)
    {
        Board = new([level], new Random(seed), (seconds, call) => calls.Enqueue(call, (now + seconds, callCount++)));
        Board.LevelManager.LoadLevel(0);
        Board.PlayerPerformanceRating = LevelTally.PerformanceAfter(retries: 0);
        Board.SetupBoard();
    }

    public Board Board { get; }

    public void Wait(double seconds)
    {
        double end = now + seconds;
        while (calls.TryPeek(out var call, out var when) && when.Due <= end)
        {
            // The count covers the whole life of the game, so calls that keep scheduling others
            // end in an exception, not an endless loop.
            if (callCount > MostCalls)
                throw new TimeoutException("The board does not come to rest");
            calls.Dequeue();
            now = when.Due;
            call();
        }
        now = end;
    }

    public void Rest() => Wait(10_000);

    /// <summary>Answers whether the level was won.</summary>
    public bool PlayToTheEnd(Action<Board>? atEachTurn = null)
    {
        var planner = new MovePlanner(Board, Board.Chance);
        float thought = 0;
        Board.GenerateCandy();
        for (Rest(); Board.GameState != GameStateType.GAME_OVER; Rest())
        {
            // Fractions of a second carry over: a first turn takes two whole seconds off a timed
            // level and leaves .5, so the next takes three.
            atEachTurn?.Invoke(Board);
            for (thought += ThinkingSeconds; thought >= 1 && Board is { Tally.IsTimed: true, GameState: GameStateType.MOVE }; thought--)
                Board.DecreaseTime();
            if (Board.GameState != GameStateType.MOVE)
                continue;

            var (candy, direction) = planner.Choose() ?? throw new InvalidOperationException("The player has the turn but no move");
            candy.OnSwipe(direction);
        }
        return Board.Tally.IsTargetDone;
    }
}

using Tavo.Stage;

namespace Tavo.Tests;

/// <summary>
/// A hand slips, trembles, pauses and clicks twice. Each row opens a game, lets such a hand do something in the stage's words,
/// and says what must hold after it.
/// </summary>
public sealed class HandTests : AppTest
{
    static readonly Dictionary<string, Row> rows = new()
    {
        ["The second half of a click on No is no move"] = new("tic_tac_toe")
        {
            Opening = "wait 1, tap Against the computer, wait 2, key Escape, wait .5",
            Hand = "tap 225 587, wait .17, tap 225 587, wait .5",
            Outcome = Keeps(() => Moves),
        },
    };

    public static TheoryData<string> Rows => [.. rows.Keys];

    static int Moves => SceneManager.Find<IPlayable>()!.Progress;

    [Theory]
    [MemberData(nameof(Rows))]
    public void AHandGetsWhatItMeant(string name)
    {
        var row = rows[name];
        Driver.OpenGame(row.Game);
        Driver.GoTo(level: row.Level);
        var script = new Script(Driver, Driver.Seed);
        script.Run(row.Opening);
        var check = row.Outcome();
        script.Run(row.Hand);
        check();
    }

    /// <summary>The hand leaves this as it was after the opening.</summary>
    static Func<Action> Keeps<T>(Func<T> what) => () =>
    {
        var before = what();
        return () => Assert.Equal(before, what());
    };

    /// <summary>The hand brings this about.</summary>
    static Func<Action> Gives<T>(T expected, Func<T> what) => () => () => Assert.Equal(expected, what());

    sealed record Row(string Game)
    {
        public int? Level { get; init; }

        public string Opening { get; init; } = "";

        public required string Hand { get; init; }

        /// <summary>Called between opening and hand; what it returns checks the outcome.</summary>
        public required Func<Action> Outcome { get; init; }
    }
}

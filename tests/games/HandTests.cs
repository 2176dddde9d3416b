using ParkMaster;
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
        ["A route goes on after a tremor, a pause and an abrupt start"] = new("park_master")
        {
            Level = 2,
            Opening = "wait 1, press 240 960, move 300 900, move 380 850, move 460 800, move 520 760",
            Hand = "move 521 760, move 520 760, wait .5, move 530 720, move 535 660, move 530 600",
            Outcome = Gives(true, () => ReachesPointer(GameController.instance!.Cars.First().path)),
        },
    };

    public static TheoryData<string> Rows => [.. rows.Keys];

    static bool ReachesPointer(RouteLine route)
    {
        var tip = GameController.instance!.view.Camera.ToDesign(route.Points[^1].OnGround().AtHeight(0));
        return Vector2.Distance(tip, Screen.ToDesign(Pointer.Position)) < 12;
    }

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

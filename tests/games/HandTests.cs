/*
 * Runs every row of a table through one theory. The test opens the row's game, goes to its level
 * and plays the `Opening` script, then calls `Outcome`, which may take a reading and returns the
 * check. Only then does it play the `Hand` script and run that check. `Keeps` builds outcomes that
 * compare the reading before the hand with the one after it, and `Gives` builds outcomes that
 * compare the end with a fixed value. The remaining static members read those values from the live
 * scene.
 */
using ParkMaster;
using Tavo.Stage;

namespace Tavo.Tests;

/// <summary>
/// A hand slips, trembles, pauses and clicks twice. Each row opens a game, lets such a hand do something in the stage's words,
/// and says what must hold after it.
/// </summary>
public sealed class HandTests : AppTest
{
    /// <summary>
    /// The key is the name the test reports and also the way back to the row, so it must be unique.
    /// The lambdas given to `Keeps` and `Gives` reach into open scenes, so they can only run once
    /// the row's game is on the screen. Building the table stores them without calling them.
    /// </summary>
    static readonly Dictionary<string, Row> rows = new()
    {
        ["The second half of a click on No is no move"] = new("tic_tac_toe")
        {
            Opening = "wait 1, tap Against the computer, wait 2, key Escape, wait .5",
            Hand = "tap 225 587, wait .17, tap 225 587, wait .5",
            Outcome = Keeps(() => Moves),
        },
        ["The second half of a click on Continue plays no card"] = new("call_bridge")
        {
            Opening = "moves 3, wait 3, tap Scores, wait .5",
            Hand = "tap 796 767, wait .17, tap 796 767, wait .5",
            Outcome = Keeps(() => Moves),
        },
        ["The second half of a click on Themes starts no ad"] = new("ludo")
        {
            Opening = "wait 1",
            Hand = "tap 646 706, wait .17, tap 646 706, wait .5",
            Outcome = Gives(false, () => SceneManager.FindAll<IWorded>().Any(node => node.Reads("More in Tavo"))),
        },
        ["A route goes on after a tremor, a pause and an abrupt start"] = new("park_master")
        {
            Level = 2,
            Opening = "wait 1, press 240 960, move 300 900, move 380 850, move 460 800, move 520 760",
            Hand = "move 521 760, move 520 760, wait .5, move 530 720, move 535 660, move 530 600",
            Outcome = Gives(true, () => ReachesPointer(GameController.instance!.Cars.First().path)),
        },
        ["A click on a card may slip for half a second"] = new("hearts")
        {
            Opening = "wait 6",
            Hand = "press 747 824, move 760 828, wait .35, release 760 828",
            Outcome = Gives(1, () => HeartsToPass),
        },
        ["A double click picks no second card to pass"] = new("hearts")
        {
            Opening = "wait 6",
            Hand = "tap 747 824, wait .17, tap 750 826, wait 1",
            Outcome = Gives(1, () => HeartsToPass),
        },
        ["A card let go under the exit question goes back"] = new("hearts")
        {
            Opening = "wait 6",
            Hand = "press 747 824, move 747 600, key Escape, wait .5, release 747 600, wait 1",
            Outcome = Keeps(() => HeartsToPass),
        },
        ["A card let go under the exit question lies where it was taken"] = new("nine_card")
        {
            Opening = "wait 8",
            Hand = "press 340 640, move 420 600, move 900 600, key Escape, wait .5, release 900 600",
            Outcome = Keeps(() => SceneManager.Find<VELTO_KIT.ArrangingUI>()!.Hand.Cards),
        },
        ["A press that ends under the exit question draws no card"] = new("gin_rummy")
        {
            Opening = "wait 8",
            Hand = "press 894 324, key Escape, wait .5, release 894 324, wait 1",
            Outcome = Keeps(() => Rummy.RummyGameManager.instance!.Person.cardsList.Count),
        },
        ["A click that slips selects a card and drops no other"] = new("thirteen_card_rummy")
        {
            Opening = "wait 12, tap 632 615",
            Hand = "press 1275 615, move 1283 621, wait .2, release 1283 621",
            Outcome = Gives(2, () => IndianRummy.IndianRummyGameManager.instance!.Person.selectCards.Count),
        },
        ["A click on a button that still sleeps sends the hunter nowhere"] = new("huntsman")
        {
            Level = 2,
            Opening = "tap Start, wait 1.6",
            Hand = "tap 58 58, wait 1",
            Outcome = Keeps(() => Huntsman2D.Managers.Game.player!.Position),
        },
    };

    /// <summary>
    /// Hands xUnit plain strings instead of rows, since a row holds delegates, which it could not
    /// serialise.
    /// </summary>
    public static TheoryData<string> Rows => [.. rows.Keys];

    /// <summary>
    /// Compares the end of the drawn route with the pointer, both brought into design coordinates,
    /// as one starts out in the world and the other on the screen.
    /// </summary>
    static bool ReachesPointer(RouteLine route)
    {
        // The last route point is taken down to height 0 before the camera projects it. A route
        // without points would throw here.
        var tip = GameController.instance!.view.Camera.ToDesign(route.Points[^1].OnGround().AtHeight(0));
        // Allows less than 12 design units between the two. In the park_master row the last move
        // goes to 530 600, so a route that had stopped at the pause near 520 760 would miss by
        // about 160.
        return Vector2.Distance(tip, Screen.ToDesign(Pointer.Position)) < 12;
    }

    /// <summary>
    /// Reads the player in seat 0, whose cards the hand in these scripts picks. The cast fails if
    /// another game is open.
    /// </summary>
    static int HeartsToPass =>
        ((global::Hearts.HeartsPlayer)VELTO_KIT.GameManager.instance!.m_PlayerPool.GetPlayers()[0]).cardsToPass.Count;

    /// <summary>
    /// Uses the count of whichever `IPlayable` is in the scene, so rows of different games can
    /// share it.
    /// </summary>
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
        // This call must stand between the two scripts: `Keeps` takes its reading here. Before the
        // opening there would be nothing settled to read, and after the hand it would compare the
        // end with itself.
        var check = row.Outcome();
        script.Run(row.Hand);
        check();
    }

    /// <summary>The hand leaves this as it was after the opening.</summary>
    static Func<Action> Keeps<T>(Func<T> what) => () =>
    {
        // Taken once, when the outer function runs. `what` has to give a value or a list of its
        // own, because a live collection would change along with the game and equal itself
        // whatever the hand did.
        var before = what();
        return () => Assert.Equal(before, what());
    };

    /// <summary>The hand brings this about.</summary>
    static Func<Action> Gives<T>(T expected, Func<T> what) => () => () => Assert.Equal(expected, what());

    sealed record Row(string Game)
    {
        /// <summary>
        /// Null when the row names no level; it is passed on to `GoTo` as it is.
        /// </summary>
        public int? Level { get; init; }

        public string Opening { get; init; } = "";

        /// <summary>
        /// Times in the scripts are part of the case: the double clicks rest .17 s between their
        /// taps, while a slipping click holds for .2 or .35 s.
        /// </summary>
        public required string Hand { get; init; }

        /// <summary>Called between opening and hand; what it returns checks the outcome.</summary>
        public required Func<Action> Outcome { get; init; }
    }
}

/*
 * Plays the same match twice, once straight through and once with windows opened in the middle,
 * and compares everything on the table at the same moment of game time. `Play` yields that
 * description, `ReadEverything` opens the windows, and `Describe` walks the node tree. A separate
 * test looks at the clock directly behind the exit question and the settings. Each run has a
 * driver of its own.
 */
using Tavo.Kit;
using Tavo.Stage;
using TavoKit.UI;

namespace Tavo.Tests;

/// <summary>Whoever reads a window in mid-play comes back to the table as he left it.</summary>
public sealed class TimeWhileReadingTests
{
    const float ReadingSeconds = 60, ClosingSeconds = 1, SecondsAfter = 30;
    const int MovesBefore = 3;

    public static TheoryData<string> Games => EveryGameTests.Games;

    /// <summary>The same seeded match, played by the same hand, with and without the reading.</summary>
    [Theory, MemberData(nameof(Games))]
    public void AMinuteInEachWindowCostsNothing(string game) => Assert.Equal(Play(game, static _ => { }), Play(game, ReadEverything));

    [Theory]
    [InlineData("bubble_shooter")]
    [InlineData("snake_and_ladder")]
    [InlineData("ludo", 1)]
    [InlineData("ludo", 0, false)]
    public void TheMatchGoesOnBehindSomeExitQuestionsAndNeverBehindTheSettings(string game, int? scene = null, bool goesOn = true)
    {
        using var driver = new Driver(Scenes.All);
        driver.Open(game);
        driver.GoTo(scene);
        driver.Key(Key.Escape);
        driver.Wait(1);
        // Whether the exit question stops the clock depends on the game, and for ludo on the scene
        // as well.
        Assert.Equal(goesOn, Clock.Delta > 0);

        // The question is still open here, so the settings must stop the clock even where the
        // question did not.
        driver.Do(GameShell.ShowSettings);
        driver.Wait(1);
        Assert.Equal(0, Clock.Delta);

        driver.Do(GameShell.CloseGame);
        driver.WaitForLobby();
        // The lobby must not inherit the stopped clock.
        Assert.True(Clock.Delta > 0);
    }

    /// <returns>What is on the table half a minute of play later, and what chance will bring next.</returns>
    static List<string> Play(string game, Action<Driver> read)
    {
        using var driver = new Driver(Scenes.All);
        driver.Open(game);
        var player = new ImpatientPlayer(driver);
        // Waits for a table in mid-play, with three moves made or a round finished and another
        // move on offer. While the back key would leave, the exit question is not what Escape
        // leads to, so such a scene is passed over.
        player.PlayCalmly(() => SceneManager.Find<IPlayable>() is { BackKeyLeaves: false } table
            && (table.Progress >= MovesBefore || player.RoundsFinished > 0) && table.SensibleMoves().Any());
        // Fixed before the reading and in game time. If a window let the clock run, its 60 s would
        // use up the 30 s meant for afterwards, and the table would differ from that of the
        // undisturbed run.
        float end = Clock.Time + SecondsAfter;
        read(driver);
        driver.Until(() => Clock.Time >= end, within: 2 * SecondsAfter);
        Assert.Empty(driver.Errors);

        // The next random number stands first: a window that drew from the shared source would
        // shift it even if the table looked the same.
        List<string> seen = [$"Chance {Chance.Source.Next()}"];
        Describe(SceneManager.ActiveScene!.Root, seen);
        return seen;
    }

    static void ReadEverything(Driver driver)
    {
        Read(GameShell.ShowSettings, SettingsPopup.Instance!.Hide);
        Read(GameShell.AskToExit, ConfirmationPanel.Instance!.HideConfirmationPanel);
        Read(() => InfoPage.Instance!.Show(InfoPage.About), InfoPage.Instance!.Hide);
        // The panels are listed before the first is opened, so changes to the tree while they open
        // and close cannot disturb the loop.
        foreach (var panel in Below(SceneManager.ActiveScene!.Root).OfType<Panel>().Where(panel => panel.HoldsGameTime).ToList())
            Read(() => panel.Open(), () => panel.Close());

        void Read(Action open, Action close)
        {
            driver.Do(open);
            driver.Wait(ReadingSeconds);
            driver.Do(close);
            // Lets the window finish closing before the next one opens.
            driver.Wait(ClosingSeconds);
        }
    }

    /// <summary>
    /// The node itself comes first, then its descendants, whether active or not, so closed panels
    /// are found as well.
    /// </summary>
    static IEnumerable<Node> Below(Node node) => node.Children.SelectMany(Below).Prepend(node);

    static void Describe(Node node, List<string> seen)
    {
        // The hand of a lesson comes to the idle, and a dialog sends it away.
        if (!node.Active || node is PointingHand)
            return;
        // Positions are rounded to whole units so that tiny differences in arithmetic do not
        // count. A hidden node has returned above and takes its whole subtree with it.
        seen.Add($"{node} {Vector2.Round(node.Position)} {(node as Label)?.Text}");
        foreach (var child in node.Children)
            Describe(child, seen);
    }
}

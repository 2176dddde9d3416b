/*
 * Checks which presses and keys reach the game when a button or a dialog could take them, and that
 * a scripted route keeps its time. The constructor shows the same board, button and dialog for
 * each test. WentDown and WentUp hold for a single frame, so they are read before the driver's
 * next step.
 */
namespace Tavo.Tests;

public sealed class GameInputTests : SceneTest
{
    static readonly Vector2 OnButton = new(0, 400), OnBoard = new(0, -200);

    readonly Panel dialog = new();

    public GameInputTests() => Driver.Show(new Node
    {
        Children = [new Node("Board") { Size = new(600), CatchesTouches = true }, new Pressable { Size = new(100), Position = OnButton }, dialog],
    });

    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void APressStaysWithWhomItBegan(bool onButton, bool underDialog, bool isTheGames)
    {
        (underDialog ? (Action)dialog.Show : dialog.Hide)();
        Driver.Press(onButton ? OnButton : OnBoard);
        bool wentDown = GameInput.WentDown;

        // The dialog goes before the move, so a press begun beneath it must stay out of the game
        // even with the board free again.
        dialog.Hide();
        Driver.Move(onButton ? OnBoard : OnButton);
        bool isDown = GameInput.IsDown;
        Driver.Release(OnBoard);

        Assert.Equal((isTheGames, isTheGames, isTheGames), (wentDown, isDown, GameInput.WentUp));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void AGameLosesAPressThatNobodyMeansToLetGo(bool underDialog)
    {
        Driver.Press(OnBoard);
        (underDialog ? (Action)dialog.Show : Input.LoseFocus)();
        Driver.Frames();
        Assert.Equal((false, false), (GameInput.IsDown, GameInput.WentUp));

        dialog.Hide();
        // The finger is lifted only here, after the game has lost the press, so nothing may reach
        // it.
        Driver.Release(OnBoard);
        Assert.False(GameInput.WentUp);
    }

    [Fact]
    public void KeysDoNotPassADialog()
    {
        Driver.Key(Key.Left);
        Assert.True(GameInput.KeyWentDown(Key.Left));

        dialog.Show();
        Driver.Key(Key.Right);
        Assert.False(GameInput.KeyWentDown(Key.Right));
    }

    [Fact]
    public void ARoutePassesEveryPointInItsTime()
    {
        Vector2[] points = [new(0, 0), new(3, 0), new(3, 200), new(-100, 200)];
        List<Vector2> held = [];
        Driver.AfterFrame += () => held.AddRange(Pointer.IsDown ? [Screen.ToDesign(Pointer.Position)] : []);

        Driver.Perform(Gesture.Route(points, seconds: 1) with { Hover = .5f, Hold = .5f });

        // The first leg is just 3 of 306 units, less than an even frame's way, yet its end must be
        // met exactly.
        Assert.Subset(held.ToHashSet(), points.ToHashSet());
        // One frame for the press, 60 for the route and 30 for the hold; the hover adds none, as
        // nothing is pressed yet.
        Assert.Equal(1 + 60 + 30, held.Count);
    }
}

/*
 * Checks how a dialog panel behaves when orders to open and close overlap, repeat or cut each
 * other short. Stage puts a panel in front of a second button, and callbacks and events write to
 * the shared list heard, whose order is then compared. Driver.Frames stops in the middle of a
 * clip, while Driver.Wait(1) lets the clip end.
 */
namespace Tavo.Tests;

public sealed class PanelTests : SceneTest
{
    readonly List<string> heard = [];

    [Theory]
    [InlineData(PanelClip.Pop)]
    [InlineData(PanelClip.Fade)]
    [InlineData(PanelClip.Sink)]
    [InlineData(PanelClip.SlideFromLeft)]
    public void TheNewestOrderWinsAndTheInterruptedClipMakesNoEndCall(PanelClip clip)
    {
        var panel = Stage(clip);
        panel.Open(() => heard.Add("first open"));
        // Three frames are too few for the clip to end, so the next order interrupts it.
        Driver.Frames(3);
        panel.Close(() => heard.Add("close"));
        Driver.Frames(3);
        panel.Open(() => heard.Add("second open"));
        Driver.Wait(1);

        Assert.Equal(["second open"], heard);
        Assert.True(panel.IsOpen);
        // Scale, position and opacity must be back at rest, whichever of them the interrupted clip
        // had moved.
        Assert.Equal((Vector2.One, Vector2.Zero), (panel.Body.Scale, panel.Body.Position));
        Assert.Equal((1f, 1f), (panel.Body.Opacity, panel.Veil.Opacity));
    }

    [Fact]
    public void ADialogIsAnnouncedOnceEachWay()
    {
        var panel = Stage();
        // The event is static and outlives the test, so it is unsubscribed below, or later panels
        // would still write here.
        Panel.AnyTurned += Hear;
        // The panel starts closed, so this call announces nothing; neither do the second open and
        // the second close.
        panel.Close();
        panel.Open();
        panel.Open();
        panel.Close();
        panel.Close();
        Panel.AnyTurned -= Hear;

        Assert.Equal(["opens", "closes"], heard);

        void Hear(Panel turned) => heard.Add(turned.IsOpen ? "opens" : "closes");
    }

    [Fact]
    public void TimeStandsStillUntilThePanelIsClosedOrItsSceneHasGone()
    {
        var panel = Stage();
        panel.HoldsGameTime = true;
        Driver.Frames();
        Assert.True(Clock.Delta > 0);

        panel.Open();
        // Opening twice must not hold the time twice, since a single close has to release it.
        panel.Open();
        Driver.Wait(1);
        Assert.Equal(0, Clock.Delta);
        panel.Close();
        Driver.Wait(1);
        Assert.True(Clock.Delta > 0);

        panel.Open();
        // The panel is still open when its scene goes, and the hold on the game time must go with
        // it.
        SceneManager.Unload(SceneManager.ActiveScene!);
        Driver.Frames(2);
        Assert.True(Clock.Delta > 0);
    }

    [Fact]
    public void ClosingAClosedPanelDoesNothingAndIsNotRemembered()
    {
        var panel = Stage();
        // The panel is already closed, so the callback is dropped and must not fire when the panel
        // opens later.
        panel.Close(() => heard.Add("close"));
        panel.Open();
        Driver.Wait(1);

        Assert.Empty(heard);
        Assert.True(panel.IsOpen);
    }

    [Fact]
    public void ASecondCloseKeepsTheEndCallWhichMayOpenThePanelAgainWhileGameTimeStandsStill()
    {
        var panel = Stage();
        // With game time at zero the clips can end only if they run on a clock that ignores
        // TimeScale.
        Clock.TimeScale = 0;
        panel.Show();
        panel.Close(() =>
        {
            heard.Add($"active: {panel.Active}");
            panel.Open(() => heard.Add("open"));
        });
        Driver.Frames(2);
        // Comes while the panel is still closing and brings no callback, so it must leave the
        // first one in place.
        panel.Close();
        Driver.Wait(1);

        // Closed is raised first, and the end call then finds the panel inactive, which is why it
        // can open it again.
        Assert.Equal(["closed", "active: False", "open"], heard);
    }

    [Fact]
    public void ItSwallowsTouchesBehindItAndGivesOneAnswerToADoubleTap()
    {
        var panel = Stage();
        // The point lies 500 below the centre, where Stage puts the other button, so y grows
        // upwards.
        var (inside, behind) = (Vector2.Zero, new Vector2(0, -500));
        panel.Open();
        Driver.Wait(1);

        Driver.Tap(behind);
        Driver.Tap(inside);
        Driver.Tap(inside);
        // The panel is still closing here and keeps swallowing touches; only the tap after the
        // wait gets through to the button.
        Driver.Tap(behind);
        Driver.Wait(1);
        Driver.Tap(behind);

        Assert.Equal(["yes", "closed", "behind"], heard);
    }

    Panel Stage(PanelClip clip = PanelClip.Pop)
    {
        var yes = new Button("Yes", Ramp.Green) { OnClick = () => heard.Add("yes") };
        var behind = new Button("Behind", Ramp.Blue) { Place = Place.Centre.Down(500), OnClick = () => heard.Add("behind") };
        var panel = new Panel(clip) { Content = [yes] };
        // The button closes the panel itself, so "yes" is followed by "closed", and a second tap
        // finds the panel already on its way out.
        yes.Clicked += () => panel.Close();
        panel.Closed += () => heard.Add("closed");
        Driver.Show(new Node { Children = [behind, panel] });
        return panel;
    }
}

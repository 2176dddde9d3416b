/*
 * Covers the engine's clock: the order of phases within a frame, routines, delayed calls, time
 * scale and awaited tasks. Each test starts work on a node that is shown in the constructor, turns
 * frames through Engine.Step or Driver, and compares what was written to the shared list heard.
 */
namespace Tavo.Tests.Time;

public sealed class TimeTests : SceneTest
{
    readonly List<string> heard = [];
    readonly Node node;

    public TimeTests() => node = Driver.Show(new Node()).Add(new Node());

    [Fact]
    public void AFrameRunsItsPhasesInOrder()
    {
        // Started in an order unlike the expected one, so the list shows the order of phases and
        // not that of starting.
        node.StartRoutine(Steps(Wait.EndOfFrame, "end of frame"));
        node.Animate(.01f, _ => heard.Add("tween"));
        node.StartRoutine(Steps(Wait.Frame, "routine"));
        node.After(0, () => heard.Add("call"));
        node.AddComponent(new Ticker(heard));
        Engine.Step(.001f);
        Assert.Equal(["frame", "call", "routine", "tween", "late", "end of frame"], heard);

        heard.Clear();
        // However long the frame, physics catches up by five steps at most, and before anything
        // else in the frame.
        Engine.Step(5);
        Assert.Equal(5, heard.TakeWhile(line => line == "physics").Count());
    }

    [Fact]
    public void HidingStopsRoutinesButOnlyDestroyingStopsDelayedCalls()
    {
        node.StartRoutine(Steps(Wait.Seconds(1), "routine"));
        node.Every(1, () => heard.Add("call"));
        node.After(1, () => heard.Add("cancelled"), "step");
        node.CancelCalls("step");
        // Hiding for a moment is enough to end the routine for good. The repeated call sounds once
        // while shown and once while hidden, then ends with the node.
        node.Active = false;
        node.Active = true;
        Driver.Wait(1);
        node.Active = false;
        Driver.Wait(1);
        node.Destroy();
        Driver.Wait(2);

        Assert.Equal(["call", "call"], heard);
    }

    [Fact]
    public void ALongFrameDoesNotSwapTwoCalls()
    {
        node.After(.08f, () => heard.Add("hide"));
        node.After(.02f, () => heard.Add("show"));
        node.After(.08f, () => heard.Add("next"));
        // All three fall due within this one frame, so they must run by due time and, at the same
        // time, by order of starting.
        Engine.Step(.1f);

        Assert.Equal(["show", "hide", "next"], heard);
    }

    [Fact]
    public void OnlyRealTimePassesAtTimeScaleZero()
    {
        Clock.TimeScale = 0;
        node.After(1, () => heard.Add("game"));
        node.StartRoutine(Steps(Wait.RealSeconds(1), "routine"));
        node.FadeTo(0, 2).InRealTime().OnComplete(() => heard.Add("tween"));
        Driver.Wait(3);

        Assert.Equal(["routine", "tween"], heard);
    }

    [Fact]
    public void ARoutineBeginsAtOnceRunsNestedStepsAndMayStopItself()
    {
        node.StartRoutine(Outer());
        Assert.Equal(["begun"], heard);
        Driver.Frames(5);
        Assert.Equal(["begun", "inner", "outer"], heard);

        IEnumerable<Wait> Outer()
        {
            heard.Add("begun");
            yield return Wait.For(Steps(Wait.Until(() => Clock.FrameCount == 2), "inner"));
            heard.Add("outer");
            // Stopping takes hold at the next yield, so the line after it is never reached.
            node.StopRoutines();
            yield return Wait.Frame;
            heard.Add("too far");
        }
    }

    [Fact]
    public void WhatWasAwaitedResumesOnTheMainThread()
    {
        int? resumedOn = null;
        node.After(0, async () =>
        {
            // The delay ends on a pool thread, so the rest must be handed back to the main thread.
            await Task.Delay(1);
            resumedOn = Environment.CurrentManagedThreadId;
        });
        Driver.UntilArrived(() => resumedOn != null);

        Assert.Equal(Environment.CurrentManagedThreadId, resumedOn);
    }

    IEnumerable<Wait> Steps(Wait wait, string then)
    {
        yield return wait;
        heard.Add(then);
    }

    sealed class Ticker(List<string> heard) : Component
    {
        protected override void OnPhysicsStep() => heard.Add("physics");
        protected override void OnFrame() => heard.Add("frame");
        protected override void OnLateFrame() => heard.Add("late");
    }
}

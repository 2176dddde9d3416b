/*
 * Covers tweens and sequences: easing, competing tweens, cutting short, loops, playing backwards,
 * shakes and paths. Each test starts tweens on one node, lets Driver pass time and compares the
 * node's state and the callbacks noted in heard. The node is hidden from the start, so every tween
 * here also shows that hiding does not stop it.
 */
namespace Tavo.Tests.Tweening;

public sealed class TweenTests : SceneTest
{
    readonly List<string> heard = [];
    readonly Node node;

    public TweenTests() => node = Driver.Show(new Node()).Add(new Node { Active = false });

    [Fact]
    public void EveryEaseRunsFromStartToEndWithoutAJump()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0, 1), (ease.At(0), ease.At(1)));
            // No thousandth of the time may move the value by .03 or more, which still leaves room
            // for steep eases.
            for (int step = 0; step < 1000; step++)
                Assert.True(MathF.Abs(ease.At((step + 1) / 1000f) - ease.At(step / 1000f)) < .03f, $"{ease} at {step}");
        }
    }

    [Fact]
    public void OfTwoTweensOnOnePropertyTheLaterWinsAndBothComplete()
    {
        node.MoveXTo(0, 2).OnComplete(() => heard.Add("older"));
        node.MoveXTo(100, 1).OnComplete(() => heard.Add("later"));
        Driver.Wait(.5f);
        // Halfway in time the later tween stands at 75 of 100, because the default ease slows down
        // towards its end. The older one, which holds X at 0, has no say.
        Assert.Equal(75, node.Position.X, .01f);

        Driver.Wait(1.5f);
        Assert.Equal(["later", "older"], heard);
    }

    [Theory]
    [InlineData("kill", 75, false)]
    [InlineData("destroy", 75, false)]
    [InlineData("finish", 100, true)]
    public void ATweenCutShortCompletesOnlyWhenFinished(string cut, float x, bool completes)
    {
        node.MoveXTo(100, 1).OnComplete(() => heard.Add("done"));
        Driver.Wait(.5f);
        if (cut == "destroy")
            node.Destroy();
        else
            node.KillTweens(complete: cut == "finish");
        // Waits past the natural end, so a tween that was still alive would move the node or
        // report completion.
        Driver.Wait(1);

        Assert.Equal(x, node.Position.X, .01f);
        Assert.Equal(completes ? 1 : 0, heard.Count);
    }

    [Fact]
    public void AChainOfStepsShorterThanAFrameKeepsItsSpeed()
    {
        Step();
        Driver.Wait(1);
        Assert.Equal(200, node.Position.X, .5f);

        // Each step starts the next one from its completion. At one unit in .005 seconds that
        // makes 200 units a second, provided that time left over in a frame passes on to the next
        // step.
        void Step() => node.MoveBy(Vector2.UnitX, .005f).OnComplete(Step);
    }

    [Fact]
    public void NoDurationActsAtOnceUnlessItIsDelayed()
    {
        node.MoveXTo(5, 0).OnComplete(() => heard.Add("done"));
        node.FadeTo(0, 0).SetDelay(1);
        Assert.Equal((5, 1), (node.Position.X, node.Opacity));

        // Moving the node by hand shows that the finished tween no longer writes to it, while the
        // delayed fade still acts after its second.
        node.Position = new(7, 0);
        Driver.Wait(1);
        Assert.Equal((7, 0, 1), (node.Position.X, node.Opacity, heard.Count));
    }

    [Theory]
    [InlineData(LoopType.Restart, 25, 100)]
    [InlineData(LoopType.BackAndForth, 75, 0)]
    [InlineData(LoopType.Incremental, 125, 200)]
    public void LoopsBySpeed(LoopType type, float inSecondLoop, float atEnd)
    {
        // By speed, 100 units at 100 a second take one second a loop. After the delay of one
        // second, 2.25 seconds is a quarter into the second loop: 25 from the start, 75 on the way
        // back, or 125 when adding up.
        node.MoveXTo(100, 100).BySpeed().SetEase(Ease.Linear).SetLoops(2, type).SetDelay(1);
        Driver.Wait(2.25f);
        Assert.Equal(inSecondLoop, node.Position.X, .01f);
        Driver.Wait(2);
        Assert.Equal(atEnd, node.Position.X, .01f);
    }

    [Fact]
    public void AKeptSequencePlaysInOrderRunsBackAndPlaysAgain()
    {
        // The move and the fade start together at 0, the pause lasts from 1 to 2, and the second
        // move ends at 3. Keep lets the sequence be played again after it has completed.
        var sequence = node.Sequence()
            .AppendCall(() => heard.Add("first"))
            .Append(node.MoveXTo(10, 1).OnComplete(() => heard.Add("moved")))
            .Join(node.FadeTo(0, .5f))
            .AppendPause(1)
            .Append(node.MoveBy(new(10, 0), 1))
            .Paused().Keep().OnComplete(() => heard.Add("done")).OnRewind(() => heard.Add("back"));
        Driver.Wait(1);
        Assert.Empty(heard);

        sequence.Play();
        Driver.Wait(3);
        Assert.Equal((20, 0), (node.Position.X, node.Opacity));
        sequence.PlayBackwards();
        Driver.Wait(3.1f);
        Assert.Equal((0, 1), (node.Position.X, node.Opacity));
        sequence.Restart();
        Driver.Wait(3);

        // The way back reports only the rewind; neither the call nor the completed move is heard
        // again until the restart.
        Assert.Equal(["first", "moved", "done", "back", "first", "moved", "done"], heard);
    }

    [Fact]
    public void ASequenceMayBeRestartedByItsOwnLastCall()
    {
        var sequence = node.Sequence().Append(node.MoveXTo(10, 1));
        sequence.AppendCall(Lap).OnComplete(() => heard.Add("done"));
        Driver.Wait(3);

        Assert.Equal(["lap", "lap", "done"], heard);

        void Lap()
        {
            heard.Add("lap");
            // Only the first lap restarts. Because that happens before the sequence completes,
            // "done" is heard once, after the second lap.
            if (heard.Count == 1)
                sequence.Restart();
        }
    }

    [Theory]
    [InlineData("its start")]
    [InlineData("its own call")]
    [InlineData("the way back")]
    public void FinishingGivesTheEndStateAndOneCompletionAlsoFrom(string moment)
    {
        var move = node.MoveXTo(100, 1);
        // Only a sequence can hold calls, so this case wraps the move in one and completes it from
        // a call at time 0.
        var tween = moment == "its own call" ? node.Sequence().Append(move) : move;
        tween.Keep().OnComplete(() => heard.Add("done"));
        (tween as Sequence)?.InsertCall(0, tween.Complete);
        if (moment == "its start")
            tween.OnStart(tween.Complete);
        Driver.Wait(.5f);
        if (moment == "the way back")
        {
            tween.PlayBackwards();
            tween.Complete();
        }
        Assert.Equal((100, 1), (node.Position.X, heard.Count));

        // The tween's full second passes here, so a second completion or a late movement would
        // show.
        Driver.Wait(2);
        Assert.Equal((100, 1), (node.Position.X, heard.Count));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AShakePutsItsNodeBackWhenItIsKilledOrItsSequenceLosesItsTarget(bool inSequence)
    {
        var before = node.LocalMatrix;
        var owner = node.Add(new Node());
        var shake = node.Shake(new(10), 1);
        // Now the sequence of another node drives the shake, and destroying that node must also
        // put the shaken one back.
        if (inSequence)
            owner.Sequence().Append(shake);
        Driver.Frames(2);
        Assert.NotEqual(before, node.LocalMatrix);

        node.KillTweens();
        owner.Destroy();
        Driver.Frames();
        Assert.Equal(before, node.LocalMatrix);
    }

    [Fact]
    public void APathIsWalkedAtEvenSpeedAndFacingForwards()
    {
        node.FollowPath([new(10, 0), new(10, 30)], 1, facing: 0).SetEase(Ease.Linear);
        Driver.Wait(.5f);
        // The path is 10 across and 30 up, 40 in all. Half the time covers 20, so the node is 10
        // up the second leg and faces 90 degrees.
        Assert.Equal(10, node.Position.Y, .01f);
        Assert.Equal(90, node.Rotation, .01f);
    }

    [Fact]
    public void RunningTweensAllocateNothing()
    {
        node.Sequence().Append(node.MoveXTo(9, .1f)).Append(node.RotateBy(90, .1f)).SetLoops(Tween.Forever);
        // The first second lets one-time costs pass, such as compiling methods and growing lists,
        // before the bytes are counted.
        Driver.Wait(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Driver.Wait(1);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}

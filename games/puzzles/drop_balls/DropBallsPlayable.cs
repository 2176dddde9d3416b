using Tavo.Kit;

namespace DropBalls;

/// <summary>Tells a program which pin the level's solution pulls next, once things have settled.</summary>
sealed class DropBallsPlayable(DB_LevelManager levels, LevelEndPanel end) : Component, IPlayable
{
    /// <summary>In seconds: long enough for a fall, a bomb's fuse and the colour's way through a heap.</summary>
    const float Pause = 3.5f, LongPause = 12;

    const float RingX = .22f, PullLength = .5f;

    float lastPull;

    public int Progress => Pins.Count(pin => pin.isUnpinned) + levels.PotObject.PottedBallCount;

    public int RoundsFinished => end.Result == null ? 0 : 1;

    List<DB_Pin> Pins => levels.puller.Pins;

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (levels.puller.isTouchLocked)
            return end.SensibleMoves();
        if (Clock.Time < lastPull + Pause || GameInput.IsCovered)
            return [];

        // After a wrong pull the solution may lead nowhere; pulling the rest brings some end.
        var wanted = levels.Level.Solution.Select(index => Pins[index]).Concat(Clock.Time > lastPull + LongPause ? Pins : []);
        return wanted.Where(pin => !pin.isUnpinned).Take(1).Select(Pull);
    }

    public Gesture Pull(DB_Pin pin)
    {
        var camera = levels.puller.mainCamera;
        return Gesture.Drag(camera.ToDesign(pin.ToWorld(new(RingX, 0, 0))), camera.ToDesign(pin.ToWorld(new(RingX + PullLength, 0, 0))));
    }

    protected override void OnStarted()
    {
        lastPull = Clock.Time;
        levels.puller.Pulled += () => lastPull = Clock.Time;
    }
}

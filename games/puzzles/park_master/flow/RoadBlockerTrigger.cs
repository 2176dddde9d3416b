/*
 * Turns a car's entry into the plate's volume into a call of Block on the Blocker children, and
 * Reset takes that back for another try. The plate settles on the ground a tenth of a second after
 * it starts.
 */
using Tavo.Kit;

namespace ParkMaster;

/// <summary>The arrow plate: a car that drives over it arms the blockers that are its children.</summary>
sealed class RoadBlockerTrigger : Node3
{
    readonly Body3 volume = new(BodyKind.Fixed, Shape3.Box(1, 1, 1)) { IsVolume = true };

    public RoadBlockerTrigger() => AddComponent(volume).Entered += visitor =>
    {
        // A car that is sliding back to its start crosses the plate without pressing it.
        if (visitor.IsCarInPlay())
            TriggerAllChildBlockers();
    };

    public Vector3 ColliderCentre { get; private set; }

    public Vector3 ColliderSize { get; private set; } = Vector3.One;

    public bool IsPressed { get; private set; }

    public IEnumerable<Blocker> Blockers => Children.OfType<Blocker>();

    public void SetCollider(Vector3 centre, Vector3 size)
    {
        (ColliderCentre, ColliderSize) = (centre, size);
        volume.Shapes = [Shape3.Box(size.X, size.Y, size.Z) with { Position = centre }];
    }

    /// <summary>
    /// With no ground under it the plate keeps the height it was given.
    /// </summary>
    public void Init() => this.DropOntoGround();

    public void TriggerAllChildBlockers()
    {
        IsPressed = true;
        ParkSounds.Plate.Play();
        foreach (var blocker in Blockers)
            blocker.Block();
    }

    public void Reset()
    {
        IsPressed = false;
        foreach (var blocker in Blockers)
            blocker.Reset();
    }

    protected override void OnStarted() => After(.1f, Init);
}

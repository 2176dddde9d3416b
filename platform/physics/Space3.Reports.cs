/*
 * Gathers what bodies have run into or overlapped, and tells them of it in an order that can be
 * repeated. Collisions that the engine finds arrive through NoteCollision; Report then has Watch
 * look for those it leaves out and for visitors in volumes. Both lists are sorted by creation
 * number, told and emptied. Each watcher's Inside remembers the step in which a body was last
 * seen, which is how a new overlap, a lasting one and an ended one are told apart.
 */
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Tavo.Platform;

/// <summary>In the order in which they are told.</summary>
enum Overlap { Ended, Began, Lasts }

// The engine knows no volumes, and says nothing when a moved body runs into one that is not free: both are looked for here.
public sealed partial class Space3
{
    readonly List<(Body3 Body, Collision3 Collision)> collisions = [];
    readonly List<(Overlap News, Body3 Volume, Body3 Visitor)> overlaps = [];
    readonly List<IDynamicTreeProxy> near = [];
    int steps;

    /// <summary>
    /// Speeds are read here, when the contact is noted, so the collision keeps them whatever
    /// happens before it is told.
    /// </summary>
    internal void NoteCollision(RigidBody own, RigidBody other, JVector point) => collisions.Add(
        ((Body3)own.Tag!, new((Body3)other.Tag!, point.ToVector() / Scale, (own.Velocity - other.Velocity).ToVector() / Scale)));

    void Report()
    {
        steps++;
        foreach (var body in bodies)
        {
            if (body.IsVolume || body is { Kind: BodyKind.Moved, HearsCollisions: true })
                Watch(body);
        }
        overlaps.Sort(static (left, right) => (left.News, left.Volume.CreationNumber, left.Visitor.CreationNumber)
            .CompareTo((right.News, right.Volume.CreationNumber, right.Visitor.CreationNumber)));

        // The engine tells of new contacts in an order that differs from one start of the program to the next.
        collisions.Sort(static (left, right) => Rank(left.Body, left.Collision).CompareTo(Rank(right.Body, right.Collision)));
        foreach (var (body, collision) in collisions)
        {
            // Asked just before telling, since an earlier listener may have disabled or destroyed
            // the body.
            if (body.IsActiveInScene)
                body.Tell(collision);
        }
        foreach (var (news, volume, visitor) in overlaps)
        {
            if (!volume.IsActiveInScene || !visitor.IsActiveInScene)
                continue;
            volume.Tell(news, visitor);
            // The volume's listener may just have destroyed the visitor.
            if (visitor.IsAlive)
                visitor.Tell(news, volume);
        }
        collisions.Clear();
        overlaps.Clear();
    }

    /// <summary>
    /// The point settles the order when the same pair touches more than once.
    /// </summary>
    static (long, long, float, float, float) Rank(Body3 body, Collision3 touch) =>
        (body.CreationNumber, touch.Other.CreationNumber, touch.Point.X, touch.Point.Y, touch.Point.Z);

    void Watch(Body3 watcher)
    {
        foreach (var shape in watcher.Rigid!.Shapes)
        {
            near.Clear();
            // Compares boxes only; Examine tests the shapes themselves.
            World.DynamicTree.Query(near, shape.WorldBoundingBox);
            foreach (var proxy in near)
            {
                if (BodyOf(proxy) is { } other && Notices(watcher, other))
                    Examine(watcher, shape, other, (RigidBodyShape)proxy);
            }
        }
        foreach (var (other, seen) in watcher.Inside)
        {
            // Last seen in step 6 when this is step 7 means that it has left. A watcher that is no
            // volume forgets it silently, so that the next touch counts as new. Removing from a
            // Dictionary does not upset its enumeration.
            if (seen != steps && watcher.Inside.Remove(other) && watcher.IsVolume)
                overlaps.Add((Overlap.Ended, watcher, other));
        }
    }

    /// <summary>
    /// A volume notices moved and free bodies, solid or not. A moved watcher notices only solid
    /// bodies that are not free.
    /// </summary>
    bool Notices(Body3 watcher, Body3 other) => !other.IsVolume && Meet(watcher, other)
        && (watcher.IsVolume ? other.Kind != BodyKind.Fixed : other.Kind != BodyKind.Free && watcher.IsSolid && other.IsSolid);

    void Examine(Body3 watcher, RigidBodyShape shape, Body3 other, RigidBodyShape otherShape)
    {
        bool isKnown = watcher.Inside.TryGetValue(other, out int seen);
        var (own, its) = (watcher.Rigid!, other.Rigid!);
        // With several shapes the same pair can come up repeatedly; once seen in this step, it is
        // not counted again.
        if (isKnown && seen == steps || !NarrowPhase.Overlap(shape, otherShape, own.Orientation, its.Orientation, own.Position, its.Position))
            return;

        watcher.Inside[other] = steps;
        if (watcher.IsVolume)
        {
            // A first overlap adds both kinds of news, and the sort in Report puts Began before
            // Lasts.
            overlaps.Add((Overlap.Lasts, watcher, other));
            if (!isKnown)
                overlaps.Add((Overlap.Began, watcher, other));
        }
        else if (!isKnown)
        {
            bool found = NarrowPhase.Collision(
                shape, otherShape, own.Orientation, its.Orientation, own.Position, its.Position, out var point, out _, out _, out _);
            // Without a point from the engine, the middle between the two bodies serves: for x of
            // 0 and 4, that is 2.
            NoteCollision(own, its, found ? point : (own.Position + its.Position) * .5f);
        }
    }
}

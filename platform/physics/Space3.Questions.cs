using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Tavo.Platform;

public readonly record struct Hit3(Body3 Body, float Distance, Vector3 Point, Vector3 Normal);

// Questions find volumes too. A mask has one bit for each layer.
public sealed partial class Space3
{
    const float PointRadius = 1e-4f;

    readonly List<Hit3> hits = [];
    readonly List<IDynamicTreeProxy> found = [];
    readonly SphereShape probe = new(1);
    DynamicTree.RayCastFilterPost? noteHit;
    (Ray3 Ray, uint Layers) asked;

    /// <summary>Every body on the ray, nearest first, but for those that it starts in. The list serves until the next ray.</summary>
    public IReadOnlyList<Hit3> RayAll(Ray3 ray, float length, uint layers = AllLayers)
    {
        CatchUp();
        return Cast(ray, length, layers);
    }

    public Hit3? RayFirst(Ray3 ray, float length, uint layers = AllLayers) => RayAll(ray, length, layers) is [var first, ..] ? first : null;

    /// <summary>Fills the buffer with the bodies that touch a ball, as far as it has room, and says how many they are.</summary>
    public int TouchingSphere(Vector3 centre, float radius, Span<Body3> buffer, uint layers = AllLayers)
    {
        CatchUp();
        probe.Radius = radius * Scale;
        var (middle, reach) = ((centre * Scale).ToEngine(), new JVector(probe.Radius));
        found.Clear();
        World.DynamicTree.Query(found, new JBoundingBox(middle - reach, middle + reach));
        found.Sort(static (left, right) => BodyOf(left)!.CreationNumber.CompareTo(BodyOf(right)!.CreationNumber));

        int count = 0;
        foreach (var proxy in found)
        {
            var body = BodyOf(proxy)!;
            if (count < buffer.Length && (count == 0 || buffer[count - 1] != body) && IsIn(layers, body)
                && NarrowPhase.Overlap((RigidBodyShape)proxy, probe, body.Rigid!.Orientation, JQuaternion.Identity, body.Rigid.Position, middle))
                buffer[count++] = body;
        }
        return count;
    }

    /// <summary>As the bodies stand, also in the middle of a step.</summary>
    internal List<Hit3> Cast(Ray3 ray, float length, uint layers = AllLayers)
    {
        hits.Clear();
        asked = (ray, layers);
        var (from, way) = ((ray.From * Scale).ToEngine(), ray.Way.ToEngine());
        if (ray.Way != default)
            World.DynamicTree.RayCast(from, way, length * Scale, null, noteHit ??= NoteHit, out _, out _, out _);
        hits.Sort(static (left, right) => (left.Distance, left.Body.CreationNumber).CompareTo((right.Distance, right.Body.CreationNumber)));
        return hits;
    }

    /// <summary>The point itself, if it lies inside.</summary>
    internal Vector3 NearestPoint(RigidBody rigid, Vector3 point)
    {
        probe.Radius = PointRadius;
        var (nearest, least) = (point, float.MaxValue);
        foreach (var shape in rigid.Shapes)
        {
            if (!NarrowPhase.Distance(shape, probe, rigid.Orientation, JQuaternion.Identity, rigid.Position, (point * Scale).ToEngine(),
                    out var onShape, out _, out _, out float distance))
                return point;
            if (distance < least)
                (nearest, least) = (onShape.ToVector() / Scale, distance);
        }
        return nearest;
    }

    /// <summary>Refuses each hit, so that the search goes on.</summary>
    bool NoteHit(DynamicTree.RayCastResult result)
    {
        if (result.Lambda <= 0 || BodyOf(result.Entity) is not { } body || !IsIn(asked.Layers, body))
            return false;
        var hit = new Hit3(body, result.Lambda / Scale, asked.Ray.At(result.Lambda / Scale), result.Normal.ToVector());
        int known = 0;
        while (known < hits.Count && hits[known].Body != body)
            known++;
        if (known == hits.Count)
            hits.Add(hit);
        else if (hit.Distance < hits[known].Distance)
            hits[known] = hit;
        return false;
    }

    static bool IsIn(uint layers, Body3 body) => (layers >> body.Layer & 1) != 0;
}

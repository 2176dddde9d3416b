using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tavo.Platform;

/// <summary>A solid as it stands in space in this frame.</summary>
readonly record struct ShownSolid(Solid Solid, Ramp Ramp, Matrix4x4 Place, bool IsBackdrop);

/// <summary>All that a view shows in one frame, with a hash of what decides the pixels of each of its two pictures.</summary>
sealed class Sight
{
    ulong hash;

    public List<ShownSolid> Still { get; } = [];

    public List<ShownSolid> Moving { get; } = [];

    public ulong StillHash { get; private set; }

    public ulong MovingHash { get; private set; }

    /// <param name="everything">Also what is hidden or only expected.</param>
    public void Gather(SolidView view, bool everything)
    {
        Still.Clear();
        Moving.Clear();
        GatherBelow(view, new Inherited(Matrix4x4.Identity, Ramp.Slate, false, false), everything);
        for (int i = 0; everything && i < view.Expected.Count; i++)
            Moving.Add(new(view.Expected[i], Ramp.Slate, view.Expected[i].Place, false));

        hash = everything ? 1u : 0;
        Note(view.Camera.Projection());
        Note((view.Sun, view.Middle, view.Reach, view.ContourWidth));
        Note(view.Lighting);
        StillHash = HashOf(Still);
        Note(view.Lamp);
        Note(view.Floor ?? default);
        MovingHash = HashOf(Moving);
    }

    void GatherBelow(Node parent, in Inherited above, bool everything)
    {
        foreach (var child in parent.children)
        {
            if (child is not Node3 node || !(everything || node.Active && node.Scale is { X: > 0, Y: > 0, Z: > 0 }))
                continue;
            var own = new Inherited(
                node.ShownMatrix * above.Place, node.Ramp ?? above.Ramp, above.IsStill || node.IsStill, above.IsBackdrop || node.IsBackdrop);
            var list = own.IsStill || own.IsBackdrop ? Still : Moving;
            for (int i = 0; i < node.Solids.Count; i++)
            {
                var solid = node.Solids[i];
                list.Add(new(solid, solid.Ramp ?? own.Ramp, solid.Place * own.Place, own.IsBackdrop));
            }
            GatherBelow(node, own, everything);
        }
    }

    // Solids and ramps never change, so it is enough to know which they are.
    ulong HashOf(List<ShownSolid> solids)
    {
        foreach (ref readonly var shown in CollectionsMarshal.AsSpan(solids))
        {
            Note(shown.Place);
            Note((RuntimeHelpers.GetHashCode(shown.Solid), RuntimeHelpers.GetHashCode(shown.Ramp)));
        }
        return hash;
    }

    void Note<T>(in T value) where T : unmanaged
    {
        foreach (uint bits in MemoryMarshal.Cast<T, uint>(new ReadOnlySpan<T>(in value)))
            hash = Painter.Mix(hash, bits);
    }

    readonly record struct Inherited(Matrix4x4 Place, Ramp Ramp, bool IsStill, bool IsBackdrop);
}

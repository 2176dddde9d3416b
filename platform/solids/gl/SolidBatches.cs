/*
 * Collects solids under a key of shading, mesh and decal texture, so that one mesh call serves all
 * that share a key. Add files each solid, and Draw empties the lists again, so every step is
 * gathered anew. A key's place is settled when its first solid arrives.
 */
using System.Runtime.InteropServices;

namespace Tavo.Platform;

/// <summary>Gathers the solids of one step of a picture, then draws them with one call for each mesh, shader and texture.</summary>
sealed class SolidBatches(SolidShaders shaders)
{
    readonly Dictionary<Key, List<GlSolid>> gathered = [];
    readonly List<Key> order = [];
    readonly Stack<List<GlSolid>> spare = [];

    public void Add(Shading shading, GlMesh mesh, uint decals, in GlSolid solid)
    {
        var key = new Key(shading, mesh, decals);
        ref var batch = ref CollectionsMarshal.GetValueRefOrAddDefault(gathered, key, out _);
        if (batch == null)
        {
            batch = spare.TryPop(out var empty) ? empty : [];
            // Lower shadings go first, and equal ones keep their order of arrival: 128 added to
            // 32, 128, 256 lands third.
            int place = order.Count;
            while (place > 0 && order[place - 1].Shading > shading)
                place--;
            order.Insert(place, key);
        }
        batch.Add(solid);
    }

    public void Draw(in SolidLighting lighting, GlStore store)
    {
        Shading? inUse = null;
        foreach (var key in order)
        {
            if (key.Shading != inUse)
                shaders.Use((inUse = key.Shading).Value, lighting);
            if (key.Decals != 0)
                store.Bind(key.Decals);
            var batch = gathered[key];
            key.Mesh.Draw(CollectionsMarshal.AsSpan(batch));
            // The emptied list keeps its room for a later key.
            batch.Clear();
            spare.Push(batch);
        }
        order.Clear();
        gathered.Clear();
    }

    readonly record struct Key(Shading Shading, GlMesh Mesh, uint Decals);
}

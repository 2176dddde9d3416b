namespace Tavo.Platform;

/// <summary>A node that answers a touch now, with a screen point at which the touch reaches it.</summary>
public readonly record struct Tappable(Node Node, Vector2 Point)
{
    public bool LeavesGame => IsMarked(Node, node => node.LeavesGame);

    public bool RestartsGame => IsMarked(Node, node => node.RestartsGame);

    static bool IsMarked(Node? node, Func<Node, bool> mark) => node != null && (mark(node) || IsMarked(node.Parent, mark));
}

/// <summary>What a finger would meet. Points are design units from the lower left of the screen.</summary>
public static class HitTest
{
    const Gestures Touches = Gestures.Press | Gestures.Click | Gestures.Drag;

    // The middle first; the rim finds the strip that a card in a fan still shows.
    static readonly float[] Probes = [.5f, .25f, .75f, .08f, .92f];

    /// <summary>The topmost node that catches a touch at the point.</summary>
    public static Node? At(Vector2 point)
    {
        if (!new Rect(Screen.Size).Contains(point))
            return null;

        var design = Screen.ToDesign(point);
        for (int index = Screen.Canvases.Count - 1; index >= 0; index--)
        {
            var canvas = Screen.Canvases[index];
            if (canvas.IsActiveInScene && Within(canvas, design / canvas.Zoom) is { } hit)
                return hit;
        }
        return null;
    }

    /// <summary>All that would answer a press, click or drag right now and is not covered, from the bottom to the top.</summary>
    public static IReadOnlyList<Tappable> Tappable()
    {
        List<Tappable> found = [];
        foreach (var node in Reachable())
        {
            if ((node.AllGestures & Touches) != 0 && node is not Widget { Interactable: false } && FindPointOn(node) is { } point)
                found.Add(new(node, point));
        }
        return found;
    }

    /// <summary>A point at which a touch reaches the node; none when it is covered, clipped away or takes no gesture.</summary>
    public static Vector2? FindPointOn(Node node) => Probe(node, hit => Finger.Nearest(hit, Touches) == node);

    internal static bool IsUncovered(Node node) => Probe(node, hit => hit.IsWithin(node)) != null;

    /// <summary>The nodes that touches do not pass through, in drawing order.</summary>
    internal static List<Node> Reachable()
    {
        List<Node> found = [];
        foreach (var canvas in Screen.Canvases)
            Gather(canvas);
        return found;

        void Gather(Node node)
        {
            if (!node.IsActiveInScene || node.LetsTouchesThrough)
                return;

            found.Add(node);
            foreach (var child in node.children.Where(child => child is not (Canvas or Node3)))
                Gather(child);
        }
    }

    static Vector2? Probe(Node node, Func<Node, bool> counts)
    {
        foreach (float y in Probes)
        {
            foreach (float x in Probes)
            {
                var point = Screen.FromDesign(node.LocalToDesign(node.LocalBounds.Min + node.Size * new Vector2(x, y)));
                if (At(point) is { } hit && counts(hit))
                    return point;
            }
        }

        // A group without an area of its own is touched through its children.
        if (node.CatchesTouches && node.Size != Vector2.Zero)
            return null;
        return node.children
            .Where(child => child.Active)
            .Select(child => Probe(child, counts))
            .FirstOrDefault(point => point != null);
    }

    static Node? Within(Node node, Vector2 point)
    {
        if (node.LetsTouchesThrough)
            return null;

        if (!node.ClipsChildren || node.LocalBounds.Contains(point))
        {
            for (int index = node.children.Count - 1; index >= 0; index--)
            {
                var child = node.children[index];
                if (!child.Active || child is Canvas or Node3 || (child.children.Count == 0 && !child.CatchesTouches))
                    continue;
                if (!Matrix3x2.Invert(child.LocalMatrix, out var inverse))
                    continue;
                if (Within(child, Vector2.Transform(point, inverse)) is { } hit)
                    return hit;
            }
        }
        return node.CatchesTouches && node.IsHitAt(point) ? node : null;
    }
}

/*
 * Stacks its items downwards: Layout calls Measure for the block's size, then PlaceItems to put
 * each item inside the justified block.
 */
namespace Tavo.Platform;

/// <summary>Its children one below the other, from the top.</summary>
public class Column(string? name = null) : Layout(name)
{
    public float Gap { get; set; }

    /// <summary>
    /// Feeds the state that Layout compares, so a new gap leads to a new arrangement.
    /// </summary>
    private protected override int Settings => Gap.GetHashCode();

    private protected override Vector2 Measure(List<Node> nodes)
    {
        // Three children have two gaps; the Max keeps an empty column at 0.
        var size = new Vector2(0, Gap * Math.Max(0, nodes.Count - 1));
        foreach (var node in nodes)
            size = new(MathF.Max(size.X, node.Size.X), size.Y + node.Size.Y);
        return size;
    }

    private protected override void PlaceItems(List<Node> nodes, Rect block)
    {
        float y = block.Y;
        foreach (var node in nodes)
        {
            Put(node, Justified(node.Size, block with { Y = y, Height = node.Size.Y }));
            y += node.Size.Y + Gap;
        }
    }
}

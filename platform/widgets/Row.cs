/*
 * Puts children in one horizontal line: Measure adds up widths and gaps and takes the greatest
 * height, and PlaceItems walks its list with a running left edge.
 */
namespace Tavo.Platform;

/// <summary>Its children side by side, from the left.</summary>
public class Row(string? name = null) : Layout(name)
{
    public float Gap { get; set; }

    private protected override int Settings => Gap.GetHashCode();

    private protected override Vector2 Measure(List<Node> nodes)
    {
        // Three nodes have two gaps; without the Max an empty row would measure minus one gap.
        var size = new Vector2(Gap * Math.Max(0, nodes.Count - 1), 0);
        foreach (var node in nodes)
            size = new(size.X + node.Size.X, MathF.Max(size.Y, node.Size.Y));
        return size;
    }

    private protected override void PlaceItems(List<Node> nodes, Rect block)
    {
        float x = block.X;
        foreach (var node in nodes)
        {
            Put(node, Justified(node.Size, block with { X = x, Width = node.Size.X }));
            x += node.Size.X + Gap;
        }
    }
}

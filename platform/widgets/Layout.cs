namespace Tavo.Platform;

/// <summary>Along one axis: start is the left or the top.</summary>
public enum Justify { Start, Middle, End }

public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public Insets(float across, float down) : this(across, down, across, down) { }

    public Vector2 Total => new(Left + Right, Top + Bottom);

    public static implicit operator Insets(float all) => new(all, all);
}

public partial class Node
{
    /// <summary>A row, column or grid leaves this child where it is and keeps no room for it.</summary>
    public bool IgnoresLayout { get; set; }
}

/// <summary>
/// Places its active children by their sizes. It does so late in any frame in which they or its settings changed, and
/// leaves them alone otherwise, so they can be animated.
/// </summary>
public abstract class Layout(string? name) : Node(name)
{
    readonly List<Node> items = [];
    int? arrangedState;

    public Insets Padding { get; set; }

    public Justify Horizontally { get; set; } = Justify.Middle;

    public Justify Vertically { get; set; } = Justify.Middle;

    /// <summary>Makes it as wide as its children need. A width left at 0 always fits.</summary>
    public bool FitsWidth { get; set; }

    public bool FitsHeight { get; set; }

    /// <summary>Places the children now, for code that reads their positions in the same frame.</summary>
    public void Arrange()
    {
        items.Clear();
        foreach (var child in children)
        {
            if (!child.Active)
                continue;

            (child as Layout)?.Arrange();
            if (!child.IgnoresLayout && !child.FillsParent)
                items.Add(child);
        }

        if (State() == arrangedState)
            return;

        FitsWidth |= Size.X == 0;
        FitsHeight |= Size.Y == 0;
        var needed = Measure(items);
        Size = new(FitsWidth ? needed.X + Padding.Total.X : Size.X, FitsHeight ? needed.Y + Padding.Total.Y : Size.Y);
        var room = new Rect(Padding.Left, Padding.Top, Size.X - Padding.Total.X, Size.Y - Padding.Total.Y);
        PlaceItems(items, Justified(needed, room));
        arrangedState = State();
    }

    protected override void OnStarted() => Arrange();

    protected override void OnLateFrame()
    {
        if (Parent is not Layout)
            Arrange();
    }

    private protected abstract int Settings { get; }

    private protected abstract Vector2 Measure(List<Node> nodes);

    /// <summary>The block is as large as measured, counted from the upper left with y down.</summary>
    private protected abstract void PlaceItems(List<Node> nodes, Rect block);

    private protected Rect Justified(Vector2 size, Rect room) => new(
        room.X + (room.Width - size.X) * (int)Horizontally / 2,
        room.Y + (room.Height - size.Y) * (int)Vertically / 2,
        size.X,
        size.Y);

    private protected static void Put(Node node, Rect box) =>
        node.Place = Place.At(box.X + node.Pivot.X * box.Width, box.Bottom - node.Pivot.Y * box.Height);

    int State()
    {
        var state = new HashCode();
        state.Add(HashCode.Combine(Size, Padding, (int)Horizontally, (int)Vertically, FitsWidth, FitsHeight, Settings));
        foreach (var item in items)
            state.Add(HashCode.Combine(item, item.Size, item.Pivot));
        return state.ToHashCode();
    }
}

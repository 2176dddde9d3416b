namespace Tavo.Platform;

public enum VerticalAlign { Top, Middle, Bottom }

/// <summary>
/// Shows text. Without a size it is as large as its text; with only a width, as high as its lines.
/// Text that outgrows a given size is made smaller, and at last cut short.
/// </summary>
public class Label(string text, TextStyle style, string? name = null) : Node(name), IWorded
{
    TextBlock? block;
    Recipe laidOut;
    bool changesColour;

    public Label(string text = "") : this(text, TextStyle.Plain(26)) { }

    public string Text { get; set; } = text;

    public TextStyle Style { get; set; } = style;

    public Colour Colour
    {
        get => Style.Colour;
        set
        {
            changesColour |= block != null && value != Colour;
            Style = Style with { Colour = value };
        }
    }

    /// <summary>Within the label's width. One without a width stands on its <see cref="Node.Pivot"/> like any node.</summary>
    public TextAlign Align { get; set; } = TextAlign.Centre;

    public VerticalAlign VerticalAlign { get; set; } = VerticalAlign.Middle;

    /// <summary>Breaks lines at the label's width.</summary>
    public bool Wrap { get; set; }

    /// <summary>Reads the tags b, size and color. Never for what a player typed.</summary>
    public bool Rich { get; set; }

    /// <summary>The share of its size down to which text shrinks before it is cut; 1 never shrinks.</summary>
    public float SmallestShare { get; set; } = .6f;

    /// <summary>The text as it is laid out now.</summary>
    public TextBlock Block
    {
        get
        {
            var room = ImposedSize ?? GivenSize ?? default;
            var style = IsTinted ? Style with { Colour = Colour.White } : Style;
            var recipe = new Recipe(Text ?? "", style, new Vector2(Bound(room.X), Bound(room.Y)), Align, Wrap, Rich, SmallestShare);
            if (block != null && recipe == laidOut)
                return block;
            block?.Release();
            laidOut = recipe;
            return block = TextBlock.Fit(recipe.Text, style, recipe.Room, Align, Wrap, Rich, SmallestShare);
        }
    }

    /// <summary>Text that changes its colour is made once, in white, and tinted as it is drawn.</summary>
    bool IsTinted => changesColour && !Rich && Style.Fill == null;

    /// <summary>Whether the label's own font has every letter of a text, without borrowing from the system's.</summary>
    public bool HasLettersFor(string letters) => letters.EnumerateRunes().All(letter => FontStore.Own(Style.Weight).Has(letter.Value));

    bool IWorded.Reads(string text) => Text == text;

    protected override void Draw(Painter painter)
    {
        var text = Block;
        var corner = (Size - text.Size) * new Vector2(TextBlock.Share(Align), (int)VerticalAlign / 2f);
        if (!IsTinted)
        {
            painter.Draw(text, corner);
            return;
        }

        painter.Fade(Colour.A);
        painter.Draw(text, corner, TextLayers.Drop | TextLayers.Outline);
        painter.Tint(Colour.WithAlpha(1));
        painter.Draw(text, corner, TextLayers.Fill);
    }

    private protected override Vector2 Measure(Vector2? given)
    {
        var size = given ?? default;
        if (size is { X: > 0, Y: > 0 })
            return size;
        var needed = Block.Size;
        return new Vector2(size.X > 0 ? size.X : needed.X, size.Y > 0 ? size.Y : needed.Y);
    }

    private protected override void Unregister() => block?.Release();

    static float Bound(float length) => length > 0 ? length : float.PositiveInfinity;

    readonly record struct Recipe(string Text, TextStyle Style, Vector2 Room, TextAlign Align, bool Wrap, bool Rich, float Smallest);
}

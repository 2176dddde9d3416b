namespace Tavo.Platform;

public enum FontWeight { Regular, SemiBold, Bold, ExtraBold }

public enum TextAlign { Left, Centre, Right }

/// <summary>How text looks. Start from a preset and change it with <c>with</c>. Widths and distances are shares of the size.</summary>
public readonly record struct TextStyle(float Size, Colour Colour, FontWeight Weight = FontWeight.Bold)
{
    /// <summary>How far the middle of the capitals lies above the baseline.</summary>
    internal const float CapitalsMiddle = .357f;

    internal const float SmallLettersMiddle = .25f;

    static readonly Brush TitleFill = Brush.Vertical(Colour.White, Colour.Hex(0xFFF3B8), Colour.Hex(0xFFD03A));

    public Colour Outline { get; init; }

    /// <summary>On each side of a stroke.</summary>
    public float OutlineWidth { get; init; }

    /// <summary>How far below the text its shadow lies; 0 for none.</summary>
    public float Drop { get; init; }

    /// <summary>The shadow's colour where there is no outline to give it.</summary>
    public Colour DropColour { get; init; } = Palette.TextDrop;

    /// <summary>A stroke in the fill itself, which rounds the corners.</summary>
    public float Puff { get; init; }

    /// <summary>A gradient over the height of the capitals, in place of the colour.</summary>
    public Brush? Fill { get; init; }

    /// <summary>Extra room after each letter.</summary>
    public float Spacing { get; init; }

    public float LineHeight { get; init; } = 1.35f;

    /// <summary>White with a drop: text on the night.</summary>
    public static TextStyle Plain(float size, FontWeight weight = FontWeight.Bold) => new(size, Palette.Text, weight) { Drop = .08f };

    /// <summary>The quieter second line on the night.</summary>
    public static TextStyle Second(float size, FontWeight weight = FontWeight.SemiBold) => new(size, Palette.SecondText, weight);

    /// <summary>A live number on the night.</summary>
    public static TextStyle Number(float size) => Plain(size, FontWeight.ExtraBold) with { Colour = Palette.LiveNumber };

    public static TextStyle OnCream(float size, FontWeight weight = FontWeight.Bold) => new(size, Palette.TextOnCream, weight);

    public static TextStyle SecondOnCream(float size) => new(size, Palette.SecondTextOnCream, FontWeight.SemiBold);

    /// <summary>A caption on cream.</summary>
    public static TextStyle Caption(float size) => new(size, Palette.Caption);

    public static TextStyle OnGold(float size) => new(size, Palette.TextOnGold, FontWeight.ExtraBold);

    /// <summary>White in the contour of the toy it stands on: buttons, titles, tile names.</summary>
    public static TextStyle Outlined(float size, Ramp ramp) => Outlined(size, ramp.Deep);

    public static TextStyle Outlined(float size, Colour outline) =>
        new(size, Palette.Text, FontWeight.ExtraBold) { Outline = outline, OutlineWidth = .09f, Drop = .06f, Puff = .02f };

    /// <summary>Round and golden: game titles and wins.</summary>
    public static TextStyle Lettered(float size, Ramp ramp) => Lettered(size, ramp.Deep);

    public static TextStyle Lettered(float size, Colour outline) => Outlined(size, outline) with { Puff = .04f, Fill = TitleFill };
}

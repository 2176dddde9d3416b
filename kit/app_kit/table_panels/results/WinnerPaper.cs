namespace Tavo.Kit;

/// <summary>The panel of a win: paper under a garland, above it the crowned portrait in its wreath, light and lettering.</summary>
public sealed class WinnerPaper : Node
{
    public const string YouWin = "You win!";

    /// <param name="size">Of the paper; all else stands above it.</param>
    /// <param name="radius">Of the portrait.</param>
    public WinnerPaper(Vector2 size, float radius = 92)
    {
        Size = size;
        float outer = radius + 8;
        var middle = Place.Top.Up(1.52f * radius - 72);

        Light = Add(new WinnerLight(2.2f * radius + 150) { Place = middle });
        Add(new Paper { FillsParent = true });
        Add(new Garland(size.X - 32, 4) { Sag = 30, FlowerRadius = 10.5f, Place = Place.Top.Down(12) });
        Add(new Wreath(outer * 1.18f) { Place = middle });
        Portrait = Add(new Portrait(null, 2 * outer) { Place = middle });
        Add(new Picture(Signs.Crown) { Size = new(radius * 1.3f), Rotation = 4, Place = middle.Up(radius * 1.14f) });
        Title = Add(new Lettering(YouWin, Ramp.Red, 92) { DropsIn = true, Place = middle.Up(2.3f * radius + 14) });
    }

    public WinnerLight Light { get; }

    public Portrait Portrait { get; }

    public Lettering Title { get; }
}

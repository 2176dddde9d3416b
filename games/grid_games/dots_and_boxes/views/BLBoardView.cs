namespace BoxLine;

/// <summary>The layers of the board. Each stands in its middle, so that all share their positions.</summary>
sealed class BLBoardView : Node
{
    /// <summary>The wooden frame round the floor, with its lip.</summary>
    const float Frame = 26;

    /// <summary>A pulse starts just outside its dot.</summary>
    const float PulseShare = 1.3f;

    public readonly BLFloor GridBG = new();
    public readonly Node BoxParent = new("Boxes"), LineParent = new("Lines"), DotParent = new("Dots");
    public readonly BLLine LineIndicator = new() { Active = false };
    public readonly BLArrows Arrow = new() { Scale = new(.9f), Active = false };

    /// <summary>Rings round the free neighbours of a pressed dot, by direction.</summary>
    public readonly Node FadingDot = new("Neighbours") { Active = false, Children = [.. Directions.All.Select(_ => Pulse())] };

    /// <summary>Rings round the ends of the newest line.</summary>
    public readonly Picture[] FadingDots = [Pulse(), Pulse()];

    public BLBoardView() => Children = [GridBG, BoxParent, LineIndicator, LineParent, Arrow, FadingDot, .. FadingDots, DotParent];

    public void Fit(Vector2 floor, float cell, Vector2 dot)
    {
        Size = floor + new Vector2(2 * Frame);
        GridBG.Sprite = BLArt.Floor(floor);
        Arrow.Size = new(2 * cell);
        foreach (var pulse in FadingDot.Children.Concat(FadingDots))
            pulse.Size = dot * PulseShare;
    }

    static Picture Pulse() => new(BLArt.Pulse) { Tint = Ramp.Green.Base, Opacity = 0 };
}

namespace Tavo.Platform;

/// <summary>The way in which a partly filled picture grows.</summary>
public enum FillDirection { Right, Left, Up, Down, Clockwise, Anticlockwise }

/// <summary>Shows a sprite, at the sprite's size unless given another. Without a sprite it shows nothing.</summary>
public class Picture(Sprite? sprite = null, string? name = null) : Node(name)
{
    public Sprite? Sprite { get; set; } = sprite;

    /// <summary>Multiplies the sprite's colours; children are left as they are.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>A tint that blends between the corners. Each new value makes a new picture: not for tweens.</summary>
    public CornerColours? Corners { get; set; }

    /// <summary>The share that shows, from 0 to 1. Round fills start at the top.</summary>
    public float Fill { get; set; } = 1;

    public FillDirection FillDirection { get; set; }

    /// <summary>Fits the sprite into the rectangle instead of stretching it.</summary>
    public bool KeepsAspect { get; set; } = true;

    /// <summary>Swaps left and right.</summary>
    public bool Mirrored { get; set; }

    /// <summary>Nine-slice: corners of this width and height keep their size while the rest stretches.</summary>
    public Vector2? Border { get; set; }

    /// <summary>Repeats the sprite at this size.</summary>
    public Vector2? TileSize { get; set; }

    /// <summary>Shifts the tiles, y up.</summary>
    public Vector2 TileOffset { get; set; }

    protected override void Draw(Painter painter)
    {
        if (Sprite == null || Fill <= 0)
            return;

        var area = Area;
        painter.Tint(Tint);
        if (Fill < 1)
            ClipToFill(painter, area);
        if (Mirrored)
            painter.Transform(Matrix3x2.CreateScale(-1, 1, area.Centre));

        var sprite = Border is { } border ? Sprite.Sliced(area.Size, border) : Sprite;
        if (Corners is { } corners)
            sprite = sprite.Shaded(corners);
        if (TileSize is { } tile)
            painter.Tile(sprite, area, tile, TileOffset with { Y = -TileOffset.Y });
        else
            painter.Draw(sprite, KeepsAspect ? sprite.FitInto(area) : area);
    }

    private protected override Vector2 Measure(Vector2? given) => given ?? Sprite?.Size ?? default;

    void ClipToFill(Painter painter, Rect area)
    {
        var (width, height) = (area.Width * Fill, area.Height * Fill);
        if (FillDirection is FillDirection.Clockwise or FillDirection.Anticlockwise)
        {
            painter.ClipSector(area.Centre, area.Size.Length(), 0, Fill * (FillDirection == FillDirection.Clockwise ? 360 : -360));
            return;
        }
        painter.Clip(FillDirection switch
        {
            FillDirection.Right => area with { Width = width },
            FillDirection.Left => area with { X = area.Width - width, Width = width },
            FillDirection.Down => area with { Height = height },
            _ => area with { Y = area.Height - height, Height = height },
        });
    }
}

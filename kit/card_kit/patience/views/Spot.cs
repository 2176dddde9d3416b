namespace VELTO_KIT.Patience;

/// <summary>Where the middle of a card lies on the table, and how wide the card is there.</summary>
public readonly record struct Spot(Vector2 Position, float Width)
{
    public const float HeightPerWidth = 1.4f;

    public Vector2 Size => new(Width, Width * HeightPerWidth);

    public Vector2 Scale => CardVisual.ScaleFor(Width);

    public Spot Moved(float right, float up) => this with { Position = Position + new Vector2(right, up) };
}

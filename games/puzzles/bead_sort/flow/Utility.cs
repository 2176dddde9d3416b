namespace BeadSort;

static class Utility
{
    public static Ramp GetColorFromBeadType(BeadType type) => type switch
    {
        BeadType.green => Ramp.Green,
        BeadType.blue => Ramp.Blue,
        BeadType.cyan => Ramp.Teal,
        BeadType.white => Ramp.White,
        BeadType.yellow => Ramp.Gold,
        BeadType.purple => Ramp.Purple,
        BeadType.black => Ramp.Ink,
        _ => Ramp.Red,
    };

    public static Ramp GetHighlightedColorFromBeadType(BeadType type) => type switch
    {
        BeadType.red => Ramp.Slate,
        BeadType.green => Ramp.Gold,
        BeadType.blue => Ramp.Purple,
        BeadType.cyan => Ramp.Blue,
        BeadType.white => Ramp.Ink,
        BeadType.purple => Ramp.Teal,
        BeadType.black => Ramp.White,
        _ => Ramp.Red,
    };

    public static void ClearChildren(Node? parent) => parent?.DestroyChildren();

    /// <summary>Any point of a square round the origin.</summary>
    public static Vector2 Scatter(float reach) => new(Chance.Range(-reach, reach), Chance.Range(-reach, reach));
}

static class Tags
{
    public const string Bead = "Bead", BeadHolder = "BeadHolder", Ground = "Ground", OutSide = "OutSide";
    public const string Sucker = "Sucker", SuckerInside = "SuckerInside", BeadInternalBarrier = "BeadInternalBarrier";
}

/// <summary>Free beads are on <see cref="Bubble"/>, held ones on <see cref="ball"/>, where they meet only each other and the head.</summary>
static class Layers
{
    public const int Board = 0, Bubble = 1, ball = 2, Bulb = 3, Barrier = 4;
}

namespace ParkMaster;

/// <summary>The pieces that this game's models are put together from. One without a ramp takes the car's colour.</summary>
static class Toy
{
    public static Solid Block(float x, float y, float z, float rounding = .06f, Ramp? ramp = null, Vector2? taper = null) =>
        new(Mesh3.Box(x, y, z, rounding, taper), ramp);

    public static Solid Drum(float radius, float height, float bevel, Ramp ramp) => new(Mesh3.Cylinder(radius, height, bevel), ramp);

    public static Solid Ball(float radius, Ramp ramp) => new(Mesh3.Ball(radius), ramp);

    /// <summary>A rod from left to right.</summary>
    public static Solid Bar(float radius, float length, Ramp ramp) => new Solid(Mesh3.Capsule(radius, length), ramp).TurnedZ(90);

    public static Solid Glossy(this Solid solid, float gloss = .8f) => solid with { Gloss = gloss };

    public static Solid Lined(this Solid solid, float contour) => solid with { Contour = contour };

    /// <summary>A small part that needs neither contour nor shadow of its own.</summary>
    public static Solid Inlaid(this Solid solid) => solid with { Contour = 0, Casts = false };

    public static Solid Marked(this Solid solid, Sprite mark, float size) => solid with { Decal = mark, DecalSize = new(size) };

    /// <summary>One to the left and one to the right.</summary>
    public static Solid[] Pair(this Solid solid, float x, float y, float z) => [solid.Moved(-x, y, z), solid.Moved(x, y, z)];
}

namespace Huntsman2D;

enum PropLook { Wall, Crate, Fountain, Stall, Plant, Rug, BlueRug, Inlay }

/// <summary>A kind of obstacle or decoration, with its usual size in world units.</summary>
sealed record Prop(PropLook Look, Vector2 Size)
{
    public Shape2 ShapeAt(Vector2 place, Vector2 size, float degrees = 0) => Look == PropLook.Fountain
        ? new Circle2(size.X / 2) { Position = place }
        : new Box2(size) { Position = place, Rotation = degrees };
}

/// <summary>How a guard of one colour moves and sees. Pairs are the least and the most, in units a second.</summary>
sealed record GuardKind(
    Vector2 MarchSpeed, Vector2 AlertSpeed, float MarchTurn, float AlertTurn, float ViewRadius, float ViewAngle, int Coins);

/// <summary>How fast the player walks and his shurikens fly, in units a second.</summary>
sealed record PlayerKind(float MoveSpeed, float StarSpeed);

/// <summary>All that levels are built from. Levels and saved layouts name these by their index.</summary>
static class PropsData
{
    /// <summary>
    /// He outruns any guard, but not a guard's aim: a charge from the front costs a hit or two, one from behind none.
    /// His stars are faster than he is, or he would overtake them.
    /// </summary>
    public static readonly PlayerKind playerPrefab = new(MoveSpeed: 4.5f, StarSpeed: 8);

    public static readonly GuardKind[] enemyPrefabs =
    [
        new(new(.8f, 1.1f), new(1.9f, 2.3f), MarchTurn: 130, AlertTurn: 360, ViewRadius: 3.5f, ViewAngle: 45, Coins: 10),
        new(new(1, 1.3f), new(2.2f, 2.7f), MarchTurn: 150, AlertTurn: 420, ViewRadius: 3.9f, ViewAngle: 52, Coins: 20),
        new(new(1.2f, 1.5f), new(2.6f, 3.1f), MarchTurn: 170, AlertTurn: 480, ViewRadius: 4.3f, ViewAngle: 58, Coins: 30),
    ];

    public static readonly Prop[] obstacle_SmallPrefabs =
    [
        new(PropLook.Wall, new(1.5f, .5f)),
        new(PropLook.Wall, new(.5f, 1.5f)),
        new(PropLook.Crate, new(.9f)),
        new(PropLook.Fountain, new(1.4f)),
    ];

    public static readonly Prop[] obstacle_BigPrefabs =
    [
        new(PropLook.Fountain, new(1.7f)),
        new(PropLook.Stall, new(2, 1.5f)),
        new(PropLook.Wall, new(3.5f, .5f)),
    ];

    public static readonly Prop[] decorativeItems =
    [
        new(PropLook.Plant, new(.72f)),
        new(PropLook.Rug, new(1.53f, 1.19f)),
        new(PropLook.BlueRug, new(1.53f, 1.19f)),
        new(PropLook.Inlay, new(1.56f)),
    ];

    /// <summary>Paving: peacock, slate blue, jade, dusk.</summary>
    public static readonly Colour[] groundSprites =
        [Colour.Hex(0x5FB4B8), Colour.Hex(0x6FA3D2), Colour.Hex(0x66B59A), Colour.Hex(0x8F92CB)];
}

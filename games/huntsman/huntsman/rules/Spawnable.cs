/*
 * Describes the points of a generated level, with positions held as plain x and y; the conversion
 * below takes a Vector2 in, and Point gives one back.
 */
namespace Huntsman2D;

enum SpawnType { OBSTACLE, ENEMY, PLAYER, OBSTACLE_BIG }

/// <summary>One point of a generated layout.</summary>
sealed class Spawnable
{
    public SpawnType Type;
    public float Radius;
    public Vector2Serializable Position;

    public Vector2 Point => new(Position.x, Position.y);
}

record struct Vector2Serializable(float x, float y)
{
    public static implicit operator Vector2Serializable(Vector2 point) => new(point.X, point.Y);
}

readonly record struct RadiusData(float NormalRadius);

namespace Tavo.Platform;

/// <summary>A half line; <paramref name="Way"/> has length 1.</summary>
public readonly record struct Ray3(Vector3 From, Vector3 Way)
{
    public Vector3 At(float distance) => From + Way * distance;

    /// <summary>Where it crosses the level plane at a height; none if it never does.</summary>
    public Vector3? AtHeight(float y) => (y - From.Y) / Way.Y is >= 0 and < float.PositiveInfinity and var distance
        ? At(distance) with { Y = y }
        : null;
}

/// <summary>Space counts x to the right, y up and z away from the viewer. Angles are degrees, clockwise seen from the axis's tip.</summary>
public static class Maths3
{
    const float Nothing = 1e-5f;

    /// <summary>Of length 1; what has no length stays zero.</summary>
    public static Vector3 Normalised(this Vector3 vector) => vector.Length() is > Nothing and var length ? vector / length : default;

    public static Vector3 Turned(this Vector3 vector, Quaternion turn) => Vector3.Transform(vector, turn);

    /// <summary>The point seen from above: x and z.</summary>
    public static Vector2 OnGround(this Vector3 point) => new(point.X, point.Z);

    public static Vector3 AtHeight(this Vector2 onGround, float y) => new(onGround.X, y, onGround.Y);

    /// <summary>From 0 to 180; 0 when either has no length.</summary>
    public static float Angle(Vector3 one, Vector3 other)
    {
        (one, other) = (one.Normalised(), other.Normalised());
        return one == default || other == default ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(one, other), -1, 1)));
    }

    public static Quaternion Turn(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(degrees));

    /// <summary>About z first, then x, then y.</summary>
    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(y), float.DegreesToRadians(x), float.DegreesToRadians(z));

    /// <summary>The upright turn that points z along a direction.</summary>
    public static Quaternion Facing(Vector3 way) =>
        Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), -MathF.Atan2(way.Y, way.OnGround().Length()), 0);

    /// <summary>The part of a turn that goes round the upright axis: 0 faces away from the viewer, 90 to the right.</summary>
    public static float Heading(this Quaternion turn)
    {
        var ahead = Vector3.UnitZ.Turned(turn);
        return float.RadiansToDegrees(MathF.Atan2(ahead.X, ahead.Z));
    }

    /// <summary>How long a matrix makes each axis.</summary>
    internal static Vector3 Stretch(this in Matrix4x4 matrix) =>
        new(matrix.X.AsVector3().Length(), matrix.Y.AsVector3().Length(), matrix.Z.AsVector3().Length());

    internal static float Largest(this Vector3 vector) => Math.Max(vector.X, Math.Max(vector.Y, vector.Z));
}

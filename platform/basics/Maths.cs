namespace Tavo.Platform;

public static class Maths
{
    /// <summary>The angle from the x axis towards the y axis, from -180 to 180.</summary>
    public static float Degrees(this Vector2 way) => float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));

    /// <summary>Comes nearer to <paramref name="target"/> by <paramref name="step"/>, and never passes it.</summary>
    public static float Towards(this float value, float target, float step) => value + Math.Clamp(target - value, -step, step);
}

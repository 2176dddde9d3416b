namespace Spider;

/// <summary>The wavy flight of a finished run.</summary>
public static class SinTween
{
    const float Swings = 5 * MathF.PI;

    public static Tween DOSinTween(Node node, Vector2 target, float duration, float amplitude)
    {
        var begin = node.Position;
        return node.Animate(duration, share => node.Position = share < 1 ? GetSinMove(begin, target, share, amplitude) : target);
    }

    /// <summary>Crosses the straight way five times, <paramref name="amplitude"/> to each side.</summary>
    public static Vector2 GetSinMove(Vector2 from, Vector2 to, float share, float amplitude)
    {
        var way = to - from;
        var across = way == Vector2.Zero ? way : new Vector2(-way.Y, way.X) / way.Length();
        return from + way * share + across * MathF.Sin(Swings * share) * amplitude;
    }
}

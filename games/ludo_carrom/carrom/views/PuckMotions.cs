namespace CARROM;

static class PuckMotions
{
    const float SinkSeconds = .12f;

    /// <summary>Slides to the middle of a hole and pales in its dark.</summary>
    public static void Sink(this Node puck, Vector2 hole)
    {
        puck.MoveTo(hole, SinkSeconds);
        puck.ScaleTo(.9f, SinkSeconds);
        puck.FadeTo(.5f, SinkSeconds);
    }
}

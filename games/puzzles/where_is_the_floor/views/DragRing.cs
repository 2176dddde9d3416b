/*
 * Draws a ring at the drag's anchor, a knob at the pull and a line between them. OnLateFrame works
 * out both points and the fade, and Draw only paints what it left.
 */
namespace Where_is_the_floor;

/// <summary>Shows where the drag began and how far it is pulled; a mouse, unlike a thumb, has no feeling for that.</summary>
sealed class DragRing(floor_SphereMovement ball, SolidView view) : Node
{
    const float FadeSeconds = .15f;

    static readonly Sprite Anchored = Sprite.Drawn(new Vector2(72), painter =>
    {
        painter.Circle(36, 36, 33, Colour.White.WithAlpha(.12f));
        painter.Ring(36, 36, 33, Colour.White.WithAlpha(.55f), 4);
    });

    static readonly Sprite Knob = Sprite.Drawn(new Vector2(44), painter => painter.Fill(Shape.Flower(22, 22, 22, 8, .2f), Colour.White.WithAlpha(.7f)));

    Vector2 from, to;
    float shown;

    protected override void OnLateFrame()
    {
        // Rises or falls by the frame's share of the fade: a frame of .03 seconds changes it by
        // .2.
        shown = Math.Clamp(shown + (ball.isDragging ? 1 : -1) * Clock.Delta / FadeSeconds, 0, 1);
        // The points stay as they were, so the picture fades out where the drag ended.
        if (!ball.isDragging)
            return;
        var anchor = ball.ChildOfMainCamera.WorldPosition;
        // Measured as in the ball's OnPhysicsStep. The knob stops where more pull adds no speed: a
        // pull of 4.5 with a maximum of 3 shows it at 3.
        var swipe = view.Camera.FromScreen(Pointer.Position, ball.ExtraForwardVector.Z) - anchor;
        (from, to) = (view.PointOf(anchor), view.PointOf(anchor + swipe.Normalised() * Math.Min(swipe.Length(), ball.SwipeMaxDistance)));
    }

    protected override void Draw(Painter painter)
    {
        if (shown <= 0)
            return;
        painter.Fade(shown);
        // Drawn first, so that the ring and the knob lie over its ends.
        painter.Line(from, to, Colour.White.WithAlpha(.3f), 6);
        painter.Draw(Anchored, from, 72);
        painter.Draw(Knob, to, 44);
    }
}

/*
 * Shows the route of a level as a dashed trail with a hand that runs along it in an endless loop.
 * The constructor builds the parts, Trace gives them a route, and disabling the node stops the
 * hand.
 */
using Tavo.Kit;

namespace ParkMaster;

/// <summary>The first level's lesson: a line of words, and a hand that traces the route.</summary>
sealed class Lesson : Node
{
    const float TraceSeconds = 1.6f, RestSeconds = .6f, CarReach = 110;

    readonly LineNode trail = new() { Brush = Colour.White.WithAlpha(.6f), Width = 10, Dash = .1f, Gap = 24 };
    readonly Node finger = new("Finger")
    {
        Children =
        [
            new Drawing(PaintTouch) { Size = new(64), Cached = true },
            new PointingHand(104),
        ],
    };

    public Lesson()
    {
        FillsParent = true;
        Children = [trail, finger, new LessonPill("Draw from the car to its slot") { Place = Place.At(320, 1176) }];
    }

    /// <summary>
    /// Needs at least one point, as the hand starts on the first. Points are projected once and
    /// appended to the trail, so it expects one call and a camera that stays put.
    /// </summary>
    public void Trace(IReadOnlyList<Vector2> way, Camera3 camera)
    {
        Vector2[] points = [.. way.Select(point => camera.ToDesign(point.AtHeight(0)))];
        // Drops just the leading points near the car; a route that later returns there keeps its
        // points.
        trail.Points.AddRange(points.SkipWhile(point => Vector2.Distance(point, points[0]) < CarReach));
        finger.Position = points[0];
        finger.Sequence()
            .AppendPause(RestSeconds / 2)
            .Append(finger.FollowPath(points, TraceSeconds).SetEase(Ease.InOutSine))
            .AppendPause(RestSeconds / 2)
            .SetLoops(Tween.Forever);
    }

    /// <summary>
    /// The loop has no end of its own.
    /// </summary>
    protected override void OnDisabled() => finger.KillTweens();

    static void PaintTouch(Painter painter)
    {
        painter.Circle(32, 32, 30, Colour.White.WithAlpha(.3f));
        painter.Ring(32, 32, 30, Colour.White, 4);
    }
}

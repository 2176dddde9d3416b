/*
 * Builds a small world of walls, a dotted route line and a walker, then leaves all movement to the
 * Guide component. Guide shares those nodes with Build: each frame it shifts the dashes, eases the
 * camera and applies the wheel, and on a press it plans a new route.
 */
namespace Tavo.Kit.Gallery;

/// <summary>A walker finds its way round walls to where the pointer is pressed, and the camera follows. The wheel zooms.</summary>
public sealed class PathsScene : Scene
{
    static readonly Rect Ground = new(-4, -6, 8, 12);
    static readonly Rect[] Walls = [new(-4, 2, 5, .5f), new(-1, -1.5f, 5, .5f), new(-2, -4.5f, .5f, 4), new(2, 1, .5f, 3.5f)];

    protected override Node Build()
    {
        var route = new LineNode { Width = .06f, Dash = .001f, Gap = .18f };
        var walker = new Picture(Signs.ArrowRight) { Size = new(.5f) };
        var world = new World { Children = [.. Walls.Select(Wall), route, walker] };
        return new Node("Paths")
        {
            Children = [new Background(), world, new LessonPill("Tap to walk, turn the wheel to zoom") { Place = Place.At(360, 1168) }],
            Components = [new Guide(world, walker, route)],
        };
    }

    static Node Wall(Rect box) =>
        new Drawing((painter, area) => painter.Fill(area, .1f, Ramp.Wood.Light)) { Size = box.Size, Position = box.Centre };

    sealed class Guide(World world, Node walker, LineNode route) : Component
    {
        /// <summary>
        /// Built once from the static walls in cells of half a unit; a point inside any wall is
        /// blocked.
        /// </summary>
        readonly PathGrid grid = new(Ground, .5f, point => !Walls.Any(wall => wall.Contains(point)));

        protected override void OnFrame()
        {
            route.DashShift = Clock.Time * 2;
            // Covers a share of the remaining distance, about 1/30 per frame at 60 frames a
            // second, so the camera slows as it catches up.
            world.Centre = Vector2.Lerp(world.Centre, walker.Position, 2 * Clock.Delta);
            world.HalfHeight = Math.Clamp(world.HalfHeight - Pointer.Wheel.Y / 2, 3, 8);
            if (!GameInput.WentDown)
                return;

            // The line's own point list is refilled, so the drawn route and the walked path are
            // the same points.
            route.Points.Clear();
            route.Points.AddRange(grid.FindPath(walker.Position, Pointer.WorldPosition));
            // Ends the walk in progress; otherwise the old and new tweens would both move the
            // walker.
            walker.KillTweens();
            walker.FollowPath(route.Points, 3, facing: 0, lookAhead: .1f).BySpeed().SetEase(Ease.Linear);
        }
    }
}

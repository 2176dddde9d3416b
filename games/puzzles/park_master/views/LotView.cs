/*
 * Draws the flat layer of the lot and keeps one RouteView for each CarPack among the children of
 * `cars`. OnLateFrame rebuilds that list when it no longer fits the cars and works out whether the
 * pointer is over a start; PaintGround goes through the same list. Markers and routes call back
 * into Lay and OnRoad, which set a point's height to zero before it is drawn.
 */
using Tavo.Kit;

namespace ParkMaster;

/// <summary>The window on the lot. It paints what lies flat on it: plates, slots and starts, and over them the routes.</summary>
sealed class LotView : SolidView
{
    readonly Node3 cars, triggers;
    readonly List<RouteView> routes = [];
    bool isOverStart;

    public LotView(Node3 cars, Node3 triggers)
    {
        (this.cars, this.triggers) = (cars, triggers);
        (FloorHeight, Reach, CatchesTouches) = (.02f, 16, true);
        Ground = PaintGround;
        Breeze = AddComponent(new Breeze());
    }

    public Breeze Breeze { get; }

    protected override PointerCursor Cursor => isOverStart ? PointerCursor.Hand : PointerCursor.Arrow;

    public Vector2 OnRoad(Vector3 point) => PointOf(point with { Y = 0 });

    public void Lay(Painter painter, Sprite picture, Vector3 place, float heading, float scale = 1)
    {
        using var flat = LayFlat(painter, place with { Y = 0 });
        painter.Rotate(heading);
        painter.Draw(picture, Rect.Around(default, picture.Size * scale));
    }

    protected override void OnLateFrame()
    {
        // An equal count can hide a swap of the whole set of cars, so the first route's pack is
        // also checked for being alive.
        if (routes.Count != cars.Children.Count || routes is [{ Pack.IsAlive: false }, ..])
            FindRoutes();
        // With no routes, or while the first pack's input is locked, the raycast is skipped and
        // the cursor stays an arrow.
        isOverStart = routes is [{ Pack.lockInput: false }, ..]
            && Utility.Raycast(Camera.RayAt(Pointer.Position), out _, Utility.RayLength, ParkMaster.Tag.START);
    }

    void FindRoutes()
    {
        routes.Clear();
        routes.AddRange(cars.Children.OfType<CarPack>().Select(pack => new RouteView(pack, this)));
    }

    void PaintGround(Painter painter)
    {
        for (int i = 0; i < triggers.Children.Count; i++)
        {
            // The cast throws on any other kind of node, so `triggers` may hold nothing but
            // RoadBlockerTrigger children.
            var plate = (RoadBlockerTrigger)triggers.Children[i];
            Lay(painter, LotMarks.Plate(plate.ColliderSize.X, plate.IsPressed), plate.ToWorld(plate.ColliderCentre), plate.WorldRotation.Heading());
        }
        foreach (var route in routes)
        {
            route.Pack.destination.Paint(painter, this, turns: true);
            route.Pack.start.Paint(painter, this, turns: false);
        }
        // Roads and tips have separate passes: a tip painted along with its own road would be
        // covered by the road of a later car.
        foreach (var route in routes)
            route.PaintRoad(painter);
        foreach (var route in routes)
            route.PaintTip(painter);
    }
}

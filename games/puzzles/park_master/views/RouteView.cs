using System.Runtime.InteropServices;

namespace ParkMaster;

/// <summary>Paints one car's route as a little road, and the tracks of its crash.</summary>
sealed class RouteView(CarPack pack, LotView view)
{
    /// <summary>Points nearer to each other than this add nothing to the picture.</summary>
    const float Finest = .14f;

    // Kept, since a route is traced anew in each frame of its stroke.
    readonly List<Vector3> curve = [];
    readonly List<Vector2> onScreen = [];

    Shape? road;
    Shape[] skids = [];
    Vector3[][]? skidsTraced;
    int versionTraced;

    public CarPack Pack => pack;

    public void PaintRoad(Painter painter)
    {
        if (versionTraced != pack.path.Version)
            (versionTraced, road) = (pack.path.Version, pack.path.Count < 2 ? null : TraceRoad());
        if (skidsTraced != pack.model.SkidMarks)
            TraceSkids();

        foreach (var skid in skids)
            painter.Stroke(skid, LotModels.Tar.Deep.WithAlpha(.5f), 9);
        if (road == null)
            return;
        var ramp = pack.Paint.Ramp;
        painter.Stroke(road, ramp.Deep, 29);
        painter.Stroke(road, ramp.Base, 23);
        painter.Stroke(road, ramp.Glow, 5, dash: 11, gap: 18);
    }

    public void PaintTip(Painter painter)
    {
        if (!pack.RoadVFX.Active)
            return;
        var tip = view.OnRoad(pack.RoadVFX.WorldPosition);
        painter.Circle(tip, 26, Colour.White.WithAlpha(.3f));
        painter.Ring(tip, 26, Colour.White, 4);
    }

    void TraceSkids()
    {
        skidsTraced = pack.model.SkidMarks;
        skids = [.. skidsTraced.Select(Trace)];
    }

    Shape TraceRoad()
    {
        var points = pack.path.Points;
        curve.Clear();
        curve.Add(points[0]);
        var corner = points[0];
        for (int i = 1; i < points.Count; i++)
        {
            if (i < points.Count - 1 && Vector3.Distance(points[i], corner) < Finest)
                continue;

            // Cutting each corner rounds the strokes of a quick hand.
            curve.Add(Vector3.Lerp(corner, points[i], .25f));
            curve.Add(Vector3.Lerp(corner, points[i], .75f));
            corner = points[i];
        }
        curve.Add(corner);

        // The road runs from the edge of its start to the edge of its slot, whose signs stay in sight.
        if (pack.destination.Active && Vector2.Distance(corner.OnGround(), pack.destination.WorldPosition.OnGround()) < Finest)
            EndAtEdge(static (route, point) => route.IsInSlot(point));
        curve.Reverse();
        EndAtEdge(static (route, point) => route.IsInStart(point));
        curve.Reverse();
        return Trace(curve);
    }

    void EndAtEdge(Func<RouteView, Vector3, bool> isInside)
    {
        var inside = curve[^1];
        for (; curve.Count > 1 && isInside(this, curve[^1]); curve.RemoveAt(curve.Count - 1))
            inside = curve[^1];
        var way = (curve[^1] - inside).Normalised() * .03f;
        while (way != default && isInside(this, inside))
            inside += way;
        curve.Add(inside);
    }

    bool IsInStart(Vector3 point) => Vector2.Distance(point.OnGround(), pack.start.WorldPosition.OnGround()) < LotMarks.StartRadius;

    bool IsInSlot(Vector3 point) =>
        Vector3.Abs(pack.destination.ToLocal(point)) is { X: < LotMarks.SlotWidth / 2, Z: < LotMarks.SlotLength / 2 };

    Shape Trace(IReadOnlyList<Vector3> points)
    {
        onScreen.Clear();
        for (int i = 0; i < points.Count; i++)
            onScreen.Add(view.OnRoad(points[i]));
        return Shape.Polyline(CollectionsMarshal.AsSpan(onScreen));
    }
}

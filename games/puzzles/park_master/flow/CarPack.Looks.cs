namespace ParkMaster;

// The model, the colours, and the effects at the start and along the route.
sealed partial class CarPack
{
    const string SkyBlueHex = "#2986d6";
    const float MarkerReach = .1f, RoadMoveSeconds = .05f, RoadHoldSeconds = .15f;

    static readonly Colour SkyBlue = Colour.Parse(SkyBlueHex)!.Value;

    public readonly CarView model = new() { Position = new(0, -RestHeight, 0), Active = false };

    /// <summary>Runs along the newest stretch of the route.</summary>
    public readonly Node3 RoadVFX = new("Road effect");

    /// <summary>Marks the start until the car has been set up on it.</summary>
    public readonly Node3 HideMe = new("HideMe") { Solids = LotModels.StandIn };

    public Tween? pathVFXTweer;

    (Vector3 From, Vector3 To) roadRun;
    float roadRunEnded;

    /// <summary>Strews petals along the route in place of <see cref="RoadVFX"/>.</summary>
    public bool RoadVFX2enabled { get; set; }

    public CarPaint Paint { get; private set; } = CarPaint.Plain;

    public void InitVFX()
    {
        RoadVFX.Active = false;

        // Hidden until the set-up, the model is prepared with the first frame.
        var name = CarColours.NameOf(color);
        Paint = name is { } known ? CarPaint.Of(known) : CarPaint.Plain with { Ramp = Ramp.Nearest(color) };
        model.Solids = CarModels.Of(CarSkin, Paint);
    }

    public void UpdateVFX()
    {
        // The start calls for a new route once its car has left: softly while that drives or is parked.
        start.Pulse = !model.Active || lockInput || DistanceTo(start) < MarkerReach ? 0
            : IsDriving || DistanceTo(destination) <= MarkerReach ? .5f
            : 1;
        if (pathVFXTweer is not { IsPlaying: true } && Clock.Time > roadRunEnded + RoadHoldSeconds)
            RoadVFX.Active = false;
    }

    public void SetupCarModel()
    {
        (body.Shapes, body.Enabled) = ([CarModels.ShapeOf(CarSkin)], true);
        model.Active = true;
        model.Settle();
    }

    public void SetupColor()
    {
        model.Ramp = Ramp.Nearest(CarColours.NameOf(color) == CarColor.BLUE ? SkyBlue : color);
        SetUpDestinationSprite();
    }

    public void SetUpDestinationSprite()
    {
        HideMe.Ramp = model.Ramp;
        start.Picture = LotMarks.Start(Paint);
        destination.Picture = LotMarks.Bay(Paint);
        destination.Sign = LotMarks.BaySign(Paint, isLetter: Chance.Range(0, 2) == 1);
    }

    void ShowRoadEffect()
    {
        var newest = path.Points[^1];
        var before = path.Count > 1 ? path.Points[^2] : start.WorldPosition;
        if (RoadVFX2enabled)
        {
            float turn = path.Count > 1 ? Maths3.Angle((before - newest) with { Y = 0 }, Vector3.UnitX) : 0;
            VFXSpawner.instance?.Spawn(VFXType.ROAD_DRAW_EFFECT, newest, color, turn);
        }
        else if (pathVFXTweer is not { IsPlaying: true })
        {
            RoadVFX.WorldPosition = before;
            RunRoadMarker();
        }
    }

    /// <summary>One tween serves all stretches, since a stroke adds one in every frame.</summary>
    void RunRoadMarker()
    {
        roadRun = (RoadVFX.WorldPosition, path.Points[^1]);
        RoadVFX.Active = true;
        RoadVFX.LookAt(roadRun.To with { Y = roadRun.From.Y });
        pathVFXTweer ??= RoadVFX.Animate(RoadMoveSeconds, share => RoadVFX.WorldPosition = Vector3.Lerp(roadRun.From, roadRun.To, share))
            .SetEase(Ease.Linear)
            .OnComplete(EndRoadRun)
            .Keep();
        pathVFXTweer.Restart();
    }

    void EndRoadRun()
    {
        roadRunEnded = Clock.Time;
        if (path.Points is [.., var newest] && newest != roadRun.To)
            RunRoadMarker();
    }
}

namespace ParkMaster;

/// <summary>A car's model. It swings after its body, which hides the tremble of a route drawn by hand.</summary>
sealed class CarView : Node3
{
    const float SwingRate = 18, RecoilLength = .25f, SkidLength = 2.6f, HalfTrack = .48f;

    Route3? route;
    float driven, heading, swing;

    /// <summary>The two tracks that led to a crash.</summary>
    public Vector3[][] SkidMarks { get; private set; } = [];

    float BodyHeading => ((Node3)Parent!).WorldRotation.Heading();

    public void BeginDrive(Route3 curve)
    {
        Straighten();
        (route, driven, heading) = (curve, 0, BodyHeading);
    }

    public void Follow(float share)
    {
        swing = MathF.IEEERemainder(swing + heading - BodyHeading, 360);
        (driven, heading) = (share, BodyHeading);
    }

    public void Straighten()
    {
        this.KillTweens();
        (SkidMarks, swing, Position) = ([], 0, Position with { Z = 0 });
    }

    public void Settle() => this.PunchScale(.12f, .25f);

    /// <summary>A wall is noticed only once the car is in it.</summary>
    public void Recoil()
    {
        this.MoveTo(Position with { Z = -RecoilLength }, .25f).SetEase(Ease.OutBack);
        Settle();
    }

    public void LeaveSkidMarks()
    {
        if (route is not { Length: > 0 } way)
            return;
        float from = Math.Max(0, driven - SkidLength / way.Length);
        var places = Enumerable.Range(0, 7).Select(step => way.At(float.Lerp(from, driven, step / 6f)));
        SkidMarks = [Track(-HalfTrack), Track(HalfTrack)];

        Vector3[] Track(float side) =>
            [.. places.Select(place => place.Position + Vector3.Cross(Vector3.UnitY, place.Direction).Normalised() * side)];
    }

    protected override void OnLateFrame()
    {
        swing = MathF.Abs(swing) < .05f ? 0 : swing * MathF.Exp(-SwingRate * Clock.Delta);
        Rotation = Maths3.Euler(0, swing, 0);
    }
}

/*
 * Carries one car through its attempts: touch handling draws the route frame by frame, DriveCar
 * runs the car node along it with a tween, and a reset slides it back to its start. CarTest cuts
 * in from outside, by Stop at a wall or ApplyExplossion at a crash. Flags tie this together:
 * ingage covers the slide home, destructed a car that was stopped or hit, destinationReached an
 * arrival already reported, and lockInput shuts out touches after the win.
 */
using Tavo.Kit;
using static ParkMaster.Tag;

namespace ParkMaster;

/// <summary>One car with its start, its slot and its route. The car's node leads its body, until a crash sets that free.</summary>
sealed partial class CarPack : Node3
{
    const float AverageSpeed = 5.5f, LookAhead = .0095f, SlideSeconds = .2f, ArrivalDistance = .0001f;

    /// <summary>Of a standing car's origin, above the ground.</summary>
    const float RestHeight = .09f;

    public readonly Node3 car;
    public readonly Marker start = new(START), destination = new(DESTINATION);
    public readonly RouteLine path = new();

    public CarType CarType = CarType.DESTINATION_TYPE;
    public Colour color = CarColor.YELLOW.Value();
    public CarSkin CarSkin = CarSkin.CAR_02;
    public Tween? pathTweer;
    public bool destinationReached, ingage, lockInput, destructed;

    readonly Body3 body = new(BodyKind.Moved, CarModels.ShapeOf(CarSkin.CAR_02)) { Enabled = false, Mass = 13, Friction = .7f, AngularDrag = 2 };
    Tween? slide;

    public CarPack()
    {
        car = new("Car") { Children = [model], Components = [new ParkMasterTag(CAR), body, new CarTest(this, body)] };
        start.Add(new Node3("Stand-in") { Children = [HideMe] });
        Children = [start, destination, car, RoadVFX];
        Components = [new ParkMasterTag(CAR)];
    }

    public bool IsDriving => pathTweer is { IsPlaying: true };

    /// <summary>
    /// Height is left out and the tolerance is tiny: a route counts when it ends on the slot's own
    /// x and z, as Hold makes it do, while a stop .01 short does not.
    /// </summary>
    public bool IsOnSlot => CarType == CarType.DESTINATION_TYPE && DistanceTo(destination) <= ArrivalDistance;

    static GameController Game => GameController.instance!;

    public void Init()
    {
        HideMe.Active = HideMe.Parent!.Active = false;
        SetupCarModel();
        if (CarType == CarType.NON_DESTINATION_TYPE)
            (body.Mass, destination.Active) = (20, false);
        start.DropOntoGround();
        destination.DropOntoGround();
        ResetPath();
        body.Teleport(start.WorldPosition, start.WorldRotation);
        SetupColor();
    }

    public void DriveCar()
    {
        if (path.Count < RouteLine.PointsToDrive)
            return;

        pathTweer?.Kill();
        // Completed, not killed: the slide's last step clears ingage and enables the body, without
        // which CarTest would ignore the touches of this drive. That step also teleports the car
        // home, so it has to come before the teleport to the route's first point.
        slide?.Complete();
        destinationReached = destructed = false;
        body.Kind = BodyKind.Moved;
        body.Teleport(path.Points[0], start.WorldRotation);

        var curve = new Route3(path.Points, smooth: true, stepsPerCurve: 10);
        var end = path.Points[^1];
        model.BeginDrive(curve);
        // Length over average speed gives the seconds, so a route of 11 units takes 2.
        pathTweer = car.FollowPath(curve, GetTotalPathLength() / AverageSpeed, LookAhead)
            .SetEase(Ease.InOutSine)
            .OnUpdate(share =>
            {
                car.WorldRotation = Maths3.Euler(0, car.WorldRotation.Heading(), 0);
                model.Follow(Ease.InOutSine.At(share));
            })
            .OnComplete(() =>
            {
                if (IsOnSlot)
                    car.WorldPosition = end;
            });
    }

    public void Reset()
    {
        destructed = destinationReached = false;
        ResetToStart();
    }

    public void ResetToStart()
    {
        pathTweer?.Kill();
        slide?.Kill();
        model.Straighten();
        ingage = true;
        (body.Enabled, body.Kind) = (false, BodyKind.Moved);

        // The sum is null when no ground is found, and ?? then falls back to the start's own
        // height; ground at 1 gives 1.09.
        var home = start.WorldPosition with { Y = Utility.GroundBelow(start.WorldPosition) + RestHeight ?? start.WorldPosition.Y };
        var (from, turn) = (car.WorldPosition, car.WorldRotation);
        slide = car.Animate(SlideSeconds, share =>
                (car.WorldPosition, car.WorldRotation) = (Vector3.Lerp(from, home, share), Quaternion.Slerp(turn, start.WorldRotation, share)))
            .SetEase(Ease.Linear)
            .OnComplete(() =>
            {
                (ingage, slide) = (false, null);
                body.Teleport(home, start.WorldRotation);
                body.Stop();
                body.Enabled = true;
            });
    }

    public void Stop()
    {
        // Asked before the tween is killed, since IsDriving reads that tween. A standing car gets
        // neither recoil nor sound.
        if (IsDriving)
        {
            model.Recoil();
            ParkSounds.Bump.Play();
        }
        destructed = true;
        pathTweer?.Kill();
        body.Stop();
    }

    public void ApplyExplossion(Vector3 _point)
    {
        // A car already hit, or stopped by a wall, is left alone, so further touches do not repeat
        // the sound, shake and blast.
        if (destructed)
            return;

        if (IsDriving)
            model.LeaveSkidMarks();
        destructed = true;
        pathTweer?.Kill();
        Game.screens.undoButton.Hint.Active = !lockInput;
        VFXSpawner.instance?.Spawn(VFXType.SHOCK_EFFECT, _point, Colour.Black);
        Game.ShakeCamera();
        Game.PlayCarCollision();
        // Set free before the blast so that it can be thrown; DriveCar and ResetToStart make it
        // Moved again.
        body.Kind = BodyKind.Free;
        body.Stop();
        body.Explode(50, _point, radius: 1, lift: 1);
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM_SHORT);
    }

    protected override void OnStarted()
    {
        InitVFX();
        After(.1f, Init);
    }

    protected override void OnFrame()
    {
        // The arrival check sits in HandleTouch, so a locked car also stops reporting arrivals.
        if (!lockInput)
            HandleTouch();
        UpdateVFX();
    }

    float DistanceTo(Node3 marker) => Vector2.Distance(car.WorldPosition.OnGround(), marker.WorldPosition.OnGround());
}

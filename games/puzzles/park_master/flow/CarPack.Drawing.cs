using Tavo.Kit;
using static ParkMaster.Tag;

namespace ParkMaster;

// How the pointer draws the route.
sealed partial class CarPack
{
    const float SimplifyTolerance = .0005f;

    public float minDistanceThreshold = .1f, minAngleThreshold = 45, minAngleCurrectThreshold = 45;
    public bool isStartWasPressed, isCarWasPressed, isOverDestination, isGroundHit, pathWasChanged;
    public bool canDraw = true;

    public bool PathSimplify { get; set; }

    bool HoldsTouch => isStartWasPressed || isCarWasPressed;

    public bool StartWasPressed() => UnderPointer(START) == start;

    /// <summary>A press on another car's start is that car's alone, whoever has come to stand there.</summary>
    public bool CarWasPressed() => !IsDriving && UnderPointer(CAR) == car && (UnderPointer(START) ?? start) == start;

    public bool OverDestination() => UnderPointer(DESTINATION) == destination;

    public bool GetGroundHit(out Hit3 _hit) => CastFromPointer(GROUND, out _hit);

    public void ResetBooleans()
    {
        isStartWasPressed = isCarWasPressed = isOverDestination = isGroundHit = false;
        canDraw = true;
    }

    public void ResetPath() => path.Clear();

    public float GetTotalPathLength() => path.Length;

    public void DrawPath(Hit3 _groundHit)
    {
        var ground = _groundHit.Point;
        if (path.Accepts(ground, minDistanceThreshold, minAngleThreshold) || path.ForgetSlip(ground, minDistanceThreshold, minAngleThreshold))
            AddNewPathPoint(ground);
    }

    public void AddNewPathPoint(Vector3 _point)
    {
        if (!path.Add(_point))
            return;
        pathWasChanged = true;
        Utility.DoPathCorrectionV2(path, minAngleCurrectThreshold, 1);
        ShowRoadEffect();
    }

    public void SimplifyPath()
    {
        if (!PathSimplify)
            return;
        path.Simplify(SimplifyTolerance);
        Utility.DoPathCorrection(path, minAngleCurrectThreshold);
    }

    /// <summary>The route's dashes are painted by length, so there is nothing to tile.</summary>
    public void UpdatePathTextureTile() { }

    void HandleTouch()
    {
        if (destinationReached)
        {
            if (GameInput.WentDown)
                Press();
        }
        else if (IsOnSlot && !ingage)
        {
            // A car that has just been called home still stands on its slot, and must not arrive once more.
            destinationReached = true;
            model.Settle();
            Game.CarReachedDestination(this);
        }
        else if (GameInput.WentDown)
        {
            Game.screens.tutorialPanel.Active = false;
            Press();
        }
        else if (GameInput.WentUp)
        {
            // A quick hand lets go within a frame of reaching the slot.
            if (HoldsTouch)
                Hold();
            Release();
        }
        else if (HoldsTouch)
        {
            if (GameInput.IsDown)
                Hold();
            else
                LoseTouch();
        }
    }

    void Press()
    {
        (isStartWasPressed, isCarWasPressed, isOverDestination) = (StartWasPressed(), CarWasPressed(), OverDestination());
        isGroundHit = GetGroundHit(out var ground);
        path.BeginStroke();
        if (!isStartWasPressed || !isGroundHit)
            return;

        Game.ResetLevel(false);
        ResetPath();
        AddNewPathPoint(start.WorldPosition with { Y = ground.Point.Y });
        model.Settle();
        ParkSounds.Chosen.Play();
    }

    void Hold()
    {
        (isGroundHit, isOverDestination) = (GetGroundHit(out var ground), OverDestination());
        if (!isGroundHit || destructed)
            return;

        if (path.Count >= RouteLine.PointsToDrive && isOverDestination)
        {
            if (canDraw)
                ParkSounds.Closed.Play();
            canDraw = false;
            AddNewPathPoint(destination.WorldPosition with { Y = ground.Point.Y });
        }
        else if (canDraw)
        {
            // The first stretch waits until the pointer leaves the start: a press off its middle would point the route
            // the wrong way, and the stroke that follows would be refused as turning back.
            if (Vector2.Distance(ground.Point.OnGround(), start.WorldPosition.OnGround()) < LotMarks.StartRadius)
                path.ForgetFalseStart();
            if (path.Count > 1 || !StartWasPressed())
                DrawPath(ground);
        }
    }

    void Release()
    {
        if (pathWasChanged && HoldsTouch)
        {
            pathWasChanged = false;
            if (path.Count >= 3)
            {
                SimplifyPath();
                DriveCar();
                Game.DriveAllCar(this);
            }
        }
        ResetBooleans();
    }

    void LoseTouch()
    {
        path.UndoStroke();
        pathWasChanged = false;
        ResetBooleans();
    }

    static Node? UnderPointer(Tag tag) => CastFromPointer(tag, out var hit) ? hit.Body.Node : null;

    static bool CastFromPointer(Tag tag, out Hit3 hit) =>
        Utility.Raycast(Game.view.Camera.RayAt(Pointer.Position), out hit, Utility.RayLength, tag);
}

/*
 * Moves a walker and hands control to a vehicle and back. Each frame casts a ray from the eyes,
 * walks if no vehicle is taken, then looks at the E key. Seat switches cameras, display and parent
 * together, and VehicleController acts on the InVehicle flag it sets.
 */
namespace ParkMaster;

/// <summary>A person on foot, who gets into the vehicle in front of them with E, and out of it again.</summary>
sealed class PlayerLook : Component
{
    public const string VehicleTag = "Vehicle";

    const float Reach = 3, PauseSeconds = .2f, WalkSpeed = 3, TurnSpeed = 120;

    public required Space3 space;
    public required Node3 Cam, PlayerController;
    public required Node PlayerVehicleUI;
    public VehicleController? CurrentVehicle;
    public Hit3? hit;
    /// <summary>
    /// Seconds since the last change of seat; E is ignored until PauseSeconds have passed.
    /// </summary>
    public float TimeT;

    protected override void OnStarted() => PlayerVehicleUI.Active = false;

    protected override void OnFrame()
    {
        TimeT += Clock.Delta;
        hit = space.RayFirst(new(Cam.WorldPosition, Cam.Ahead), Reach);
        if (CurrentVehicle == null)
            Walk();
        if (!GameInput.KeyWentDown(Key.E) || TimeT <= PauseSeconds)
            return;

        if (CurrentVehicle is { InVehicle: true } driven)
            Seat(driven, isIn: false);
        else if (hit?.Body is { Tag: VehicleTag } body && body.Node.Get<VehicleController>() is { InVehicle: false } free)
            Seat(free, isIn: true);
    }

    void Walk()
    {
        PlayerController.Rotation = Maths3.Euler(0, PlayerController.Rotation.Heading() + Axes.Horizontal * TurnSpeed * Clock.Delta, 0);
        // Something closer than .8 ahead stops the walk forward, but stepping back stays possible.
        if (Axes.Vertical < 0 || hit is not { Distance: < .8f })
            PlayerController.Position += PlayerController.Ahead * Axes.Vertical * WalkSpeed * Clock.Delta;
    }

    void Seat(VehicleController vehicle, bool isIn)
    {
        vehicle.InVehicle = PlayerVehicleUI.Active = vehicle.FirstPersonCam.Active = isIn;
        // VehicleController picks the camera by its View on its next frame.
        vehicle.ThirdPersonCam.Active = false;
        Cam.Active = !isIn;
        // As a child of the vehicle the walker is carried along; afterwards both share a parent
        // again, so the vehicle must have one.
        PlayerController.SetParent(isIn ? vehicle.Node : vehicle.Node.Parent!);
        (CurrentVehicle, TimeT) = (isIn ? vehicle : null, 0);
    }
}

/*
 * Drives a vehicle from the keyboard while InVehicle is set, and holds it on its brakes otherwise.
 * Each frame, Vehicle applies motor, steering and brake to the wheels, and VehicleControl then
 * reads the keys for the next frame, so input takes effect one frame later. The fields carry these
 * values from frame to frame.
 */
namespace ParkMaster;

/// <summary>One axle.</summary>
sealed record Vehicle_Wheels(
    Wheel3 leftWheel, Wheel3 rightWheel, Node3 leftWheelMesh, Node3 rightWheelMesh, bool motor, bool steering, bool reverseTurn = false);

/// <summary>A vehicle on sprung wheels, driven with W, A, S, D and space; V changes the view.</summary>
sealed class VehicleController : Component
{
    public required Body3 body;
    public required Node3 ThirdPersonCam, FirstPersonCam;
    public required Label SpeedText;
    public required SoundSource engine;
    public required IReadOnlyList<Vehicle_Wheels> Vehicle_Info;
    public Node3? Exhaust;
    public Vector3 CenterOfMass;
    public float maxMotorTorque, maxSteeringAngle;

    public bool InVehicle;

    /// <summary>0 from the seat, 1 from behind.</summary>
    public int View;

    /// <summary>0 forward, 1 reverse.</summary>
    public int Direction;

    public float motor, steering, brakeTorque, TimeT;

    public void Vehicle()
    {
        float speed = body.Speed.Length();
        var (forward, back) = (GameInput.KeyIsDown(Key.W), GameInput.KeyIsDown(Key.S));
        if (speed < 1 && !(Direction == 0 ? forward : back))
            motor = 0;
        // The direction changes just near standstill: S at speed 5 brakes, and below .3 it starts
        // the reverse. With both keys down, reverse wins.
        if (speed < .3f && (forward || back))
            Direction = back ? 1 : 0;
        // Brakes for space, for an empty seat, and when the key of the current direction is not
        // held. The brake then gets the full motor torque and the motor none.
        bool brakes = brakeTorque > .001f || !InVehicle || !(Direction == 0 ? forward : back);
        (brakeTorque, motor) = brakes ? (maxMotorTorque, 0f) : (0f, motor);

        foreach (var axle in Vehicle_Info)
        {
            Drive(axle, axle.leftWheel, axle.leftWheelMesh);
            Drive(axle, axle.rightWheel, axle.rightWheelMesh);
        }
    }

    public void VehicleControl()
    {
        // Negative with S, which is what drives the vehicle backwards.
        motor = maxMotorTorque * Axes.Vertical;
        steering = maxSteeringAngle * Axes.Horizontal;
        // 0 or 1, a mere signal that Vehicle turns into full torque. Writing it anew also releases
        // the brake that Vehicle set before.
        brakeTorque = Axes.Jump;
    }

    protected override void OnFrame()
    {
        Vehicle();
        body.CentreOfMass = CenterOfMass;
        float speed = body.Speed.Length();
        (FirstPersonCam.Active, ThirdPersonCam.Active) = (InVehicle && View == 0, InVehicle && View == 1);
        engine.Enabled = InVehicle;
        Exhaust?.Active = InVehicle;
        if (InVehicle)
        {
            VehicleControl();
            // From metres per second: 10 shows as 36.
            SpeedText.Text = $"{speed * 3.6f:0} km";
            if (!engine.IsPlaying)
                engine.Play();
        }
        // .9 at rest, 1.7 at a speed of 15.
        engine.Pitch = .9f + .8f * speed / 15;

        TimeT += Clock.Delta;
        // The pause of .2 seconds keeps quick presses from flipping the view back at once.
        if (GameInput.KeyWentDown(Key.V) && TimeT > .2f)
            (View, TimeT) = (1 - View, 0);
    }

    void Drive(Vehicle_Wheels axle, Wheel3 wheel, Node3 mesh)
    {
        // Steering and motor reach just the axles marked for them, while the brake below acts on
        // every wheel. An axle with reverseTurn steers the opposite way.
        if (axle.steering)
            wheel.Steer = axle.reverseTurn ? -steering : steering;
        if (axle.motor)
            wheel.Motor = motor;
        wheel.Brake = brakeTorque;
        (mesh.Position, mesh.Rotation) = (wheel.Position, wheel.Rotation);
    }
}

static class Axes
{
    public static float Vertical => Held(Key.W, Key.Up) - Held(Key.S, Key.Down);

    public static float Horizontal => Held(Key.D, Key.Right) - Held(Key.A, Key.Left);

    public static float Jump => Held(Key.Space, Key.Space);

    /// <summary>
    /// IsDown is asked first because there may be no touch to read otherwise. A drag of 30 gives 3.
    /// </summary>
    public static float MouseX => GameInput.IsDown ? Pointer.Touches[0].Delta.X / 10 : 0;

    /// <summary>
    /// Two keys for one direction count once, and opposite directions cancel out to 0.
    /// </summary>
    static float Held(Key key, Key other) => GameInput.KeyIsDown(key) || GameInput.KeyIsDown(other) ? 1 : 0;
}

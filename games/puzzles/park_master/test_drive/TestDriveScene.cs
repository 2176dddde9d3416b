/*
 * Builds a yard with one drivable vehicle and a person on foot. PlayerLook decides who is in
 * control, VehicleController drives the wheels and switches the vehicle's cameras, and YardView
 * shows whichever camera is on. They work on shared objects, so the same cameras, wheels and space
 * must be handed to each of them.
 */
using Tavo.Kit;
using static ParkMaster.Toy;

namespace ParkMaster;

/// <summary>A yard for trying out the wheels. Only the stage and the tests open it.</summary>
public sealed class TestDriveScene : Scene
{
    protected override Node Build()
    {
        // Ahead is +Z: the axle at 1.1 steers and the one at -1.1 drives.
        Vehicle_Wheels[] axles = [Axle(1.1f, isFront: true), Axle(-1.1f, isFront: false)];
        // The body must hold the very wheels of the axles, because VehicleController writes motor,
        // steering and brake into those.
        var body = new Body3(BodyKind.Free, Shape3.Box(1.6f, 1.3f, 3.4f).Moved(0, .35f, 0))
        {
            Mass = 1200,
            Drag = .02f,
            Wheels = [.. axles.SelectMany(axle => new[] { axle.leftWheel, axle.rightWheel })],
        };
        // A child of the vehicle, so that it moves along; DragMouseOrbit reads its pose as the
        // place where the chase camera begins.
        var behind = new Node3("Behind") { Position = new(0, 4.5f, -9), Rotation = Maths3.Euler(18, 0, 0) };
        // Both start switched off, which leaves the view to the walker's eyes.
        var (seat, chase) = (new Camera3("Seat") { Position = new(0, 1.2f, .4f), Active = false }, new Camera3("Chase") { Active = false });
        var exhaust = new Node3("Exhaust") { Solids = [Ball(.14f, Ramp.White).Moved(.5f, -.2f, -1.9f), Ball(.2f, Ramp.White).Moved(.55f, 0, -2.2f)] };
        var speed = new Label("", TextStyle.Number(48)) { Place = Place.Top.Down(90) };
        var engine = new SoundSource { Clip = ParkSounds.Engine, Loop = true };
        // The centre of mass lies .2 below the vehicle's origin, which makes it harder to tip over
        // in a bend.
        var controller = new VehicleController
        {
            body = body, Vehicle_Info = axles, FirstPersonCam = seat, ThirdPersonCam = chase, SpeedText = speed, engine = engine,
            Exhaust = exhaust, CenterOfMass = new(0, -.2f, 0), maxMotorTorque = 700, maxSteeringAngle = 20,
        };
        // The wheel meshes must be its children: each frame they get the wheels' positions, which
        // are counted from the vehicle.
        var vehicle = new Node3("Vehicle")
        {
            Tag = PlayerLook.VehicleTag,
            Position = new(0, .4f, 0),
            Solids =
            [
                Block(1.6f, .7f, 3.4f, .25f, Ramp.Red).Glossy(),
                Block(1.4f, .6f, 1.7f, .2f, Ramp.Pane, new(.85f, .7f)).Moved(0, .6f, -.3f),
                Block(1.2f, .14f, 1.2f, .07f, Ramp.Red).Moved(0, .92f, -.3f),
            ],
            Children = [.. axles.SelectMany(axle => new[] { axle.leftWheelMesh, axle.rightWheelMesh }), behind, seat, chase, exhaust],
            Components = [body, engine, controller],
        };
        // Added afterwards, since the camera is a child of the vehicle and the orbit needs the
        // finished vehicle as target.
        chase.AddComponent(new DragMouseOrbit(vehicle, behind));

        var eyes = new Camera3("Eyes") { Position = new(0, 1.6f, 0), Rotation = Maths3.Euler(12, 0, 0) };
        // The heading faces the vehicle at the origin: the way there is 3 in X and 1.6 in Z, an
        // angle of about 62 degrees. The look meets its side after some 2.5, within PlayerLook's
        // reach of 3.
        var player = new Node3("Player") { Position = new(-3, LotModels.LawnHeight, -1.6f), Rotation = Maths3.Euler(0, 62, 0), Children = [eyes] };
        var space = new Space3 { Parts = 4 };
        var view = new YardView(controller, eyes, seat, chase) { Camera = eyes, Components = [space], Children = [Yard(), vehicle, player] };
        var keys = new Label("W A S D drive, space brakes, V changes the view", TextStyle.Plain(24)) { Place = Place.Bottom.Up(140) };
        // PlayerLook shows and hides this node as a whole, so speed and keys appear while driving;
        // the pill about E stays outside it and remains visible on foot.
        var controls = new Node("Controls") { FillsParent = true, Children = [speed, keys] };
        return new Node("TestDrive")
        {
            Children = [new Background(360, 400), view, controls, new LessonPill("E gets in and out") { Place = Place.Bottom.Up(70) }],
            Components = [new PlayerLook { space = space, Cam = eyes, PlayerController = player, PlayerVehicleUI = controls }],
        };
    }

    static Vehicle_Wheels Axle(float z, bool isFront) =>
        new(new(new(-.8f, 0, z)), new(new(.8f, 0, z)), Tyre(), Tyre(), motor: !isFront, steering: isFront);

    /// <summary>
    /// The drum is turned on its side so that it rolls about the axle, which runs along X.
    /// </summary>
    static Node3 Tyre() => new("Tyre") { Solids = [Drum(.35f, .3f, .1f, Ramp.Ink).TurnedZ(90), Block(.34f, .3f, .3f, .06f, Ramp.White)] };

    /// <summary>
    /// The lawn is 1 thick and centred .5 below LawnHeight, its body 4 thick and centred 2 below,
    /// so both tops meet at LawnHeight. The trees stand in eight rows, from Z 4 to 74.
    /// </summary>
    static Node3 Yard() => new("Yard")
    {
        Solids =
        [
            Block(400, 1, 400, rounding: 0, LotModels.Grass).Inlaid().Moved(0, LotModels.LawnHeight - .5f, 0),
            .. from row in Enumerable.Range(0, 8)
               from x in new[] { -5, 5 }
               from part in LotModels.Tree(x, 4 + row * 10, 1.8f, row % 2 == 0 ? Ramp.Green : Ramp.Teal)
               select part,
        ],
        Components = [new Body3(BodyKind.Fixed, Shape3.Box(400, 4, 400).Moved(0, LotModels.LawnHeight - 2, 0))],
    };

    /// <summary>Looks through whichever camera is switched on.</summary>
    sealed class YardView(VehicleController vehicle, params Camera3[] cameras) : SolidView
    {
        protected override PointerCursor Cursor => vehicle.InVehicle ? PointerCursor.Hidden : PointerCursor.Arrow;

        protected override void OnCreated() => (CatchesTouches, FloorHeight) = (true, LotModels.LawnHeight + .02f);

        /// <summary>
        /// Runs late, after the frame's switching of cameras. If none is on, the last one stays, so
        /// the view is not lost.
        /// </summary>
        protected override void OnLateFrame() => Camera = Array.Find(cameras, static camera => camera.Active) ?? Camera;
    }
}

/*
 * Turns a drag into the ball's speed and decides what its contacts mean. OnFrame begins and ends
 * the drag, and OnPhysicsStep sets the speed from the pointer's distance to the anchor. Meet takes
 * diamonds and ends the level at the finish or on the ground. Both endings lock the touch, so they
 * must end the drag themselves, because OnFrame then returns early.
 */
namespace Where_is_the_floor;

/// <summary>The ball rolls the way of the drag, and the faster the longer that is.</summary>
sealed class floor_SphereMovement : Singleton<floor_SphereMovement>
{
    public const string ObjectiveName = "obj", EndPointName = "end", GroundName = "gd";

    const float GlideSeconds = 1, SoftestBump = 1.2f;

    public required Body3 body;
    public required floor_CameraController cameraController;
    public required floor_GridManager grid;
    public required floor_GameManager game;

    /// <summary>The drag's anchor. It hangs on the camera, and so keeps its place on the screen.</summary>
    public required Node3 ChildOfMainCamera;

    /// <summary>Shown where a diamond was taken.</summary>
    public required Action<Vector3> ObjEffect;

    public float force = 300;

    /// <summary>The length of a drag for full speed, in units of space at the ball's depth.</summary>
    public float SwipeMaxDistance = 3;

    public bool isTouchLocked = true, shouldFollowCamera = true;

    float InitialAngularDrag;

    public static floor_SphereMovement? instance => Instance;

    public event Action? DragBegan;

    public bool isDragging { get; private set; }

    public Vector3 ExtraForwardVector { get; private set; }

    public float TopSpeed => force * Clock.PhysicsStep;

    Camera3 Camera => cameraController.Camera;

    Vector3 UnderPointer => Camera.FromScreen(Pointer.Position, ExtraForwardVector.Z);

    protected override void OnStarted()
    {
        InitialAngularDrag = body.AngularDrag;
        // Z carries the depth at which UnderPointer places the pointer, so drags are measured at
        // the camera's distance from the ball.
        ExtraForwardVector = new(0, 0, cameraController.CameraOffset.Length());
        body.Entered += Meet;
        body.Collided += Bump;
    }

    protected override void OnFrame()
    {
        if (isTouchLocked)
            return;
        if (GameInput.WentDown)
            BeginDrag();
        else if (isDragging && !GameInput.IsDown)
            EndDrag();
    }

    protected override void OnLateFrame()
    {
        if (shouldFollowCamera)
            cameraController.Follow();
    }

    protected override void OnPhysicsStep()
    {
        if (!isDragging)
            return;
        // The full length sets the pace, though only the level part gives the direction. A drag of
        // 1.5 with a maximum of 3 gives half of TopSpeed.
        var swipe = UnderPointer - ChildOfMainCamera.WorldPosition;
        float SwipeDist = Math.Min(swipe.Length(), SwipeMaxDistance);
        var speed = (swipe with { Y = 0 }).Normalised() * TopSpeed * SwipeDist / SwipeMaxDistance;
        // The vertical speed is kept, so that a drag does not hold up a falling ball.
        body.Speed = speed with { Y = body.Speed.Y };
    }

    void BeginDrag()
    {
        // With the anchor under the pointer, each drag starts from a length of zero.
        ChildOfMainCamera.WorldPosition = UnderPointer;
        (isDragging, body.AngularDrag) = (true, 0);
        DragBegan?.Invoke();
    }

    void EndDrag() => (isDragging, body.AngularDrag) = (false, InitialAngularDrag);

    void Meet(Body3 other)
    {
        switch (other.Name)
        {
            case ObjectiveName:
                ObjEffect(other.Position);
                other.Node.Destroy();
                game.sounds.PlayDiamond();
                break;
            // After a fall the finish no longer counts; the same guard on the ground lets a fall
            // be reported just once.
            case EndPointName when !grid.isdead:
                Arrive(other.Position);
                break;
            case GroundName when !grid.isdead:
                (grid.isdead, isTouchLocked, shouldFollowCamera) = (true, true, false);
                EndDrag();
                game.OnLevelFailed();
                break;
        }
    }

    void Arrive(Vector3 end)
    {
        isTouchLocked = true;
        body.Stop();
        // The body is switched off before the glide, so that physics does not pull against the
        // tweens below.
        body.Enabled = false;
        Node3.MoveTo(end with { Y = Node3.Position.Y }, GlideSeconds);
        Node3.RotateTo(Quaternion.Identity, GlideSeconds);
        EndDrag();
        game.OnLevelComplete();
    }

    void Bump(Collision3 collision)
    {
        // Only the part of the speed towards the point of contact counts: 6 units at 60 degrees
        // make 3, while a grazing touch stays under SoftestBump.
        float impact = Vector3.Dot(collision.Speed, (collision.Point - body.Position).Normalised());
        if (collision.Other.Node is floor_Piller { isBorder: true } && impact > SoftestBump)
            game.sounds.PlayBump(impact / TopSpeed);
    }
}

/*
 * Moves the camera with the ball over the ground while its own height and that of its target stay
 * fixed. OnStarted takes those heights from the ball's first position, so the ball must be in
 * place by then; Follow has to be called again whenever the ball has moved.
 */
namespace Where_is_the_floor;

/// <summary>Keeps the camera behind the ball, at the height at which it began.</summary>
sealed class floor_CameraController : Singleton<floor_CameraController>
{
    public required Node3 Sphere;
    public Vector3 CameraOffset = new(0, 8.3f, -3.9f), LookatOffset = new(0, -.4f, 1.6f);
    public float horizontalFoV = 45;

    float initialPosY, initialLootAtY;

    public static floor_CameraController? instance => Instance;

    public Camera3 Camera => (Camera3)Node;

    public void UpdateFOV() => Camera.SetHorizontalView(horizontalFoV);

    public void Follow()
    {
        // A ball that falls therefore sinks in the view instead of pulling the camera down with
        // it.
        Camera.Position = (Sphere.Position + CameraOffset) with { Y = initialPosY };
        Camera.LookAt((Sphere.Position + LookatOffset) with { Y = initialLootAtY });
    }

    protected override void OnStarted()
    {
        (initialPosY, initialLootAtY) = (Sphere.Position.Y + CameraOffset.Y, Sphere.Position.Y + LookatOffset.Y);
        UpdateFOV();
        Follow();
    }
}

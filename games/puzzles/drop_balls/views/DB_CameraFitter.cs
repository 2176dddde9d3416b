namespace DropBalls;

sealed class DB_CameraFitter : Singleton<DB_CameraFitter>
{
    const float ShakeSeconds = .5f, ShakeDegrees = .5f;

    public required SolidView view;

    /// <summary>The view and all that is drawn flat in line with it.</summary>
    public required Node stage;

    public float horizontalFoV = 90;

    public static DB_CameraFitter? instance => Instance;

    /// <summary>Moves the picture as far as such a turn of the camera would, which spares drawing the walls anew.</summary>
    public void ShakeCamera() => stage.Shake(new Vector2(Screen.Size.X * ShakeDegrees / horizontalFoV), ShakeSeconds, shakesPerSecond: 30);

    protected override void OnStarted() => view.Camera.SetHorizontalView(horizontalFoV);
}

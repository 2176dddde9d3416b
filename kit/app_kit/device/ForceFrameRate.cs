/// <summary>Sets the pace of frames. The platform's limiter does the waiting.</summary>
public sealed class ForceFrameRate : Component
{
    /// <summary>Frames a second.</summary>
    public float Rate = 50;

    protected override void OnStarted() => Clock.FrameRate = (int)MathF.Round(Rate);
}

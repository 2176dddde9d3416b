/// <summary>Keeps the screen from going to sleep while the player thinks.</summary>
public sealed class ScreenSleepControl : Component
{
    protected override void OnStarted() => Screen.StaysAwake = true;
}

namespace ThreeTwoFive;

/// <summary>Lets the table run faster or slower, for tests and development.</summary>
public sealed class TTFTimeStepSetter : Component
{
    public float timeScale = 1;

    protected override void OnFrame() => Clock.TimeScale = timeScale;
}

/// <summary>Vibrates the device while the player allows it. A vibration asked for during another is dropped.</summary>
public sealed class VibrationSystem : Singleton<VibrationSystem>
{
    /// <summary>The values are milliseconds.</summary>
    public enum DurationType { MINIMAL = 50, MEDIUM_SHORT = 100, MEDIUM = 200, MEDIUM_HIGH = 400, MAX = 600 }

    /// <summary>
    /// Only meaningful while isBusy is true; Vibrate replaces it for each accepted request.
    /// </summary>
    IntervalMonitor vibrationMonitor;
    bool isBusy;

    public static VibrationSystem? instance => Instance;

    protected override bool KeepsFirst => true;

    public bool IsOn() => GlobalSettings.instance.globalSettingsData.VibrationOn;

    public void Vibrate(DurationType duration)
    {
        if (!IsOn() || isBusy)
            return;

        // A cast can put any number into the enum, so the length is held to 50 to 600 ms; 1000
        // would become 600, timed as 0.6 s.
        int milliseconds = Math.Clamp((int)duration, (int)DurationType.MINIMAL, (int)DurationType.MAX);
        vibrationMonitor = new IntervalMonitor(milliseconds / 1000f);
        isBusy = true;
        Services.Vibrator.Vibrate(milliseconds);
    }

    protected override void OnFrame()
    {
        if (!isBusy)
            return;

        vibrationMonitor.timePassed += Clock.Delta;
        // Requests are accepted again on the first frame whose summed time exceeds the interval.
        isBusy = vibrationMonitor.timePassed <= vibrationMonitor.GetInterval();
    }
}

namespace TavoKit.Utility;

/// <summary>Switches the log on: every line in a development build, otherwise only errors and lost saves.</summary>
public sealed class TavoPrerequisite : Component
{
    protected override void OnCreated()
    {
        Log.Enabled = true;
        Log.Threshold = Device.IsDevelopmentBuild ? Severity.Info : Severity.Notice;
        Log.Info(Device.IsDevelopmentBuild
            ? "This is a development build. Logs will be available in the console"
            : "This is a release build. Logs won't be available in the console");
    }
}

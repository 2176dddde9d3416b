namespace QV;

/// <summary>The device record that goes with every login and method call.</summary>
public sealed class AuditInfo
{
    public string? lastUpdated;
    public string? lastLoadTime;
    public string? loadLoadCountry;
    public string? loadLoadCity;
    public string? serverCountry;
    public string? serverCity;
    public string lastLoadLat = LocationFinder.getLatitude();
    public string lastLoadLong = LocationFinder.getLongitude();
    public string lastLoadDevice;
    public string lastLoadOS;
    public double lastLoadAppVersion = QVSDK.GetAppVersion();
    public string installOs = QVSDK.InstallOs;
    public string phoneNo;
    public string PNToken;
    public string? sessionId = StatsController.GetInstance()?.GetSessoinId();
    public string userEngagementId = "";

    /// <param name="deviceText">Four lines: operating system, model, device name, device type.</param>
    public AuditInfo(string deviceText, string phoneNumber, string pnToken)
    {
        var lines = deviceText.Split('\n');
        lastLoadOS = lines[0].Split(' ')[0];
        lastLoadDevice = string.Join(' ', lines.Skip(1).Take(3));
        phoneNo = phoneNumber;
        PNToken = pnToken;
    }
}

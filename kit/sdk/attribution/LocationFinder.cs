/// <summary>Where the player is, as far as the back end is told: the region, never a position.</summary>
public static class LocationFinder
{
    public const string currentLat = "";
    public const string currentLong = "";

    static readonly PerRun<string> country = new(() => Device.Region);

    public static string getLatitude() => currentLat;

    public static string getLongitude() => currentLong;

    public static string getCountry() => country.Value;
}

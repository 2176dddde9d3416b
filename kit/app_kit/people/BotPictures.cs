namespace Tavo.Kit;

/// <summary>Where the photos of computer players lie.</summary>
public static class BotPictures
{
    /// <summary>A host's name, which is reached by https, or a whole base address.</summary>
    public const string HostSetting = "botPictureHost";

    /// <summary>Empty while no host is set.</summary>
    public static string Address(bool isMale, int number)
    {
        string host = AppSettings.Text(HostSetting).TrimEnd('/');
        if (host == "")
            return "";

        string scheme = host.Contains("://") ? "" : "https://";
        string folder = isMale ? "male" : "female";
        return $"{scheme}{host}/{folder}/{folder}_image_{number}.jpg";
    }
}

public static class GameConstants
{
    public const string INSTALL_TIME_KEY = "install_time_key";

    /// <summary>The app's page in the store; empty when it has none.</summary>
    public static string GAME_URL_GPLAY => AppSettings.Text("storeUrl");

    public static string GAME_PACKAGE_NAME => Device.PackageId;
}

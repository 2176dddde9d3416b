namespace mg.sdk;

/// <summary>The log lines of the mini-game socket.</summary>
static class MgLog
{
    public const string Module = "Minigames";
    public const string ErrorModule = "Minigame";
    public const string Prefix = "qvn-game-client - mgsdk -";

    public static void Info(string text) => QVLogger.info(Module, $"{Prefix} {text}");

    public static void Error(string text) => QVLogger.error(ErrorModule, $"{Prefix} {text}");

    /// <summary>The query holds the player's tokens.</summary>
    public static string WithoutQuery(string url) => url.Split('?')[0];
}

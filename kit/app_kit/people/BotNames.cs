namespace Tavo.Kit;

/// <summary>What computer players are called. A name that stands twice in a list is drawn twice as often.</summary>
public sealed class BotNames
{
    public string[] men = [];
    public string[] women = [];
    public string[] surnames = [];

    public static BotNames All => field ??= Records.FromAsset<BotNames>("data/bot_names.json");
}

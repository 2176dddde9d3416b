namespace Tavo.Platform;

/// <summary>The one account of the <see cref="LocalBackend"/>, as it is stored.</summary>
sealed class LocalAccount
{
    public const string FileName = "account.json";

    public string id = "";
    public DateTime created;
    public string displayName = "";
    public string avatarUrl = "";
    public Dictionary<string, string> userData = [];
    public OrderedDictionary<string, Results> resultsByGameId = [];

    public static LocalAccount? Load() => Records.Load<LocalAccount>(FileName, account =>
        account.id != "" && account.resultsByGameId.Values.All(results => results.IsSound));

    public sealed class Results
    {
        /// <summary>More than a life of play, and so few that the sums over all games stay within an integer.</summary>
        const int Most = 10_000_000;

        public int wins;
        public int losses;
        public int draws;

        public int Score => wins * 3 + draws;

        public bool IsSound => wins is >= 0 and <= Most && losses is >= 0 and <= Most && draws is >= 0 and <= Most;
    }
}

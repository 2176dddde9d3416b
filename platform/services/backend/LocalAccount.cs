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
        account.id != "" && account.resultsByGameId.Values.All(results => results is { wins: >= 0, losses: >= 0, draws: >= 0 }));

    public sealed class Results
    {
        public int wins;
        public int losses;
        public int draws;

        public int Score => wins * 3 + draws;
    }
}

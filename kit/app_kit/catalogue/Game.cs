namespace TavoKit.GameManagementSystem;

/// <summary>One game of the catalogue. Nothing changes it while the app runs, and games are compared by identity.</summary>
public sealed class Game(GameEntry entry, Lobby? associatedLobby = null)
{
    public enum Type { OFFLINE, ONLINE, LIVE, OTHER }

    public enum Category { ACTION, BOARD, CARD, TRIVIA, CASUAL, WORD, OTHER }

    public enum ButtonStyle { BLUE, GREEN, PURPLE, RED }

    public enum BannerAdPosition { NONE, TOP, BOTTOM }

    /// <summary>Both kinds of end count alike.</summary>
    public enum InteristitialFireState { NONE, GAME_END, ROUND_END }

    public string Id { get; } = $"{entry.id}";
    public string DisplayName => entry.name;
    public string Description => entry.description;
    public string UniqueName { get; } = Path.GetFileName(entry.folder);
    public IReadOnlyList<string> Keywords => entry.keywords;

    /// <summary>The type word and the name that the game passes to the exit dialog.</summary>
    public string ExitType => entry.kind;
    public string ExitName => entry.exitName ?? entry.name;

    public SceneReference LoadingScene { get; } = new(entry.loadingScene);
    public Orientation LoadingSceneOrientation => GameSceneOrientation;
    public SceneReference ModeSelectionScene { get; } = new(entry.modeSelectionScene);
    public Orientation ModeSelectionSceneOrientation => GameSceneOrientation;
    public IReadOnlyList<SceneReference> GameScenes =>
        field ??= [.. (entry.scenes ?? [$"{UniqueName}_game_scene"]).Select(path => new SceneReference(path))];
    public Orientation GameSceneOrientation => entry.landscape ? Orientation.Landscape : Orientation.Portrait;

    /// <summary>Where closing the game leads; none means the main lobby.</summary>
    public Lobby? AssociatedLobby => associatedLobby;

    public Sprite? Icon => field ??= Art("icon");

    /// <summary>The picture on the lobby's featured tile, if the game has one.</summary>
    public Sprite? Banner => field ??= Art("featured");

    public ButtonStyle Style => entry.style;

    /// <summary>The colours of <see cref="Style"/>, which the game keeps wherever its button appears.</summary>
    public Ramp Ramp => Style switch
    {
        ButtonStyle.GREEN => Ramp.Green,
        ButtonStyle.PURPLE => Ramp.Purple,
        ButtonStyle.RED => Ramp.Red,
        _ => Ramp.Blue,
    };

    public Type GameType => entry.type;

    public Category GameCategory => entry.kind switch
    {
        "card" => Category.CARD,
        "broad" => Category.BOARD,
        "casual" => Category.CASUAL,
        _ => Category.OTHER,
    };

    public string AnalyticsPrefix => entry.analyticsPrefix ?? UniqueName;
    public string SaveFileName => entry.saveName ?? UniqueName;
    public int MaxPlayerCount => entry.maxPlayers;

    public BannerAdPosition BannerAdPos => entry.banner;
    public InteristitialFireState InteristitialState => entry.interstitial;
    public int InteristitialCounter => entry.interstitialEvery;
    public float InteristitialDelayTime => entry.interstitialDelay;

    internal bool HasIcon => Assets.Exists(ArtPath("icon"));

    public override string ToString() => $"{UniqueName} ({nameof(Game)})";

    string ArtPath(string name) => $"games/{entry.folder}/art/{name}.svg";

    Sprite? Art(string name) => Assets.Exists(ArtPath(name)) ? Sprite.Load(ArtPath(name)) : null;
}

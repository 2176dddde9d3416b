namespace TavoKit.GameManagementSystem;

/// <summary>
/// One line of "games" in data/catalogue.json. Only the first four members are needed:
/// <code>{ "id": 25, "name": "Connect Four", "folder": "grid_games/connect_four", "kind": "broad" },</code>
/// The folder's last word, here "connect_four", is the game's unique name, and most defaults are made from it.
/// </summary>
public sealed class GameEntry
{
    /// <summary>The game's key in the lobby's lists and in reports. It never changes once shipped.</summary>
    public required int id;

    /// <summary>What a player would call the game.</summary>
    public required string name;

    /// <summary>The game's folder below games/. It holds art/icon.svg and perhaps art/featured.svg.</summary>
    public required string folder;

    /// <summary>"card", "broad" (board games) or "casual": the lobby's category and the word passed to the exit dialog.</summary>
    public required string kind;

    /// <summary>The name that the game passes to the exit dialog, whose strip leaves it out. Default: its name.</summary>
    public string? exitName;

    /// <summary>The colour of the game's button: "BLUE", "GREEN", "PURPLE" or "RED", unlike its neighbours'.</summary>
    public Game.ButtonStyle style;

    /// <summary>One short line about the game.</summary>
    public string description = "";

    /// <summary>Further words under which the lobby's search finds the game.</summary>
    public string[] keywords = [];

    /// <summary>Whether all of the game's scenes are shown in landscape.</summary>
    public bool landscape;

    /// <summary>The paths of the playing scenes. Default: the unique name followed by "_game_scene".</summary>
    public string[]? scenes;

    /// <summary>A scene that is shown first when the game opens.</summary>
    public string loadingScene = "";

    /// <summary>A scene for choosing the mode, shown first when there is no loading scene.</summary>
    public string modeSelectionScene = "";

    /// <summary>The name of the lobby that closing the game returns to. Default: the main lobby.</summary>
    public string? lobby;

    /// <summary>The game's tag in statistics and reports. Default: the unique name.</summary>
    public string? analyticsPrefix;

    /// <summary>The middle of the name of the game's own store. Default: the unique name.</summary>
    public string? saveName;

    public Game.Type type = Game.Type.OFFLINE;

    public int maxPlayers = 1;

    public Game.BannerAdPosition banner = Game.BannerAdPosition.NONE;

    public Game.InteristitialFireState interstitial = Game.InteristitialFireState.GAME_END;

    /// <summary>After how many ended games or rounds an interstitial is due.</summary>
    public int interstitialEvery = 3;

    /// <summary>Seconds between that end and the interstitial.</summary>
    public float interstitialDelay = 2;

    internal string UniqueName => Path.GetFileName(folder);

    internal string[] ScenePaths => scenes ?? [$"{UniqueName}_game_scene"];

    internal Orientation Orientation => landscape ? Orientation.Landscape : Orientation.Portrait;

    internal Game.Category Category => kind switch
    {
        "card" => Game.Category.CARD,
        "broad" => Game.Category.BOARD,
        "casual" => Game.Category.CASUAL,
        _ => Game.Category.OTHER,
    };

    internal Sprite? Art(string picture)
    {
        string path = $"games/{folder}/art/{picture}.svg";
        return Assets.IsAtHand(path) ? Sprite.Load(path) : null;
    }
}

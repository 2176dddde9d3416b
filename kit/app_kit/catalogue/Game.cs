/*
 * Turns one GameEntry into the read-only record that the rest of the app uses, settling the
 * defaults once, at construction. Catalogue.Parse builds each game and looks up its lobby, and
 * Catalogue.Load then drops those that FindFault refuses, so a game straight from Parse may still
 * lack an icon or a usable scene. The fields take their values from the entry, and the properties
 * pass them on.
 */
namespace TavoKit.GameManagementSystem;

/// <summary>One game of the catalogue. Nothing changes it while the app runs, and games are compared by identity.</summary>
public sealed class Game(GameEntry entry, Lobby? associatedLobby = null)
{
    public enum Type { OFFLINE, ONLINE, LIVE, OTHER }

    public enum Category { ACTION, BOARD, CARD, TRIVIA, CASUAL, WORD, OTHER }

    /// <summary>
    /// BLUE must stay first: an entry without a style gets the enum's zero value.
    /// </summary>
    public enum ButtonStyle { BLUE, GREEN, PURPLE, RED }

    public enum BannerAdPosition { NONE, TOP, BOTTOM }

    /// <summary>Both kinds of end count alike.</summary>
    public enum InteristitialFireState { NONE, GAME_END, ROUND_END }

    public readonly string m_Id = $"{entry.id}";
    public readonly string m_DisplayName = entry.name;
    public readonly string m_Description = entry.description;
    public readonly string m_UniqueName = entry.UniqueName;
    public readonly IReadOnlyList<string> m_Keywords = entry.keywords;
    public readonly SceneReference m_LoadingScene = new(entry.loadingScene);
    /// <summary>
    /// The loading, mode selection and game scenes share one orientation, because all three fields
    /// read the entry's single landscape flag.
    /// </summary>
    public readonly Orientation m_LoadingSceneOrientation = entry.Orientation;
    public readonly SceneReference m_ModeSelectionScene = new(entry.modeSelectionScene);
    public readonly Orientation m_ModeSelectionSceneOrientation = entry.Orientation;
    /// <summary>
    /// Without a scenes list this holds one path made from the unique name, such as
    /// "connect_four_game_scene". An empty list stays empty, and Catalogue.FindFault then refuses
    /// the game.
    /// </summary>
    public readonly IReadOnlyList<SceneReference> m_GameScenes = [.. entry.ScenePaths.Select(path => new SceneReference(path))];
    public readonly Orientation m_GameSceneOrientation = entry.Orientation;
    /// <summary>
    /// Null both when the entry names no lobby and when no lobby has the name it gives.
    /// </summary>
    public readonly Lobby? m_AssociatedLobby = associatedLobby;
    /// <summary>
    /// Null when the picture is not at hand. Catalogue.Load leaves out a game without an icon,
    /// while a missing banner is accepted.
    /// </summary>
    public readonly Sprite? m_Icon = entry.Art("icon");
    public readonly ButtonStyle m_Style = entry.style;
    public readonly Sprite? m_Banner = entry.Art("featured");
    public readonly Type m_GameType = entry.type;
    public readonly Category m_GameCategory = entry.Category;
    public readonly string m_AnalyticsPrefix = entry.analyticsPrefix ?? entry.UniqueName;
    /// <summary>
    /// Only a null falls back to the unique name; an empty text is kept, and FindFault refuses it,
    /// as it does a name that an earlier game has taken.
    /// </summary>
    public readonly string m_SaveFileName = entry.saveName ?? entry.UniqueName;
    public readonly int m_MaxPlayerCount = entry.maxPlayers;
    public readonly BannerAdPosition m_BannerAdPosition = entry.banner;
    public readonly InteristitialFireState m_InteristitialState = entry.interstitial;
    public readonly int m_InteristitialCounter = entry.interstitialEvery;
    public readonly float m_InteristitialDelayTime = entry.interstitialDelay;

    public string Id => m_Id;
    public string DisplayName => m_DisplayName;
    public string Description => m_Description;
    public string UniqueName => m_UniqueName;
    public IReadOnlyList<string> Keywords => m_Keywords;
    public SceneReference LoadingScene => m_LoadingScene;
    public Orientation LoadingSceneOrientation => m_LoadingSceneOrientation;
    public SceneReference ModeSelectionScene => m_ModeSelectionScene;
    public Orientation ModeSelectionSceneOrientation => m_ModeSelectionSceneOrientation;
    public IReadOnlyList<SceneReference> GameScenes => m_GameScenes;
    public Orientation GameSceneOrientation => m_GameSceneOrientation;

    /// <summary>Where closing the game leads; none means the main lobby.</summary>
    public Lobby? AssociatedLobby => m_AssociatedLobby;

    public Sprite? Icon => m_Icon;
    public ButtonStyle Style => m_Style;

    /// <summary>The picture on the lobby's featured tile, if the game has one.</summary>
    public Sprite? Banner => m_Banner;

    public Type GameType => m_GameType;
    public Category GameCategory => m_GameCategory;
    public string AnalyticsPrefix => m_AnalyticsPrefix;
    public string SaveFileName => m_SaveFileName;
    public int MaxPlayerCount => m_MaxPlayerCount;
    public BannerAdPosition BannerAdPos => m_BannerAdPosition;
    public InteristitialFireState InteristitialState => m_InteristitialState;
    public int InteristitialCounter => m_InteristitialCounter;
    public float InteristitialDelayTime => m_InteristitialDelayTime;

    /// <summary>The type word and the name that the game passes to the exit dialog.</summary>
    public string ExitType { get; } = entry.kind;
    /// <summary>
    /// GRUIManager compares this name, ignoring case, with the one the asking game passes, to keep
    /// that game out of its own strip.
    /// </summary>
    public string ExitName { get; } = entry.exitName ?? entry.name;

    /// <summary>The colours of <see cref="Style"/>, which the game keeps wherever its button appears.</summary>
    public Ramp Ramp => RampOf(Style);

    /// <summary>
    /// BLUE and any undefined value end in the last arm, so a new style looks blue until it gets
    /// its own arm.
    /// </summary>
    public static Ramp RampOf(ButtonStyle style) => style switch
    {
        ButtonStyle.GREEN => Ramp.Green,
        ButtonStyle.PURPLE => Ramp.Purple,
        ButtonStyle.RED => Ramp.Red,
        _ => Ramp.Blue,
    };

    public override string ToString() => $"{UniqueName} ({nameof(Game)})";
}

using TavoKit.SceneManagementSystem;
using static TavoKit.GameManagementSystem.StateChangeCommand;

namespace TavoKit.GameManagementSystem;

/// <summary>Knows which game is open and which lobby is shown, makes the moves between them and announces every step.</summary>
public sealed class GameManager : Singleton<GameManager>
{
    public AppTemplateType m_AppTemplateType;
    public AppTemplate? m_TavoLiteAppTemplate;
    public AppTemplate? m_TvaoOldAppTemplate;
    public required SceneLoader m_SceneLoader;

    /// <summary>Has no effect: the authentication manager makes the first move.</summary>
    public bool m_AutoStart;

    /// <summary>The active template: as given for <see cref="AppTemplateType.NONE"/>, else one of the two above.</summary>
    public AppTemplate? m_AppTemplate;

    Game? sceneOwner;

    public event EventHandler<GameLifeCycleEventArgs>? OnGameStateChanged;

    public StateChangeCommand CurrentState { get; private set; }

    /// <summary>The open game. It changes as soon as a move is asked for.</summary>
    public Game? CurrentGame { get; private set; }

    /// <summary>
    /// The game that saves and results belong to. A game that is being left runs on under the overlay,
    /// so this stays that game until its scene is gone.
    /// </summary>
    public Game? LoadedGame => sceneOwner ?? CurrentGame;

    /// <summary>The lobby that <see cref="GoToLobby"/> chose last.</summary>
    public Lobby? CurrentLobby { get; private set; }

    public AppTemplateType AppTemplateType => m_AppTemplateType;
    public IReadOnlyList<Game> AllGames => m_AppTemplate?.AllGames ?? [];
    public IReadOnlyList<Lobby> AllOtherLobbies => m_AppTemplate?.AllOtherLobbies ?? [];
    public Lobby? MainLobby => m_AppTemplate?.MainLobby;

    /// <summary>Shows the game's first scene. A game that was open is simply replaced: no <c>GAME_QUIT</c> is raised for it.</summary>
    public void OpenGame(Game? game)
    {
        if (game == null)
        {
            Log.Error("Game to Start is null!");
            return;
        }
        if (game.GameScenes.Count == 0)
        {
            Log.Error($"{game.DisplayName} has no level scenes specified!");
            return;
        }

        CurrentGame = game;
        if (game.LoadingScene)
            LoadGameLoadingScreen();
        else if (game.ModeSelectionScene)
            LoadGameModeSelectionScreen();
        else
            LoadGameScene(0);
        ChangeGameState(new(GAME_OPENED, game));
    }

    public void LoadGameLoadingScreen()
    {
        if (RequireOpenGame() is { } game)
            LoadSceneOf(game, game.LoadingScene, game.LoadingSceneOrientation, GAME_LOADING_SCREEN_LOADED);
    }

    public void LoadGameModeSelectionScreen()
    {
        if (RequireOpenGame() is { } game)
            LoadSceneOf(game, game.ModeSelectionScene, game.ModeSelectionSceneOrientation, GAME_MODE_SELECTION_SCREEN_LOADED);
    }

    public void LoadGameScene(int gameSceneIndex)
    {
        if (RequireOpenGame() is not { } game)
            return;

        if (game.GameScenes.ElementAtOrDefault(gameSceneIndex) is { } scene)
            LoadSceneOf(game, scene, game.GameSceneOrientation, GAME_SCENE_LOADED);
        else
            Log.Error($"{game.DisplayName} has no game scene {gameSceneIndex}");
    }

    public void RestartCurrentGameLevel()
    {
        if (RequireOpenGame() is not { } game)
            return;

        Log.Info("RestartCurrentGameLevel");
        ChangeGameState(new(GAME_SCENE_RELOADED_IMMIDIATE, game));
        m_SceneLoader.ReloadGameScene(game.GameSceneOrientation, () =>
        {
            Log.Info(" m_SceneLoader.ReloadGameScene ");
            ChangeGameState(new(GAME_SCENE_RELOADED, CurrentGame));
        });
    }

    /// <summary>Leaves the open game for its own lobby, else the main one. With no game open it goes to the main lobby.</summary>
    public void CloseGame()
    {
        if (CurrentGame is not { } game)
        {
            // A game that closes itself twice is on its way out already.
            if (sceneOwner == null)
                GoToLobby();
            return;
        }

        ChangeGameState(new(GAME_QUIT, game));
        LeaveFor(game.AssociatedLobby ?? MainLobby, () => ChangeGameState(new(IN_LOBBY, game)));
    }

    /// <summary>Shows the given lobby; by default the open game's own, else the main one.</summary>
    public void GoToLobby(Lobby? lobby = null)
    {
        var game = CurrentGame;
        CurrentLobby = lobby ?? game?.AssociatedLobby ?? MainLobby;
        if (game != null)
        {
            Log.Info($"Quiting game {game.DisplayName} and going to lobby {CurrentLobby?.Name}");
            ChangeGameState(new(GAME_QUIT, game));
        }
        LeaveFor(CurrentLobby, () => ChangeGameState(new(IN_LOBBY, game, CurrentLobby)));
    }

    /// <summary>Records and announces one step. A listener that fails stops neither the others nor the move.</summary>
    public void ChangeGameState(GameLifeCycleEventArgs e)
    {
        Log.Info($"CurrentState :  {CurrentState}");
        CurrentState = e.StateChangeCommand;
        foreach (var listener in Delegate.EnumerateInvocationList(OnGameStateChanged))
            Log.Contain(() => listener(this, e));
    }

    protected override void OnCreated() => m_AppTemplate = m_AppTemplateType switch
    {
        AppTemplateType.TAVO_LITE => m_TavoLiteAppTemplate,
        AppTemplateType.TAVO_OLD => m_TvaoOldAppTemplate,
        _ => m_AppTemplate,
    };

    protected override void OnStarted()
    {
        ChangeGameState(new(PREREQUISITE));
        if (m_AppTemplate is not { } template)
            return;

        m_SceneLoader.Initialize(
            template.PersistentScene,
            [.. AllGames.Select(game => game.LoadingScene)],
            [.. AllGames.Select(game => game.ModeSelectionScene)],
            [.. AllGames.SelectMany(game => game.GameScenes)],
            [template.MainLobby.LobbyScene, .. AllOtherLobbies.Select(lobby => lobby.LobbyScene)]);
    }

    Game? RequireOpenGame()
    {
        // Not an error: a game runs on for a moment after it was closed.
        if (CurrentGame == null)
            Log.Warning("The move is ignored, because no game is open");
        return CurrentGame;
    }

    void LoadSceneOf(Game game, SceneReference scene, Orientation orientation, StateChangeCommand step) =>
        m_SceneLoader.LoadScene(scene, orientation, () => ChangeGameState(new(step, CurrentGame)), () => sceneOwner = game);

    void LeaveFor(Lobby? lobby, Action onFinish)
    {
        if (lobby != null)
            m_SceneLoader.LoadScene(lobby.LobbyScene, lobby.Orientation, onFinish, () => sceneOwner = null);
        CurrentGame = null;
    }
}

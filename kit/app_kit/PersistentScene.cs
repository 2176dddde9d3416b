/*
 * Builds the tree of shared services and windows, and reacts when another scene leaves or fails to
 * load. Build creates the objects that several nodes share, hooks two handlers to the scene
 * queue's events, and wraps everything in service nodes and canvases. DropWhatTheSceneLeft clears
 * what a departed scene put into the shared windows, while FallBackToLobby tells the player of a
 * failure and opens the lobby instead.
 */
using IdentityAndSocial;
using TavoKit.AdsSystem;
using TavoKit.Analytics;
using TavoKit.GameManagementSystem;
using TavoKit.GameRecommendation;
using TavoKit.SceneManagementSystem;
using TavoKit.UI;
using TavoKit.Utility;
using TavoLobbyV2;
using UserProfile;
using _QVSDK;

namespace TavoKit;

/// <summary>The scene that is loaded first and never unloaded: the services and windows that all others rely on.</summary>
public sealed class PersistentScene(AppTemplate template) : Scene
{
    /// <summary>The shorter side of the screen that the shell's windows are laid out for, over any game.</summary>
    const float ShortSide = 720;

    protected override Node Build()
    {
        // These are made ahead of the tree because more than one place needs the same instance:
        // both scene loaders work on one queue, GameManager gets the loader, and the login windows
        // go to AuthenticationManager as well as into the dialog canvas.
        var changes = new SceneChangeQueue();
        var loader = new SceneLoader(changes);
        var settings = new SettingsPopup();
        var loginMenu = new InitialLoginMenu();
        var loginPanel = new LoginPanel();
        changes.SceneGone += DropWhatTheSceneLeft;
        changes.SceneFailed += FallBackToLobby;

        // The services start in the order in which they stand here.
        return new Node("Persistent")
        {
            Children =
            [
                Service(new TavoPrerequisite(), new ForceFrameRate { Rate = 60 }),
                Service(new GameAnalytics()),
                Service(new SystemAnalyticsHandler()),
                Service(changes, loader, new Older.SceneLoader(changes)),
                Service(new GameManager
                {
                    m_AppTemplateType = AppTemplateType.TAVO_LITE,
                    m_TavoLiteAppTemplate = template,
                    m_SceneLoader = loader,
                }),
                Service(new AdManager()),
                Service(new QVSDKController()),
                Service(new DataManager()),
                Service(new AudioManager(), new CommonUIAudioClips(), new ButtonSoundHandler()),
                Service(new VibrationSystem()),
                Service(new InternetChecker()),
                Service(new PullNotifyManager()),
                Service(new BackButtonPressHandler()),
                Service(new ShakeController()),
                Service(new RateUs()),
                Service(new UpdateChecker()),
                Service(new RecentGamesRecorder()),
                Service(new IdentityAndSocial.PlayerProfile()),
                Service(new TavoProfileManager(), new FakeProfileName(), new FakeProfilePhoto()),
                Service(new LeaderBoardHandler()),
                Service(new LobbySettingLogoutButton(settings.LogOutButton)),
                Service(new AuthenticationManager(loginMenu, loginPanel)),

                Window(Layer.Settings, settings, new InfoPage()),
                Window(Layer.Dialog, loginMenu, loginPanel, new ConfirmationPanel(new GRUIManager(template.AllGames))),
                Window(Layer.Toast, new ToastNotification(), new ProfileToastNotification()),
                Window(Layer.LoadingOverlay, new LoadingScreen(), new Older.LoadingScreen()),
            ],
        };
    }

    static void DropWhatTheSceneLeft()
    {
        // The action is static and would outlast the scene that set it, so it is cleared here.
        BackButtonPressHandler.CustomAction = null;
        ConfirmationPanel.Instance?.HideConfirmationPanel();
        // The rules are dropped even while the popup is closed, so that it cannot open later with
        // those of the last game.
        SettingsPopup.Instance?.AssignRules(null);
        if (SettingsPopup.Instance is { IsOpen: true } settings)
            settings.Hide();
    }

    void FallBackToLobby(string failedScene)
    {
        const float ReadingSeconds = 4;
        // When the lobby itself has failed, going there again could lead straight back into this
        // handler, over and over. The message therefore stays up and nothing else is loaded.
        if (failedScene == template.MainLobby.LobbyScene.ScenePath)
        {
            ToastNotification.Instance?.Show("Sorry, the lobby could not be opened.", autoHide: false, sign: ToastSign.Failure);
            return;
        }

        // Without a manager, a current game or a name, the text reads "Sorry, that page could not
        // be opened."
        string name = GameManager.Instance?.CurrentGame?.DisplayName ?? "that page";
        ToastNotification.Instance?.Show($"Sorry, {name} could not be opened.", duration: ReadingSeconds, sign: ToastSign.Failure);
        GameManager.Instance?.GoToLobby(template.MainLobby);
    }

    /// <summary>
    /// The node is named after its first component, so the one that holds the queue and both
    /// loaders is called "SceneChangeQueue". At least one component is needed, since an empty list
    /// fails at index 0.
    /// </summary>
    static Node Service(params Component[] components) => new(components[0].GetType().Name) { Components = components };

    static Canvas Window(Layer layer, params Node[] content) => new(layer, $"{layer}") { ShortSide = ShortSide, Children = content };
}

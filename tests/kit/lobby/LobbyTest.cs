/*
 * Gives the lobby tests their start, their way back from a game and short access to what is
 * running. Start turns ids into games, registers a scene for each, loads the persistent scene
 * around them and returns when the lobby is ready. Lobby and Shell look up the current instance on
 * each use, so they are for use after Start and follow a restart.
 */
using TavoKit;
using TavoKit.GameManagementSystem;
using TavoLobbyV2;

namespace Tavo.Tests.Lobbies;

/// <summary>The real lobby over a catalogue of the test's own, whose games are empty scenes.</summary>
public abstract class LobbyTest() : SceneTest(Scenes.All)
{
    /// <summary>
    /// Hearts is the only card game; Sixteen Beads, Tic-Tac-Toe, Connect Four and Dots and Boxes
    /// are board games.
    /// </summary>
    protected static readonly int[] FiveGames = [4, 22, 24, 25, 26];

    /// <summary>In the order of their ids: 17 card games, 12 board games, 8 casual ones.</summary>
    static readonly string[] Names =
    [
        "Teen Patti", "Call Break", "Call Bridge", "Hearts", "Spades", "Twenty-Nine", "Rummy", "Gin Rummy", "Ruzido",
        "Two Three Five", "Nine Card", "Sevens", "Poker", "Blackjack", "Solitaire", "Spider", "Zandol",
        "Ludo", "Snakes and Ladders", "Carrom", "Chess", "Sixteen Beads", "Three Beads", "Tic-Tac-Toe", "Connect Four",
        "Dots and Boxes", "Tile Master", "2048", "Tricky Puzzles",
        "Bubble Shooter", "Candy Match", "Huntsman", "Park Master", "Bead Sort", "Drop Balls", "Find the Floor", "Polygon Merge",
    ];

    protected static LobbyController Lobby => LobbyController.Instance!;

    protected static GameManager Shell => GameManager.Instance!;

    /// <summary>
    /// Reads the direct children of the menu's content in their order and leaves out buttons that
    /// are hidden. Slots without a game are buttons too, so their text is in the result.
    /// </summary>
    protected static string[] Titles(GameMenu menu) =>
        [.. menu.Content.Children.OfType<GameButton>().Where(button => button.IsActiveInScene).Select(button => button.Name)];

    /// <param name="ids">The games of the catalogue; by default all 37.</param>
    protected void Start(
        int[]? ids = null, AppTemplateType layout = AppTemplateType.TAVO_LITE, int onlineId = 0, bool waitsForHost = true)
    {
        // Ids count from 1, so the default onlineId of 0 makes no game an online one.
        var games = (ids ?? Enumerable.Range(1, Names.Length)).Select(id => new Game(Entry(id, isOnline: id == onlineId))).ToList();
        foreach (var game in games)
            SceneManager.Register(game.GameScenes[0], () => new EmptyScene());

        // Only the games are replaced; the persistent scene and the lobbies are those of the
        // shipped catalogue.
        var shipped = Catalogue.Parse(Assets.Text("data/catalogue.json"));
        var template = new AppTemplate(shipped.PersistentScene, shipped.MainLobby, games, shipped.AllOtherLobbies);
        SceneManager.Load(new PersistentScene(template), Scenes.Persistent);
        // Set before the waits below step the engine, so that the layout is in place while the
        // lobby comes up.
        Shell.m_AppTemplateType = layout;

        if (waitsForHost && AppSettings.Text("lobbyHost") != "")
            WaitForHost();
        Driver.WaitForLobby();
    }

    protected void BackToLobby()
    {
        Driver.Do(Shell.CloseGame);
        Driver.WaitForLobby();
    }

    /// <summary>Taps, and waits until whatever that set moving stands still.</summary>
    protected void Tap(string nameOrText)
    {
        Driver.Tap(nameOrText);
        Driver.Wait(1);
    }

    /// <summary>The clock stands meanwhile, or on a busy machine the lobby would lose patience with a sound server.</summary>
    void WaitForHost()
    {
        Driver.Until(() => LobbyController.Instance != null);
        // SpinUntil calls IsBuilt again and again for up to 30 real seconds. Each call steps the
        // engine by zero time, so work goes on while the clock stands, until the loading screen
        // starts to move. The wait above comes first because IsBuilt needs a lobby instance.
        Assert.True(SpinWait.SpinUntil(IsBuilt, TimeSpan.FromSeconds(30)));

        static bool IsBuilt()
        {
            Engine.Step(0);
            return Lobby.m_LoadingScreen.IsTweening();
        }
    }

    static GameEntry Entry(int id, bool isOnline)
    {
        // Names is indexed from 0: id 4 is Names[3], Hearts, a card game, and id 34 is Bead Sort,
        // a casual one. The board kind is spelled "broad", and the keyword below depends on that
        // same spelling.
        string name = Names[id - 1], kind = id <= 17 ? "card" : id <= 29 ? "broad" : "casual";
        return new GameEntry
        {
            id = id,
            name = name,
            folder = $"sample/{name.ToLowerInvariant().Replace(' ', '_')}",
            kind = kind,
            style = (Game.ButtonStyle)(id % 4),
            description = "One short line that says what this game is about",
            keywords = kind == "broad" ? ["board game"] : [],
            type = isOnline ? Game.Type.ONLINE : Game.Type.OFFLINE,
        };
    }
}

/*
 * Builds a scene of one tile for each online game in the catalogue, scrolling below a header. The
 * tiles are made once, while the scene is built, so a later change to the catalogue doesn't reach
 * a scene that already stands. Opening a game and going back both go through GameManager.
 */
using TavoKit.GameManagementSystem;
using TavoLobbyV2;

/// <summary>The second lobby, which lists the catalogue's online games.</summary>
public sealed class NewMultiplayerLobby : Scene
{
    public const string LobbyName = "MULTIPLAYER_LOBBY";

    /// <summary>
    /// Without a GameManager this is empty, and the scene still builds, only without tiles.
    /// </summary>
    public static IEnumerable<Game> OnlineGames =>
        GameManager.Instance?.AllGames.Where(game => game.GameType == Game.Type.ONLINE) ?? [];

    protected override Node Build()
    {
        var buttonHolder = new TileGrid { Children = [.. OnlineGames.Select(GameButton)] };
        buttonHolder.LayOutGrid(Screen.Size.X, top: 48, LiteGameButton.TileSize.Y);

        var header = new LobbyHeader();
        header.ShowTitle("Multiplayer");
        header.SettingsButton.Active = false;
        header.BackButton.Clicked += () => GameManager.Instance?.GoToLobby();

        var below = new Rect(0, HeaderBar.Height, Screen.Size.X, Screen.Size.Y - HeaderBar.Height);
        var games = new ScrollView { Box = below, Content = buttonHolder };
        return new Node("Multiplayer") { Children = [new Background(), games, header] };
    }

    static GameButton GameButton(Game game)
    {
        var button = new LiteGameButton { OnGameButtonClicked = _ => GameManager.Instance?.OpenGame(game) };
        button.SetGame(game);
        return button;
    }
}

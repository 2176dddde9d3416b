namespace TavoLobbyV2;

/// <summary>The game-rank document: the order of the grid of all games.</summary>
public sealed class GameListWebResponse
{
    public List<string>? game_id = [];
}

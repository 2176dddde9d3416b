namespace TavoKit.GameManagementSystem;

/// <summary>Reads data/catalogue.json, whose games are <see cref="GameEntry"/> lines.</summary>
public static class Catalogue
{
    public const string PersistentScenePath = "persistent_scene";

    const string Path = "data/catalogue.json";

    /// <summary>The shipped catalogue. A game that could not be played, or would disturb another, is logged and left out.</summary>
    public static AppTemplate Load()
    {
        var authored = Parse(Assets.Text(Path));
        List<Game> games = [];
        foreach (var game in authored.AllGames)
        {
            if (FindFault(game, games) is { } fault)
                Log.Error($"{game.DisplayName} is left out of the catalogue: {fault}");
            else
                games.Add(game);
        }
        return new AppTemplate(authored.PersistentScene, authored.MainLobby, games, authored.AllOtherLobbies);
    }

    /// <summary>Reads the catalogue and its pictures on another core, so that both are quick when the window has opened.</summary>
    public static void ReadAhead() => Task.Run(() => Log.Contain(() =>
    {
        var games = Parse(Assets.Text(Path)).AllGames;
        Parallel.ForEach([.. games.Select(game => game.m_Banner), .. games.Select(game => game.Icon)], sprite => sprite?.ReadAhead());
    }));

    /// <summary>A catalogue as it is written, unchecked.</summary>
    public static AppTemplate Parse(string json)
    {
        var document = Records.FromJson<Document>(json);
        var lobbies = document.lobbies.Select(entry => entry.ToLobby()).ToList();
        var games = document.games.Select(entry => new Game(entry, lobbies.Find(lobby => lobby.Name == entry.lobby)));
        return new AppTemplate(new(PersistentScenePath), lobbies[0], [.. games], lobbies[1..]);
    }

    internal static string? FindFault(Game game, IReadOnlyList<Game> others)
    {
        if (others.Any(other => other.Id == game.Id))
            return $"the id {game.Id} is taken";
        if (game.SaveFileName == "" || others.Any(other => other.SaveFileName == game.SaveFileName))
            return "it has no save name of its own";
        if (game.GameScenes.Count == 0 || !game.GameScenes.All(scene => scene.ScenePath.Contains("game_scene")))
            return "it needs a scene, and \"game_scene\" in the name of each";

        SceneReference[] scenes = [game.LoadingScene, game.ModeSelectionScene, .. game.GameScenes];
        if (scenes.FirstOrDefault(scene => scene && !SceneManager.Exists(scene)) is { } missing)
            return $"no scene is called \"{missing}\"";
        return game.Icon == null ? "it has no icon" : null;
    }

    /// <summary>The first of the lobbies is the main one.</summary>
    sealed record Document(LobbyEntry[] lobbies, GameEntry[] games);

    sealed record LobbyEntry(string name, string scene, string analyticsPrefix = "", bool landscape = false)
    {
        public Lobby ToLobby() => new(name, new(scene), landscape ? Orientation.Landscape : Orientation.Portrait, analyticsPrefix);
    }
}

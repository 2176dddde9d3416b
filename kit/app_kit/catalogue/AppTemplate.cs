namespace TavoKit.GameManagementSystem;

/// <summary>Which template the game manager uses. <see cref="TAVO_LITE"/> is the lobby with rows, the other one long list.</summary>
public enum AppTemplateType { NONE, TAVO_LITE, TAVO_OLD }

/// <summary>Everything the app can show. Nothing changes it while the app runs.</summary>
public sealed class AppTemplate(
    SceneReference m_PersistentScene, Lobby m_MainLobby, IReadOnlyList<Game> m_AllGames, IReadOnlyList<Lobby> m_OtherLobbies)
{
    public SceneReference PersistentScene => m_PersistentScene;
    public Lobby MainLobby => m_MainLobby;
    public IReadOnlyList<Game> AllGames => m_AllGames;
    public IReadOnlyList<Lobby> AllOtherLobbies => m_OtherLobbies;
}

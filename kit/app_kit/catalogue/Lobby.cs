/*
 * Holds one lobby's fixed details; Catalogue.Parse creates the lobbies and gives each game the
 * first whose name equals its entry's lobby text.
 */
namespace TavoKit.GameManagementSystem;

/// <summary>One lobby scene. Lobbies are compared by identity.</summary>
public sealed class Lobby(string name, SceneReference m_LobbyScene, Orientation m_Orientation, string m_AnalyticsPrefix)
{
    public string Name => name;
    public SceneReference LobbyScene => m_LobbyScene;
    public Orientation Orientation => m_Orientation;
    public string AnalyticsPrefix => m_AnalyticsPrefix;

    public override string ToString() => name;
}

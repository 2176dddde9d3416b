namespace TavoLobbyV2;

/// <summary>The lobby document: the ids of the games that each row shows.</summary>
public sealed class LobbyJsonData
{
    /// <summary>True when these lists replace the saved ones.</summary>
    public bool categoryReset;

    public List<string>? feature;
    public List<string>? card;
    public List<string>? board;
    public List<string>? casual;
}

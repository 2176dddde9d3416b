namespace VELTO_KIT;

/// <summary>
/// The unseen half of a table's scene: the seats, the deck, the match with its record, game, bids and round,
/// and the <see cref="GameManager"/> that opens them.
/// </summary>
public sealed class TableFlow : Node
{
    readonly Node seatsNode, gameNode;

    public TableFlow(Deck deck, PlayerPool seats, GameController match)
    {
        var game = match.m_Game;
        Component?[] parts = [deck, match.gameDataController, game.m_CallSystemObject, game.m_Round, game, match];
        seatsNode = Add(new Node("Players") { Components = [seats] });
        gameNode = Add(new Node("Game") { Components = [.. parts.OfType<Component>()] });
        AddComponent(new GameManager { m_Deck = deck, m_PlayerPool = seats, m_GameController = match });
    }

    /// <summary>For a table whose seats send emotions and answer them.</summary>
    public ChatManager Chat
    {
        init => seatsNode.AddComponent(value);
    }

    public string GameTag
    {
        init => gameNode.Tag = value;
    }
}

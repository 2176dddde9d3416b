namespace VELTO_KIT;

/// <summary>Makes the seats of a table.</summary>
public abstract class PlayerPool : Component
{
    protected readonly List<Player> players = [];

    /// <summary>Adds every seat in the order of play, the person's first.</summary>
    public abstract void InitAllPlayers();

    public List<Player> GetPlayers() => players;

    /// <summary>Seats <paramref name="player"/> at the next free place. A seat may find its pool later, or do without.</summary>
    protected void AddPlayer(Player player, PlayerType playerType, CardPool? cardPool = null)
    {
        player.indexInPlayerPool = players.Count;
        player.playerType = playerType;
        player.cardPool = cardPool!;
        players.Add(player);
        Node.Add(new Node($"Player {player.indexInPlayerPool}") { Components = [player] });
    }
}

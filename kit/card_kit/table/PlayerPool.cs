namespace VELTO_KIT;

/// <summary>Makes the seats of a table.</summary>
public abstract class PlayerPool : Component
{
    protected readonly List<Player> players = [];

    /// <summary>Adds every seat in the order of play, the person's first.</summary>
    public abstract void InitAllPlayers();

    public List<Player> GetPlayers() => players;

    /// <summary>Seats one player for each pool, the person first.</summary>
    protected void AddPlayers(IEnumerable<CardPool> cardPools, Func<Player> newPlayer)
    {
        foreach (var cardPool in cardPools)
            AddPlayer(newPlayer(), cardPool);
    }

    /// <summary>Seats <paramref name="player"/> next, as a bot unless it is the first. A seat may do without a pool.</summary>
    protected void AddPlayer(Player player, CardPool? cardPool = null)
    {
        player.indexInPlayerPool = players.Count;
        player.playerType = players.Count == 0 ? PlayerType.CLIENT : PlayerType.AI;
        player.cardPool = cardPool!;
        players.Add(player);
        Node.Add(new Node($"Player {player.indexInPlayerPool}") { Components = [player] });
    }
}

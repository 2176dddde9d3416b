namespace VELTO_KIT;

/// <summary>One circuit of the table: a trick, in the games that take tricks.</summary>
public sealed class RoundData
{
    /// <summary>By seat, in the order of play.</summary>
    public OrderedDictionary<int, List<ICard>> playedCards = [];

    /// <summary>Set when every seat has played.</summary>
    public int winnerPlayerIndex;
}

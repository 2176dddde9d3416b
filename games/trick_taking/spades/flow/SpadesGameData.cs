using VELTO_KIT;

namespace Spades;

public sealed class SpadesGameData : TrumpGameData
{
    /// <summary>The person has bid blind nil in the game in progress.</summary>
    public bool BlindNilBid;

    /// <summary>For each finished game, the seats' bids and tricks in seat order.</summary>
    public List<List<SpadesTally>> AllTallies = [];
}

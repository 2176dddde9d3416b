using VELTO_KIT;

namespace VavavuZido;

public static class VavavuZidoRules
{
    public const int LowestBid = 16;
    public const int AllPoints = 28;
    public const int Tricks = 8;
    public const int Packet = 4;

    /// <summary>A team that reaches this many game points wins the match; one that falls as far below zero loses it.</summary>
    public const int MatchPoints = 6;

    const int MarriageShift = 4;
    const int UnsafeLength = 5;

    /// <summary>The first four cards of each seat. The person gets a point card if one is dealt, and nobody four jacks.</summary>
    public static List<List<ICard>> FirstPackets(List<ICard> deck)
    {
        var hands = deck.Chunk(Packet).Take(Seats.Count).Select(packet => packet.ToList()).ToList();
        var withPoints = hands.Find(hand => Points(hand) > 0) ?? hands[0];
        hands.Remove(withPoints);
        hands.Insert(Seats.Person, withPoints);

        var seat = hands.FindIndex(HasFourJacks);
        if (seat >= 0)
        {
            var (jacks, next) = (hands[seat], hands[Seats.After(seat)]);
            next.Add(jacks[0]);
            jacks.Add(next[0]);
            jacks.RemoveAt(0);
            next.RemoveAt(0);
        }
        return hands;
    }

    public static List<ICard> SecondPacket(List<ICard> deck, int seat) => deck.GetRange((Seats.Count + seat) * Packet, Packet);

    public static int Points(IEnumerable<ICard> cards) => cards.Sum(card => card.CardPoint);

    public static bool HasFourJacks(List<ICard> hand) => VavavuZidoUtility.CalculateData(hand).Jacks == Card.Suits.Count;

    public static bool HasMarriage(List<ICard> hand, CardType trump) =>
        hand.Count(card => card.CardType == trump && card.Value is CardValue.Queen or CardValue.King) == 2;

    /// <summary>A suit so long that others are likely to cut it, unless it is the seat's own trump.</summary>
    public static CardType UnsafeSuit(List<ICard> hand, CardType ownTrump) =>
        Card.Suits.Where(suit => suit != ownTrump).FirstOrDefault(suit => hand.OfSuit(suit).Count >= UnsafeLength, CardType.NONE);

    /// <summary>The cards of <paramref name="suit"/>, or the whole hand when it has none.</summary>
    public static List<ICard> LegalCards(List<ICard> hand, CardType suit) => hand.OfSuit(suit) is { Count: > 0 } cards ? cards : hand;

    public static int BidAfterMarriage(int bid, bool inBiddersTeam) =>
        Math.Clamp(bid + (inBiddersTeam ? -MarriageShift : MarriageShift), LowestBid, AllPoints);

    /// <summary>What the bidder's team gains or loses.</summary>
    public static int GamePoints(int taken, int bid, Challenges challenges)
    {
        if (taken < bid)
            return -challenges.Stake;
        return challenges.Stake + (taken >= AllPoints && !challenges.playSingleHand ? 1 : 0);
    }

    /// <summary>No further trick can change the game points.</summary>
    public static bool IsDecided(int bidders, int defenders, int bid) => defenders + bid > AllPoints || (bidders >= bid && defenders > 0);

    public static bool IsMatchOver(int topDown, int leftRight) => Math.Max(Math.Abs(topDown), Math.Abs(leftRight)) >= MatchPoints;

    public static bool PersonWins(int topDown, int leftRight) => topDown >= MatchPoints || leftRight <= -MatchPoints;

    public static List<ICard> OfSuit(this List<ICard> cards, CardType suit) => cards.FindAll(card => card.CardType == suit);
}

using static VELTO_KIT.CardValue;
using static VELTO_KIT.HandBySuits;

namespace VELTO_KIT;

/// <summary>How many tricks a hand promises when spades are trump.</summary>
public static class HandStrength
{
    const float ChanceAgainstQueen = .65f;

    /// <summary>May be 0 or less. Only a queen among four cards of a side suit draws on <paramref name="chance"/>.</summary>
    public static int Of(IEnumerable<ICard> cards, Random chance)
    {
        var hand = new HandBySuits(cards);
        return SpadeTricks(hand) + hand.SideSuits.Sum(suit => ManipulateCall(suit, chance));
    }

    /// <summary>The spades that are left to trump with once the shortest suit has run out, and two more for the ace.</summary>
    static int SpadeTricks(HandBySuits hand)
    {
        var spades = hand.spadeList;
        if (!spades.Exists(card => card.Value >= Queen))
            return spades.Count - hand.Suits.Min(suit => suit.Count);

        var spare = spades.Count - hand.SideSuits.Min(suit => suit.Count);
        return Holds(spades, Ace) ? Math.Max(1, spare + 2) : spare;
    }

    /// <summary>The tricks of a side suit: its ace, its guarded king, and perhaps its queen.</summary>
    static int ManipulateCall(List<ICard> suit, Random chance)
    {
        var tricks = Holds(suit, Ace) ? 1 : 0;
        if (suit.Count is >= 2 and <= 4 && Holds(suit, King))
            tricks++;
        if (suit.Count == 4 && Holds(suit, Queen) && chance.NextSingle() > ChanceAgainstQueen)
            tricks++;
        return tricks;
    }
}

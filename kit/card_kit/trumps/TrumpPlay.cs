namespace VELTO_KIT;

/// <summary>What the rules and the bots of all games with spades as trump ask of a hand. Suits are held highest first.</summary>
public static class TrumpPlay
{
    public const int Seats = 4;
    public const int Tricks = 13;

    public static bool IsSpade(ICard card) => card.CardType == CardType.SPADE;

    public static bool AreSpadesBroken(List<RoundData> finishedTricks) => finishedTricks.Any(trick => trick.Cards.Any(IsSpade));

    /// <summary>For the games in which spades must be broken before they are led.</summary>
    public static List<ICard> LegalLeads(List<ICard> hand, List<RoundData> finishedTricks) =>
        AreSpadesBroken(finishedTricks) || hand.All(IsSpade) ? [.. hand] : hand.FindAll(card => !IsSpade(card));

    /// <summary>Whether all higher cards of its suit have fallen in the finished tricks. An ace always is the master.</summary>
    public static bool CheckPrevData(ICard card, List<RoundData> finishedTricks)
    {
        var fallen = finishedTricks.SelectMany(trick => trick.Cards);
        return fallen.Count(other => other.CardType == card.CardType && other.Value > card.Value) == CardValue.Ace - card.Value;
    }

    /// <summary>The lowest card above a value, or -1. Once a side suit is cut, its lowest card is as good as any.</summary>
    public static int GetPlayCardIndex(List<ICard> suit, bool isCut, int toBeat) =>
        suit.FindLastIndex(card => card.Value > toBeat || (isCut && !IsSpade(card)));

    public static ICard PlayLowestCard(List<ICard> suit) => suit[^1];

    /// <summary>A bid for the strength of a hand. The 8 is risked only half the time.</summary>
    public static int CalculateCall(List<ICard> hand, int lowest, Random chance)
    {
        var strength = HandStrength.Of(hand, chance);
        if (strength >= 8)
            return chance.NextSingle() > .5f ? 8 : 7;
        return Math.Max(strength, lowest);
    }

    extension(RoundData trick)
    {
        /// <summary>A side suit was led and somebody has trumped it.</summary>
        public bool IsCut => trick.LedSuit != CardType.SPADE && trick.Cards.Any(IsSpade);

        public bool AwaitsLastCard => trick.playedCards.Count == Seats - 1;

        /// <summary>The value of the card that takes the trick as it lies.</summary>
        public int ValueToBeat => trick.Best(CardType.SPADE).Card.Value;
    }

    extension(HandBySuits hand)
    {
        /// <summary>The longest side suit, of equal ones the first of clubs, diamonds and hearts; spades when there is none.</summary>
        public List<ICard> SuitToSpare => hand.SideSuits.MaxBy(suit => suit.Count) is [_, ..] longest ? longest : hand.spadeList;

        public ICard PlayAnyLowestCard() => PlayLowestCard(hand.SuitToSpare);

        /// <summary>The cheapest spade that takes the lead; without one, the card that is missed least.</summary>
        public ICard TrumpOrDiscard(bool isCut, int toBeat) =>
            hand.spadeList.FindLast(spade => !isCut || spade.Value > toBeat) ?? hand.PlayAnyLowestCard();

        /// <summary>The suit of the highest card, the first held of equal ones, but no spades while they may not be led.</summary>
        public List<ICard> SuitToLead(List<RoundData> finishedTricks)
        {
            var highest = hand.Cards.MaxBy(card => card.Value)!;
            return IsSpade(highest) && !AreSpadesBroken(finishedTricks) ? hand.SuitToSpare : hand[highest.CardType];
        }
    }
}

using VELTO_KIT;
using static VELTO_KIT.TrumpPlay;

namespace Spades;

/// <summary>The computer in one turn. It sees its own hand, the tricks and every seat's bid and tricks, as a person would.</summary>
public sealed class SpadesBot(List<ICard> cards, int seat, IReadOnlyList<SpadesTally> tallies, List<RoundData> finishedTricks)
{
    const int BoldestTeamBid = 8;

    readonly HandBySuits hand = new(cards);

    bool IsNil => tallies[seat].IsNil;

    /// <summary>The team is short of its bid, and this seat is free to help.</summary>
    bool ShouldGoforWin => !IsNil && SpadesRules.MatesOf(SpadesRules.TeamOf(seat), tallies).Sum(mate => mate.winCount - mate.Call) < 0;

    /// <summary>The strength of the hand, one more to cover a partner's nil, and less where the team would bid too much.</summary>
    public static int CalculateCall(List<ICard> cards, int partnersCall, Random chance)
    {
        var strength = HandStrength.Of(cards, chance);
        var call = partnersCall == SpadesRules.Nil ? strength + 1 : Math.Min(strength, BoldestTeamBid - partnersCall);
        if (call <= 0)
            return IsUnfitForNil(new HandBySuits(cards)) ? 1 : SpadesRules.Nil;
        if (call >= Tricks)
            return chance.NextSingle() > .5f ? Tricks : Tricks - 1;
        return call;
    }

    /// <summary>The seat that takes the trick as it lies.</summary>
    public static int GetMaxCardIndexWRtoTrump(RoundData trick) => trick.Best(CardType.SPADE).Seat;

    public ICard ChooseCard(RoundData trick)
    {
        if (trick.IsEmpty)
            return PlayFirstLogicalCard(hand.SuitToLead(finishedTricks));
        if (hand[trick.LedSuit] is [_, ..] suit)
            return PlayLogicalCard(suit, trick);
        if (ShouldGoforWin && !IsPartnersTrick(trick))
            return hand.TrumpOrDiscard(trick.IsCut, Reference(trick));
        return IsNil ? PlayAnyHighestCard() : hand.PlayAnyLowestCard();
    }

    static bool IsUnfitForNil(HandBySuits hand) =>
        hand.Suits.Any(suit => IsGuarded(suit, CardValue.King)) || IsGuarded(hand.spadeList, CardValue.Queen);

    static bool IsGuarded(List<ICard> suit, int value) => suit.Count >= 2 && HandBySuits.Holds(suit, value);

    /// <summary>The value that the bot believes it must beat: after a cut, a high card of the led suit still impresses it.</summary>
    static int Reference(RoundData trick) => trick.Cards
        .SkipWhile(card => trick.IsCut && !IsSpade(card))
        .Where(card => card.CardType == trick.LedSuit || IsSpade(card))
        .Max(card => card.Value);

    /// <summary>The highest card that stays under the trick, if there is one.</summary>
    static ICard? PlayLowerCard(List<ICard> suit, RoundData trick) => suit.Find(card => trick.IsCut || card.Value < Reference(trick));

    ICard PlayFirstLogicalCard(List<ICard> suit) =>
        suit[0].Value == CardValue.Ace || (ShouldGoforWin && CheckPrevData(suit[0], finishedTricks))
            ? suit[0]
            : hand.PlayAnyLowestCard();

    ICard PlayLogicalCard(List<ICard> suit, RoundData trick)
    {
        var cheapestWinner = GetPlayCardIndex(suit, trick.IsCut, Reference(trick));
        if (cheapestWinner < 0)
            return PlayLowestCard(suit);

        if (trick.AwaitsLastCard)
        {
            if (IsPartnersTrick(trick) || SpoilsOpponentsNil(trick))
                return PlayLowestCard(suit);
            if (ShouldGoforWin)
                return suit[cheapestWinner];
        }
        else if (ShouldGoforWin && !trick.IsCut && CheckPrevData(suit[0], finishedTricks))
        {
            return suit[0];
        }
        return (IsNil ? PlayLowerCard(suit, trick) : null) ?? PlayLowestCard(suit);
    }

    ICard PlayAnyHighestCard() => hand.SuitToSpare == hand.spadeList ? hand.PlayAnyLowestCard() : hand.SuitToSpare[0];

    /// <summary>The partner holds the trick and needs it.</summary>
    bool IsPartnersTrick(RoundData trick)
    {
        var partner = SpadesRules.PartnerOf(seat);
        return GetMaxCardIndexWRtoTrump(trick) == partner && tallies[partner].winCount < tallies[partner].Call;
    }

    bool SpoilsOpponentsNil(RoundData trick)
    {
        var holder = GetMaxCardIndexWRtoTrump(trick);
        return holder != SpadesRules.PartnerOf(seat) && tallies[holder].IsNil;
    }
}

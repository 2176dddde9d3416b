using VELTO_KIT;
using static VavavuZido.VavavuZidoUtility;

namespace VavavuZido;

/// <summary>The terms of the game in play. Bots know the trump also while it is hidden.</summary>
public readonly record struct Contract(int Bidder, CardType Trump, bool IsTrumpShown = false, bool IsSingleHand = false);

/// <param name="Card">None when only the hidden seventh card is left and the bot has no reason to call for it.</param>
/// <param name="CallsTrump">The trump is to be shown before the card is played.</param>
public readonly record struct BotChoice(ICard? Card, bool CallsTrump = false);

/// <summary>One turn of a bot.</summary>
/// <param name="hand">Sorted, and without a seventh card that is set aside.</param>
public sealed class BotPlay(int seat, List<ICard> hand, Contract contract, List<RoundData> finishedTricks, RoundData trick)
{
    const int SuitLength = 8;

    /// <summary>The suit that the seat should not lead. The turn may find that there is none any more.</summary>
    public CardType notSafeCardType { get; set; } = CardType.NONE;

    public ICard? seventhCard { get; init; }

    CardType Trump => contract.Trump;

    bool IsBidder => seat == contract.Bidder;

    int CardsDown => trick.playedCards.Count;

    bool IsLast => CardsDown == Seats.Count - 1;

    int Holder => GetMaxCardHolderIndexWRtoTrump(trick, Trump);

    ICard Best => trick.playedCards[Holder][0];

    bool IsTrumped => Best.CardType != trick.LedSuit;

    bool PartnerHolds => Holder == Seats.PartnerOf(seat);

    bool IsPartnersForSure => PartnerHolds && (IsLast || Best.IsJack);

    public BotChoice Choose()
    {
        if (contract.IsTrumpShown && notSafeCardType == Trump)
            notSafeCardType = CardType.NONE;

        if (trick.LedSuit == CardType.NONE)
            return new(hand.Count > 0 ? Lead() : null);
        return hand.OfSuit(trick.LedSuit) is { Count: > 0 } suit ? new(PlayLogicalCard(suit)) : PlayOffSuit();
    }

    ICard Lead()
    {
        var strongest = hand[GetMaxCardIndex(hand)];
        var strongestPlain = hand[GetMaxCardIndex(hand, leftOut: Trump)];
        var mayBeCut = OpponentHasTrumpAssumption();
        var suit = strongest.CardType;

        if (IsBidder && mayBeCut && Trump != CardType.NONE)
            suit = hand.OfSuit(Trump).Count >= 2 ? Trump : strongestPlain.CardType;
        else if (contract.IsTrumpShown && !Seats.AreTeam(seat, contract.Bidder) && suit == Trump && strongest.IsJack)
            suit = strongestPlain.CardType;

        // A single hand has no trump, and holding its long suit back would lose it at the first trick.
        if (!mayBeCut || contract.IsSingleHand)
            notSafeCardType = CardType.NONE;
        return PlayFirstLogicalCard(hand.OfSuit(suit)[0]);
    }

    ICard PlayFirstLogicalCard(ICard top) => IsMaster(top) && top.CardType != notSafeCardType ? top : PlayAnyLowestCard()!;

    /// <summary>Following suit.</summary>
    ICard PlayLogicalCard(List<ICard> suit)
    {
        var index = contract.IsTrumpShown && trick.LedSuit == Trump ? GetTrumpPlayCardIndex(suit) : GetNormalPlayCardIndex(suit);
        if (index >= 0 && (IsLast || (contract.IsSingleHand && !IsBidder)))
            return suit[index];
        return index >= 0 && !IsTrumped && IsMaster(suit[0]) ? suit[0] : PlayWRtoTeamMate(suit);
    }

    /// <summary>Points for a trick that is safely the partner's, else the weakest card.</summary>
    ICard PlayWRtoTeamMate(List<ICard> suit) => IsPartnersForSure && trick.LedSuit != Trump ? suit[0] : PlayLowestCard(suit);

    BotChoice PlayOffSuit()
    {
        var feeds = IsPartnersForSure || (PartnerHolds && Best.CardType == Trump);
        if (feeds && PlayLogicalHighCardWRToTrump() is { } points)
            return new(points);
        return Trump == CardType.NONE ? CheckTrumpRevealNeed(PlayAnyLowestCard()!) : PlayTrumpCard();
    }

    BotChoice PlayTrumpCard()
    {
        if (PartnerHolds && (IsLast || !OpponentHasTrumpAssumption()))
            return new((IsLast ? null : PlayLogicalHighCardWRToTrump()) ?? PlayAnyLowestCard());

        var trumps = Sorted(seventhCard == null ? hand : [.. hand, seventhCard]).OfSuit(Trump);
        var index = IsTrumped ? GetTrumpPlayCardIndex(trumps) : trumps.Count - 1;
        return CheckTrumpRevealNeed(index >= 0 ? trumps[index] : PlayAnyLowestCard()!);
    }

    /// <summary>The bidder shows the trump only to play one; every other seat asks for it as soon as it may.</summary>
    BotChoice CheckTrumpRevealNeed(ICard card) =>
        new(card, CallsTrump: !contract.IsTrumpShown && !contract.IsSingleHand && (!IsBidder || card.CardType == Trump));

    /// <summary>A point card that the hand can spare.</summary>
    ICard? PlayLogicalHighCardWRToTrump() => hand.FindLast(card =>
        (card.CardType == notSafeCardType && card.CardPoint >= 2) || (card.CardType != Trump && card.CardPoint is 1 or 2));

    /// <summary>The weakest card; a trump only where that saves points.</summary>
    ICard? PlayAnyLowestCard()
    {
        if (hand.Where(card => card.CardType != Trump).MinBy(card => card.Rank) is not { } plain)
            return hand.LastOrDefault();
        return plain.CardPoint == 0 ? plain : hand.Prepend(plain).MinBy(card => card.Rank);
    }

    static ICard PlayLowestCard(List<ICard> suit) => suit[^1];

    /// <summary>The cheapest card that wins.</summary>
    int GetTrumpPlayCardIndex(List<ICard> trumps) => trumps.FindLastIndex(card => card.Rank > Best.Rank);

    int GetNormalPlayCardIndex(List<ICard> suit) => IsTrumped ? suit.Count - 1 : suit.FindIndex(card => card.Rank > Best.Rank);

    bool IsMaster(ICard card) => CheckPrevData(card) == Array.IndexOf(VavavuZidoCard.cardSequenceInVal, card.Value);

    /// <summary>How many cards that outrank this one are gone.</summary>
    int CheckPrevData(ICard card) =>
        finishedTricks.SelectMany(finished => finished.Cards).Count(gone => gone.CardType == card.CardType && gone.Rank > card.Rank);

    bool OpponentHasTrumpAssumption()
    {
        var gone = finishedTricks.SelectMany(finished => finished.playedCards).Where(play => play.Value[0].CardType == Trump).ToList();
        var unseen = SuitLength - gone.Count - hand.OfSuit(Trump).Count;
        var restIsPartners = gone.Count > 0 && unseen <= 2 && Seats.AreTeam(seat, gone[^1].Key);
        return unseen > 0 && !restIsPartners;
    }
}

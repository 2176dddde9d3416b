using VELTO_KIT;

namespace VavavuZido;

/// <summary>One seat, the person's or a bot's: its hand, and the seventh card that a bidder may set aside.</summary>
public sealed partial class VavavuZidoPlayer(VavavuZidoGame game, VavavuZidoUIManager ui) : TrickPlayer(ui), IPlayerCall
{
    const float FlipSeconds = .25f, PeekSeconds = 2, SeventhCheckSeconds = .25f;

    readonly VavavuZidoUIManager uiManager = ui;

    /// <summary>While it is set aside it is not in the hand; its face lies turned down at the end of the others.</summary>
    public ICard? seventhCard { get; private set; }

    /// <summary>The suit that this seat should not lead.</summary>
    public CardType notSafeCardType { get; private set; } = CardType.NONE;

    public bool hasSeventhCard => seventhCard != null;

    /// <summary>The hand together with a seventh card that is set aside.</summary>
    public List<ICard> FullHand => seventhCard == null ? distributedCards : [.. distributedCards, seventhCard];

    bool IsBidder => game.highestBidder == indexInPlayerPool;

    bool PlaysOpenly => IsPerson || game.isTvMatch;

    CardVisual? SeventhFace => seventhCard == null ? null : cardPool.InstantiatedCards.GetValueOrDefault(seventhCard);

    public int GetTotalCards() => distributedCards.Count;

    public ICard? GetSeventhCard() => seventhCard;

    public CardType GetNotSafeCardType() => notSafeCardType;

    public (int Jacks, int Points) GetData(List<ICard>? _cards = null) => VavavuZidoUtility.CalculateData(_cards ?? FullHand);

    public bool HasCardWithPoint() => GetData().Points > 0;

    public bool HasTrumpCard(CardType suit) => FullHand.OfSuit(suit).Count > 0;

    /// <summary>A seventh card that is set aside does not count.</summary>
    public bool HasTrumpWithPoint() => VavavuZidoUtility.HasTrumpWithPoint(distributedCards, game.TrumpSuit);

    public bool HasMoreThanOneCardType() => FullHand.DistinctBy(card => card.CardType).Count() > 1;

    public bool HasMarriagePairInTrump(CardType suit) => VavavuZidoRules.HasMarriage(distributedCards, suit);

    /// <summary>Takes the second packet. A bidder who chose the seventh card sets the last but one of it aside.</summary>
    public void AddCards(List<ICard> cards)
    {
        distributedCards.AddRange(cards);
        if (game.gameChallenges.seventhCardPlayerIndex == indexInPlayerPool)
            RemoveSeventhCard(cards[^2]);
        SortCards();
        cardPool.AddCardsInPool(cards);
    }

    public void AddResumedCards(List<ICard> cards, ICard? seventh, CardType notSafe)
    {
        (distributedCards, seventhCard, notSafeCardType) = (cards, seventh, notSafe);
        SortCards();
        cardPool.AddCardsInPool(FullHand);
    }

    /// <summary>Takes played cards back. All faces are made anew, for a deal to show.</summary>
    public void SetLastPlayedCards(List<ICard> cards)
    {
        CancelCalls(EndPeek);
        distributedCards.AddRange(cards);
        SortCards();
        cardPool.ResetPool(() => cardPool.AddCardsInPool(FullHand));
    }

    public void ClearCards(Action done)
    {
        distributedCards.Clear();
        cardPool.ResetPool(done);
    }

    public void SortCards(bool syncsFaces = false)
    {
        SortAndPopulateIndividualCardsLists();
        if (syncsFaces)
            SyncCardsWithUI();
    }

    /// <summary>Lays the faces in the order of the hand, and turns up those that are the person's to see.</summary>
    public void SyncCardsWithUI()
    {
        cardPool.SyncRevealedCards(FullHand);
        if (PlaysOpenly)
            TurnHandUp();
    }

    public override void OnCardsArrived(bool turnPersonsCards)
    {
        if (game.isTvMatch || (IsPerson && turnPersonsCards))
            TurnHandUp();
    }

    public void AddSeventhCardBackAgain()
    {
        if (seventhCard == null)
            return;

        CancelCalls(EndPeek);
        SeventhFace?.SetDisabled(false);
        distributedCards.Add(seventhCard);
        seventhCard = null;
        SortCards(syncsFaces: true);
    }

    public void FlipSeventhCard() => SeventhFace?.Flip(FlipSeconds);

    /// <summary>Hands on the dismissal that is due when the seventh card's suit has no other point in this hand, or none.</summary>
    public void CheckSeventhCardDismissal(Action<Action?> goOn) => After(SeventhCheckSeconds, () =>
        goOn(seventhCard is { } aside && !HasTrumpWithPoint() ? () => game.Dismiss(VavavuZidoStrings.NoTrumpPoints(aside)) : null));

    /// <summary>Looks at the full hand before the first trick: true for four jacks, else the unsafe suit is noted.</summary>
    public bool CheckFourJackDismissal()
    {
        notSafeCardType = VavavuZidoRules.UnsafeSuit(FullHand, ownTrump: IsBidder ? game.TrumpSuit : CardType.NONE);
        return VavavuZidoRules.HasFourJacks(FullHand);
    }

    protected override void OnCardsSet()
    {
        seventhCard = null;
        Call = Auction.NotAsked;
        SortCards();
        cardPool.AddCardsInPool(distributedCards);
    }

    void SortAndPopulateIndividualCardsLists() => distributedCards = VavavuZidoUtility.Sorted(distributedCards);

    void RemoveSeventhCard(ICard card) => distributedCards.Remove(seventhCard = card);

    void TurnHandUp()
    {
        cardPool.FlipAllCards(except: SeventhFace is { } aside ? [cardPool.RevealedCards.IndexOf(aside)] : null);
        OfferPeek();
    }

    void OfferPeek() => SeventhFace?.SetDisabled(true, Peek);

    void Peek()
    {
        if (SeventhFace is not { Flipped: true })
            return;
        FlipSeventhCard();
        After(PeekSeconds, EndPeek);
    }

    void EndPeek() => FlipSeventhCard();
}

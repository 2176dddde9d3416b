namespace VELTO_KIT;

/// <summary>A seat that bids its tricks and plays with spades as trump, the person's or a bot's.</summary>
public abstract class TrumpPlayer(TrumpTableUI ui) : TrickPlayer(ui), IPlayerCall
{
    /// <summary>The tricks taken in this game.</summary>
    public int winCount;

    protected readonly TrumpTableUI uiManager = ui;

    /// <summary>No finished trick of this game holds a spade.</summary>
    protected bool isBreakingSpade = true;

    /// <summary>While the seat's turn to bid lasts, its own estimate.</summary>
    public int Call { get; set; }

    /// <summary>The table has heard <see cref="Call"/> in this game.</summary>
    public bool HasBid { get; set; }

    /// <summary>Whether the first spade of a game is an event, because none may be led before it.</summary>
    protected virtual bool SpadesMustBeBroken => true;

    public virtual void BidCall(Action onCallComplete)
    {
        Call = CalculateCall();
        Log.Info($"Player {indexInPlayerPool} Bid {Call}");
        ExposeBid(onCallComplete);
    }

    /// <summary>The bot that should answer this seat's reactions; by default any.</summary>
    public virtual Player? Addressee() => null;

    public void SortCards() => distributedCards = new HandBySuits(distributedCards).Cards;

    /// <summary>A bot's bid, and the person's hint.</summary>
    protected abstract int CalculateCall();

    /// <summary>What the person may play. Bots keep to rules of their own.</summary>
    protected abstract List<ICard> LegalCards(List<RoundData> finishedTricks, RoundData trick);

    protected abstract ICard ChooseAsBot(List<RoundData> finishedTricks, RoundData trick);

    protected virtual void ExposeBid(Action done) => uiManager.ExposeBid(indexInPlayerPool, done);

    /// <summary>What passes between a bot's choice and its card: as a rule nothing.</summary>
    protected virtual void Think(Action done) => done();

    protected override void OnCardsSet()
    {
        isBreakingSpade = true;
        SortCards();
        cardPool.AddCardsInPool(distributedCards);
    }

    protected override void GetPlayingCards(
        List<RoundData> previousRoundData, RoundData currentRoundData, Action<List<ICard>> cardsPlayedCallback)
    {
        isBreakingSpade = !TrumpPlay.AreSpadesBroken(previousRoundData);
        if (IsPerson)
        {
            AskPerson(LegalCards(previousRoundData, currentRoundData), Play);
            return;
        }

        var choice = ChooseAsBot(previousRoundData, currentRoundData);
        Log.Info($"Player {indexInPlayerPool} Played {choice.Value} of {choice.CardType}");
        Think(() => Play(choice));

        void Play(ICard card)
        {
            if (SpadesMustBeBroken && isBreakingSpade && TrumpPlay.IsSpade(card))
                BreakSpades(currentRoundData);
            cardsPlayedCallback([card]);
        }
    }

    void BreakSpades(RoundData trick)
    {
        var isFirstSpade = !trick.Cards.Any(TrumpPlay.IsSpade);
        if (IsPerson || (isFirstSpade && !trick.IsEmpty))
            CardBreak();
        if (isFirstSpade)
            uiManager.Announce("Spades are broken");
    }
}

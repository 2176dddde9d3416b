/*
 * Plays one seat of the hearts table, from the deal to each card it lays. New cards reset the
 * state of the game, though not total, and are sorted into the card pool. On each turn the
 * finished tricks and the current one give the legal cards, from which the person picks or
 * HeartsBot chooses. Both ways end in the same local Play, which hands the card back through the
 * callback. With no legal card that callback is not called, and the game is announced as dismissed
 * instead.
 */
using VELTO_KIT;

namespace Hearts;

/// <summary>One seat of the hearts table, the person's or a bot's.</summary>
public sealed partial class HeartsPlayer(HeartsGame game, HeartsUIManager ui) : TrickPlayer(ui), IPlayerCall
{
    const float DismissSeconds = .1f;

    static readonly string[] seatNames = ["You", "Opponent (Right)", "Opponent (Top)", "Opponent (Left)"];

    readonly HeartsUIManager uiManager = ui;

    /// <summary>The points taken in this game.</summary>
    public int winPoints;

    /// <summary>The sum of the finished games.</summary>
    public float total;

    /// <summary>No finished trick of this game holds a heart.</summary>
    bool isBreakingHeart = true;

    /// <summary>Stays 0 at a table without bids.</summary>
    public int Call { get; set; }

    /// <summary>What the table's messages call this seat.</summary>
    public string SeatName => seatNames[indexInPlayerPool];

    public bool ContainsTwoOfClub() => distributedCards.Exists(HeartsRules.IsTwoOfClubs);

    public void SortCards(bool addInPool)
    {
        Log.Info("Hearts_AI_PLAYER : Sorting Cards");
        distributedCards = new HandBySuits(distributedCards).Cards;
        if (addInPool)
            cardPool.AddCardsInPool(distributedCards);
    }

    public void BidCall(Action onCallComplete)
    {
        // Stored before the bid is exposed, because the UI offers this estimate to the person as
        // the hint and then overwrites it with the answer; a bot's estimate stands as its bid.
        Call = HeartsBot.CalculateCall(distributedCards, Chance.Source);
        Log.Info($"Hearts_AI_PLAYER : Player {indexInPlayerPool} Bid {Call}");
        winPoints = 0;
        uiManager.ExposeBid(indexInPlayerPool, onCallComplete);
    }

    /// <summary>The seat holds nothing that it may play, so the game is given up and dealt again.</summary>
    public void SendDismissReq()
    {
        Log.Info("Game Should be Dismissed");
        DelayedAction(Announce, DismissSeconds);

        void Announce()
        {
            game.PendingAction = game.DismissCurrentGame;
            uiManager.Feature(indexInPlayerPool);
            game.ShowCommonPanel("Game DISMISSED !", SeatName + " got no Playable Card !", "OK");
            Log.Info("Game DISMISSED !!!");
        }
    }

    public void DelayedAction(Action action, float delay) => After(delay, action);

    protected override void OnCardsSet()
    {
        cardsToPass.Clear();
        winPoints = 0;
        isBreakingHeart = true;
        SortCards(addInPool: true);
    }

    protected override void GetPlayingCards(
        List<RoundData> previousRoundData, RoundData currentRoundData, Action<List<ICard>> cardsPlayedCallback)
    {
        // Looks at finished tricks only, so a heart lying in the current trick leaves this true;
        // Play checks that trick itself.
        isBreakingHeart = !HeartsRules.AreHeartsBroken(previousRoundData);
        var playable = HeartsRules.LegalCards(distributedCards, previousRoundData, currentRoundData);
        if (playable.Count == 0)
            SendDismissReq();
        else if (IsPerson)
            AskPerson(playable, Play);
        else
            Play(ChooseAsBot(previousRoundData, currentRoundData));

        void Play(ICard card)
        {
            // A bot's heart counts as the break only when thrown on another suit, such as a led
            // club, not when it leads or follows hearts. For the person, any heart counts while no
            // finished trick holds one.
            var isThrownOff = currentRoundData.LedSuit is not (CardType.NONE or CardType.HEART);
            if (isBreakingHeart && HeartsRules.IsHeart(card) && (IsPerson || isThrownOff))
            {
                CardBreak();
                // A second heart thrown into the same trick runs CardBreak again but does not
                // repeat the banner.
                if (!currentRoundData.Cards.Any(HeartsRules.IsHeart))
                    uiManager.AnnounceHeartsBroken();
            }
            cardsPlayedCallback([card]);
        }
    }

    ICard ChooseAsBot(List<RoundData> finishedTricks, RoundData trick)
    {
        Log.Info("Hearts_AI_PLAYER : Player Choosing Card to Play");
        // Legal cards exist by now, so null would mean that the bot and LegalCards disagree about
        // the rules.
        var card = HeartsBot.ChooseCard(distributedCards, finishedTricks, trick, game.PlayerLikelyToShootTheMoon())
            ?? throw new InvalidOperationException("The bot found none of its playable cards");
        Log.Info($"Hearts_AI_PLAYER : Player {indexInPlayerPool} Played {card.Value} of {card.CardType}");
        return card;
    }
}

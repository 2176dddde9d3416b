/*
 * Keeps one seat's tricks won, target, total and history, and plays its cards. The game, the round
 * and the controller change these values through the methods here, and most changes that the trick
 * label shows redraw it by SyncTrickTxt. On the seat's turn GetPlayingCards gets a card from the
 * person or from a bot, and both go through the same local Play. The exchange works on the same
 * distributedCards.
 */
using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>One seat of the two-three-five table, the person's or a bot's.</summary>
public sealed partial class ThreeTwoFivePlayer(ThreeTwoFiveUIManager ui) : TrickPlayer(ui), IPlayerCall
{
    readonly ThreeTwoFiveUIManager uIManager = ui;

    /// <summary>The tricks won in this game.</summary>
    public int winCount;

    /// <summary>The tricks won in the scored games.</summary>
    public int total;

    /// <summary>The games before this one, oldest first.</summary>
    public List<TTFData> ttfDatas = [];

    int trick;

    /// <summary>Stays 0, since nobody bids.</summary>
    public int Call { get; set; }

    public ThreeTwoFiveCardPool Pool => (ThreeTwoFiveCardPool)cardPool;

    /// <summary>
    /// Looked up by seat index on each read, so the seat must have its index and ui.Marks must be
    /// in seat order.
    /// </summary>
    SeatMarks Marks => uIManager.Marks[indexInPlayerPool];

    /// <summary>The target: the tricks that this seat is to win.</summary>
    public int GetTrick() => trick;

    /// <summary>
    /// Redraws the label too, which brings a count restored just before by SetWinCount into view.
    /// </summary>
    public void SetTrick(int target)
    {
        trick = target;
        TTFConsole.Out(nameof(ThreeTwoFivePlayer), "SetTrick", indexInPlayerPool, target);
        SyncTrickTxt();
    }

    public int GetWinCount() => winCount;

    /// <summary>The label follows with the next <see cref="SyncTrickTxt"/>.</summary>
    public void SetWinCount(int count) => winCount = count;

    public int GetTrickScore() => GetWinCount();

    public void SetTrickScore(int count) => SetWinCount(count);

    public void IncWinCount()
    {
        winCount++;
        SyncTrickTxt();
    }

    public void ResetWinCount()
    {
        winCount = 0;
        SyncTrickTxt();
    }

    public int GetTotal() => total;

    public void SetTotal(int tricks) => total = tricks;

    /// <summary>
    /// Adds this game's tricks to the total and leaves winCount as it is, so that it can still be
    /// shown and filed. It belongs once in each game: a total of 7 and 4 tricks won make 11.
    /// </summary>
    public void UpdateTotal() => total += winCount;

    public List<TTFData> GetttfData() => ttfDatas;

    /// <summary>
    /// Keeps the given list itself, so after a restore the seat and the record share it until it is
    /// replaced.
    /// </summary>
    public void SetttfDatas(List<TTFData> games) => ttfDatas = games;

    public void SetttfData(TTFData game)
    {
        // The newest game goes to the end, where the exchange looks for it with ttfDatas[^1].
        ttfDatas.Add(game);
        TTFConsole.Special01($"P{indexInPlayerPool} ,RI: {game.roundIndex} ,TRK: {game.trick} ,SCR: {game.trickedWoned}");
    }

    public List<ICard> GetDistributedCards() => distributedCards;

    public int GetCurrentDistributedCardCount() => distributedCards.Count;

    /// <summary>
    /// Assigns the list that SortCard returns, so a reference to the hand taken earlier may no
    /// longer be the current one.
    /// </summary>
    public void SortDistributedCard() => distributedCards = ThreeTwoFiveUtility.SortCard(distributedCards);

    /// <summary>The person's hand spreads wider as it shrinks.</summary>
    public void UpdateCardSpacing() => Pool.SpaceFor(distributedCards.Count);

    public TrickLabel GetTrickTxt() => Marks.Tricks;

    public Node GetLeadText() => Marks.Lead;

    public void SyncTrickTxt() => Marks.ShowTricks(winCount, trick);

    public void ShowLeadText() => Marks.ShowLead(true);

    public void HideLeadText() => Marks.ShowLead(false);

    public void Thinking() => Marks.ShowChoosing(true);

    public void ThinkingDone() => Marks.ShowChoosing(false);

    /// <summary>
    /// Reports completion at once, so a caller that waits for a bid can go on.
    /// </summary>
    public void BidCall(Action onCallComplete) => onCallComplete();

    /// <summary>
    /// Sorts first, so that the hand is in order before it is laid out, and then spaces it for its
    /// size.
    /// </summary>
    protected override void OnCardsSet()
    {
        SortDistributedCard();
        UpdateCardSpacing();
    }

    protected override void GetPlayingCards(
        List<RoundData> previousRoundData, RoundData currentRoundData, Action<List<ICard>> cardsPlayedCallback)
    {
        // The person can pick only from the legal cards, while the bot gets the whole hand and the
        // trick to choose from.
        if (IsPerson)
            AskPerson(ThreeTwoFiveRules.LegalCards(distributedCards, currentRoundData), Play);
        else
            Play(BotAfter(previousRoundData).ChooseCard(currentRoundData));

        void Play(ICard card)
        {
            // An empty trick means that this seat leads. The test comes before the callback, after
            // which the trick may no longer be empty.
            if (currentRoundData.IsEmpty)
                ShowLeadText();
            TTFConsole.Out($"CardType: {card}");
            cardsPlayedCallback([card]);
        }
    }

    protected override void OnCardsPlayed(List<ICard> playedCards, Action finishCallback)
    {
        // Spaces the hand for what will be left: with ten cards held and one played, for nine.
        Pool.SpaceFor(distributedCards.Count - playedCards.Count);
        base.OnCardsPlayed(playedCards, finishCallback);
    }

    /// <summary>
    /// A new bot for each turn reads the present hand, trump and earlier tricks, so none of them
    /// has to be kept up to date between turns.
    /// </summary>
    ThreeTwoFiveBot BotAfter(List<RoundData> tricks) => new(distributedCards, ThreeTwoFiveGame.selectedTrump, tricks, Trace);

    void Trace(string reason) => TTFConsole.Out(reason + indexInPlayerPool);
}

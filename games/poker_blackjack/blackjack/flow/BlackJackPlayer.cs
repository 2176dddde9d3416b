/*
 * Holds a seat's cards and brings them onto the table, for the person and the dealer alike;
 * IsPerson tells them apart. AddPlayerCard first records a card in the seat and its pack, then a
 * reveal by index sends it out and, if it is to be seen, flips it. The stakes and the round are
 * reached through the game, so both seats work with the same ones.
 */
using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>The person's seat or the dealer's. This part holds and shows the cards of both.</summary>
public sealed partial class BlackJackPlayer(BlackJackGame game, BlackJackPlayerVisual visual) : Player
{
    const float DrawSeconds = 1;

    /// <summary>
    /// AddPlayerCard raises this along with the card list, and ReInitializePlayer clears both.
    /// AddPlayerCardCount alone changes only the number.
    /// </summary>
    int _playerCardCount;

    /// <summary>In the order received, those of both split hands together.</summary>
    public IReadOnlyList<ICard> Cards => distributedCards;

    Stakes Stakes => game.Stakes;

    BlackJackRound Round => game.m_BlackJackRound;

    BlackJackCardPool Pool => visual.Cardpool;

    public IReadOnlyList<ICard> GetPlayerCards() => Cards;

    public int GetPlayerCardCount() => _playerCardCount;

    public void AddPlayerCardCount(int value) => _playerCardCount += value;

    public HandValue GetLegitValue() => HandValue.Of(Cards);

    /// <summary>0 for a card that the seat doesn't have.</summary>
    public int GetSingleCardValue(int cardIndex) => cardIndex < Cards.Count ? HandValue.Of(Cards[cardIndex]) : 0;

    /// <summary>None unless the person has split.</summary>
    public List<PlayerSplits> GetSplitValues() => IsPerson && Stakes.IsSplit ? Stakes.Hands : [];

    /// <summary>
    /// The person's cards also go to the hand in play, so isRight decides which half of a split
    /// gets them. With three cards in the left half and two in the right, Cards holds five.
    /// </summary>
    public void AddPlayerCard(params IReadOnlyList<ICard> cards)
    {
        distributedCards.AddRange(cards);
        AddPlayerCardCount(cards.Count);
        Pool.AddToPack(cards);
        if (IsPerson)
            HandInPlay.Cards.AddRange(cards);
    }

    public void RevealCard(int index) => StartRoutine(SendCardsToPlayer(index));

    public void RevealNewCard(int index) => StartRoutine(SendNewCardToPlayer(index));

    public void HideHandValue() => visual.HideHandValue();

    public void ChangeHandValueColor(Result result, int hand = 0) => visual.ShowResult(result, hand);

    public void TakeAwayCards()
    {
        Pool.TakeAwayPlayerCards();
        visual.HideHandValue();
    }

    public void ResetPlayerCardPool() => Pool.ResetPlayerCardPool();

    /// <summary>
    /// Puts a new list in place of the old one, and turns isRight back so that the next hand starts
    /// at index 0.
    /// </summary>
    public void ReInitializePlayer() => (distributedCards, _playerCardCount, isRight) = ([], 0, false);

    protected override void OnCardsSet() => Pool.AddToPack(distributedCards);

    /// <summary>
    /// Does nothing and doesn't call played: the hand is moved on by presses and coroutines
    /// instead.
    /// </summary>
    protected override void GetPlayingCards(List<RoundData> previousRoundData, RoundData currentRoundData, Action<List<ICard>> played) { }

    /// <summary>The dealer's second card stays face down.</summary>
    IEnumerable<Wait> SendCardsToPlayer(int index) => SendCard(index, faceUp: IsPerson || index == 0);

    IEnumerable<Wait> SendNewCardToPlayer(int index) => SendCard(index, faceUp: true);

    IEnumerable<Wait> SendCard(int index, bool faceUp)
    {
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        Pool.RevealCardFromQueue(index);
        visual.FollowCards();
        // The card travels unflipped and is turned only when the reveal time is over.
        yield return Wait.Seconds(Pool.m_revealDuration);
        if (faceUp)
            Pool.FlipCard(index);
    }

    IEnumerable<Wait> DrawCard()
    {
        // The card has to be in the list before the reveal, which finds it by the last index: a
        // third card is index 2. The reveal runs as a routine of its own, and the fixed wait below
        // gives it time.
        AddPlayerCard(Round.GetNewCard());
        RevealNewCard(Cards.Count - 1);
        yield return Wait.Seconds(DrawSeconds);
    }
}

using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>The person's seat or the dealer's. This part holds and shows the cards of both.</summary>
public sealed partial class BlackJackPlayer(BlackJackGame game, BlackJackPlayerVisual visual) : Player
{
    const float DrawSeconds = 1;

    /// <summary>In the order received, those of both split hands together.</summary>
    public IReadOnlyList<ICard> Cards => distributedCards;

    Stakes Stakes => game.Stakes;

    BlackJackRound Round => game.m_BlackJackRound;

    BlackJackCardPool Pool => visual.Cardpool;

    public int GetPlayerChipsCount() => Stakes.Balance;

    public int GetPlayerCardCount() => Cards.Count;

    /// <summary>0 for a card that the seat doesn't have.</summary>
    public int GetSingleCardValue(int cardIndex) => cardIndex < Cards.Count ? HandValue.Of(Cards[cardIndex]) : 0;

    /// <summary>None unless the person has split.</summary>
    public List<PlayerSplits> GetSplitValues() => IsPerson && Stakes.IsSplit ? Stakes.Hands : [];

    public bool CanPlayNextRound(int minBet) => minBet < Stakes.Balance;

    public void ReInstatePlayerChips() => Stakes.Refill();

    public void AddPlayerCard(params IReadOnlyList<ICard> cards)
    {
        distributedCards.AddRange(cards);
        Pool.AddToPack(cards);
        if (IsPerson)
            HandInPlay.Cards.AddRange(cards);
    }

    /// <summary>The dealer's second card stays face down.</summary>
    public void RevealCard(int index)
    {
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        Pool.RevealCardFromQueue(index);
        visual.FollowCards();
        if (IsPerson || index != 1)
            After(Pool.m_revealDuration, () => Pool.FlipCard(index));
    }

    public void ChangeHandValueColor(Result result, int hand = 0) => visual.ShowResult(result, hand);

    public void TakeAwayCards()
    {
        Pool.TakeAwayPlayerCards();
        visual.HideHandValue();
    }

    public void ResetPlayerCardPool() => Pool.ResetPlayerCardPool();

    public void ReInitializePlayer() => (distributedCards, isRight) = ([], false);

    protected override void OnCardsSet() => Pool.AddToPack(distributedCards);

    protected override void GetPlayingCards(List<RoundData> previousRoundData, RoundData currentRoundData, Action<List<ICard>> played) { }

    IEnumerable<Wait> DrawCard()
    {
        AddPlayerCard(game.GetNewCard());
        RevealCard(Cards.Count - 1);
        yield return Wait.Seconds(DrawSeconds);
    }
}

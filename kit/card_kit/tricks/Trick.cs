namespace VELTO_KIT;

/// <summary>A round read as a trick: one card from each seat that has played, the leader's first.</summary>
public static class Trick
{
    extension(RoundData trick)
    {
        public bool IsEmpty => trick.playedCards.Count == 0;

        public IEnumerable<ICard> Cards => trick.playedCards.Values.Select(played => played[0]);

        /// <summary><see cref="CardType.NONE"/> until somebody leads.</summary>
        public CardType LedSuit => trick.IsEmpty ? CardType.NONE : trick.Cards.First().CardType;

        /// <summary>Who takes the trick as it lies: the highest trump, or else the highest card of the led suit.</summary>
        public (int Seat, ICard Card) Best(CardType trump = CardType.NONE)
        {
            var (leader, lead) = trick.playedCards.GetAt(0);
            var best = (Seat: leader, Card: lead[0]);
            foreach (var (seat, played) in trick.playedCards)
            {
                var card = played[0];
                var beatsIt = card.CardType == best.Card.CardType
                    ? card.Value > best.Card.Value
                    : card.CardType == trump && trump != CardType.NONE;
                if (beatsIt)
                    best = (seat, card);
            }
            return best;
        }
    }
}

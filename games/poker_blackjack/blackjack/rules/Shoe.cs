using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>Deals one pack from the top, over several hands.</summary>
public sealed class Shoe(List<ICard> cards, Action<List<ICard>> shuffle)
{
    const int Reserve = 14;

    int firstOnTable;

    /// <summary>The cards dealt since the last shuffle, and so the place of the next.</summary>
    public int CardCount { get; private set; }

    public ICard Draw()
    {
        if (CardCount == cards.Count)
            ShuffleTheDiscards();
        return cards[CardCount++];
    }

    public void Skip(int count) => CardCount = Math.Min(cards.Count, CardCount + count);

    /// <summary>The hand is over. Answers whether so few cards were left that the pack was shuffled.</summary>
    public bool ClearTable()
    {
        var isLow = cards.Count - CardCount <= Reserve;
        if (isLow)
        {
            shuffle(cards);
            CardCount = 0;
        }
        firstOnTable = CardCount;
        return isLow;
    }

    void ShuffleTheDiscards()
    {
        var discards = cards[..firstOnTable];
        shuffle(discards);
        cards.RemoveRange(0, firstOnTable);
        (CardCount, firstOnTable) = (cards.Count, 0);
        cards.AddRange(discards);
    }
}

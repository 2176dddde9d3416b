using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>What some cards count.</summary>
/// <param name="Soft">The total with its one ace as 1, where that is still a choice; else 0.</param>
public readonly record struct HandValue(int Total, int Soft = 0)
{
    public const int Best = 21, HighAce = 11;

    const int AceDrop = 10;

    public bool IsBust => Total > Best;

    public static int Of(ICard card) => card.Value == CardValue.Ace ? HighAce : Math.Min(card.Value, 10);

    public static HandValue Of(IReadOnlyList<ICard> cards)
    {
        var (total, highAces) = (cards.Sum(Of), cards.Count(card => card.Value == CardValue.Ace));
        if (total < Best && highAces > 0)
            return new(total, total - AceDrop);

        for (; total > Best && highAces > 0; highAces--)
            total -= AceDrop;
        return new(total);
    }

    public static bool IsNatural(IReadOnlyList<ICard> cards) => cards.Count == 2 && Of(cards).Total == Best;

    public override string ToString() => Soft == 0 ? $"{Total}" : $"{Total}/{Soft}";
}

using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>Where the person's hand stands after a card.</summary>
public enum ClientVerdict { PlaysOn, Stands, Bust, Natural, SixCards }

/// <summary>Where the dealer's hand stands against one of the person's.</summary>
public enum DealerVerdict { Draws, Bust, Natural, TwentyOne, Wins, Push }

/// <summary>This house's blackjack: six cards win, and the dealer draws until he is ahead or ties at 18 or more.</summary>
public static class HouseRules
{
    const int WinningCount = 6, LowestPush = 18;

    public static bool CanSplit(IReadOnlyList<ICard> cards) => cards is [var first, var second] && first.Value == second.Value;

    public static bool OffersInsurance(ICard upCard) => upCard.Value == CardValue.Ace;

    public static ClientVerdict JudgeClient(IReadOnlyList<ICard> cards) => HandValue.Of(cards).Total switch
    {
        > HandValue.Best => ClientVerdict.Bust,
        HandValue.Best => cards.Count == 2 ? ClientVerdict.Natural : ClientVerdict.Stands,
        _ => cards.Count >= WinningCount ? ClientVerdict.SixCards : ClientVerdict.PlaysOn,
    };

    /// <param name="isSplit">Against a split hand his six cards count only from 18 on.</param>
    public static DealerVerdict JudgeDealer(IReadOnlyList<ICard> cards, int clientValue, bool isSplit)
    {
        var total = HandValue.Of(cards).Total;
        var hasSixCards = cards.Count >= WinningCount && (!isSplit || total >= LowestPush);
        if (total > HandValue.Best)
            return DealerVerdict.Bust;
        if (HandValue.IsNatural(cards))
            return DealerVerdict.Natural;
        if (total == clientValue)
            return total >= LowestPush || hasSixCards ? DealerVerdict.Push : DealerVerdict.Draws;
        if (total == HandValue.Best && !isSplit)
            return DealerVerdict.TwentyOne;
        return total > clientValue || hasSixCards ? DealerVerdict.Wins : DealerVerdict.Draws;
    }
}

using VELTO_KIT;

namespace Tavo.Tests;

/// <summary>Cards written as "SQ H10 C2": the suit's first letter, then the corner label.</summary>
public static class TestCards
{
    const string SuitLetters = "CDHS";

    public static List<ICard> Of<TCard>(string cards) where TCard : ICard, new() =>
    [
        .. cards.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => (ICard)new TCard
        {
            CardType = (CardType)SuitLetters.IndexOf(word[0]),
            Value = Enumerable.Range(2, 13).Single(value => CardValue.Label(value) == word[1..]),
        }),
    ];

    /// <summary>The cards as played from <paramref name="leader"/> on, at a table of four.</summary>
    public static RoundData Trick<TCard>(string cards, int leader = 0) where TCard : ICard, new()
    {
        var trick = new RoundData();
        foreach (var (turn, card) in Of<TCard>(cards).Index())
            trick.playedCards.Add((leader + turn) % 4, [card]);
        return trick;
    }

    /// <summary>Swaps the named cards into the pack's places from <paramref name="from"/> on.</summary>
    public static void Stack(List<ICard> pack, string cards, int from = 0)
    {
        foreach (var (place, wanted) in cards.Split(' ', StringSplitOptions.RemoveEmptyEntries).Index())
        {
            var found = pack.FindIndex(card => Text(card) == wanted);
            (pack[from + place], pack[found]) = (pack[found], pack[from + place]);
        }
    }

    public static string Text(params IEnumerable<ICard> cards) =>
        string.Join(' ', cards.Select(card => SuitLetters[(int)card.CardType] + CardValue.Label(card.Value)));
}

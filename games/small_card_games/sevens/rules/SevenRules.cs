using VELTO_KIT;

namespace Sevens;

/// <summary>Sevens on paper: the pack, what a hand costs and who has won. <see cref="SuitRuns"/> says what may be played.</summary>
public static class SevenRules
{
    public const int Seats = 4;
    public const int CardsEach = 13;

    /// <summary>More than any hand costs: a king for each card.</summary>
    const int MostPenalty = 13 * CardsEach;

    /// <summary>Clubs, diamonds, hearts and spades, each from ace to king.</summary>
    public static List<ICard> NewPack() => QuickSortByColor(Card.Pack<SevenCard>());

    public static List<ICard> QuickSortByColor(IEnumerable<ICard> cards) => [.. cards.Cast<SevenCard>().OrderBy(card => card.DeckIndex)];

    public static int Penalty(IEnumerable<ICard> hand) => hand.Cast<SevenCard>().Sum(card => card.CardFaceValue);

    /// <summary>Whether a seat's totals in these results are the sums of its penalties.</summary>
    public static bool AddsUp(List<GameData> results, int seat)
    {
        var penalties = results.ConvertAll(result => result.scoreOfAllPlayers[seat]);
        return penalties.TrueForAll(penalty => penalty is >= 0 and < MostPenalty)
            && results.Index().All(game => game.Item.extraDataOfAllPlayers?[seat] == penalties.Take(game.Index + 1).Sum());
    }

    /// <summary>A tie with a bot is a win.</summary>
    public static bool PersonWins(float[] totals) => totals[0] == totals.Min();
}

using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>Two-three-five on paper: the pack, the targets, what may be played and who has won.</summary>
public static class ThreeTwoFiveRules
{
    public const int Seats = 3;
    public const int CardsEach = 10;
    public const int GamesInMatch = 6;

    /// <summary>The seat with this target chooses trump and leads.</summary>
    public const int HighestTarget = 5;

    /// <summary>The cards by which trump is chosen.</summary>
    public const int CardsSeenFirst = 5;

    static readonly int[] firstTargets = [5, 3, 2];

    /// <summary>Eight to ace of every suit, then the sevens of hearts and spades.</summary>
    public static List<ICard> NewPack() =>
    [
        .. Card.Pack<ThreeTwoFiveCard>(lowest: 8),
        new ThreeTwoFiveCard { CardType = CardType.HEART, Value = 7 },
        new ThreeTwoFiveCard { CardType = CardType.SPADE, Value = 7 },
    ];

    public static int LowestOf(CardType suit) => suit is CardType.HEART or CardType.SPADE ? 7 : 8;

    /// <summary>By seat. They move one seat down with every game.</summary>
    public static int[] TargetsAfter(int finishedGames) =>
        [.. Enumerable.Range(finishedGames, Seats).Select(place => firstTargets[place % Seats])];

    public static List<ICard> LegalCards(List<ICard> hand, RoundData trick) =>
        hand.FindAll(card => card.CardType == trick.LedSuit) is { Count: > 0 } following ? following : [.. hand];

    /// <summary>The highest total wins; of equal ones, the last seat.</summary>
    public static int MatchWinner(int[] totals) => Array.LastIndexOf(totals, totals.Max());
}

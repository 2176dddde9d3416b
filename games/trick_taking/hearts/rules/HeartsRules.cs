using VELTO_KIT;

namespace Hearts;

/// <summary>Each value is the number of seats by which the cards move on.</summary>
public enum PassDirection { None = 0, Right = 1, Across = 2, Left = 3 }

/// <summary>Hearts on paper: what is passed, what may be played, what it costs and who has won.</summary>
public static class HeartsRules
{
    public const int Seats = 4;
    public const int CardsEach = 13;
    public const int CardsPassed = 3;
    public const int AllPoints = 26;
    public const int LosingTotal = 100;
    public const int Nobody = -1;

    public static bool IsHeart(ICard card) => card.CardType == CardType.HEART;

    public static bool IsQueenOfSpades(ICard card) => card is { CardType: CardType.SPADE, Value: CardValue.Queen };

    public static bool IsTwoOfClubs(ICard card) => card is { CardType: CardType.CLUB, Value: 2 };

    public static PassDirection PassAfter(int finishedGames) => (finishedGames % 4) switch
    {
        0 => PassDirection.Left,
        1 => PassDirection.Right,
        2 => PassDirection.Across,
        _ => PassDirection.None,
    };

    public static int Receiver(int giver, PassDirection direction) => (giver + (int)direction) % Seats;

    public static bool AreHeartsBroken(List<RoundData> finishedTricks) => finishedTricks.Any(trick => trick.Cards.Any(IsHeart));

    /// <summary>Empty only in the first trick, for a hand of nothing but points: such a game is dealt again.</summary>
    public static List<ICard> LegalCards(List<ICard> hand, List<RoundData> finishedTricks, RoundData trick)
    {
        var isFirstTrick = finishedTricks.Count == 0;
        if (trick.IsEmpty)
        {
            if (isFirstTrick)
                return hand.FindAll(IsTwoOfClubs);
            return AreHeartsBroken(finishedTricks) || hand.All(IsHeart) ? [.. hand] : hand.FindAll(card => !IsHeart(card));
        }

        var led = trick.LedSuit;
        var following = hand.FindAll(card => card.CardType == led);
        if (following.Count > 0)
            return following;
        return isFirstTrick ? hand.FindAll(card => Points(card) == 0) : [.. hand];
    }

    public static int Points(ICard card) => IsQueenOfSpades(card) ? 13 : IsHeart(card) ? 1 : 0;

    public static int Points(RoundData trick) => trick.Cards.Sum(Points);

    /// <summary>The seat that took every point, or <see cref="Nobody"/>.</summary>
    public static int MoonShooter(int[] pointsTaken) => Array.IndexOf(pointsTaken, AllPoints);

    /// <summary>What a game adds to each total: the points taken, or 26 for all but the one who shot the moon.</summary>
    public static int[] Scores(int[] pointsTaken) =>
        MoonShooter(pointsTaken) == Nobody ? pointsTaken : [.. pointsTaken.Select(points => AllPoints - points)];

    public static bool IsMatchOver(IEnumerable<float> totals) => totals.Any(total => total >= LosingTotal);

    /// <summary>The lowest total wins; of equal ones, the lower seat.</summary>
    public static int MatchWinner(float[] totals) => Array.IndexOf(totals, totals.Min());
}

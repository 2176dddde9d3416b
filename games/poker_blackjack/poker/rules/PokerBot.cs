using static PokerCardGame.PlayerActions;

namespace PokerCardGame;

/// <summary>A bot holds its meter's value against two thresholds that it draws anew in each turn.</summary>
public static class PokerBot
{
    const int RaiseStep = 100;

    /// <summary>Its action, and the seconds that it thinks before it.</summary>
    public static (PlayerActions Action, float Seconds) Decide(Options options, float strength, Random chance)
    {
        var isWeak = strength < chance.Range(.1f, .25f);
        var isStrong = strength > chance.Range(.7f, .95f);
        var (action, least, most) = options.Letter switch
        {
            'A' when isStrong => (RAISE, 2.5f, 6f),
            'B' or 'E' when isWeak => (FOLD, 2.5f, 5f),
            'B' when isStrong => (RAISE, 2.5f, 7f),
            'E' when isStrong => (ALLIN, 2.5f, 7f),
            'B' or 'E' => (CALL, 2.5f, 6f),
            'C' when isWeak => (FOLD, 3f, 8f),
            'C' => (ALLIN, 3f, 10f),
            'D' when isWeak => (FOLD, 2.5f, 6f),
            'D' when isStrong => (ALLIN, 2.5f, 6f),
            _ => (CHECK, 1f, 2f),
        };
        return (action, chance.Range(least, most));
    }

    /// <summary>Between what it has in the pot from earlier streets and the whole pot, rounded up to hundreds.</summary>
    public static int Raise(Betting betting, Random chance) =>
        HelperMethods.RoundUp(chance.Range(betting.Current.TotalChipsInPot, betting.Pot), RaiseStep);
}

using static TeenPattie.TeenPattieGame;

namespace TeenPattie;

/// <summary>How a bot makes up its mind. It goes by its own cards and by chance, and by nothing else on the table.</summary>
public static class TeenPattieBot
{
    /// <summary>A bot that draws a marked cell stays blind. The rows are the pips of the cards from two to ten.</summary>
    static readonly string[] pattern =
    [
        "....x.x......",
        "....xxx......",
        "x..x...x..x..",
        "x..x.x.x..x..",
        "x..x...x..xxx",
        "x..xx..x..xxx",
        "x..xx.xx..xxx",
        "xxxx.x.xxxx..",
        "xxxxx.xxxxx..",
    ];

    public static bool StaysBlind(Random chance) => chance.Pick(pattern)[chance.Range(0, pattern[0].Length)] == 'x';

    public static ChaalMode Decide(HandCategory hand, Random chance) => (hand, Roll(chance)) switch
    {
        (HandCategory.Trail, var roll) => DoubleIf(roll <= 6),
        (>= HandCategory.Run, var roll) => DoubleIf(roll <= 5),
        (>= HandCategory.Pair, 10) => ChaalMode.sideShow,
        (>= HandCategory.Pair, var roll) => DoubleIf(roll >= 8 || Roll(chance) <= 3),
        (_, 10) => ChaalMode.pack,
        (_, 9) => ChaalMode.sideShow,
        (_, var roll) => DoubleIf(roll == 8 || chance.Range(0, 11) <= 2),
    };

    /// <summary>What becomes of a decision at the table: a blind bot never gives up, and a side show needs two seen seats.</summary>
    public static ChaalMode Act(ChaalMode decision, Betting turn) => decision switch
    {
        ChaalMode.chaal or ChaalMode.doubleChaal => decision,
        _ when turn.IsBlind => ChaalMode.doubleChaal,
        ChaalMode.sideShow when turn.AllowsSideShow => decision,
        _ => ChaalMode.pack,
    };

    /// <summary>The better its hand, the less a bot likes to compare it.</summary>
    public static bool AcceptsSideShow(HandCategory hand, Random chance) => Roll(chance) > hand switch
    {
        HandCategory.HighCard => 4,
        HandCategory.Pair => 5,
        HandCategory.Color => 6,
        HandCategory.Run => 8,
        _ => 10,
    };

    /// <param name="isSteady">A seen bot never answers quickly, as at a table that is only watched.</param>
    public static float ThinkingSeconds(bool isBlind, bool isSteady, Random chance) =>
        isBlind || (!isSteady && chance.Range(1, 4.5f) >= 3.5f) ? chance.Range(1.5f, 2) : chance.Range(2.5f, 4.5f);

    static int Roll(Random chance) => chance.Range(1, 11);

    static ChaalMode DoubleIf(bool doubles) => doubles ? ChaalMode.doubleChaal : ChaalMode.chaal;
}

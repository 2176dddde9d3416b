namespace ZandolMatch3;

static class ZandolStrings
{
    public const string NotEnoughChips = "Not enough chips!";
    public const string TimeIsUp = "Time is up: you miss this turn";
    public const string DragIt = "Drag the card onto the board";

    public const string Rules = """
        <b>Drag a card</b> from your hand onto any empty cell. You have 15 seconds, or you miss the turn.

        Every <b>line of three</b> that your card completes scores: across, down or diagonal, in any order.

        <b><color=#C01C3E>100  Trio</color></b>   three of one rank
        <b><color=#BF2D77>  60  Pure run</color></b>   a run in one suit
        <b><color=#6A2BC4>  40  Run</color></b>   like 5 6 7, A 2 3 or Q K A
        <b><color=#0B8585>  20  Color</color></b>   three of one suit
        <b><color=#1267D3>  10  Pair</color></b>   two of one rank

        <b>Several lines at once</b> earn a bonus on top: their sum times their number.

        When the board is full, the higher score wins. A tie is yours. <b>Close this page to play.</b>
        """;

    public const string LessonLearnt = "Well played!";
    public const string LessonEnd = "Fill the board and score more than your rival. Switch on AI assist whenever you want a hint.";

    /// <summary>One for each turn of the tutorial.</summary>
    public static readonly (string Title, string Line)[] Lessons =
    [
        ("Drag the queen to the golden flower", "Ace, king and queen of one suit: a pure run"),
        ("Now it is your rival's turn", "Lines count across, down and diagonally"),
        ("Drag the king below the other two", "Three of one rank: a trio, the best line of all"),
        ("Your rival builds on your cards too", "Even two of one rank are worth a little"),
        ("Drag the jack to the golden flower", "Three lines at once earn a big bonus"),
    ];

    public static string Notice(MatchBonus bonus) => Enum.IsDefined(bonus) ? $"{bonus.ToString().Replace('_', ' ')} +{(int)bonus}" : "";
}

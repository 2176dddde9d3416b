/*
 * Holds the texts shown to the player: warnings, rules, tutorial lines and the notice for a scored
 * line. Apart from Notice, which builds its text from the enum, they are fixed and must be kept in
 * step with the code by hand.
 */
namespace ZandolMatch3;

static class ZandolStrings
{
    public const string NotEnoughChips = "Not enough chips!";
    public const string TimeIsUp = "Time is up: you miss this turn";
    public const string DragIt = "Drag the card onto the board";

    /// <summary>
    /// Repeats rules that live in code: GetExtraBonus works out the bonus for several lines,
    /// BookResult gives the person a tie, and OpenRoulesPanel starts the match on closing. Change
    /// the text along with them.
    /// </summary>
    public const string Rules = """
        <b>Drag a card</b> from your hand onto any empty cell within 15 seconds.

        Every <b>line of three</b> that it completes scores: across, down or diagonal, in any order.

        <b>Several lines at once</b> earn a bonus on top: their sum times their number.

        When the board is full, the higher score wins. A tie is yours. <b>Close this page to play.</b>
        """;

    public const string LessonLearnt = "Well played!";
    public const string LessonEnd = "Fill the board and score more than your rival. Switch on AI assist whenever you want a hint.";

    /// <summary>One for each turn of the tutorial. They name the cell, whose mark goes as the card is picked up.</summary>
    public static readonly (string Title, string Line)[] Lessons =
    [
        ("Drag the queen beside the upper king", "Ace, king and queen of one suit: a pure run"),
        ("Now it is your rival's turn", "Lines count across, down and diagonally"),
        ("Drag the king below the other two", "Three of one rank: a trio, the best line of all"),
        ("Your rival builds on your cards too", "Even two of one rank are worth a little"),
        ("Drag the jack below the two aces", "Three lines at once earn a big bonus"),
    ];

    /// <summary>
    /// The enum supplies both name and points: PURE_RUN becomes "PURE RUN +60". A number that is no
    /// member gives an empty text.
    /// </summary>
    public static string Notice(MatchBonus bonus) => Enum.IsDefined(bonus) ? $"{bonus.ToString().Replace('_', ' ')} +{(int)bonus}" : "";
}

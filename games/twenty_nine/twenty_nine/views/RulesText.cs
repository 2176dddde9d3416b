/*
 * Holds the rules page as one marked-up string, built once. The source is wrapped for reading:
 * line endings are first made plain newlines, so that a backslash before a line break is found
 * whatever endings the source was saved with, and then each such pair is removed. "A jack is worth
 * \" and "3 points" thus become one line, parted by the space before the backslash, while blank
 * lines stay.
 */
namespace VavavuZido;

/// <summary>
/// The numbers in the text are typed in, not taken from the code. A change to the bid limits, the
/// marriage shift or the match points in VavavuZidoRules, to Challenges.Stake or to CardPoint must
/// be repeated here by hand.
/// </summary>
static class RulesText
{
    /// <summary>A backslash joins a line with the next.</summary>
    public static readonly string Page = """
        <b>The cards</b>
        You and the player across from you are a team. From high to low the cards rank <b>J 9 A 10 K Q 8 7</b>. A jack is worth \
        3 points, a nine 2, an ace and a ten 1 each: 28 in all.

        <b>Bidding</b>
        With four cards in hand, bid the points that your team will take, from 16 to 28, or pass. A challenger must bid higher; \
        whoever held the bid may take it back at the same amount.

        <b>The trump</b>
        The highest bidder chooses the trump in secret: a suit, the joker for no trump, or the suit of the seventh card dealt. \
        That card stays face down until the trump is shown; tap yours to peek at it.

        <b>Playing</b>
        Tap a card, or drag it to the table. Follow suit if you can. If you can't, play any card, or tap <b>Call trump</b> to \
        have the trump shown; then you must play a trump if you hold one. Trumps win tricks only once they are shown.

        <b>Marriage</b>
        King and queen of trumps in one hand, when the trump is shown, lower the bid by 4 for the bidder's team, or raise it by \
        4 when an opponent holds them. The bid stays between 16 and 28.

        <b>Game points</b>
        The bidder's team gains 1 for making its bid and loses 1 for failing. A <b>double</b> makes that 2, a <b>redouble</b> 4 \
        and a <b>full set</b> 6. Taking all 28 points earns 1 more. A <b>single hand</b> must win all eight tricks without \
        partner or trump, for 3.
        Red pips on a score card are points won, black ones points lost. A team wins the match at +6 and loses it at -6.

        <b>Dismissed games</b>
        The cards are dealt again when nobody bids, when a hand has four jacks, no points or only one suit, when the bidder's \
        opponents have no trump, when a seventh-card bidder has no other point card of that suit, or when the trump is never \
        shown.

        <b>Beside your hand</b>
        Undo takes back the last trick, once in a game. The cards button shows the last trick, and skip ends a game that is \
        decided.
        """.ReplaceLineEndings("\n").Replace("\\\n", "");
}

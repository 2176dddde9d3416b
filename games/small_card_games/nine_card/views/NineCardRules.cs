/*
 * Holds the rules text that NineCardScene gives to the rules panel. Its numbers are written by
 * hand, so a change to the ante in NineCardChips or to RoundsToWin in NineCardUtil needs one here.
 */
namespace NineCardGame;

/// <summary>
/// Line endings are first made plain newlines; then a newline with two spaces becomes one space,
/// which joins "the game is" and "drawn" into one line. The raw string drops the indentation of its
/// closing quotes, so only the two extra spaces mark a continued line.
/// </summary>
static class NineCardRules
{
    /// <summary>An indented line goes on from the one before it.</summary>
    public static readonly string Text = """
        <b>The aim</b>
        Everyone pays 5 chips into the pot. Win two of the three rounds to take it. When each player wins one round, the game is
          drawn and the pot stays for the next.

        <b>Arranging</b>
        Split your nine cards into three hands of three. Drag a card past its neighbour to change their places. Sort orders the
          cards by rank and by suit in turn, and Undo takes the sorting back. Then press Play.

        <b>The hands, from the highest</b>
        <b>Troy</b>: three of a rank.
        <b>Color-Run</b>: three in a row of one suit.
        <b>Run</b>: three in a row. A-K-Q is the highest, then A-3-2.
        <b>Color</b>: three of one suit. Of two with the same top card, the higher sum of the other two wins.
        <b>Pair</b>: two of a rank.
        <b>High-Card</b>: any other three.

        <b>Playing</b>
        Everyone plays the strongest hand first, and the winner of a round leads the next. Within a class the higher cards win; of
          two hands that are alike, the later one wins. With Auto off, each of your hands waits until you press Deal.

        <b>Points</b>
        A round's winner also scores its cards: 10 for a ten, jack, queen, king or ace, and 5 for every other card.
        """.ReplaceLineEndings("\n").Replace("\n  ", " ");
}

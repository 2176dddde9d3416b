/*
 * Holds the text of the rules panel. Its figures, such as 1000 and 360, are typed out, so a change
 * of HAZAR_VALUE or PointsInPack in RuzidoUtil has to be repeated here.
 */
namespace Ruzido;

/// <summary>
/// Line ends are made alike first, because the replacement looks for a plain newline with two
/// spaces after it and puts one space there. "past its" and the indented "neighbour" so become
/// "past its neighbour". A deeper indent would leave extra spaces in the text.
/// </summary>
static class RuzidoRules
{
    /// <summary>An indented line goes on from the one before it.</summary>
    public static readonly string Text = """
        <b>The aim</b>
        Win sets for their points. The match ends when someone has 1000 points; you win it if you have 1000 by then.

        <b>Arranging</b>
        Split your thirteen cards into three sets of three and one of four, in which the best three count. Drag a card past its
          neighbour to change their places. Sort orders the hand by rank and by suit in turn, Undo takes the sorting back, and
          Best sort arranges the hand for you. Then press Play.

        <b>The sets, from the highest</b>
        <b>Troy</b>: three of a rank.
        <b>Color-Run</b>: three in a row of one suit.
        <b>Run</b>: three in a row. A-K-Q is the highest, then A-3-2.
        <b>Color</b>: three of one suit.
        <b>Pair</b>: two of a rank.
        <b>High-Card</b>: any other three.

        <b>Playing</b>
        Everyone plays the strongest set first, and the winner of a set leads the next. Within a class the higher cards win; of
          two sets that are alike, the later one wins.
        The spare card stays with the set that is played last, and takes the place of one of its cards if that makes it stronger.
          If the sets never come to rest in this way, the hand is sorted for you.

        <b>Points</b>
        The best set takes all cards of its round. A ten, jack, queen, king or ace is worth 10 points and every other card 5: 360
          in a game.
        """.ReplaceLineEndings("\n").Replace("\n  ", " ");
}

/*
 * Builds the chart of scoring lines in its constructor, one paper row for each entry of Lines. A
 * row parses its example into cards, sets them out from the left, and adds the name, the meaning
 * and a pill with the points. Those points are the numeric value of the MatchBonus member, so the
 * chart follows the enum.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>For the page of rules: each kind of line with an example and its points.</summary>
sealed class LineChart : Column
{
    const float Width = 496, RowHeight = 80, CardWidth = 48, TextLeft = 174, TextWidth = 236;

    /// <summary>
    /// Examples are split at each single space, and every part must be a code that ZI_Card.Parse
    /// reads.
    /// </summary>
    static readonly (MatchBonus Kind, string Name, string Meaning, string Example)[] Lines =
    [
        (MatchBonus.TRIO, "Trio", "three of one rank", "C7 H7 S7"),
        (MatchBonus.PURE_RUN, "Pure run", "a run in one suit", "H4 H5 H6"),
        (MatchBonus.RUN, "Run", "the ace is high or low", "SA D2 C3"),
        (MatchBonus.COLOR, "Color", "three of one suit", "D2 D9 D5"),
        (MatchBonus.PAIR, "Pair", "two of one rank", "S8 H8 C3"),
    ];

    public LineChart()
    {
        Gap = 8;
        foreach (var (kind, name, meaning, example) in Lines)
        {
            var row = Add(new PaperRow { Size = new(Width, RowHeight) });
            foreach (var (index, card) in example.Split(' ').Select(ZI_Card.Parse).Index())
            {
                // Places 36, 87 and 138 leave gaps of 3 between cards 48 wide. A fourth, at 189,
                // would run into the text at 174.
                row.Add(new Picture(CardArt.SimpleFace((Suit)card.CardType, card.Value))
                {
                    Size = CardArt.Size * CardWidth / CardArt.Size.X,
                    Place = Place.LeftEdge.Right(36 + index * (CardWidth + 3)),
                });
            }
            row.Add(Words(name, TextStyle.OnCream(27, FontWeight.ExtraBold), top: 8));
            row.Add(Words(meaning, TextStyle.Caption(20), top: 37));
            row.Add(new Pill($"+{(int)kind}", BonusNotice.RampOf(kind)) { Size = new(88, 46), Place = Place.RightEdge.Left(54) });
        }
    }

    static Label Words(string text, TextStyle style, float top) =>
        new(text, style) { Box = new(TextLeft, top, TextWidth, 38), Align = TextAlign.Left };
}

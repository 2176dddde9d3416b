/*
 * Pins how text is broken into lines, read for tags, shrunk to a box, given carets and drawn. Most
 * tests build a TextBlock in one shared style of size 20, so the expected widths and line counts
 * depend on the metrics of its font.
 */
namespace Tavo.Tests.Rendering;

public sealed class TextTests
{
    static readonly TextStyle Style = TextStyle.OnCream(20);

    /// <summary>
    /// A break at the very end opens an empty line, so the fourth case has four, and empty text
    /// still counts as one.
    /// </summary>
    [Theory]
    [InlineData("one two six", 1000, 1)]
    [InlineData("one two six", 90, 2)]
    [InlineData("one   two", 45, 2)]
    [InlineData("one\n\ntwo\n", 1000, 4)]
    [InlineData("mmmmmm", 45, 3)]
    [InlineData("", 45, 1)]
    public void LinesBreakAtBlanksAndElseInsideWords(string text, float width, int lines)
    {
        var block = new TextBlock(text, Style, width);

        Assert.Equal(lines, block.LineCount);
        Assert.InRange(block.Width, 0, width);
    }

    [Theory]
    [InlineData("<b>a</b> <color=#ffff00ff><size=25>b</size></color>", true, "a b")]
    [InlineData("1 < 2 <i>a</b> <size=x>", true, "1 < 2 <i>a</b> <size=x>")]
    [InlineData("<size=900>name", false, "<size=900>name")]
    public void OnlyKnownTagsCountAndOnlyWhenAskedFor(string text, bool rich, string shown) =>
        Assert.Equal(shown, new TextBlock(text, Style, rich: rich).Text);

    [Theory]
    [InlineData(200, false, false)]
    [InlineData(130, true, false)]
    [InlineData(60, true, true)]
    public void TextShrinksBeforeItIsCut(float width, bool shrunk, bool cut)
    {
        // The lower bound of half the width catches text that shrinks or is cut more than it must.
        var block = TextBlock.Fit("Wolfgang Maria", Style, new(width, 10));

        Assert.InRange(block.Width, width / 2, width);
        Assert.Equal((shrunk, cut), (block.Style.Size < Style.Size, block.Text.EndsWith('…')));
    }

    /// <summary>
    /// In the second case the accent belongs to the e and the emoji takes two chars, so 2 and 4 are
    /// no stops.
    /// </summary>
    [Theory]
    [InlineData("Mia ", new[] { 0, 1, 2, 3, 4 })]
    [InlineData("ae\u0301\U0001F600b", new[] { 0, 1, 3, 5, 6 })]
    [InlineData("\u05E9\u05DC\u05D5", new[] { 0, 1, 2, 3 })]
    public void CaretsStandBetweenWholeSigns(string text, int[] stops)
    {
        var block = new TextBlock(text, Style);

        Assert.Equal(stops, stops.Select(stop => block.IndexAt(block.CaretX(stop))));
        Assert.All(Enumerable.Range(0, (int)block.Width), x => Assert.Contains(block.IndexAt(x), stops));
    }

    [Fact]
    public void LettersThatJoinAreNotTakenApart() =>
        Assert.Equal(["ক্ষেত্র", "w", "o", "n"], new TextBlock("ক্ষেত্র won", Style).Letters().Select(one => one.Letter.Text));

    [Fact]
    public void TextIsCentredByItsCapitals()
    {
        using var target = new ImageTarget(100, 100);
        target.Painter.Text("I", 50, 50, TextStyle.OnCream(70));

        var inked = Enumerable.Range(0, 100).Where(y => target[50, y].A > .5f).ToList();
        // Rows 25 to 74 are 50 rows, evenly spread around y = 50.
        Assert.Equal((25, 74), (inked[0], inked[^1]));
    }

    [Fact]
    public void ALabelWithOnlyAWidthIsAsHighAsItsLines()
    {
        var label = new Label("one two six", Style) { Size = new(90, 0), Wrap = true };

        // The text wraps to two lines of 27 each, which gives the missing height.
        Assert.Equal(new Vector2(90, 54), label.Size);
    }
}

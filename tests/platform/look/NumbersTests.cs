/*
 * Checks that digits are grouped in threes with a thin space, and that shortening cuts instead of
 * rounding: 4399 gives 4.3K, not 4.4K.
 */
namespace Tavo.Tests;

public sealed class NumbersTests
{
    [Theory]
    [InlineData(999, "999", "999")]
    [InlineData(1000, "1 000", "1K")]
    [InlineData(4399, "4 399", "4.3K")]
    [InlineData(999_999, "999 999", "999K")]
    [InlineData(-1_250_000, "-1 250 000", "-1.2M")]
    public void NumbersAreGroupedAndShortened(long number, string grouped, string shortened) =>
        Assert.Equal((grouped.Replace(' ', '\u2009'), shortened), (Numbers.Grouped(number), Numbers.Short(number)));
}

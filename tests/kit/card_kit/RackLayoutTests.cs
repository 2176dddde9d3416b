/*
 * Checks how RackLayout fits groups of cards into a width of 1400: the step gives way first, as in
 * the second row, and the cards shrink only in the third.
 */
using VELTO_KIT;

namespace Tavo.Tests.CardKit;

public class RackLayoutTests
{
    [Theory]
    [InlineData(new[] { 4, 3, 3, 3 }, 70, 156)]
    [InlineData(new[] { 4, 3, 3, 2, 2 }, 57.33f, 156)]
    [InlineData(new[] { 2, 2, 2, 2, 2, 2, 1, 1 }, 43.73f, 132.53f)]
    public void A_row_that_is_too_wide_closes_its_step_before_its_cards_shrink(int[] sizes, float step, float cardWidth)
    {
        var layout = RackLayout.Of(sizes, new RackSteps());

        Assert.Equal(step, layout.Step, tolerance: .02f);
        Assert.Equal(cardWidth, layout.CardWidth, tolerance: .02f);
        Assert.InRange(layout.Width, 0, 1400.01f);
        // The first and last card mirror each other around zero, so the row is centred.
        Assert.Equal(-layout.Cards[0], layout.Cards[^1], tolerance: .01f);
        Assert.All(layout.Groups.Zip(layout.Groups.Skip(1)), pair =>
            Assert.True(pair.First.Middle + pair.First.Width / 2 < pair.Second.Middle - pair.Second.Width / 2));
    }
}

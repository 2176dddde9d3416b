using VELTO_KIT;

namespace Rummy;

/// <summary>The label under one group. An empty group has none.</summary>
public sealed class RummyComboUI(float height = 40) : GroupPlate(height)
{
    /// <param name="posX">The middle of the group in <paramref name="layout"/>.</param>
    public void ShowCombo(bool correct, int cardCount, float posX, RackLayout layout)
    {
        if (cardCount > 0)
            Show(correct ? GroupTag.Good("Correct") : GroupTag.Wrong("Not Correct"), posX, layout.WidthOf(cardCount));
        else
            Hide();
    }
}

using VELTO_KIT;

namespace Rummy;

/// <summary>The piles on the table.</summary>
public sealed class RummyDeck : RummyPiles
{
    public required CardPile Closed, Open;

    /// <summary>Of the closed pile, and of the open one if it has any.</summary>
    public IEnumerable<RummyCard> TopCards => hideCardsDeck.TakeLast(1).Concat(openCardsDeck.TakeLast(1));

    /// <summary>Brings both piles on the screen in line with their lists.</summary>
    public void ShowPiles()
    {
        ShowClosedPile();
        Open.Stack(openCardsDeck.Select(card => card.Face));
    }

    public void ShowClosedPile()
    {
        hideCardsDeck.ForEach(card => card.ShowCard(false));
        Closed.Stack(hideCardsDeck.Select(card => card.Face));
    }
}

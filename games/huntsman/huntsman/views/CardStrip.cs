/*
 * Lays out one card for each body inside a horizontal scroll view and can glide to a given card.
 * Glide and finger both move the same offset, so a drag ends the glide.
 */
namespace Huntsman2D;

/// <summary>The bodies' cards in a row that scrolls, three at a time.</summary>
sealed class CardStrip : PaperRow
{
    const float CardStep = 196, Margin = 26;

    public readonly CharHolderUI[] charHolderUIs =
    [
        .. ShopData.bodyReferences.Select((_, index) =>
            new CharHolderUI(index) { Place = Place.LeftEdge.Right(Margin + (index + .5f) * CardStep) }),
    ];

    readonly ScrollView scrollRect;
    Tween? scrollTween;

    public CardStrip()
    {
        (Size, Radius) = (new(640, 312), 26);
        float width = charHolderUIs.Length * CardStep + 2 * Margin;
        var container = new Node("Cards") { Size = Size with { X = width }, Children = charHolderUIs };
        scrollRect = Add(new ScrollView(ScrollAxes.Horizontal) { FillsParent = true, Content = container, SnapStep = CardStep });
    }

    /// <summary>Brings a card to the middle, as far as the ends allow.</summary>
    public void MoveToCharacterButton(int p, float delay)
    {
        StopScrollTween();
        // The middle card of three sits one step in, hence the -1. With eight cards, 0 and 1 give
        // offset 0, 4 gives 588, and 6 and 7 give 980, the far end. Clamp needs at least three
        // cards.
        float offset = CardStep * (Math.Clamp(p, 1, charHolderUIs.Length - 2) - 1);
        scrollTween = this.TweenValue(() => scrollRect.Offset.X, x => scrollRect.Offset = new(x, 0), offset, 1)
            .SetEase(Ease.OutBack)
            .SetDelay(delay);
    }

    public void StopScrollTween() => scrollTween?.Kill();

    protected override void OnFrame()
    {
        if (scrollRect.IsDragging)
            StopScrollTween();
    }
}

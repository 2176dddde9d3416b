/*
 * Shows one cell and answers whether a point lies in it. The node itself keeps the touch area,
 * while the picture inside it does the swelling. Pointer events and ShowHover only set flags, from
 * which OnFrame works out how bright the green light should be.
 */
namespace PolygonMarge;

/// <summary>A cell of the board. It keeps its size while its picture swells, so that it takes no touches from its neighbours.</summary>
sealed class PMHollow : Node
{
    const float RestScale = .85f, HoverScale = 1.1f, PointedOpacity = .4f, LightSeconds = .12f;

    readonly PMCell cell;
    /// <summary>
    /// Divided by RestScale, so that at rest the picture measures exactly HexagonSize. It stays
    /// invisible at scale zero until Appear is called.
    /// </summary>
    readonly Picture picture = new(PMArt.Cell) { Size = PMArt.HexagonSize / RestScale, Scale = Vector2.Zero };
    readonly Picture light = new(PMArt.LitCell) { FillsParent = true, Opacity = 0 };
    bool isPointedAt, isUnderCard;

    public PMHollow(PMCell cell)
    {
        this.cell = cell;
        Size = PMArt.HexagonSize;
        CatchesTouches = true;
        // Add returns the node it added, so the light becomes a child of the picture and swells
        // with it.
        Add(picture).Add(light);
    }

    protected override PointerCursor Cursor => cell.IsFilled ? PointerCursor.Arrow : PointerCursor.Hand;

    public bool Covers(Vector2 designPoint) => IsHitAt(DesignToLocal(designPoint));

    public void Appear() => picture.ScaleTo(RestScale, 1).SetEase(Ease.OutElastic);

    /// <summary>Swells and turns green while a dragged card is over it.</summary>
    public void ShowHover(bool hovered)
    {
        isUnderCard = hovered;
        if (hovered)
            BringToFront();
        // Also stops the tween of Appear, which would otherwise fight over the same scale.
        picture.KillTweens();
        picture.ScaleTo(hovered ? HoverScale : RestScale, hovered ? .5f : 1).SetEase(Ease.OutExpo);
    }

    /// <summary>
    /// A radius of 71.6 rather than the painted 68 makes neighbouring cells meet without gaps.
    /// </summary>
    protected override bool IsHitAt(Vector2 point) => PMArt.HexagonHolds(PMArt.CellStep / MathF.Sqrt(3), point);

    protected override void OnPointerEnter(PointerEvent pointer) => isPointedAt = true;

    protected override void OnPointerExit(PointerEvent pointer) => isPointedAt = false;

    protected override void OnFrame()
    {
        float wanted = isUnderCard ? 1 : isPointedAt && !cell.IsFilled ? PointedOpacity : 0;
        // A full change from 0 to 1 takes .12 seconds, whatever the frame rate.
        light.Opacity = light.Opacity.Towards(wanted, Clock.Delta / LightSeconds);
    }
}

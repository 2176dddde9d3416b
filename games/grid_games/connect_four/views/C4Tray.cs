/*
 * Draws the board's wooden foot and, in its two slots, the discs that each side still has to play.
 * Show only stores a colour and a remaining count for one slot, and Draw turns these counts into
 * edge-on discs. Until Show has been called for a side its count is zero, so its slot stays empty.
 * Slot is the one source of slot geometry, used both for carving the wood and for placing the
 * discs, so the two stay aligned.
 */
using Tavo.Kit;

namespace Connect4;

/// <summary>The board's wooden foot, with a slot for each side's unplayed discs.</summary>
sealed class C4Tray : Node
{
    const float Margin = 20, SlotTop = 32, SlotHeight = 60, SlotPadding = 11, DiscHeight = 42;

    readonly int capacity;
    readonly (PlayerColour Colour, int Count)[] stocks = new (PlayerColour, int)[2];

    public C4Tray(C4Layout layout)
    {
        Box = layout.Foot;
        // Rounds up, so that on an odd board the side that moves first has enough discs: 6 by 7
        // gives 21 each, 5 by 5 gives 13.
        capacity = (layout.rows * layout.columns + 1) / 2;
    }

    /// <param name="side">0 is the left slot.</param>
    public void Show(int side, PlayerColour colour, int played) => stocks[side] = (colour, capacity - played);

    protected override void Draw(Painter painter)
    {
        painter.Kept(Area, Ramp.Wood, bleed: 20, PaintFoot);
        for (int side = 0; side < stocks.Length; side++)
        {
            var slot = Slot(Area, side);
            float width = (slot.Width - 2 * SlotPadding) / capacity;
            for (int index = 0; index < stocks[side].Count; index++)
            {
                // Both stocks lean against the outer end of their slot.
                int position = side == 0 ? index : capacity - 1 - index;
                var disc = new Rect(slot.X + SlotPadding + position * width + .8f, slot.Y + 9, width - 1.6f, DiscHeight);
                painter.Kept(disc, Pieces.RampOf(stocks[side].Colour), bleed: 2, PaintDiscEdge);
            }
        }
    }

    static Rect Slot(Rect foot, int side)
    {
        // Three margins, left, middle and right, leave two equal slots: a foot 660 wide gives
        // slots of 300, starting at 20 and 340.
        float width = (foot.Width - 3 * Margin) / 2;
        return new Rect(Margin + side * (width + Margin), SlotTop, width, SlotHeight);
    }

    static void PaintFoot(Painter painter, Rect box, Ramp wood)
    {
        painter.Slab(box, wood, radius: 20, lip: 12);
        for (int side = 0; side < 2; side++)
        {
            var slot = Slot(box, side);
            painter.Fill(slot, 15, wood.Deep);
            painter.Fill(new Rect(slot.X + 3, slot.Y + 5, slot.Width - 6, slot.Height - 8), 12, wood.Shade);
            painter.Line(slot.X + 14, slot.Bottom + .5f, slot.Right - 14, slot.Bottom + .5f, wood.Glow.WithAlpha(.6f), 3);
        }
    }

    static void PaintDiscEdge(Painter painter, Rect box, Ramp ramp) =>
        painter.Fill(Shape.Rectangle(box, 5), Brush.Horizontal(ramp.Light, ramp.Base, ramp.Shade), ramp.Deep, 2.4f);
}

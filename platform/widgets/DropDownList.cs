/*
 * Shows a drop-down's options on a canvas of its own, one row each in a scrolling column.
 * DropDown.Open adds it, OnCreated builds and places the sheet beside the owner, and a clicked row
 * reports to owner.Choose. Closing goes through owner.Close, which takes back the focus, calls
 * RollUp and forgets the list.
 */
namespace Tavo.Platform;

/// <summary>The unrolled options of a drop-down. A press beside them, or the back key, rolls them up.</summary>
sealed class DropDownList(DropDown owner, Layer layer) : Canvas(layer)
{
    const float RowHeight = 64;
    /// <summary>
    /// From six options on, the view stays at 5.5 rows, 352 units, and the rest scrolls.
    /// </summary>
    const float MostRows = 5.5f;
    const float Padding = 8;
    const float Gap = 12;

    readonly Column rows = new();
    readonly Drawing sheet = new(DrawSheet);

    protected override Gestures TakenGestures => Gestures.Press;

    /// <summary>
    /// Clamping makes Up on the first row and Down on the last stay put. The rows must exist
    /// already.
    /// </summary>
    public void FocusOn(int index)
    {
        var row = (Option)rows.Children[Math.Clamp(index, 0, rows.Children.Count - 1)];
        Focus.Give(row);
        rows.Parent!.Reveal(row);
    }

    /// <summary>
    /// Touches and the back key are released at once, as the sheet still fades for a tenth of a
    /// second before the canvas goes.
    /// </summary>
    public void RollUp()
    {
        LetsTouchesThrough = true;
        BackKey.Unregister(this);
        sheet.FadeTo(0, .1f).InRealTime().OnComplete(Destroy);
    }

    protected override void OnCreated()
    {
        var above = DesignToLocal(owner.LocalToDesign(owner.LocalBounds.Max));
        var below = DesignToLocal(owner.LocalToDesign(owner.LocalBounds.Min));
        var inner = new Vector2(above.X - below.X - 2 * Padding, RowHeight * MathF.Min(MostRows, owner.Options.Count));
        for (int index = 0; index < owner.Options.Count; index++)
            rows.Add(new Option(owner, this, index) { Size = new(inner.X, RowHeight) });

        sheet.Size = inner + new Vector2(2 * Padding);
        // Y grows upwards from the middle of the canvas. It opens down if the sheet fits above the
        // lower edge, or if the owner's lower edge is in the upper half anyway.
        bool opensDown = below.Y - Gap - sheet.Size.Y > -Size.Y / 2 || below.Y > 0;
        // The pivot lies on the edge next to the owner, so the sheet unrolls away from it.
        sheet.Pivot = new(.5f, opensDown ? 1 : 0);
        sheet.Position = new((above.X + below.X) / 2, opensDown ? below.Y - Gap : above.Y + Gap);
        var view = sheet.Add(new ScrollView { Size = inner, Content = rows });
        // Centres the chosen row: index 4 of 10 gives 4.5 * 64 - 176 = 112.
        view.Offset = new(0, (owner.Value + .5f) * RowHeight - inner.Y / 2);

        Add(sheet).Scale = new(1, .7f);
        sheet.ScaleTo(1, .18f).SetEase(Ease.OutBack).InRealTime();
        BackKey.Register(this, BackRank.Dialog, owner.Close);
    }

    protected override void OnPress(PointerEvent pointer)
    {
        // Presses on the sheet or a row have another node under them and do not close it.
        if (pointer.Under == this)
            owner.Close();
    }

    static void DrawSheet(Painter painter, Rect area)
    {
        painter.Fill(area.Grown(4).Moved(0, 8), 26, Palette.Shadow.WithAlpha(.34f));
        painter.Fill(area.Grown(3), 25, ControlArt.Contour);
        painter.Fill(area, 22, ControlArt.Paper);
    }

    sealed class Option : Pressable
    {
        static readonly Brush Gold = Brush.Vertical(Ramp.Gold.Light, Ramp.Gold.Base);

        readonly DropDown owner;
        readonly DropDownList list;
        readonly int index;

        /// <summary>
        /// The option's text becomes the node's name, which Draw paints.
        /// </summary>
        public Option(DropDown owner, DropDownList list, int index) : base(owner.Options[index]) =>
            (this.owner, this.list, this.index) = (owner, list, index);

        protected override void OnClicked() => owner.Choose(index);

        protected internal override bool OnKey(KeyStroke stroke)
        {
            if (stroke.Key is not (Key.Up or Key.Down))
                return base.OnKey(stroke);

            list.FocusOn(index + (stroke.Key == Key.Up ? -1 : 1));
            return true;
        }

        protected override void Draw(Painter painter)
        {
            bool isChosen = index == owner.Value;
            var style = isChosen ? TextStyle.OnGold(23) : TextStyle.OnCream(23, FontWeight.SemiBold);
            painter.Fill(Area.Grown(-2), 15, isChosen ? Gold : Surfaces.PaperHollow.WithAlpha(HoverShare));
            // Leaves a square at the right end free for the tick.
            painter.Text(Name, 16, Size.Y / 2 + 2 * PressDepth, style, TextAlign.Left, Size.X - 16 - Size.Y);
            if (isChosen)
                ControlArt.Sign(painter, ControlArt.Tick, Size.X - 28, Size.Y / 2, 26, style.Colour);
        }

        /// <summary>
        /// Drawn inside the row, because the rows touch each other.
        /// </summary>
        private protected override void DrawFocus(Painter painter) => painter.Stroke(Area.Grown(-2), 15, Ramp.Blue.Base, 3);
    }
}

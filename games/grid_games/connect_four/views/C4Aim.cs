/*
 * Shows the waiting disc and, while both DiscColour and LandingRow are set, lights its column,
 * paints a ghost in the landing hole and draws two chevrons between disc and board. The disc hangs
 * inside the hand: the hand glides and shakes, the disc bobs and pops in, so sideways and upright
 * motion stay apart. Light and ghost jump to a new column at once, while the chevrons follow the
 * gliding hand.
 */
using Tavo.Kit;
using static Connect4.C4Layout;

namespace Connect4;

/// <summary>The disc that waits above the board, and the way it would fall.</summary>
sealed class C4Aim : Node
{
    const float GlideSeconds = .1f, AppearSeconds = .2f;
    const float BobHeight = 5, BobSeconds = .8f;

    static readonly Shape Chevron = Shape.Polyline(new(-12, 0), new(0, 9), new(12, 0));

    readonly C4Layout layout;
    readonly Sprite light;
    readonly Node hand;
    readonly Picture disc;

    public C4Aim(C4Layout layout)
    {
        this.layout = layout;
        FillsParent = true;
        light = C4Art.ColumnLight(layout);
        disc = new Picture { Size = new(DiscSize) };
        hand = Add(new Node("Hand") { Place = layout.PlaceAbove(layout.columns / 2), Children = [disc] });
        // Seven columns give 3. The hand already stands there, so the glide that the setter starts
        // covers no distance.
        Column = layout.columns / 2;
    }

    /// <summary>How far the disc is from the board's middle, also while it glides.</summary>
    public float Offset => hand.Position.X;

    public int Column
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            hand.MoveAnchoredXTo(layout.MiddleOf(value), GlideSeconds);
        }
    }

    /// <summary>None takes the disc away.</summary>
    public PlayerColour? DiscColour
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            disc.Sprite = value is { } colour ? Pieces.Disc(colour) : null;
            disc.PopIn(AppearSeconds);
        }
    }

    /// <summary>When set, the column is lit and this hole shows a shadow of the disc.</summary>
    public int? LandingRow { get; set; }

    public void ShakeDisc() => hand.Refuse();

    protected override void OnStarted() => disc.MoveYTo(BobHeight, BobSeconds).Sway();

    protected override void Draw(Painter painter)
    {
        if (DiscColour is not { } colour || LandingRow is not { } row)
            return;

        // The light is one cell wide and drawn from its left edge, hence the half cell: column 3
        // has its middle at 340 and its light starts at 295.
        using (painter.At(layout.MiddleOf(Column) - Cell / 2, 0))
            painter.Draw(light);

        var hole = Rect.Around(layout.CentreOf(new C4Cell(row, Column)), new Vector2(2 * HoleRadius));
        painter.Kept(hole, Pieces.RampOf(colour), bleed: 0, PaintGhost);

        using (painter.At(hand.AnchoredPosition.X, WaitingY + DiscSize / 2 + 10))
        {
            painter.Stroke(Chevron, Colour.White.WithAlpha(.85f), 5);
            painter.Translate(0, 13);
            painter.Stroke(Chevron, Colour.White.WithAlpha(.45f), 5);
        }
    }

    static void PaintGhost(Painter painter, Rect hole, Ramp ramp)
    {
        painter.Circle(hole.Centre, HoleRadius - 2, ramp.Base.WithAlpha(.62f));
        // Dash and gap make 17.4, and the ring's circumference is about 191.3, so 11 dashes close
        // it almost without a seam. A new radius needs a new gap.
        painter.Ring(hole.Centre, HoleRadius - 6, Colour.White, width: 4, dash: 7, gap: 10.4f);
    }
}

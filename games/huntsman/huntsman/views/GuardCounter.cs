/*
 * Shows the fallen guards against the total on a pill with a badge. Show rewrites the text and is
 * called again for each new count. Celebrate plays a separate flourish in which a slanted strip of
 * light crosses the pill.
 */
namespace Huntsman2D;

/// <summary>"2/6": how many of the level's guards have fallen.</summary>
sealed class GuardCounter : Node
{
    readonly Label enemyCountText = new("", TextStyle.Plain(24, FontWeight.ExtraBold)) { Place = Place.Centre.Right(19) };
    /// <summary>
    /// Waits beyond the left edge, where the clipping "Shine" node hides it until Celebrate moves
    /// it across.
    /// </summary>
    readonly Node enemyPanelShineRect = new Drawing((painter, area) => painter.Fill(area, Colour.White.WithAlpha(.5f)))
    {
        Size = new(22, 70),
        Rotation = -20,
        Place = Place.LeftEdge.Left(30),
    };

    public GuardCounter() => Children =
    [
        new Picture(Art.GuardBadge) { Size = new(42), Place = Place.LeftEdge.Right(25) },
        enemyCountText,
        new Node("Shine") { FillsParent = true, ClipsChildren = true, ClipRadius = 23, Children = [enemyPanelShineRect] },
    ];

    public void Show(int fallen, int all)
    {
        enemyCountText.Text = $"{fallen}/{all}";
        // A count of 0, as at a level's start, is written without the pop.
        if (fallen > 0)
            this.Pop(.15f);
    }

    /// <summary>
    /// The steps run one after another, 1.6 s in all, and the pill stays enlarged while the shine
    /// crosses.
    /// </summary>
    public void Celebrate() => this.Sequence()
        .AppendPause(.25f)
        .Append(this.ScaleTo(1.2f, .2f))
        .AppendPause(.2f)
        .Append(enemyPanelShineRect.MoveAnchoredXTo(370, .75f))
        .Append(this.ScaleTo(1, .2f));

    protected override void Draw(Painter painter) =>
        painter.Kept(Area, Ramp.Peacock, Surfaces.SlabBleed, static (painter, box, ramp) => painter.Pill(box, ramp));
}

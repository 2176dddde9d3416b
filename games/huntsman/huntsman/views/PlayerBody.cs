/*
 * Supplies the player's sprites and the ring beneath him to Figure's drawing. Wear swaps head and
 * shoulders together, and FlashBody and ResetBodyColor turn a golden glow on and off. All of them
 * only set fields, which the next Draw reads.
 */
namespace Huntsman2D;

/// <summary>The player's looks, in a white ring that reddens with him as he is hit.</summary>
sealed class PlayerBody : Figure
{
    const float RingRadius = 54;

    static readonly Colour Wounded = new(1, .16f, .2f);

    Sprite head = Art.OfBody(0, "-head"), shoulders = Art.OfBody(0, "-shoulders");
    bool shines;

    /// <summary>From 0 when unhurt to 1.</summary>
    public float Hurt { get; set; }

    protected override Sprite Shoulders => shoulders;

    public void Wear(int body) => (head, shoulders) = (Art.OfBody(body, "-head"), Art.OfBody(body, "-shoulders"));

    public void FlashBody() => shines = true;

    public void ResetBodyColor() => shines = false;

    protected override void DrawUnder(Painter painter)
    {
        // Drawn before the tint is set, so the glow stays gold however badly he is hurt.
        if (shines)
            painter.Glow(default, 110, Ramp.Gold.Glow, core: .4f);
        // Stays in force for the ring and for the shoulders and head that Figure draws afterwards.
        // Hurt at .5 gives (1, .58, .6).
        painter.Tint(Colour.Lerp(Colour.White, Wounded, Hurt));
        // The ring is drawn in white and gets its red from the tint, so Hurt need not be passed
        // in.
        painter.Kept(Rect.Around(default, new(140)), RingRadius, bleed: 0, static (painter, box, radius) =>
        {
            painter.Glow(box.Centre, box.Width / 2, Colour.White.WithAlpha(.6f));
            painter.Ring(box.Centre, radius, Colour.White.WithAlpha(.9f), 4);
        });
    }

    protected override void DrawHead(Painter painter, Vector2 facing)
    {
        painter.Put(head);
        // Only the eyes move with facing, by up to 3.5 across and 1.6 down for a facing of length
        // 1.
        painter.Put(Art.Eyes, facing * new Vector2(3.5f, 1.6f));
    }
}

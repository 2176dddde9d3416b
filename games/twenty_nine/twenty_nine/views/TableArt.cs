/*
 * Paints the emblems of the banners and panels. They share PaintFlower as their ground, in a ramp
 * that suits the case, and a text, a sign or a pair of rings goes on top. EmblemOf chooses one for
 * a BannerKind, and Warm prepares them, and the joker at table size, ahead of their first use.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace VavavuZido;

/// <summary>The game's own pictures.</summary>
static class TableArt
{
    static readonly Vector2 EmblemSize = new(80), Middle = EmblemSize / 2;

    public static Sprite Icon => Sprite.Load("games/twenty_nine/twenty_nine/art/icon.svg");

    public static Sprite Seventh => Rosette("7");

    /// <summary>Two wedding rings.</summary>
    public static Sprite Marriage { get; } = Sprite.Drawn(EmblemSize, PaintMarriage, bleed: 6);

    static Sprite Cancelled { get; } = Sprite.Drawn(EmblemSize, painter =>
    {
        PaintFlower(painter, Ramp.Slate);
        painter.Sign(Signs.Close, Middle, 40, Ramp.Slate.Deep);
    }, bleed: 6);

    /// <summary>
    /// GOVER and GDISMISS both fall to the last arm and get the slate flower, as would a new kind
    /// without an arm of its own.
    /// </summary>
    public static Sprite EmblemOf(BannerKind kind) => kind switch
    {
        BannerKind.DOUBLE => Rosette("×2"),
        BannerKind.REDOUBLE => Rosette("×4"),
        BannerKind.SET => Rosette("×6"),
        BannerKind.SINGLE => Rosette("×3"),
        _ => Cancelled,
    };

    public static void Warm()
    {
        Sprite.Warm([.. Enum.GetValues<BannerKind>().Select(EmblemOf), Seventh, Marriage]);
        Sprite.Warm([CardArt.Joker(red: true)], CardVisual.TableSize);
    }

    public static void Weave(Painter painter)
    {
        painter.Fade(.06f);
        painter.Draw(Grounds.Rangoli, Grounds.TableCentre, 500);
    }

    /// <summary>
    /// The text comes in as an argument, so the static painter captures nothing. "7" has one
    /// character and is set at 42; "×2" has two and is set at 33.
    /// </summary>
    static Sprite Rosette(string text) => Sprite.Drawn(text, EmblemSize, static (painter, text) =>
    {
        PaintFlower(painter, Ramp.Gold);
        painter.Text(text, Middle, TextStyle.Outlined(text.Length > 1 ? 33 : 42, Ramp.Gold) with { Puff = .03f });
    }, bleed: 6);

    static void PaintFlower(Painter painter, Ramp ramp)
    {
        painter.Circle(Middle.X, Middle.Y + 4, 38, Palette.Shadow.WithAlpha(.25f));
        painter.Fill(Shape.Flower(Middle.X, Middle.Y, 38, depth: .1f), Brush.Vertical(ramp.Glow, ramp.Light, ramp.Base), ramp.Deep, 4);
    }

    static void PaintMarriage(Painter painter)
    {
        PaintFlower(painter, Ramp.Cream);
        foreach (var x in new[] { 31f, 49f })
        {
            // Each ring is painted twice, 9 wide in deep gold and then 4.5 wide in lighter gold,
            // which leaves a dark edge.
            painter.Ring(x, 46, 13, Ramp.Gold.Deep, 9);
            painter.Ring(x, 46, 13, Brush.Vertical(Ramp.Gold.Light, Ramp.Gold.Base), 4.5f);
        }
        painter.Draw(CardArt.Emblem(Suit.Heart), new Vector2(40, 22), 20);
    }
}

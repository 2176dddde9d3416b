/*
 * Draws the game's emblem, target cards, trump stand, suits and arrows as sprites, and paints the
 * numbers on the felt. A sprite that varies hands its look, such as a number, a suit or lit, to
 * Sprite.Drawn together with a paint method that gets the same look back, so whatever alters the
 * picture has to be part of that value. Weave instead paints straight onto its caller's painter.
 * In all of them y runs down.
 */
using Tavo.Kit;

namespace ThreeTwoFive;

/// <summary>The felt of two-three-five and what lies on it.</summary>
public static class ThreeTwoFiveArt
{
    static readonly Colour lamp = Colour.Hex(0xFFE36A);
    static readonly Brush cream = Brush.Vertical(Colour.White, Ramp.Cream.Base);

    /// <summary>The three targets, fanned.</summary>
    public static Sprite Emblem { get; } = Sprite.Drawn(new Vector2(26), painter =>
    {
        // The five comes last, so it lies over the inner edges of the two and the three.
        foreach (var (target, x, y, degrees) in new[] { (2, 5, 10, -14), (3, 21, 10, 14), (5, 13, 18, 0) })
        {
            using (painter.At(x, y, .36f, degrees))
                painter.Draw(Target(target), Vector2.Zero, 60);
        }
    }, bleed: 8);

    /// <summary>The little card that says how many tricks a seat must win.</summary>
    public static Sprite Target(int tricks) => Sprite.Drawn(tricks, new Vector2(46, 60), PaintTarget, bleed: 6);

    /// <summary>Where the trump rests; unlit, it waits for one.</summary>
    public static Sprite Stand(bool lit) => Sprite.Drawn(lit, new Vector2(208), PaintStand);

    /// <summary>A suit with a white edge, which sets it off from the felt.</summary>
    public static Sprite Trump(Suit suit) => Sprite.Drawn(suit, new Vector2(58), PaintTrump, bleed: 4);

    /// <summary>
    /// The paint method receives one value, so suit and ramp travel as a pair.
    /// </summary>
    public static Sprite SuitFlower(Suit suit, Ramp ramp) => Sprite.Drawn((suit, ramp), new Vector2(124), PaintSuitFlower, bleed: 8);

    public static Sprite Arrow(bool up) => Sprite.Drawn(up, new Vector2(68), PaintArrow, bleed: 4);

    public static void Weave(Painter painter)
    {
        // The saved state keeps the very faint .05 to the pattern; the numbers below set their own
        // fade.
        using (painter.Save())
        {
            painter.Fade(.05f);
            painter.Draw(Grounds.Rangoli, new Vector2(800, 380), 580);
        }

        painter.Fade(.5f);
        // The flowers stand 10 apart by their radii: the two ends at 724 + 30 = 754, and the three
        // begins at 800 - 36 = 764.
        foreach (var (number, x, y, radius) in new[] { ("2", 724, 214, 30), ("3", 800, 212, 36), ("5", 876, 214, 30) })
        {
            painter.Stroke(Shape.Flower(x, y, radius, 12, .1f), lamp, 3);
            painter.Text(number, x, y, new TextStyle(radius * 1.15f, lamp, FontWeight.ExtraBold));
        }
        // Two lines mirrored about x = 800, each from 120 to 240 away from it.
        painter.Stroke(Shape.Parse("M680 214H560M920 214H1040"), lamp, 3);
    }

    static void PaintTarget(Painter painter, int tricks)
    {
        // Any number but two or three gets gold, which in this game means the five.
        var ramp = tricks switch { 2 => Ramp.Teal, 3 => Ramp.Navy, _ => Ramp.Gold };
        var card = new Rect(0, 0, 46, 60);
        painter.Fill(card.Moved(1, 5), 9, Palette.Shadow.WithAlpha(.35f));
        painter.Fill(Shape.Rectangle(card, 9), Colour.Hex(0xFFF8E8), Palette.BlackSuit, 3);
        // Shrinking the card by 5 on each side leaves a pale rim around the coloured face.
        painter.Fill(card.Grown(-5), 5, Brush.Vertical(ramp.Light, ramp.Base));
        painter.Text($"{tricks}", 23, 29, TextStyle.Outlined(37, ramp));
    }

    static void PaintStand(Painter painter, bool lit)
    {
        var (gold, wood) = (Ramp.Gold, Ramp.Wood);
        // From here on everything is measured from the middle of the 208 square, so the glow's
        // radius of 104 just reaches the edges.
        painter.Translate(104, 104);
        if (lit)
        {
            painter.Circle(0, 0, 104, Brush.Glow(lamp.WithAlpha(.45f)));
            painter.Fill(Shape.Flower(0, 5, 60, 16, .08f), gold.Shade, gold.Deep, 4);
            painter.Fill(Shape.Flower(0, 0, 60, 16, .08f), Brush.Vertical(gold.Glow, gold.Light, gold.Base), gold.Deep, 4);
            // The landed suit, 58 wide, rests on this disc of 88.
            painter.Fill(Shape.Circle(0, 0, 44), cream, gold.Shade, 3);
        }
        else
        {
            painter.Fill(Shape.Flower(0, 0, 58, 16, .08f), Palette.Shadow.WithAlpha(.25f), Colour.White.WithAlpha(.3f), 3);
            painter.Text("?", 0, -2, new TextStyle(62, Colour.White.WithAlpha(.35f), FontWeight.ExtraBold));
        }

        // Lit or not, the foot is the same. Each radius is half its bar's height (32 gives 16, 38
        // gives 19, 26 gives 13), which makes the ends round. The top bar is 6 lower in height
        // than the foot, so a strip of shade shows beneath it.
        var foot = new Rect(-62, 51, 124, 32);
        painter.Fill(foot.Moved(0, 6), 16, Palette.Shadow.WithAlpha(.35f));
        painter.Fill(foot.Grown(3), 19, wood.Deep);
        painter.Fill(foot, 16, wood.Shade);
        painter.Fill(foot with { Height = 26 }, 13, Brush.Vertical(wood.Light, wood.Base));
        painter.Line(-46, 54, 46, 54, wood.Glow.WithAlpha(.7f), 2.6f);
        if (lit)
            painter.Text("Trump", 0, 65, TextStyle.Outlined(22, wood));
    }

    static void PaintTrump(Painter painter, Suit suit)
    {
        const int Copies = 48;
        var middle = new Vector2(29);
        // The white edge is made of 48 glyphs, 7.5 degrees apart on a circle of radius 2.5. They
        // pass the sprite's bounds by 2.5, which the bleed of 4 takes in. The pip must come last
        // to cover their middle.
        for (var copy = 0; copy < Copies; copy++)
        {
            var (sine, cosine) = MathF.SinCos(copy * MathF.Tau / Copies);
            painter.Draw(CardArt.Glyph(suit), middle + 2.5f * new Vector2(cosine, sine), 58);
        }
        painter.Draw(CardArt.Pip(suit), middle, 58);
    }

    static void PaintSuitFlower(Painter painter, (Suit Suit, Ramp Ramp) look)
    {
        var flower = Shape.Flower(62, 62, 62, 12, .1f);
        painter.Fill(flower.Moved(0, 5), look.Ramp.Deep.WithAlpha(.45f));
        painter.Fill(flower, cream, look.Ramp.Deep, 3);
        painter.Draw(CardArt.Pip(look.Suit), new Vector2(62), 72);
    }

    static void PaintArrow(Painter painter, bool up)
    {
        using var placed = painter.At(34, 34, 1.1f);
        // The second path is the first with each y negated, so a change to one belongs in both.
        var arrow = Shape.Parse(up ? "M-9 24H9V3H22L0 -24L-22 3H-9Z" : "M-9 -24H9V-3H22L0 24L-22 -3H-9Z");
        // The wide white stroke goes first; the fill and its narrower outline then cover all but a
        // white rim.
        painter.Stroke(arrow, Colour.White, 15);
        painter.Fill(arrow, Brush.Vertical(Ramp.Green.Light, Ramp.Green.Base), Ramp.Green.Deep, 5);
    }
}

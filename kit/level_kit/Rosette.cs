/*
 * Draws a flower-shaped badge with a large value over a smaller word. DrawBody paints the bare
 * flower and needs no instance, so other code can use it alone; Draw calls it and then adds both
 * texts, sized from the radius.
 */
namespace Tavo.Kit;

/// <summary>The flower as a thick toy, with a number and a word under it: "+10 Shots", "14 Moves".</summary>
public sealed class Rosette : Node, IWorded
{
    readonly Ramp ramp;

    public Rosette(string value, string word, Ramp ramp, float radius = 104)
    {
        (Value, Word, this.ramp) = (value, word, ramp);
        Size = new(2 * radius);
    }

    public string Value { get; set; }

    public string Word { get; set; }

    /// <summary>The bare flower in a square, from a kept image.</summary>
    public static void DrawBody(Painter painter, Rect square, Ramp ramp) =>
        painter.Kept(square, ramp, bleed: square.Width * .15f + 6, static (painter, box, ramp) =>
        {
            var (centre, radius) = (box.Centre, box.Width / 2);
            // A radius of 104 gives 14 petals; 70 or less gives 12.
            var flower = Shape.Flower(centre.X, centre.Y, radius, petals: radius > 70 ? 14 : 12, depth: .1f);
            var lip = flower.Moved(0, radius * .14f);
            // At radius 104 the shadow drops 27, within the bleed of 37.2.
            painter.Fill(flower.Moved(0, radius * .26f), Palette.Shadow.WithAlpha(.34f));
            // Both outlines go down before the fills, which cover their inner halves and make lip
            // and flower read as one solid.
            painter.Stroke(lip, ramp.Deep, 7);
            painter.Stroke(flower, ramp.Deep, 7);
            painter.Fill(lip, ramp.Shade);
            painter.Fill(flower, Brush.Vertical(ramp.Light, ramp.Base));
            painter.Circle(centre, radius * .72f, Brush.Vertical(ramp.Base, ramp.Light));
            // The ring thins with the radius, 4.7 at 104, but stops at 2.5.
            painter.Ring(centre, radius * .72f, ramp.Glow.WithAlpha(.85f), MathF.Max(2.5f, radius * .045f));
            painter.Highlight(radius * .38f, radius * .5f, radius * .17f, radius * .1f, degrees: -42);
        });

    /// <summary>
    /// Matches the value alone, not the word.
    /// </summary>
    bool IWorded.Reads(string text) => Value == text;

    protected override void Draw(Painter painter)
    {
        float radius = Size.X / 2;
        DrawBody(painter, Area, ramp);
        painter.Text(Value, radius, radius * .86f, TextStyle.Outlined(radius * .72f, ramp), maxWidth: radius * 1.34f);
        painter.Text(Word, radius, radius * 1.41f, TextStyle.Outlined(radius * .25f, ramp), maxWidth: radius * 1.1f);
    }
}

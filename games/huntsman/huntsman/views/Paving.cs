/*
 * Paints a chequered floor inside Ground and four strips of grass round it. Draw works out afresh
 * which slabs the camera's view overlaps, so the cost follows the view and not the size of the
 * yard. Ground has to be set from outside before there is a floor to show.
 */
namespace Huntsman2D;

/// <summary>The darker slabs of the yard, and the lawn round it; only as far as the camera sees.</summary>
sealed class Paving(World world) : Node
{
    const float Slab = .5f, ShakeRoom = .5f, Lawn = 8;

    static readonly Colour Darker = Colour.Hex(0x0B4A66, .075f), Grass = Colour.Hex(0x0B3F38);

    public Rect Ground { get; set; }

    protected override void Draw(Painter painter)
    {
        // Turns y upwards, so that world coordinates can be used as they are below.
        painter.Scale(1, -1);
        // The extra half unit keeps slabs ready at the edges when the camera shakes.
        var view = world.View.Grown(ShakeRoom);
        var first = Vector2.Max(view.Min, Ground.Min) / Slab;
        var last = Vector2.Min(view.Max, Ground.Max) / Slab;
        for (int row = (int)MathF.Floor(first.Y); row < last.Y; row++)
        {
            int left = (int)MathF.Floor(first.X);
            // Starts on the first column where column + row is even, so the pattern stays put as
            // the view moves. With left 3 and row 2 it starts at 4; with left -3 and row 0, at -2.
            for (int column = left + ((left + row) & 1); column < last.X; column += 2)
                painter.Fill(new Rect(column * Slab, row * Slab, Slab, Slab), Darker);
        }

        // The grass begins half a wall's thickness outside Ground.
        var inner = Ground.Grown(Terrain.WallThickness / 2);
        var outer = inner.Grown(Lawn);
        painter.Fill(outer with { Width = Lawn }, Grass);
        painter.Fill(outer with { X = inner.Max.X, Width = Lawn }, Grass);
        painter.Fill(outer with { Height = Lawn }, Grass);
        painter.Fill(outer with { Y = inner.Max.Y, Height = Lawn }, Grass);
    }
}

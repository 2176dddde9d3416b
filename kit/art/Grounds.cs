namespace Tavo.Kit;

/// <summary>
/// What games are played on. A weave paints a game's own pattern into the felt, in the sprite's units;
/// pass a static method, so that the table is made only once.
/// </summary>
public static class Grounds
{
    public static readonly Vector2 TableSize = new(1600, 900);

    /// <summary>Where the lamp shines brightest and the trick lies.</summary>
    public static readonly Vector2 TableCentre = new(800, 400);

    const float OvalRadius = 340;
    const float LatticeTile = 72;

    static readonly Rect Oval = new(100, 62, 1400, 800);

    /// <summary>A white round ornament to weave into a felt, faded to about a twentieth.</summary>
    public static Sprite Rangoli => Sheet.Emblems["rangoli"];

    /// <summary>The landscape table. It fills the screen and is clear outside its rim, where the night shows.</summary>
    public static Sprite Table(Felt felt, Action<Painter>? weave = null) =>
        Sprite.Drawn((Felt: felt, Weave: weave), TableSize, static (painter, table) =>
        {
            PaintFrame(painter, Oval, OvalRadius, rim: 27);
            PaintFelt(painter, Oval, OvalRadius, table.Felt, table.Weave);
            painter.Stroke(Oval.Grown(-34), OvalRadius - 34, Colour.White.WithAlpha(.16f), 3);
        }, bleed: 12);

    /// <summary>A straight table for piles. <paramref name="size"/> is the felt's; the frame lies outside it.</summary>
    public static Sprite Tray(Felt felt, Vector2 size, Action<Painter>? weave = null, float rim = 14) =>
        Sprite.Drawn((Felt: felt, Size: size, Weave: weave, Rim: rim), size, static (painter, tray) =>
        {
            float radius = 5 + 2.5f * tray.Rim;
            PaintFrame(painter, new Rect(tray.Size), radius, tray.Rim);
            PaintFelt(painter, new Rect(tray.Size), radius, tray.Felt, tray.Weave);
        }, bleed: rim + 18);

    /// <summary>A cream board. <paramref name="size"/> is the playing area's; the frame lies outside it.</summary>
    public static Sprite Board(Vector2 size, float rim = 18) =>
        Sprite.Drawn((Size: size, Rim: rim), size, static (painter, board) =>
        {
            const float Radius = 12;
            var floor = new Rect(board.Size);
            PaintFrame(painter, floor, Radius, board.Rim);
            painter.Fill(floor, Radius, Brush.Vertical(Ramp.Cream.Light, Ramp.Cream.Base));
            painter.Line(Radius, 3, floor.Width - Radius, 3, Ramp.Wood.Base.WithAlpha(.3f), 6);
        }, bleed: rim + 18);

    /// <summary>A dark well for cards that stands on the felt. <paramref name="size"/> is the floor's.</summary>
    public static Sprite Well(Vector2 size, Colour top, Colour bottom, float radius) =>
        Sprite.Drawn((Size: size, Top: top, Bottom: bottom, Radius: radius), size, static (painter, well) =>
        {
            PaintFrame(painter, new Rect(well.Size).Grown(-2), well.Radius - 2, rim: 9);
            painter.Fill(new Rect(well.Size), well.Radius, Brush.Vertical(well.Top, well.Bottom));
        }, bleed: 28);

    /// <summary>The wooden frame with its lip and shadow round <paramref name="inside"/>, which the caller fills.</summary>
    public static void PaintFrame(Painter painter, Rect inside, float radius = 12, float rim = 18, Ramp? ramp = null)
    {
        const float Lip = 8;
        var wood = ramp ?? Ramp.Wood;
        var top = inside.Grown(rim);
        var body = top with { Height = top.Height + Lip };
        float outer = radius + rim;

        painter.Fill(body.Moved(0, 9), outer, Palette.Shadow.WithAlpha(.38f));
        painter.Fill(body.Grown(3), outer + 3, wood.Deep);
        painter.Fill(body, outer, wood.Shade);
        painter.Fill(top, outer, Brush.Vertical(wood.Light, wood.Base));
        painter.Stroke(top.Grown(-2), outer - 2, wood.Glow.WithAlpha(.55f), 2.5f);
        painter.Fill(inside.Grown(4), radius + 4, wood.Deep);
    }

    static void PaintFelt(Painter painter, Rect inside, float radius, Felt felt, Action<Painter>? weave)
    {
        var lamp = new Vector2(inside.Centre.X, inside.Y + inside.Height * .42f);
        var light = Rect.Around(lamp, new Vector2(Math.Max(inside.Width, inside.Height) * 1.12f));
        painter.Fill(inside.Grown(1), radius + 1, Ramp.Gold.Base);

        using var clipped = painter.Save();
        painter.Clip(inside.Grown(-1.5f), radius - 1.5f);
        painter.Fill(inside, Brush.Radial((0, felt.Centre), (.55f, felt.Middle), (1, felt.Edge)).Over(light));
        painter.Lattice(inside, Colour.White.WithAlpha(.05f), LatticeTile);
        using (painter.Save())
            weave?.Invoke(painter);
        painter.Fill(inside with { Height = 40 }, Brush.Vertical(Palette.Shadow.WithAlpha(.42f), Palette.Shadow.WithAlpha(0)));
    }
}

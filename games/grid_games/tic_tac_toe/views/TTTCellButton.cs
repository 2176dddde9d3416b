namespace TicTacToe;

/// <summary>The touch area of one cell. Under the pointer it shows the sign that a click would draw.</summary>
sealed class TTTCellButton : Pressable
{
    const float SignShare = .72f, HoverOpacity = .42f, PressOpacity = .65f, Inset = 26, Radius = 30;

    public TTTCellButton() => Silent = true;

    public Cell Cell { get; set; }

    public Colour Tint { get; set; } = Colour.Clear;

    /// <summary>None while the cell is taken or nobody at the screen is to move.</summary>
    public SYMBOLS Offered { get; set; } = SYMBOLS.NOT_ANYTHING;

    protected override PointerCursor Cursor => Offered == SYMBOLS.NOT_ANYTHING ? PointerCursor.Arrow : PointerCursor.Hand;

    protected override void Draw(Painter painter)
    {
        if (Tint.A > 0)
            painter.Fill(Area, Tint);

        float strength = MathF.Max(HoverShare * HoverOpacity, PressDepth * PressOpacity);
        if (Offered == SYMBOLS.NOT_ANYTHING || strength <= 0)
            return;

        using var faint = painter.Save();
        painter.Fade(strength);
        painter.Fill(Area.Grown(-Inset), Radius, Ramp.Cream.Shade.WithAlpha(.6f));
        painter.Draw(TTTArt.OutlineOf(Offered), Area.Centre, Size.X * SignShare * (.9f - .06f * PressDepth));
    }
}

namespace NewProfileMenu;

/// <summary>The faint place of a row that is still to come.</summary>
sealed class EmptyRow : Node
{
    public EmptyRow(float height) => Size = new(624, height);

    protected override void Draw(Painter painter) =>
        painter.Kept(Area, 0, bleed: 1, static (painter, box, _) =>
            painter.Fill(box, 22, Surfaces.PaperHollow.WithAlpha(.5f)));
}

/*
 * Offers one game in the selection menu, with a mark laid over the whole tile. AlreadySelected
 * switches the mark and the tile's interactivity in opposite directions, so a marked tile cannot
 * be chosen a second time.
 */
using Tavo.Kit;

namespace TavoLobbyV2;

/// <summary>A game that can be pinned. One that already is, is veiled and ticked.</summary>
public sealed class SelectChoiceGameButton : GameButton
{
    public const float Height = 168;

    readonly Drawing m_SelectedMark;

    public SelectChoiceGameButton() : base(new(Height), GameButtonType.SELECT_CHOICE) =>
        m_SelectedMark = Add(new Drawing(DrawMark, "Selected") { FillsParent = true, Active = false });

    public void AlreadySelected(bool isSelected)
    {
        m_SelectedMark.Active = isSelected;
        Interactive = !isSelected;
    }

    static void DrawMark(Painter painter, Rect area) => painter.Kept(area, Ramp.Green, bleed: 4, static (painter, box, ramp) =>
    {
        var middle = new Vector2(box.Right - 32, 32);
        painter.Fill(box.Grown(3), 29, Palette.Shadow.WithAlpha(.5f));
        // The white disc reaches 3 units beyond the green one drawn over it, which leaves a white
        // rim.
        painter.Circle(middle, 24, Colour.White);
        painter.Circle(middle, 21, Brush.Vertical(ramp.Light, ramp.Base));
        painter.Sign(Signs.Tick, middle, 26, ramp.Deep);
    });
}

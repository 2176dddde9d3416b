/*
 * Draws a podium step with its portrait, place medal and, for the first place, a crown. The
 * constructor fixes what depends on the place, while Refresh and Draw follow the player's data in
 * the base class. A rank of 0 means that no player is there: the step is still drawn, but without
 * texts.
 */
using Tavo.Kit;

namespace NewProfileMenu;

/// <summary>One of the first three, on a step whose foot is hidden behind the paper. It stands on its lower edge.</summary>
sealed class PodiumStep : LbPlayerInfoView
{
    const float Width = 212, Foot = 40, TextWidth = 180;

    readonly Ramp metal;
    readonly Medal rankBg;

    public PodiumStep(int place, float height, float diameter) : base(new Portrait(diameter: diameter) { Ring = MetalOf(place) })
    {
        metal = MetalOf(place) ?? Ramp.Gold;
        Size = new(Width, height);
        Pivot = new(.5f, 0);
        Portrait.Place = Place.Top.Up(diameter / 2 + 7);
        if (place == 1)
            Portrait.Add(new Picture(Signs.Crown) { Size = new(92), Place = Place.Top.Up(12).Right(2), Rotation = 4 });
        // The offset scales with the portrait: at a diameter of 100 it is 34 and -29, about 45
        // from the centre and so just inside the rim.
        rankBg = Portrait.Add(new Medal($"{place}", metal, radius: 21) { Position = new Vector2(.34f, -.29f) * diameter });
    }

    protected override void Refresh()
    {
        // Fills in a picture only where none is set, so a player's own is not overwritten.
        Portrait.Sprite ??= rank == 0 ? Portraits.Searching : null;
        if (rank > 0)
            rankBg.Pop(.2f);
    }

    protected override void Draw(Painter painter)
    {
        painter.Kept(Area with { Height = Size.Y + Foot }, metal, Surfaces.SlabBleed, static (painter, box, metal) =>
        {
            painter.Slab(box, metal);
            painter.Highlight(18, 13);
        });
        if (rank == 0)
            return;

        var ink = metal == Ramp.Gold ? Palette.TextOnGold : metal == Ramp.Slate ? Palette.BlackSuit : Palette.Text;
        painter.Text(playerName, Width / 2, 34, TextStyle.Outlined(26, metal), maxWidth: TextWidth);
        painter.Text(win == 1 ? "1 win" : $"{win} wins", Width / 2, 64, new TextStyle(20, ink), maxWidth: TextWidth);
    }
}

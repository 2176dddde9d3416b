using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>The night and the oval table in it, as one image.</summary>
/// <param name="weave">Paints the game's own pattern into the felt. Pass a static method, so that the image is made once.</param>
public sealed class TableGround(Felt felt, Action<Painter>? weave = null) : Node
{
    protected override void OnCreated() => FillsParent = true;

    protected override void Draw(Painter painter) =>
        painter.Kept(Area, (Felt: felt, Weave: weave), bleed: 0, static (painter, box, table) =>
        {
            painter.Clip(box);
            painter.Night(box);
            painter.Draw(Grounds.Table(table.Felt, table.Weave), box);
        });
}

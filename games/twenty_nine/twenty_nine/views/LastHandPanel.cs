using Tavo.Kit;
using VELTO_KIT;

namespace VavavuZido;

/// <summary>The cards of the last trick, laid as they were on the table. The one that took it shines.</summary>
public sealed class LastHandPanel : TablePanel
{
    static readonly Vector2 Middle = new(320, 372);

    /// <summary>From the middle, with y down, in seat order.</summary>
    static readonly Vector2[] cardOffsets = [new(0, 100), new(156, 0), new(0, -100), new(-156, 0)];
    static readonly Vector2[] faceOffsets = [new(76, -72), new(68, 88), new(76, 72), new(-68, -88)];

    readonly Node[] pCardsPos = [.. cardOffsets.Select(offset => new Node("Card") { Place = At(offset) })];

    public LastHandPanel() : base(new Stall("Last trick", Ramp.Blue) { Size = new(640, 626) })
    {
        Stall.Add(new Drawing(PaintFelt) { Box = new(36, 148, 568, 436), Cached = true });
        foreach (var place in pCardsPos)
            Stall.Add(place);
        AddCloseButton(() => Close());
    }

    /// <summary>All in seat order; a seat that sat out has no card.</summary>
    public void SetPanel(ICard?[] _pcards, int winner, IReadOnlyList<Portrait> faces)
    {
        foreach (var (seat, card) in _pcards.Index())
        {
            var place = pCardsPos[seat];
            place.DestroyChildren();
            if (card == null)
                continue;

            if (seat == winner)
                place.Add(new Picture(CardArt.Glow) { Size = CardVisual.TableSize });
            CardBuilder.instance!.BuildCard(card, place).SetCardStyle(CardStyle.SIMPLE);
            place.Add(new Portrait(faces[seat].Sprite, 64) { Ring = faces[seat].Ring, Position = faceOffsets[seat] });
        }
        Present();
    }

    static Place At(Vector2 offset) => Place.At(Middle.X + offset.X, Middle.Y - 6 + offset.Y);

    static void PaintFelt(Painter painter, Rect box)
    {
        painter.Fill(box.Grown(3), 27, Ramp.Purple.Deep);
        painter.Fill(box, 24, Brush.Radial(Colour.Hex(0x9353BE), Colour.Hex(0x612F8F)));
        painter.Fade(.07f);
        painter.Draw(Grounds.Rangoli, box.Centre, box.Height - 16);
    }
}

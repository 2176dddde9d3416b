using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>The dealer in his arch at the head of a table, with a pack and some chips on his counter. It places itself.</summary>
public sealed class DealerStand : Picture
{
    /// <summary>The pack on the counter, on the screen from the upper left: where cards are dealt from.</summary>
    public static readonly Vector2 Deck = new(710, 214);

    /// <summary>Where a <see cref="TableSpeech"/> of his begins.</summary>
    public static readonly Place Below = Place.At(800, 264), AtLeft = Place.At(712, 66), AtRight = Place.At(886, 150);

    static readonly Sprite furnished = Sprite.Drawn(new Vector2(312, 286), Paint);

    public DealerStand() : base(furnished, "Dealer")
    {
        Size = furnished.Size * .97f;
        Pivot = new(.5f, .25f);
        Place = Place.At(800, 216);
    }

    /// <summary>A small bow, for a tip or a deal.</summary>
    public void Nod() => this.Pop(.04f);

    static void Paint(Painter painter)
    {
        painter.Draw(Portraits.Dealer);
        painter.Translate(156, 68);
        for (var card = 0; card < 4; card++)
        {
            using (painter.At(-96 + 1.5f * card, 152 - 3 * card, degrees: -82))
                painter.Draw(CardArt.Back(), Rect.Around(default, new Vector2(46, 64.4f)));
        }
        painter.ChipStack(new(84, 160), 40, Ramp.Red, Ramp.Red, Ramp.Gold);
        painter.ChipStack(new(118, 164), 40, Ramp.Blue, Ramp.Green);
    }
}

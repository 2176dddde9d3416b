/*
 * Builds one card on a tilted holder in front of a gold ring of rays, writes the trump's name
 * under it and goes away by itself, with no button to press. SetCard does it all in one call: it
 * fills the holder, plays the sound, presents the panel and sets the timer that closes it with the
 * caller's callback.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace VavavuZido;

/// <summary>Shows the person, for a moment, the seventh card that has made the trump.</summary>
public sealed class SeventhCardPanel : TablePanel
{
    const float RestSeconds = 2, Width = 420;

    readonly Label Info = new("", TextStyle.OnCream(30, FontWeight.ExtraBold)) { Box = new(30, 352, Width - 60, 44) };
    readonly Node CardHolder = new("Card") { Place = Place.At(Width / 2, 242), Rotation = 4 };

    public SeventhCardPanel() : base(new Stall("Seventh card", Ramp.Blue) { Size = new(Width, 436), Place = Place.At(800, 410) })
    {
        Modal = false;
        Stall.Add(new Rays(190) { Colour = Ramp.Gold.Base.WithAlpha(.5f), Place = CardHolder.Place, Scale = new(.62f) });
        Stall.Add(CardHolder);
        Stall.Add(Info);
    }

    public void SetCard(int _value, CardType _cardType, Action _callback)
    {
        // The holder serves again for the next call, so the card from the last one must go first
        // or both would lie there.
        CardHolder.DestroyChildren();
        CardBuilder.instance!.BuildCard(new VavavuZidoCard { CardType = _cardType, Value = _value }, CardHolder)
            .SetCardStyle(CardStyle.SIMPLE);
        SetInfo($"{_cardType} TRUMP");
        VavavuZidoSounds.TRUMP_REVEAL.Play();
        Present();
        After(RestSeconds, () => Close(_callback));
    }

    public void SetInfo(string _txt) => Info.Text = _txt;
}

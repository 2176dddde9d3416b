using Tavo.Kit;

namespace ThreeTwoFive;

/// <summary>The well in which a bot's cards lie while the person pulls.</summary>
public sealed class ExchangeTray : Panel
{
    public const float CardWidth = 116;

    readonly Picture well = new(Grounds.Well(new(712, 384), Colour.Hex(0x28103F), Colour.Hex(0x3E1D63), radius: 28));
    readonly Picture blank = new(CardArt.Slot) { Size = new(CardWidth, CardWidth * 1.4f) };

    public ExchangeTray() : base(PanelClip.Fade)
    {
        Modal = false;
        well.Place = Place.At(800, 368);
        Body.Add(well).Add(blank);
    }

    /// <summary>In design units.</summary>
    public Vector2 Middle => well.DesignPosition;

    /// <param name="blankPlace">Where the pulled card lay, from the middle.</param>
    public void Present(Vector2? blankPlace)
    {
        (blank.Active, blank.Position) = (blankPlace != null, blankPlace ?? default);
        if (!IsOpen)
            Open();
    }

    /// <summary>The tray waits hidden, so whoever holds it asks for its pictures.</summary>
    public void Warm()
    {
        Sprite.Warm([well.Sprite!]);
        Sprite.Warm([CardArt.Slot, CardArt.Glow, CardArt.Shadow, CardArt.Back(CardBack.Peacock)], blank.Size);
    }
}

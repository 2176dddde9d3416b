/*
 * Builds a hidden band and banner once; each Show fills in the call, the caller's name and
 * portrait, then makes the node active and starts both entrances.
 */
using Tavo.Kit;

namespace Rummy;

/// <summary>The bot's call, on a dark band across the table.</summary>
public sealed class RummyCallBanner : Node
{
    readonly SkewedImage band = new(Palette.Shadow.WithAlpha(.55f)) { Size = new(1600, 190), skewY = 26 };
    readonly Banner banner = new("", Ramp.Purple) { Size = new(520, 110) };

    public RummyCallBanner()
    {
        (Active, Place) = (false, Place.At(800, 330));
        Children = [band, banner];
    }

    public void Show(string call, AvatarUI caller)
    {
        (banner.Title, banner.Line) = (call, $"{caller.AvatarName.Text} ends the hand");
        banner.Emblem = Portrait.Framed(caller.AvatarImage.Sprite, 62, Ramp.Gold);
        (Active, band.Opacity) = (true, 0);
        // Starts from the opacity of 0 just set, so a repeated call fades in again.
        band.FadeTo(1, .18f);
        banner.PopIn();
    }
}

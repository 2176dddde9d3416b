/*
 * Passes each press on to onTap, if one is set, and pops in whenever it is enabled.
 */
namespace Huntsman2D;

/// <summary>The lesson's hiding spot.</summary>
sealed class HidePoint : Picture
{
    public Action? onTap;

    public HidePoint() : base(Art.HidingSpot)
    {
        (Size, TouchMargin) = (Art.HidingSpot.Size / Art.Unit, .15f);
        Touch.Pressed += _ => onTap?.Invoke();
    }

    protected override void OnEnabled() => this.PopIn();
}

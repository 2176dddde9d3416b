/*
 * Maps bubble colours and shot types to plain drawing colours; bomb and fire shots have their own,
 * and other types take their bubble's colour.
 */
namespace BubbleShooter;

// The plain colours of bubbles and shots, for dots and trails.
static partial class HelperMethods
{
    static readonly Colour BombColour = GetColorFromHexaCode(Database.bome_color), FireColour = GetColorFromHexaCode(Database.fire_color);

    /// <summary>
    /// Text that does not parse gives a transparent colour, not an exception.
    /// </summary>
    public static Colour GetColorFromHexaCode(string hexaCode) => Colour.Parse(hexaCode) ?? Colour.Clear;

    /// <summary>
    /// The range test relies on RED to SKYBLUE being consecutive in the enum.
    /// </summary>
    public static Colour GetColorFromBubbleColor(BubbleColor bubbleColor) =>
        bubbleColor is >= BubbleColor.RED and <= BubbleColor.SKYBLUE ? BubbleArt.RampOf(bubbleColor).Base : Colour.White;

    public static Colour ShootBubbleColorToColor(BubbleColor bubblecolor, ShootBubbleType type = ShootBubbleType.NORMAL) => type switch
    {
        ShootBubbleType.BOMB => BombColour,
        ShootBubbleType.FIRE => FireColour,
        _ => GetColorFromBubbleColor(ShootBubbleColorToBubbleColor(bubblecolor)),
    };
}

/*
 * Animates one value of a node towards a target over some seconds. Every method passes TweenValue
 * a getter and a setter for the same property, then the end value and the duration, and returns
 * the resulting tween. Getter and setter must name the same property.
 */
namespace Tavo.Platform;

// Colours, fills and flips of the nodes that draw.
public static partial class Tweens
{
    public static Tween TintTo(this Picture picture, Colour tint, float seconds) =>
        picture.TweenValue(() => picture.Tint, value => picture.Tint = value, tint, seconds);

    public static Tween TintTo(this Drawing drawing, Colour tint, float seconds) =>
        drawing.TweenValue(() => drawing.Tint, value => drawing.Tint = value, tint, seconds);

    public static Tween ColourTo(this Label label, Colour colour, float seconds) =>
        label.TweenValue(() => label.Colour, value => label.Colour = value, colour, seconds);

    public static Tween FillTo(this Picture picture, float fill, float seconds) =>
        picture.TweenValue(() => picture.Fill, value => picture.Fill = value, fill, seconds);

    public static Tween FlipTo(this Node node, float degrees, float seconds) =>
        node.TweenValue(() => node.Flip, value => node.Flip = value, degrees, seconds);
}

/*
 * Keeps one editor cell's place, kind and colours, with the display colours worked out from the
 * BubbleColor values. Init fills the cell and refreshes them; after a later change to mColor or
 * its halves, ApplyColor must be called again.
 */
namespace BubbleShooter;

/// <summary>One cell of the level editor's grid.</summary>
sealed class Bubble2
{
    public float size;
    public Colour color = Colour.Black, color1 = Colour.Black, color2 = Colour.Black;
    public Vector3 position;
    public BubbleColor mColor;

    /// <summary>The halves of a cell whose colour is <see cref="BubbleColor.DOUBLE_COLOR"/>.</summary>
    public BubbleColor mColor1 = BubbleColor.RED, mColor2 = BubbleColor.RED;

    public BubbleType mType;
    public int mCount;

    public Bubble2 Init(Vector3 _pos, float _size, BubbleColor _color, BubbleType _type, int _count, params BubbleColor[] _moreColors)
    {
        (position, size, mColor, mType, mCount) = (_pos, _size, _color, _type, _count);
        // The halves change only when exactly two extra colours are given.
        if (_moreColors is [var first, var second])
            (mColor1, mColor2) = (first, second);
        ApplyColor();
        return this;
    }

    /// <summary>
    /// A value without a display colour, such as DOUBLE_COLOR, turns the whole cell white, while a
    /// half keeps the colour it had.
    /// </summary>
    public void ApplyColor() =>
        (color, color1, color2) = (Shown(mColor) ?? Colour.White, Shown(mColor1) ?? color1, Shown(mColor2) ?? color2);

    static Colour? Shown(BubbleColor color) => color switch
    {
        BubbleColor.RED => new(1, 0, 0),
        BubbleColor.GREEN => new(0, 1, 0),
        BubbleColor.BLUE => new(0, 0, 1),
        BubbleColor.YELLOW => new(1, .92f, .016f),
        BubbleColor.PINK => new(1, 0, 1),
        BubbleColor.SKYBLUE => new(0, 1, 1),
        _ => null,
    };
}

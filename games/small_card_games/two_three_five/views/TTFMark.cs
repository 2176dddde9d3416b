using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>A marker that sticks to the middle of a card.</summary>
public sealed class TTFMark : Node
{
    public void HookUp(CardVisual cardVisual)
    {
        SetParent(cardVisual);
        (Scale, Position) = (Vector2.One, Vector2.Zero);
    }
}

using VELTO_KIT;

namespace Sevens;

/// <summary>A card of sevens, where the ace stands below the two.</summary>
public sealed class SevenCard : Card
{
    public const int SuitLength = 13;

    /// <summary>The place of the seven in its suit.</summary>
    public const int Middle = 6;

    /// <summary>The penalty for holding it: 1 for the ace up to 13 for the king.</summary>
    public int CardFaceValue => Value == CardValue.Ace ? 1 : Value;

    /// <summary>The place in the suit, from 0.</summary>
    public int IndexPos => CardFaceValue - 1;

    /// <summary>The place in a new pack, by which the person's hand is sorted.</summary>
    public int DeckIndex => SuitLength * (int)CardType + IndexPos;

    /// <summary>-1 below the seven, 0 for the seven, 1 above it.</summary>
    public int Side => Math.Sign(IndexPos - Middle);
}

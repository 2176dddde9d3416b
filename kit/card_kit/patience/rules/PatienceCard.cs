namespace VELTO_KIT.Patience;

/// <summary>A card of a patience, where the ace is low and each card knows which side is up.</summary>
public class PatienceCard : Card
{
    public const int AceRank = 1, KingRank = 13;

    public bool FaceUp { get; set; }

    /// <summary>From the ace, 1, to the king, 13.</summary>
    public int Rank
    {
        get => Value == CardValue.Ace ? AceRank : Value;
        init => Value = value == AceRank ? CardValue.Ace : value;
    }

    public bool IsAce => Rank == AceRank;

    public bool IsKing => Rank == KingRank;

    public bool IsRed => CardType is CardType.DIAMOND or CardType.HEART;

    /// <summary>The value at a place in the row from the ace, 0, to the king, 12; -1 for any other place.</summary>
    protected static int ValueAt(int place) => place == 0 ? CardValue.Ace : place is > 0 and < KingRank ? place + 1 : -1;

    /// <summary>The place of a value in that row; one beyond the king for what is no card's value.</summary>
    protected static int PlaceOf(int value) => value == CardValue.Ace ? 0 : value is > AceRank and <= KingRank ? value - 1 : KingRank;
}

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
}

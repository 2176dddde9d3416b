namespace VELTO_KIT;

/// <summary>The values that are not plain numbers. The ace stands above the king, so there is no 1.</summary>
public static class CardValue
{
    public const int Joker = 0;
    public const int Jack = 11;
    public const int Queen = 12;
    public const int King = 13;
    public const int Ace = 14;

    public static bool IsValid(int value) => value is Joker or (>= 2 and <= Ace);

    /// <summary>What the card's corner says.</summary>
    public static string Label(int value) => value switch
    {
        Joker => " ",
        >= 2 and <= 10 => value.ToString(),
        Jack => "J",
        Queen => "Q",
        King => "K",
        Ace => "A",
        _ => throw new ArgumentException("Card's value is invalid"),
    };
}

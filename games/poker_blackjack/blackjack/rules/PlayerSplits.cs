using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>The numbers are how many times its stake a hand is paid.</summary>
public enum Result { Lost = 0, Push = 1, Won = 2 }

/// <summary>One hand of the person with its stake: the only one, or either half of a split.</summary>
public sealed class PlayerSplits(int stake)
{
    public readonly List<ICard> Cards = [];

    public int Stake { get; set; } = stake;

    /// <summary>None until the hand is settled.</summary>
    public Result? Result { get; set; }

    public HandValue Value => HandValue.Of(Cards);

    public int PlayerHandValue => Value.Total;

    public int PlayerAlternateValue => Value.Soft;

    public bool IsLive => Result == null;

    public bool HasWon => Result == TAVO_BlackJack.Result.Won;

    public bool IsBusted => Value.IsBust;
}

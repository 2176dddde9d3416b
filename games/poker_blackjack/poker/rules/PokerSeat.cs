using VELTO_KIT;

namespace PokerCardGame;

/// <summary>A seat as the rules know it: its chips, what it has put in, its cards and what they are worth.</summary>
public sealed class PokerSeat(int index)
{
    public const int FullStack = 10000;

    public int Index { get; set; } = index;

    public int Chips { get; set; } = FullStack;

    public int ChipsInPotForCurrentState { get; private set; }

    /// <summary>What it put in on earlier streets and is not yet layered into side pots.</summary>
    public int TotalChipsInPot { get; set; }

    /// <summary>All that it has put in during this hand.</summary>
    public int Paid { get; private set; }

    /// <summary>It has not folded.</summary>
    public bool IsPlayingThisRound { get; set; } = true;

    public bool IsAllIn => Chips == 0;

    public IReadOnlyList<ICard> Cards { get; set; } = [];

    /// <summary>The meter's value, from about 0 to 1.</summary>
    public float handPercentage;

    public string winningRankName = "";

    public double RankValue { get; set; }

    /// <summary>The places of its best five among the hole cards and on the board.</summary>
    public readonly SortedSet<int> WinningPlayerCards = [], WinningBoardCards = [];

    /// <summary>Puts in the amount, or all that it has if that is less, and answers what it was.</summary>
    public int Put(int amount)
    {
        amount = Math.Min(amount, Chips);
        Chips -= amount;
        ChipsInPotForCurrentState += amount;
        Paid += amount;
        return amount;
    }

    public void AddWinningPlayerCardIndexValue(int place) => WinningPlayerCards.Add(place);

    public void AddWinningBoardCardIndexValue(int place) => WinningBoardCards.Add(place);

    public void OnStateChange()
    {
        TotalChipsInPot += ChipsInPotForCurrentState;
        (ChipsInPotForCurrentState, handPercentage) = (0, 0);
    }

    public void ResetForNewHand()
    {
        (ChipsInPotForCurrentState, TotalChipsInPot, Paid, handPercentage, IsPlayingThisRound) = (0, 0, 0, 0, true);
        WinningPlayerCards.Clear();
        WinningBoardCards.Clear();
    }
}

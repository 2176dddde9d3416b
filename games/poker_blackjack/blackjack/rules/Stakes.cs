namespace TAVO_BlackJack;

/// <summary>The person's chips: the balance, the bet, and what lies on the hands and the insurance. Each is settled once.</summary>
public sealed class Stakes(int balance)
{
    public const int BetStep = 50, FullPurse = 5000;

    public event Action<int>? BalanceChanged;

    public int Balance
    {
        get;
        private set
        {
            field = value;
            BalanceChanged?.Invoke(value);
        }
    } = balance;

    public int Bet { get; private set; } = BetStep;

    /// <summary>One, or after a split the left and the right.</summary>
    public List<PlayerSplits> Hands { get; private set; } = [];

    public bool IsSplit => Hands.Count > 1;

    public bool IsInsured { get; private set; }

    /// <summary>The stakes that are still in play, matched by the dealer.</summary>
    public int Pot => 2 * Hands.Where(hand => hand.IsLive).Sum(hand => hand.Stake);

    public bool IsBroke => Balance < BetStep;

    public bool CanIncreaseBet => Balance >= Bet + BetStep;

    public bool CanDecreaseBet => Bet > BetStep;

    public void IncreaseBet() => Bet += CanIncreaseBet ? BetStep : 0;

    public void DecreaseBet() => Bet -= CanDecreaseBet ? BetStep : 0;

    /// <summary>A bet that the balance no longer covers falls back to the lowest.</summary>
    public void FitBet() => Bet = Balance < Bet ? BetStep : Bet;

    public void Refill() => Balance = FullPurse;

    public bool TryOpen()
    {
        if (!TryTakeBet())
            return false;
        Hands = [new PlayerSplits(Bet)];
        return true;
    }

    /// <summary>The house wants to see twice the bet in the balance, though it takes only one.</summary>
    public bool TryDouble()
    {
        if (Balance < 2 * Bet || !TryTakeBet())
            return false;
        Hands[0].Stake += Bet;
        return true;
    }

    public bool TryInsure() => IsInsured = TryTakeBet();

    public bool TrySplit()
    {
        if (!TryTakeBet())
            return false;
        Hands.Add(new PlayerSplits(Bet) { Cards = { Hands[0].Cards[1] } });
        Hands[0].Cards.RemoveAt(1);
        return true;
    }

    /// <summary>Answers what was paid.</summary>
    public int Settle(PlayerSplits hand, Result result)
    {
        if (!hand.IsLive)
            throw new InvalidOperationException("The hand is settled already");
        hand.Result = result;
        return Pay(hand.Stake * (int)result);
    }

    public int SettleInsurance(bool dealerHasNatural)
    {
        var paid = IsInsured && dealerHasNatural ? 2 * Bet : 0;
        IsInsured = false;
        return Pay(paid);
    }

    bool TryTakeBet()
    {
        if (Balance < Bet)
            return false;
        Balance -= Bet;
        return true;
    }

    int Pay(int amount)
    {
        if (amount > 0)
            Balance += amount;
        return amount;
    }
}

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
    public int Pot { get; set; }

    public bool IsBroke => Balance < BetStep;

    public bool CanPayBet => Balance >= Bet;

    public List<PlayerSplits> LiveHands => Hands.FindAll(hand => hand.IsLive);

    public bool CanIncreaseBet => Balance >= Bet + BetStep;

    public bool CanDecreaseBet => Bet > BetStep;

    public void IncreaseBet() => Bet += CanIncreaseBet ? BetStep : 0;

    public void DecreaseBet() => Bet -= CanDecreaseBet ? BetStep : 0;

    /// <summary>A bet that the balance no longer covers falls back to the lowest.</summary>
    public void FitBet() => Bet = Balance < Bet ? BetStep : Bet;

    public void Refill() => Balance = FullPurse;

    public void Open() => (Hands, Pot) = ([new PlayerSplits(Bet)], 2 * Bet);

    public void Double()
    {
        Hands[0].Stake += Bet;
        Pot += 2 * Bet;
    }

    public void Insure() => IsInsured = true;

    public void Split()
    {
        Hands.Add(new PlayerSplits(Bet) { Cards = { Hands[0].Cards[1] } });
        Hands[0].Cards.RemoveAt(1);
        Pot += 2 * Bet;
    }

    /// <summary>Answers what the person is owed for the hand.</summary>
    public int Settle(PlayerSplits hand, Result result)
    {
        if (!hand.IsLive)
            throw new InvalidOperationException("The hand is settled already");
        hand.Result = result;
        return hand.Stake * (int)result;
    }

    public void EndInsurance() => IsInsured = false;

    public void Take(int amount) => Balance -= amount;

    public void Pay(int amount) => Balance += amount;
}

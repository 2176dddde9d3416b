using Tavo.Kit;
using VELTO_KIT;

namespace PokerCardGame;

/// <summary>Keeps the side pots, and the heap on the table. The chips move at once; only the heap waits for their flight.</summary>
public sealed class PotManager : Singleton<PotManager>
{
    const float BetSeconds = .65f, PayoutSeconds = 1, ReadSeconds = 2;

    static readonly SoundClip knock = SoundClip.Load("games/poker_blackjack/poker/sounds/poker.sound", "check");
    static readonly float[] sweepSeconds = [.7f, .85f, PayoutSeconds];

    public required Betting Betting;
    public required PotHeap Heap;

    public CustomAudioClip CheckAudioClip = new(knock), RaiseOrCallAudioClip = new(Sounds.Chip), TickSound = new(Sounds.ClockTick);

    List<SidePot> pots = [];
    int shownAmount;

    public int GetTotalPotAmount() => Betting.Pot;

    public List<SidePot> GetPotList() => pots;

    public bool HasSidePot() => pots.Count > 0;

    public void ResetPot() => pots = [];

    public void ResetPotManager()
    {
        ResetPot();
        Heap.Clear();
        ResetPotAmount();
    }

    public void ResetPotAmount() => SetPotAmountText(0);

    public void SendChips(PokerPlayer winner, int amount)
    {
        winner.ShowWinnerNotification(amount);
        winner.AddChipsToPlayer(amount);
    }

    public void SendChipsToWinner(PokerPlayer winner) => SendChips(winner, Betting.Pot);

    /// <summary>Shares out a pot that has no layers. The table has room for one message, so the winners are named in turn.</summary>
    public void SendChipsToMultipleWinner(List<PokerPlayer> winners)
    {
        var shares = new SidePot(Betting.InHand, Betting.Pot).SplitAmong(winners.ConvertAll(winner => winner.Seat));
        foreach (var (place, (winner, (_, share))) in winners.Zip(shares).Index())
        {
            if (place == 0)
                winner.ShowWinnerNotification(share);
            else
                After(place * ReadSeconds, () => winner.ShowWinnerNotification(share));
            winner.AddChipsToPlayer(share);
        }
    }

    /// <summary>Layers the pot at the end of a street, once a seat in the hand is all in.</summary>
    public void CheckForSidePot()
    {
        if (!Betting.InHand.Exists(seat => seat.IsAllIn))
            return;

        pots = SidePot.Layers(Betting);
        Betting.InHand.ForEach(seat => seat.TotalChipsInPot = 0);
        CheckPotValue();
    }

    /// <summary>Chips that lie in no layer join the newest.</summary>
    public void CheckPotValue()
    {
        if (pots is [.., var newest])
            pots[^1] = newest with { SidePotAmount = newest.SidePotAmount + Betting.Pot - pots.Sum(pot => pot.SidePotAmount) };
    }

    public void TakeAwayCoins(PokerPlayerVisual from, int coins)
    {
        RaiseOrCallAudioClip.Play();
        from.CoinMarker.Fly(coins, from.CoinSpot, Heap, BetSeconds);
        Heap.Throw(coins, from, BetSeconds);
        After(BetSeconds, () => SetPotAmountText(shownAmount + coins));
    }

    /// <param name="newTotal">The seat's chips with the winnings, which the marker shows.</param>
    public void GiveCoinsToPlayer(PokerPlayerVisual to, int coins, int newTotal, Action arrived)
    {
        Sounds.Coin.Play();
        to.CoinMarker.Fly(newTotal, Heap, to.CoinSpot, PayoutSeconds);
        Heap.Sweep(to, sweepSeconds, share: (float)coins / Math.Max(coins, shownAmount));
        SetPotAmountText(shownAmount - coins);
        After(PayoutSeconds, arrived);
    }

    void SetPotAmountText(int amount) => Heap.ShowSum(shownAmount = amount);
}

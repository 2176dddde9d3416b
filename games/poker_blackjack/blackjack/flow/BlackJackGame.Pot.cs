namespace TAVO_BlackJack;

// The pot, and how it is paid out. A hand that is settled takes no further part.
public sealed partial class BlackJackGame
{
    public const int ClientIndex = 0, DealerIndex = 1;

    public int GetCurrentPotValue() => Stakes.Pot;

    public void DecreaseCurrentPotValue(int value)
    {
        Stakes.Pot -= value;
        Visuals.Chips.SetPotCoinText(Stakes.Pot);
    }

    /// <summary>All that is left in the pot.</summary>
    public void GiveChipsToWinner(int playerIndex) => Settle(ResultFor(playerIndex), Stakes.LiveHands);

    public void GiveChipsToWinner(int playerIndex, PlayerSplits hand) => Settle(ResultFor(playerIndex), [hand]);

    /// <summary>Returns the stake of the hand that the dealer plays against.</summary>
    public void PushChipsToClient() => Settle(Result.Push, [Stakes.LiveHands[0]]);

    static Result ResultFor(int winner) => winner == ClientIndex ? Result.Won : Result.Lost;

    /// <summary>Hands that fall together are paid in one sum.</summary>
    void Settle(Result result, List<PlayerSplits> hands)
    {
        if (hands.Count == 0)
            return;

        var (share, paid) = (0, 0);
        foreach (var hand in hands)
        {
            share += 2 * hand.Stake;
            paid += Stakes.Settle(hand, result);
            Client.ChangeHandValueColor(result, Stakes.Hands.IndexOf(hand));
        }

        if (paid > 0)
            Client.AddChipsToPlayer(paid);
        if (paid < share)
            Dealer.AddChipsToPlayer(share - paid);
        DecreaseCurrentPotValue(share);
        if (result == Result.Won)
            Visuals.Celebrate();
    }
}

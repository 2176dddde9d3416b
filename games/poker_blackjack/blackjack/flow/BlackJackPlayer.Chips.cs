namespace TAVO_BlackJack;

// The seat's chips. The balance changes at once, and the chips are then seen to fly.
public sealed partial class BlackJackPlayer
{
    TableChips Chips => game.Visuals.Chips;

    public int GetPlayerChipsCount() => Stakes.Balance;

    public bool CanPlayNextRound(int minBet) => minBet < Stakes.Balance;

    public void ReInstatePlayerChips() => Stakes.Refill();

    public void SetPlayerChipsToPrefs(int balance) => game.ChipStore.SetPlayerChips(balance);

    public void ChangePlayerCoinPosition(bool getUp) => Chips.AnimatePlayerChipsPosition(getUp);

    public void PlayerDeal(int value) => GetChipsFromPlayer(value);

    /// <summary>For a stake that the pot counts already.</summary>
    public void GetChipsFromPlayer(int value)
    {
        Stakes.Take(value);
        Chips.SendChipsToTable(Round.GetCurrentPotValue());
    }

    public void GetChipsFromPlayerForSplit(int value) => GetChipsFromPlayer(value);

    public void GetChipsFromPlayerToInsurance(int value)
    {
        Stakes.Take(value);
        Chips.SendChipsToInsurance(value);
    }

    /// <summary>The dealer has no balance: his chips only leave the pot.</summary>
    public void AddChipsToPlayer(int value)
    {
        if (!IsPerson)
        {
            Chips.GetCoinsToDealer(value);
            return;
        }
        Stakes.Pay(value);
        Chips.GetCoinsToPlayer(value);
    }

    public void AddInsuranceChipsToPlayer(int value)
    {
        Stakes.Pay(value);
        Chips.GetChipsToPlayerFromInsurance(value);
    }
}

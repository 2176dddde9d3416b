/*
 * Shows where the chips are and animates their way between person, dealer, pot and insurance. It
 * moves no money: amounts come from the caller, and shownPot remembers what the heap stands for,
 * so that growth and shares can be worked out. Payouts lower it, and SetPotCoinText sets it
 * outright. Delayed calls carry a name where a later event may have to cancel them.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>The chips as they are seen: the person's balance and bet, the pot, the insurance, and their flights.</summary>
public sealed class TableChips : Node
{
    const float StakeSeconds = .65f, PayoutSeconds = 1, StackSeconds = .35f, WinningsSeconds = 2, InPlayScale = .7f;
    const string InsuranceCall = "insurance", NoteCall = "note";

    static readonly Place BetPosition = Place.At(350, 716);
    /// <summary>
    /// The last time equals the marker's flight, so the sweep and the marker end together.
    /// </summary>
    static readonly float[] sweepSeconds = [.7f, .85f, PayoutSeconds];

    /// <summary>What flies over the cards.</summary>
    public readonly Node Markers;

    readonly AvatarUI person;
    readonly Node dealer;
    readonly WinnerHalo WinningObject;
    readonly PotHeap pot = new() { Place = Place.At(BlackJackFelt.PotSpot).Up(6), Scale = new(.84f) };
    readonly BetStack bet = new() { Place = Place.At(BlackJackFelt.BetSpot) };
    readonly BetStack m_insuranceBetCoin = new() { Place = Place.At(BlackJackFelt.InsuranceSpot), Active = false };
    readonly BetMark potMarker = new(), insuranceMarker = new();
    readonly Pill PlayerChipsNotification = new("", Ramp.Green) { Size = new(120, 52), Active = false };

    int shownPot;

    public TableChips(AvatarUI person, Node dealer)
    {
        (this.person, this.dealer, FillsParent) = (person, dealer, true);
        person.ScoreIcon = Signs.Coin;
        WinningObject = new WinnerHalo(person);
        Children = [pot, bet, m_insuranceBetCoin];
        Markers = new("Markers") { FillsParent = true, Children = [potMarker, insuranceMarker, PlayerChipsNotification] };
    }

    public bool ShowsBet
    {
        set => bet.Active = value;
    }

    public void ShowBalance(int chips) => person.ScoreText.Text = Numbers.Grouped(chips);

    public void ShowBet(int amount) => bet.Show(amount);

    public void ShowHideWinningObject(bool value) => WinningObject.IsShown = value;

    /// <summary>The bet makes room for the cards, or comes back.</summary>
    public void AnimatePlayerChipsPosition(bool getUp)
    {
        bet.MoveAnchoredTo((getUp ? BetPosition : Place.At(BlackJackFelt.BetSpot)).Offset, StackSeconds);
        bet.ScaleTo(getUp ? InPlayScale : 1, StackSeconds);
    }

    /// <summary>The person and the dealer each put in half of what the pot has grown by.</summary>
    public void SendChipsToTable(int newPot)
    {
        Sounds.Chip.Play();
        potMarker.Fly(newPot, person, pot, StakeSeconds);
        pot.Throw((newPot - shownPot) / 2, person, StakeSeconds);
        pot.Throw((newPot - shownPot) / 2, dealer, StakeSeconds);
        shownPot = newPot;
        // Reads shownPot when the chips land, so a payout made in the meantime is not overwritten
        // by an old sum.
        After(StakeSeconds, () => pot.ShowSum(shownPot));
    }

    public void SendChipsToInsurance(int coins)
    {
        Sounds.Chip.Play();
        insuranceMarker.Fly(coins, person, m_insuranceBetCoin, StakeSeconds);
        // The amount is set at once, though the stack appears only on landing. LoseInsurance can
        // therefore read it even during the flight.
        m_insuranceBetCoin.Show(coins);
        After(StakeSeconds, () => ShowHideChipsImage(true), InsuranceCall);
    }

    public void ShowHideChipsImage(bool canShow)
    {
        // A quick stand can settle the insurance before it has arrived.
        CancelCalls(InsuranceCall);
        if (canShow)
            m_insuranceBetCoin.PopIn();
        else
            m_insuranceBetCoin.Active = false;
    }

    public void GetChipsToPlayerFromInsurance(int paid)
    {
        ClearInsurance(paid, person);
        ShowPlayerChipsNotification(paid);
    }

    public void LoseInsurance() => ClearInsurance(m_insuranceBetCoin.Amount, dealer);

    public void GetCoinsToPlayer(int coins)
    {
        Sweep(coins, person);
        potMarker.Fly(coins, pot, person, PayoutSeconds);
        ShowPlayerChipsNotification(coins);
        // Nothing in this class turns the halo off again; the caller does so through
        // ShowHideWinningObject.
        ShowHideWinningObject(true);
    }

    public void GetCoinsToDealer(int coins) => Sweep(coins, dealer);

    /// <summary>
    /// Sets the sum without a flight, and the next SendChipsToTable measures its growth from here.
    /// </summary>
    public void SetPotCoinText(int value) => pot.ShowSum(shownPot = value);

    void ClearInsurance(int coins, Node to)
    {
        ShowHideChipsImage(false);
        insuranceMarker.Fly(coins, m_insuranceBetCoin, to, PayoutSeconds);
    }

    void Sweep(int coins, Node to)
    {
        // The share is taken before shownPot falls, and needs a pot above zero. Of a split pot of
        // 400, a first payout of 200 sweeps half, and a second 200 sweeps all that is left.
        pot.Sweep(to, sweepSeconds, share: (float)coins / shownPot);
        shownPot -= coins;
    }

    void ShowPlayerChipsNotification(int amount)
    {
        Sounds.Coin.Play();
        person.ScoreText.Pop(.3f);

        var note = PlayerChipsNotification;
        // An earlier note may still be rising or fading. Its tweens are stopped and its opacity
        // restored, so that its fade cannot switch off the new one.
        note.KillTweens();
        (note.Text, note.Place, note.Opacity) = ("+" + Numbers.Grouped(amount), Place.At(118, 660), 1);
        note.PopIn();
        note.MoveAnchoredTo(Place.At(118, 614).Offset, .5f);
        // Without this, a second win within 2 seconds would be hidden by the first one's timer.
        CancelCalls(NoteCall);
        After(WinningsSeconds, HidePlayerChipsBotification, NoteCall);
    }

    void HidePlayerChipsBotification() => PlayerChipsNotification.FadeTo(0, .2f).OnComplete(() => PlayerChipsNotification.Active = false);
}

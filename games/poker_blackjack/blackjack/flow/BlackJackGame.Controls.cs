using Tavo.Kit;
using TavoKit.AdsSystem;
using TavoKit.Utility;

namespace TAVO_BlackJack;

// What the person can press, and what the table tells a program that plays it.
public sealed partial class BlackJackGame : IPlayable
{
    const int SensibleStand = 17;

    /// <summary>The table waits for one of these. At all other times there are none, and no press counts.</summary>
    public Moves Offered { get; private set; }

    /// <summary>The cards that were dealt.</summary>
    public int Progress { get; private set; }

    public int RoundsFinished => m_BlackJackRound.HandsEnded;

    public void Offer(Moves moves) => UI.ShowMoves(Offered = moves);

    public void HitPlayer()
    {
        if (Accepts(Moves.Hit))
            Client.PlayerHit(isDoubleBet: false);
    }

    public void StandPLayer()
    {
        if (Accepts(Moves.Stand))
            Client.PlayerStand();
    }

    public void DoubleBet()
    {
        if (!Accepts(Moves.Double))
            return;

        if (!Stakes.CanPayBet)
        {
            Refuse(UI.m_doubleBetButton, "Can not increase bet due to shortage of chips");
            return;
        }
        UI.ShowHideActionButtons(false);
        Stakes.Double();
        Client.GetChipsFromPlayer(Stakes.Bet);
        Visuals.Chips.ShowBet(2 * Stakes.Bet);
        Client.PlayerHit(isDoubleBet: true);
    }

    public void Insurance()
    {
        if (!Accepts(Moves.Insurance))
            return;

        if (!Stakes.CanPayBet)
        {
            Refuse(UI.m_insuranceButton, "You don't have enough chips");
            return;
        }
        Stakes.Insure();
        Client.GetChipsFromPlayerToInsurance(Stakes.Bet);
        Offer(Moves.HitOrStand);
    }

    public void Split()
    {
        if (!Accepts(Moves.Split))
            return;

        if (!Stakes.CanPayBet)
        {
            Refuse(UI.m_splitButton, "You don't have enough chips to split");
            return;
        }
        Stakes.Split();
        Client.GetChipsFromPlayerForSplit(Stakes.Bet);
        Visuals.Chips.ShowBet(2 * Stakes.Bet);
        Client.PlayerSplit();
    }

    /// <summary>This house takes no side bet.</summary>
    public void BlackJackBet() { }

    /// <summary>Interstitials come with the report of a finished hand.</summary>
    public void ShowInterstatialAd() { }

    public void ShowConfirmationPanel() => Table.AskToExit();

    public void ShowSettingsPanel() => Table.ShowSettings();

    public void ExitGame() => GameShell.CloseGame();

    /// <summary>The window stays until a video has paid: without it the table would offer nothing.</summary>
    public void ShowRefillAd()
    {
        if (!UI.m_refillWindow.TryVideo(Refill))
            ToastNotification.Instance?.Show(AdManager.NoVideo);
    }

    public IEnumerable<Gesture> SensibleMoves() => Gesture.Taps(LeadsOn);

    bool LeadsOn(Node node) => node == UI.m_hitButton
        ? Client.HandInPlay.PlayerHandValue < SensibleStand
        : node is Button && node.IsWithin(UI);

    bool Accepts(Moves move)
    {
        if (!Offered.HasFlag(move))
            return false;

        Offer(Moves.None);
        return true;
    }

    void Refuse(Button button, string why)
    {
        Sounds.Refused.Play();
        button.Refuse();
        UI.Announce(why);
        Offer(Moves.HitOrStand);
    }

    void Refill()
    {
        Client.ReInstatePlayerChips();
        UI.ShowHideRefillPanel(false);
        GameShell.ReloadScene();
    }
}

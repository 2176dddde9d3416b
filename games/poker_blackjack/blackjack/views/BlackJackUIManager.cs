using Tavo.Kit;
using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>The two rows of buttons that take turns below the table, for the bet and for the hand, and the refill window.</summary>
public sealed class BlackJackUIManager : SingletonNode<BlackJackUIManager>
{
    const float BeforePulseSeconds = 3, PulseSeconds = .5f, PulseScale = 1.6f / 1.5f;

    public required TableCorners Corners;

    public readonly Button m_decreaseButton = ButtonRow.Square("Lower bet", Signs.Minus);
    public readonly Button m_increaseButton = ButtonRow.Square("Raise bet", Signs.Plus);
    public readonly Button m_dealButton = ButtonRow.Main("Deal", Ramp.Green);
    public readonly Button m_hitButton = ButtonRow.Plain("Hit", Ramp.Green, 176);
    public readonly Button m_standButton = ButtonRow.Plain("Stand", Ramp.Red, 186);
    public readonly Button m_doubleBetButton = ButtonRow.Plain("Double", Ramp.Blue, 196);
    public readonly Button m_splitButton = ButtonRow.Plain("Split", Ramp.Purple, 176);
    public readonly Button m_insuranceButton = ButtonRow.Plain("Insurance", Ramp.Blue, 224);
    public readonly RefillPanel m_refillWindow = new(Stakes.FullPurse, "Out of chips");

    readonly ButtonRow m_betPanelObject, actions;

    Tween? pulse;

    public BlackJackUIManager()
    {
        FillsParent = true;
        m_dealButton.Text = "Deal";
        m_betPanelObject = new() { Gap = 22, Children = [m_decreaseButton, m_dealButton, m_increaseButton] };
        actions = new() { Gap = 14, Children = [m_hitButton, m_standButton, m_doubleBetButton, m_splitButton, m_insuranceButton] };
        Children = [m_betPanelObject, actions, m_refillWindow];
    }

    public void SetBetText(int bet, bool canDecrease, bool canIncrease)
    {
        Corners.Line = "Bet $" + Numbers.Grouped(bet);
        (m_decreaseButton.Interactable, m_increaseButton.Interactable) = (canDecrease, canIncrease);
    }

    public void ActiveInactiveBetPanel(bool value)
    {
        pulse?.Kill();
        if (value)
        {
            m_betPanelObject.SlideIn();
            pulse = m_dealButton.PunchScale(PulseScale - 1, 2 * PulseSeconds).SetDelay(BeforePulseSeconds).SetLoops(Tween.Forever);
        }
        else
        {
            m_betPanelObject.SlideOut();
        }
    }

    /// <summary>The other buttons keep their places in slate.</summary>
    public void ShowMoves(Moves moves)
    {
        m_hitButton.Interactable = moves.HasFlag(Moves.Hit);
        m_standButton.Interactable = moves.HasFlag(Moves.Stand);
        m_doubleBetButton.Interactable = moves.HasFlag(Moves.Double);
        m_splitButton.Interactable = moves.HasFlag(Moves.Split);
        m_insuranceButton.Interactable = moves.HasFlag(Moves.Insurance);
        if (moves == Moves.None || actions.IsIn)
            return;

        CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);
        actions.SlideIn();
    }

    public void HideActionButtons() => actions.SlideOut();

    public void ShowHideRefillPanel(bool value)
    {
        if (value)
            m_refillWindow.ShowPanel();
        else
            m_refillWindow.HidePanel();
    }

    protected override void OnStarted()
    {
        m_betPanelObject.Hide();
        actions.Hide();
    }
}

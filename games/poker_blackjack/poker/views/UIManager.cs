/*
 * Shows the person the actions allowed in a turn and swaps Raise for Confirm while an amount is
 * being chosen. ShowOptions sets every button and slides the row in, ShowRaisePanel opens the
 * panel, and TakeBackRaise undoes that on the back key. HideAllButton ends the turn by sending
 * away both row and panel. The order of the row's children is the order on screen, which is how
 * All in changes its place.
 */
using VELTO_KIT;

namespace PokerCardGame;

/// <summary>The person's buttons, which slide in for a turn, and the raise panel above them.</summary>
public sealed class UIManager : SingletonNode<UIManager>
{
    public readonly Button m_foldButton = ButtonRow.Plain("Fold", Ramp.Red, 180);
    public readonly Button m_checkButton = ButtonRow.Main("Check", Ramp.Blue, 216);
    public readonly Button m_callButton = ButtonRow.Main("Call", Ramp.Blue, 216);
    public readonly Button m_raiseButton = ButtonRow.Plain("Raise", Ramp.Purple, 200);
    public readonly Button m_confirmRaiseButton = ButtonRow.Plain("Confirm", Ramp.Green, 200);
    public readonly Button m_allInButton = ButtonRow.Plain("All in", Ramp.Orange, 200);
    public readonly RaisePanel m_raisePanel = new() { Active = false };

    readonly ButtonRow row;

    public UIManager()
    {
        FillsParent = true;
        (m_checkButton.Text, m_callButton.Caption) = ("Check", "CALL");
        row = new() { Children = [m_foldButton, m_checkButton, m_callButton, m_raiseButton, m_confirmRaiseButton, m_allInButton] };
        Children = [m_raisePanel, row];
    }

    public static void GoToLobby() => TableDialogs.AskToExit("poker");

    public void ShowOptions(Options options, int toCall)
    {
        Show_Hide_FoldButton(options.Allows(PlayerActions.FOLD));
        Show_Hide_CheckButton(options.Allows(PlayerActions.CHECK));
        Show_Hide_CallButton(options.Allows(PlayerActions.CALL), toCall);
        Show_Hide_RaiseButton(options.Allows(PlayerActions.RAISE));
        Show_Hide_ALLInButton(options.Allows(PlayerActions.ALLIN));
        // Clears a Confirm left over from an earlier turn that ended with the raise panel open.
        Show_Confirm_RaiseButton(false);
        // With only two actions, All in goes next to Fold. This has to follow
        // Show_Hide_ALLInButton, which puts it last again.
        if (options.Actions.Length == 2)
            MoveAllInToLeft();
        row.SlideIn();
    }

    public void Show_Hide_FoldButton(bool value) => m_foldButton.Active = value;

    public void Show_Hide_CheckButton(bool value) => m_checkButton.Active = value;

    /// <summary>
    /// The button's main text is the amount, as in "$200", below or above the fixed caption CALL
    /// set in the constructor.
    /// </summary>
    public void Show_Hide_CallButton(bool value, int callValue) =>
        (m_callButton.Active, m_callButton.Text) = (value, "$" + Numbers.Grouped(callValue));

    public void Show_Hide_RaiseButton(bool value) => m_raiseButton.Active = value;

    public void Show_Hide_ALLInButton(bool value)
    {
        ResetAllInButtonPosition();
        m_allInButton.Active = value;
    }

    /// <summary>
    /// Index is the place among the row's children, so this puts it directly after Fold.
    /// </summary>
    public void MoveAllInToLeft() => m_allInButton.Index = m_foldButton.Index + 1;

    public void ResetAllInButtonPosition() => m_allInButton.BringToFront();

    public void Show_Confirm_RaiseButton(bool value) => m_confirmRaiseButton.Active = value;

    public void ShowRaisePanel(RaiseAmount amount, int pot)
    {
        (m_raiseButton.Active, m_confirmRaiseButton.Active) = (false, true);
        m_raisePanel.Open(amount, pot);
    }

    public void HideAllButton()
    {
        row.SlideOut();
        m_raisePanel.Close();
    }

    protected override void OnStarted()
    {
        // Nothing is offered until the first ShowOptions.
        row.Hide();
        // The panel takes the back key only while it is open. During its closing it is still
        // Active but no longer Interactive, so a second press isn't spent on it.
        BackKey.Register(this, BackRank.Dialog, TakeBackRaise, () => m_raisePanel is { Active: true, Interactive: true });
    }

    void TakeBackRaise()
    {
        (m_raiseButton.Active, m_confirmRaiseButton.Active) = (true, false);
        m_raisePanel.Close();
    }
}

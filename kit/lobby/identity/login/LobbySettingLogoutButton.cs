/*
 * Ties one button to the state of the login: a click asks to log out or opens the login panel.
 * With a settings popup present, the popup's events deliver the click and refresh the button's
 * look. Without one, the button's own click is used.
 */
using IdentityAndSocial;
using Tavo.Kit;
using TavoKit.UI;

namespace TavoLobbyV2;

/// <summary>Makes a button of the settings log the player in or out.</summary>
public sealed class LobbySettingLogoutButton(Button m_Button) : Component
{
    static bool IsSignedIn => PlayerProfile.SignedIn != null;

    /// <summary>A question that can't be shown counts as unanswered.</summary>
    public static void AskToLogOut(Action yes) => ConfirmationPanel.instance?.ShowConfirmationPanel(
        "Are you sure you want to Logout ?", yes, ConfirmationPanel.instance.HideConfirmationPanel,
        "Yes", "No", "Confirm", "none", "none");

    public void ButtonClicked()
    {
        if (IsSignedIn)
            AskToLogOut(() => PlayerProfile.instance?.SignOut());
        else
            AuthenticationManager.Instance?.ShowLoginPanel();
    }

    /// <summary>
    /// The look is set from the present state on showing and hiding alike; isShow plays no part.
    /// </summary>
    public void SettingPopShow(bool isShow) => (m_Button.Text, m_Button.Ramp, m_Button.Sign) =
        IsSignedIn ? ("Log Out", Ramp.Red, Signs.Exit) : ("Log In", Ramp.Purple, Signs.Profile);

    protected override void OnStarted()
    {
        if (SettingsPopup.Instance is { } settings)
        {
            settings.OnLogOutButtonClicked += ButtonClicked;
            settings.OnPopupShow += SettingPopShow;
        }
        else
        {
            m_Button.Clicked += ButtonClicked;
        }
    }

    protected override void OnDestroyed()
    {
        // Removing a handler that was not added does nothing, so OnStarted's choice of branch
        // needn't be remembered.
        SettingsPopup.Instance?.OnLogOutButtonClicked -= ButtonClicked;
        SettingsPopup.Instance?.OnPopupShow -= SettingPopShow;
        m_Button.Clicked -= ButtonClicked;
    }
}

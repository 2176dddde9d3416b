/*
 * Covers the screen with a login button and a line for errors, both inside an inner panel that
 * starts inactive. Show and Hide switch that panel and leave the outer node as it is. Hide also
 * removes the button's listeners, so AddButtonListeners has to be called again before the menu is
 * next used.
 */
using Tavo.Kit;

namespace IdentityAndSocial;

/// <summary>A login offered before the lobby. The app starts with it hidden.</summary>
public sealed class InitialLoginMenu : Node
{
    readonly Button m_LoginWithFacebookButton = new("Log In", Ramp.Green, Signs.Profile) { Size = new(520, 96) };
    readonly Label m_ErrorText = new("", TextStyle.Plain(26)) { Place = Place.Centre.Down(110) };
    readonly Node m_Panel;

    public InitialLoginMenu()
    {
        FillsParent = true;
        m_Panel = Add(new Node("Menu")
        {
            Active = false,
            FillsParent = true,
            CatchesTouches = true,
            Children =
            [
                new Background(),
                new FBLogInBackground { Place = Place.Centre.Up(200), Size = new(520, 216) },
                m_LoginWithFacebookButton,
                m_ErrorText,
            ],
        });
    }

    public void Show() => m_Panel.Active = true;

    public void Hide()
    {
        m_LoginWithFacebookButton.RemoveAllListeners();
        m_Panel.Active = false;
    }

    /// <param name="guestAction">Unused: this menu has no guest button.</param>
    public void AddButtonListeners(Action loginAction, Action? guestAction)
    {
        // Clearing first means that repeated calls leave one action, so a tap doesn't start two
        // logins.
        m_LoginWithFacebookButton.RemoveAllListeners();
        m_LoginWithFacebookButton.Clicked += loginAction;
    }

    /// <summary>
    /// The text stays through Hide and Show until it is set again.
    /// </summary>
    public void SetErrorMessage(string message) => m_ErrorText.Text = message;
}

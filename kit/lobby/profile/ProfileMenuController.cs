/*
 * Moves between the lobby, the profile page and the game page, and keeps them in step with the
 * account. Button handlers check model.menuState and pass on to MoveMenu, which slides two pages
 * and records the new state. Events from authentication and the profile arrive in
 * StartAuthentication, GuestModeInitialized and OnProfileUpdated, which handle the loading cover,
 * refill the pages and tell the outside through the callbacks. OnStarted subscribes to these
 * events and OnDestroyed undoes it.
 */
using IdentityAndSocial;
using Tavo.Kit;
using TavoKit.Utility;
using TavoLobbyV2;
using static NewProfileMenu.ProfileMenuModel;

namespace NewProfileMenu;

/// <summary>Leads through the profile menu's pages and follows logins and logouts.</summary>
public sealed partial class ProfileMenuController(ProfileMenuModel model) : Component
{
    const float LeaveSeconds = .5f, ArriveSeconds = .3f;

    public Action<string>? OnGameOpen;
    public Action? OnProfileToGameMenu;

    /// <summary>True when a login has made the profile ready; false when it failed or the player stays a guest.</summary>
    public Action<bool>? OnProfileLogIn;

    /// <summary>The game's name when its page opens, none when it closes.</summary>
    public Action<string?>? OnGamePage;

    bool isFbLogIn;
    Tween? leaving, arriving;

    public ProfileMenuModel ProfileMenuModel => model;

    /// <summary>
    /// While a page slides, the pages' own buttons are refused. The footer's are not: it would show the wrong tab.
    /// </summary>
    public bool IsProfileMenuMove => leaving is { IsPlaying: true };

    static PlayerProfile? SignedIn => PlayerProfile.SignedIn;

    /// <summary>
    /// A guest gets the login state only where a PlayerProfile instance exists; without one the
    /// state is playerProfile.
    /// </summary>
    static MenuState ProfileState =>
        SignedIn == null && PlayerProfile.instance != null ? MenuState.login : MenuState.playerProfile;

    public void ProfileButtonPass()
    {
        if (model.menuState == MenuState.main)
            MoveMenu(ProfileState, isBack: false);
    }

    public void BackButtonPass()
    {
        if (IsProfileMenuMove || model.menuState == MenuState.main)
            return;

        // Back goes one step at a time: game to profile, then profile to lobby. Only the second
        // step raises OnProfileToGameMenu.
        if (model.menuState == MenuState.game)
        {
            MoveMenu(ProfileState, isBack: true);
            return;
        }

        MoveMenu(MenuState.main, isBack: true);
        OnProfileToGameMenu?.Invoke();
    }

    public void BackToGameMenu()
    {
        // Goes straight to the lobby from any page, even during a slide, and leaves in .3 seconds
        // instead of .5.
        if (model.menuState != MenuState.main)
            MoveMenu(MenuState.main, isBack: true, leaveSeconds: ArriveSeconds);
    }

    public void FbLogInButtonPass() => AuthenticationManager.Instance?.ShowLoginPanel();

    public void GuestLogInButtonPass()
    {
        model.fbLoadingMenu.Hide();
        BackToGameMenu();
        OnProfileLogIn?.Invoke(false);
    }

    public void LogOutButtonPass()
    {
        if (SignedIn is { } profile)
            LobbySettingLogoutButton.AskToLogOut(profile.SignOut);
        else
            FbLogInButtonPass();
    }

    public void PlayGameButtonPass() => OnGameOpen?.Invoke(currentViewGameId);

    protected override void OnStarted()
    {
        if (AuthenticationManager.Instance is { } authentication)
        {
            authentication.OnGuestModeInitialized += GuestModeInitialized;
            authentication.OnStartAuthentication += StartAuthentication;
        }
        PlayerProfile.instance?.OnProfileUpdated += OnProfileUpdated;
        // Remembers a login that is already there, so that the first update isn't taken for a new
        // one.
        isFbLogIn = SignedIn != null;
        FillProfilePage();
    }

    protected override void OnDestroyed()
    {
        if (AuthenticationManager.Instance is { } authentication)
        {
            authentication.OnGuestModeInitialized -= GuestModeInitialized;
            authentication.OnStartAuthentication -= StartAuthentication;
        }
        PlayerProfile.instance?.OnProfileUpdated -= OnProfileUpdated;
    }

    void GuestModeInitialized() => GuestLogInButtonPass();

    void StartAuthentication()
    {
        model.fbLoadingMenu.Show();
        ProfileButtonImageSet(null);
    }

    void OnProfileUpdated(object? sender, PlayerProfileUpdateArgs? update)
    {
        // An update of game results alone leaves the cover as it is. A null update stands for a
        // login that failed.
        if (update == null || update.UpdateType == PlayerProfileUpdateType.ALL)
            model.fbLoadingMenu.Hide();
        FillProfilePage();

        // The old value is read before it is replaced; the two together show whether this update
        // brought the login.
        bool wasSignedIn = isFbLogIn;
        isFbLogIn = SignedIn != null;
        if (update == null)
        {
            BackToGameMenu();
            ToastNotification.Instance?.Show("Not Logged In !", true, 3);
            OnProfileLogIn?.Invoke(false);
        }
        else if (model.menuState == MenuState.login)
        {
            FbLogInComplete();
        }
        else if (isFbLogIn && !wasSignedIn)
        {
            OnProfileLogIn?.Invoke(true);
        }

        // Runs after FillProfilePage has refreshed the tallies. After a failed login the state is
        // already main, so nothing is refilled here.
        if (model.menuState == MenuState.game && ChangesViewedBoard(update))
            FillGamePage();
    }

    /// <summary>
    /// Both login and playerProfile use the same page, so a change of state is enough and nothing
    /// slides. If still nobody is signed in, the state stays login.
    /// </summary>
    void FbLogInComplete() => model.menuState = ProfileState;

    void ProfileButtonImageSet(Sprite? picture) => model.HeaderProfileButtonImage.Sprite = picture ?? Portraits.Default;

    Node PageOf(MenuState state) => state switch
    {
        MenuState.main => model.mainMenu,
        MenuState.game => model.gameMenu,
        _ => model.playerProfileMenu,
    };

    void MoveMenu(MenuState target, bool isBack, float leaveSeconds = LeaveSeconds)
    {
        var source = model.menuState;
        var (from, to) = (PageOf(source), PageOf(target));
        // Going forward, the old page leaves to -800 and the new one comes from 800; going back,
        // the sides are swapped.
        float exit = isBack ? OffScreen : -OffScreen;

        // A page that was just leaving turns round where it is.
        var turningPoint = to.Position;
        // Position and movement are read before Complete, which ends the slide and would lose
        // both.
        bool turnsRound = IsProfileMenuMove && to.IsTweening();
        leaving?.Complete();
        arriving?.Kill();
        to.Position = turnsRound ? turningPoint : to.Position with { X = -exit };
        // Has to follow Complete, since the end of the earlier slide may switch off the very page
        // that is now coming back. The lobby's own view is never switched off by a slide.
        to.Active = true;

        // The slower slide starts the more sharply, so that the two pages never overlap.
        leaving = from.MoveXTo(exit, leaveSeconds)
            .SetEase(leaveSeconds > ArriveSeconds ? Ease.OutExpo : Ease.OutQuad)
            .OnComplete(() => from.Active &= from == model.mainMenu);
        arriving = to.MoveXTo(0, ArriveSeconds);

        model.menuState = target;
        model.HeaderBackButton.Active = target != MenuState.main;
        // Entering the game page gives its name; leaving it gives null, whether to the profile or
        // straight to the lobby.
        if (source == MenuState.game || target == MenuState.game)
            OnGamePage?.Invoke(target == MenuState.game ? model.allGameInfo[currentViewGameId].Game.DisplayName : null);
    }
}

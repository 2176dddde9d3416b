/*
 * Creates and holds the menu's pages, buttons and current state, which the controller reads and
 * changes. The constructor assembles the game page, and OnCreated connects the buttons to the
 * controller on the same node. Both pages start inactive and 800 to the side, which matches the
 * starting state, main.
 */
using IdentityAndSocial;
using Tavo.Kit;

namespace NewProfileMenu;

/// <summary>The parts of the profile menu, and where it stands.</summary>
public sealed class ProfileMenuModel : Component
{
    /// <summary>In <see cref="login"/> the profile page shows a guest and offers the login.</summary>
    public enum MenuState { main, login, playerProfile, game }

    /// <summary>How far to the side a page waits.</summary>
    public const float OffScreen = 800;

    /// <summary>
    /// The required members are set after the constructor has run, so they can't be used there;
    /// OnCreated is the place for them.
    /// </summary>
    public required Node mainMenu;
    public required Pressable HeaderBackButton;
    public required Portrait HeaderProfileButtonImage;
    public MenuState menuState;

    public readonly PlayerProfilePage playerProfileMenu = new() { Active = false, Position = new(OffScreen, 0) };
    public readonly Node gameMenu;
    public readonly LoginCover fbLoadingMenu = new();
    public readonly GameProfileInfoView gameProfile = new() { Box = new(24, 150, 672, 82) };
    public readonly LeaderboardView leaderboard = new();
    public readonly Tab hallOfFameLeaderboardButton = new("Hall of fame") { Box = new(24, 246, 328, 64) };
    public readonly Tab globalLeaderboardButton = new("Around me") { Box = new(368, 246, 328, 64) };
    public readonly Button playButton =
        new("Play", Ramp.Green, Signs.Play) { Name = "Play this game", Box = new(24, 1162, 672, 92) };
    /// <summary>
    /// Filled by the controller as games are first needed. Rows stay here, so a refresh reuses
    /// them.
    /// </summary>
    public readonly Dictionary<string, ProfileGameInfoView> allGameInfo = [];

    public ProfileMenuModel()
    {
        // One shared group makes the two tabs exclude each other.
        hallOfFameLeaderboardButton.Group = globalLeaderboardButton.Group = new ToggleGroup();
        gameMenu = new Node("Game page")
        {
            FillsParent = true,
            Active = false,
            Position = new(OffScreen, 0),
            Children = [leaderboard, gameProfile, hallOfFameLeaderboardButton, globalLeaderboardButton, playButton],
        };
    }

    public ProfileInfoView profileInfo => playerProfileMenu.Info;

    public Button logOutButton => playerProfileMenu.LogOutButton;

    protected override void OnCreated()
    {
        // Without a controller on the node, no button is connected.
        if (Node.Get<ProfileMenuController>() is not { } controller)
            return;

        // The menu starts in the lobby, where there is nothing to go back to; MoveMenu shows the
        // button on other pages.
        HeaderBackButton.Active = false;
        HeaderBackButton.Clicked += controller.BackButtonPass;
        // Finding a game means returning to the lobby, so this takes the same path as the back
        // button.
        playerProfileMenu.FindGameButton.Clicked += controller.BackButtonPass;
        logOutButton.Clicked += controller.LogOutButtonPass;
        leaderboard.LogInButton.Clicked += controller.FbLogInButtonPass;
        fbLoadingMenu.GuestButton.Clicked += controller.GuestLogInButtonPass;
        playButton.Clicked += controller.PlayGameButtonPass;
        hallOfFameLeaderboardButton.Clicked += () => controller.LeaderboardTypeButtonPass(LeaderboardType.HALL_OF_FAME);
        globalLeaderboardButton.Clicked += () => controller.LeaderboardTypeButtonPass(LeaderboardType.GLOBAL);
    }
}

using Tavo.Kit;

namespace NewProfileMenu;

/// <summary>
/// The profile page and the game page, which slide in beside the lobby's own view, under its header and footer.
/// </summary>
public sealed class ProfileMenu : Node
{
    /// <param name="mainMenu">The lobby's own view, which makes room for the pages.</param>
    public ProfileMenu(Node mainMenu, Pressable headerBack, Portrait headerPicture)
    {
        FillsParent = true;
        var model = AddComponent(new ProfileMenuModel
        {
            mainMenu = mainMenu,
            HeaderBackButton = headerBack,
            HeaderProfileButtonImage = headerPicture,
        });
        Controller = AddComponent(new ProfileMenuController(model));
        Add(model.playerProfileMenu);
        Add(model.gameMenu);
        Add(model.fbLoadingMenu);
    }

    public ProfileMenuController Controller { get; }
}

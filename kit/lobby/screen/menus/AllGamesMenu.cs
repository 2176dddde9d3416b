/*
 * Holds its tiles in a grid under one heading, and stays hidden until UpdateSize has laid them out
 * and taken over the grid's size.
 */
namespace TavoLobbyV2;

/// <summary>The one grid of the lobby without rows.</summary>
public sealed class AllGamesMenu : GameMenu
{
    public AllGamesMenu() : base(MenuType.ALL_GAMES)
    {
        Active = false;
        Add(Content);
        Add(new SectionHeading("All games"));
    }

    public void UpdateSize()
    {
        Content.LayOutGrid(Width, HeadingRoom, LiteGameButton.TileSize.Y);
        Size = Content.Size;
        Active = true;
    }
}

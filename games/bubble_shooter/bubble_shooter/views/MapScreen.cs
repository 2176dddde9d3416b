/*
 * Assembles the map: the scrolling lake, four buttons over it and the side panel. It starts
 * inactive and handles no presses itself; its public fields let the game connect the buttons and
 * switch it on.
 */
using Tavo.Kit;

namespace BubbleShooter;

/// <summary>The lake with its levels, the buttons above it and the side panel.</summary>
sealed class MapScreen : Node
{
    public readonly LevelMap Way = new("Bubble Shooter", Ramp.Blue, Lake.Copy, titleSize: 41);
    public readonly SidePanel Side = new();
    public readonly Button ExitButton = new(Signs.Back, Ramp.Blue) { Name = "Exit", Place = Place.At(58, 58) };
    public readonly Button HelpButton = new(Signs.Info, Ramp.Blue) { Name = "Help", Place = Place.At(494, 58) };
    public readonly Button SettingsButton = new(Signs.Settings, Ramp.Blue) { Name = "Map settings", Place = Place.At(578, 58) };
    public readonly Button MenuButton = new(Signs.Menu, Ramp.Blue) { Name = "Menu", Place = Place.At(662, 58) };

    public MapScreen()
    {
        (FillsParent, Active) = (true, false);
        (Way.Title.Place, Way.Title.Size) = (Place.At(276, 54), new(356, 54));
        // The order is the painting order: the side panel is last so that it covers the buttons.
        Children = [Way, ExitButton, HelpButton, SettingsButton, MenuButton, Side];
    }
}

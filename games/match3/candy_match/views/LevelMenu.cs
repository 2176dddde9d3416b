/*
 * Puts the level map, its two corner buttons and the selection popup into one node, which starts
 * inactive. Show lays the buttons along the lane and scrolls to the current level.
 */
using Tavo.Kit;

namespace CandyMatch;

/// <summary>The map of the levels, and the popup that opens over it.</summary>
sealed class LevelMenu : Node
{
    public readonly LevelMap Map = new("Candy Match", Ramp.Pink, Lane.Copy);
    public readonly Button m_LobbyButton = new(Signs.Back, Ramp.Blue) { Name = "Lobby", Place = Place.At(58, 58), LeavesGame = true };
    public readonly Button m_SettingButton = new(Signs.Settings, Ramp.Blue) { Name = "Settings", Place = Place.At(662, 58) };
    public readonly SelectionPopUp SelectionPopUp = new();

    public LevelMenu()
    {
        (FillsParent, Active) = (true, false);
        Children = [Map, m_LobbyButton, m_SettingButton, SelectionPopUp];
    }

    public void Show(IReadOnlyList<LevelButton> buttons, int currentLevel)
    {
        // Zip ends with the last button, which is what stops the endless Stops.
        Map.Lay(buttons.Cast<MapStop>().Zip(Lane.Stops));
        float share = currentLevel / (float)buttons.Count;
        // Near either end the view is pushed further that way: .9 becomes .95 and .1 becomes .05.
        Map.View.VerticalPosition = Math.Clamp(share + share switch { > .8f => .05f, < .2f => -.05f, _ => 0 }, 0, 1);
    }
}

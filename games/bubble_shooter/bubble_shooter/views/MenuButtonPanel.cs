using Tavo.Kit;

namespace BubbleShooter;

/// <summary>Retry and exit on a tray under the menu button. That button opens the shell's settings, so the tray stays closed.</summary>
sealed class MenuButtonPanel : Panel
{
    public readonly Button Retry = new(Signs.Restart, Ramp.Green, 72) { Name = "Menu retry", Place = Place.Top.Down(52) };
    public readonly Button Exit = new(Signs.Home, Ramp.Red, 72) { Name = "Menu exit", Place = Place.Bottom.Up(56) };

    public MenuButtonPanel() : base(PanelClip.SlideFromRight)
    {
        (Modal, OpenSeconds, CloseSeconds) = (false, .2f, .2f);
        Body.Add(new LevelPlate { Box = new(610, 116, 100, 196), Children = [Retry, Exit] });
    }
}

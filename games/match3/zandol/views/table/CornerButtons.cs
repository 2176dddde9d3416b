using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>Back and settings, below the room that the banner takes at the top.</summary>
public sealed class CornerButtons : Node
{
    // The exit question clicks by itself, for the back key too.
    readonly Button back = new(Signs.Back, Ramp.Blue) { Name = "Back", Place = Place.At(58, 108), Silent = true };
    readonly Button settings = new(Signs.Settings, Ramp.Blue) { Name = "Settings", Place = Place.At(662, 108) };

    public CornerButtons()
    {
        FillsParent = true;
        Children = [back, settings];
    }

    public void Bind(Action onBack, Action onSettings)
    {
        back.Clicked += onBack;
        settings.Clicked += onSettings;
    }
}

using Tavo.Kit;

namespace ParkMaster;

/// <summary>The paper of a won level. It takes the end of the lot that the cars have left, and lets them stay in sight.</summary>
sealed class Completion
{
    const float Low = 366, High = 170;

    static readonly Brush Shade = Brush.Vertical(Dark(0, 0), Dark(.3f, 0), Dark(.53f, .55f), Dark(1, .66f));

    readonly Drawing shade = new(static (painter, area) => painter.Fill(area, Shade)) { FillsParent = true };

    public Completion()
    {
        (Panel.Won.Button.Text, Panel.Won.Button.Sign) = ("Next", Signs.Play);
        Panel.WonVeil.Darkness = .1f;
        Panel.WonVeil.Add(shade);
    }

    public LevelEndPanel Panel { get; } = new() { WonSound = null, TapToPlayButtonAppearingDelay = 0 };

    public void Show(bool areCarsNear)
    {
        Panel.Won.Place = areCarsNear ? Panel.Won.Place.Up(High) : Panel.Won.Place.Down(Low);
        shade.Scale = new(1, areCarsNear ? -1 : 1);
        Panel.End(GameResult.Win);
    }

    static (float, Colour) Dark(float share, float alpha) => (share, Palette.Shadow.WithAlpha(alpha));
}

/*
 * Builds one card of the theme list from a ThemeLook and keeps its look in step with its status.
 * The constructor lays out a rim, the preview picture, the name and a corner sign, and a click
 * passes the card itself to LudoUiManager. SetThemeStatus is where the status changes, and the
 * button colour, the outline of the name and the sign all follow from it.
 */
using Tavo.Kit;

namespace Ludo;

/// <summary>One entry of the theme list: gold when selected, blue when free, purple while a video must unlock it.</summary>
sealed class LudoTheme : Button
{
    public enum ThemeStatus { LOCK, VIDEOLOCK, UNLOCK, SELECTED }

    readonly Label themeText = new() { Pivot = new(0, .5f), Place = Place.At(22, 265) };
    readonly Drawing sign;

    public LudoTheme(ThemeLook look) : base("", Ramp.Blue)
    {
        (Look, Name, themeText.Text) = (look, $"{look.Style}", $"{look.Style}");
        (Size, Radius) = (new(284, 304), 26);
        var rim = new Drawing((painter, box) => painter.Fill(box, 20, Ramp.Deep)) { Box = new(9, 9, 266, 228) };
        sign = new Drawing(PaintSign) { Cached = true, Box = new(180, 242, 92, 46) };
        Content = [rim, new Picture(look.themeImage) { Place = Place.At(142, 123) }, themeText, sign];
        Clicked += ButtonPass;
    }

    public ThemeLook Look { get; }

    public string mThemeName => Name;

    /// <summary>Its key in the save file.</summary>
    public string mThemeCode => Name.ToLowerInvariant();

    /// <summary>
    /// Holds LOCK, the first enum value, until SetThemeStatus is called.
    /// </summary>
    public ThemeStatus mThemeStatus { get; private set; }

    public void ButtonPass() => LudoUiManager.instance?.ThemeButtonPass(this);

    /// <summary>
    /// The status is stored inside the switch expression, so it is already in place when the sign
    /// is repainted. LOCK takes the default branch and turns the card slate.
    /// </summary>
    public void SetThemeStatus(ThemeStatus status)
    {
        Ramp = (mThemeStatus = status) switch
        {
            ThemeStatus.SELECTED => Ramp.Gold,
            ThemeStatus.UNLOCK => Ramp.Blue,
            ThemeStatus.VIDEOLOCK => Ramp.Purple,
            _ => Ramp.Slate,
        };
        themeText.Style = TextStyle.Outlined(27, Ramp);
        // The sign is a cached drawing, so a new status shows there after an explicit repaint.
        sign.Repaint();
        if (IsActiveInScene)
            this.Pop(.04f);
    }

    void PaintSign(Painter painter, Rect box)
    {
        // In a box 92 wide and 46 high that starts at zero this is (66, 23), so the selected disc
        // of radius 23 just fills the height.
        var right = new Vector2(box.Right - 26, box.Centre.Y);
        // UNLOCK has no case, which leaves the corner of a free theme empty.
        switch (mThemeStatus)
        {
            case ThemeStatus.SELECTED:
                painter.Circle(right, 23, Colour.White);
                painter.Circle(right, 20, Brush.Vertical(Ramp.Green.Light, Ramp.Green.Base, Ramp.Green.Shade));
                painter.Sign(Signs.Tick, right - Vector2.UnitY, 26, Ramp.Green.Deep);
                break;
            case ThemeStatus.VIDEOLOCK:
                painter.Fill(box with { Y = 4, Height = 38 }, 19, Ramp.Deep.WithAlpha(.6f));
                painter.Sign(Signs.Video, new(26, right.Y - 1), 30, Ramp.Deep);
                painter.Text("Ad", 63, right.Y, new TextStyle(21, Colour.White, FontWeight.ExtraBold));
                break;
            case ThemeStatus.LOCK:
                painter.Sign(Signs.Lock, right, 32, Ramp.Deep);
                break;
        }
    }
}

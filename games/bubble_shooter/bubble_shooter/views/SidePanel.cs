/*
 * Builds a sliding panel with two pages, help and settings, that lie in the same place. The
 * constructor makes both through Page and wires the switches; OpenOn then activates one page and
 * opens the panel if it is shut. The settings themselves live in GlobalSettings: a press toggles
 * them there, and OnFrame copies the stored values back to the switches.
 */
using Tavo.Kit;
using TavoKit.UI;

namespace BubbleShooter;

/// <summary>Slides in over the map with the help or the settings. The map's buttons stay within reach.</summary>
sealed class SidePanel : Panel
{
    public const int Help = 0, Settings = 1;

    const float m_HelpPanelTransitionDuration = .3f, Top = 150, RowStep = 70;

    const string HowToPlay = "Aim with the pointer and tap to shoot. Three or more of a colour pop, and what they held falls. "
        + "Tap the next bubble to swap. Clear every colour before your shots run out.";

    readonly ToggleButton sound = new("Sound", Signs.Sound) { Place = Place.Top.Down(190) };
    readonly ToggleButton vibration = new("Vibration", Signs.Vibration) { Place = Place.Top.Down(290) };
    readonly Stall m_InfoHelpPanel, m_InfoSettingsPanel;

    public SidePanel() : base(PanelClip.SlideFromRight)
    {
        (Modal, OpenSeconds, CloseSeconds) = (false, m_HelpPanelTransitionDuration, m_HelpPanelTransitionDuration);
        // The height is fixed for 11 rows, two boosters and nine special kinds. The last row
        // starts at 286 + 10 * 70 = 986 and ends at 1050; a twelfth would end at 1120, below the
        // page's edge.
        m_InfoHelpPanel = Page("How to play", height: 1096, [.. HelpRows()]);
        m_InfoSettingsPanel = Page("Settings", height: 386, sound, vibration);
        sound.AddEventListener(() =>
        {
            // The setting changes before the event is raised, so a listener that reads
            // GlobalSettings finds the new state.
            GlobalSettings.instance.ToggleMusic();
            SoundSwitched?.Invoke(sound.value);
        });
        vibration.AddEventListener(() => GlobalSettings.instance.ToggleVibration());
        BackKey.Register(this, BackRank.Dialog, () => Close());
    }

    public event Action<bool>? SoundSwitched;

    /// <summary>
    /// Any page but Help brings up the settings. If the panel is already open, only the pages
    /// change places and it does not slide in again.
    /// </summary>
    public void OpenOn(int page)
    {
        (m_InfoHelpPanel.Active, m_InfoSettingsPanel.Active) = (page == Help, page != Help);
        if (!IsOpen)
            Open();
    }

    // The shell's settings can change the switches too.
    protected override void OnFrame()
    {
        sound.SetValue(GlobalSettings.instance.globalSettingsData.MusicOn);
        vibration.SetValue(GlobalSettings.instance.globalSettingsData.VibrationOn);
    }

    /// <summary>
    /// Runs lazily and builds new nodes on each enumeration; the constructor spreads it into an
    /// array once.
    /// </summary>
    static IEnumerable<Node> HelpRows()
    {
        (Node Picture, string Name, string Brief)[] rows =
        [
            (new Picture(BubbleArt.Bomb), "Bomb", "For dropping 8 at once"),
            (new Picture(BubbleArt.FireSprite), "Fire ball", "For 8 pops in a row"),
            .. SpecialKind.All.Select(kind => ((Node)new BubbleView { Look = kind.Look }, kind.Name.Replace(" bubble", ""), kind.Brief)),
        ];
        yield return new Label(HowToPlay, TextStyle.OnCream(22, FontWeight.SemiBold)) { Box = new(40, 134, 560, 144), Wrap = true };
        foreach (var (index, (picture, name, brief)) in rows.Index())
        {
            (picture.Size, picture.Place) = (new(52), Place.LeftEdge.Right(38));
            yield return new PaperRow
            {
                Box = new(32, 286 + index * RowStep, 576, RowStep - 6),
                Children =
                [
                    picture,
                    new Label(name, TextStyle.OnCream(22, FontWeight.ExtraBold)) { Pivot = new(0, .5f), Place = Place.LeftEdge.Right(78) },
                    new Label(brief, TextStyle.SecondOnCream(20)) { Pivot = new(1, .5f), Place = Place.RightEdge.Left(18) },
                ],
            };
        }
    }

    /// <summary>
    /// Both pages share the same left and top edge, so OpenOn has to keep one of them inactive.
    /// </summary>
    Stall Page(string title, float height, params Node[] content) =>
        Body.Add(new Stall(title, Ramp.Blue) { Box = new(40, Top, 640, height), OnClose = () => Close(), Children = content });
}

/*
 * Shows one of the texts that ship with the app in a single reused window: Show fills the stall
 * and opens the panel, and both the close button and the back key end in Hide.
 */
namespace TavoKit.UI;

/// <summary>The app's own about and privacy pages, for when no web page is set. A page's first line is its title.</summary>
public sealed class InfoPage : SingletonNode<InfoPage>
{
    public const string About = "data/pages/about.txt", Privacy = "data/pages/privacy.txt";

    const float Width = 620, TextWidth = 532, MostOfScreen = .86f;

    readonly Label text = new("", TextStyle.OnCream(23, FontWeight.Regular))
    {
        Size = new(TextWidth, 0),
        Align = TextAlign.Left,
        Wrap = true,
        Rich = true,
    };

    readonly ScrollView window;
    readonly Stall stall;
    readonly Panel panel;

    public InfoPage()
    {
        FillsParent = true;
        window = new ScrollView { KeepsThumb = true, Content = new Column { Padding = new Insets(0, 0, 0, 12), Children = [text] } };
        stall = new Stall("", Ramp.Blue) { Children = [window], OnClose = Hide };
        panel = Add(new Panel(PanelClip.Pop, "Page") { HoldsGameTime = true, Content = [stall] });
    }

    public void Show(string page)
    {
        // Only the first line break splits, so "Title\n\nBody\nMore" gives "Title" and
        // "Body\nMore". The page needs a line after its title, because both parts are read.
        string[] titleAndText = Assets.Text(page).ReplaceLineEndings("\n").Split('\n', 2, StringSplitOptions.TrimEntries);
        (stall.Title, text.Text) = (titleAndText[0], titleAndText[1]);

        stall.Size = new(Width, 0);
        stall.Hold(window, margin: 24, Size.Y * MostOfScreen);
        // The scroll view is reused, so without this a page would open where the last one was
        // left.
        window.Offset = default;
        panel.Open();
    }

    public void Hide() => panel.Close();

    protected override void OnCreated() => BackKey.Register(panel, BackRank.Dialog, Hide, () => panel.IsOpen);
}

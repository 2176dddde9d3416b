using Tavo.Kit;

/// <summary>A page of rules that scrolls. Its text may hold the tags b, size and color.</summary>
public sealed class RulesPanel : TablePanel
{
    const float Margin = 44, ThumbLane = 28;

    readonly ScrollView page;
    readonly Label text;

    /// <param name="figure">Stands above the text, and scrolls with it.</param>
    public RulesPanel(string rules, string title = "Rules", Node? figure = null) : base(new Stall(title, Ramp.Blue))
    {
        HoldsGameTime = true;

        // Half a line parts two paragraphs.
        text = new Label(rules.Replace("\n\n", "\n<size=12> </size>\n"), TextStyle.OnCream(25, FontWeight.Regular))
        {
            Rich = true,
            Wrap = true,
            Align = TextAlign.Left,
        };
        var content = new Column { Gap = 18, Padding = new Insets(0, 0, 0, 16), Children = figure == null ? [text] : [figure, text] };
        page = Stall.Add(new ScrollView { KeepsThumb = true, Content = content });
        AddCloseButton(HidePanel);
    }

    public void ShowPanel()
    {
        var (width, most) = Screen.IsLandscape ? (1000, 790) : (640, 1040);
        text.Size = new(width - 2 * (Margin + ThumbLane), 0);
        Stall.Size = new(width, 0);
        Stall.Hold(page, Margin, most);

        Present();
        page.VerticalPosition = 1;
    }

    public void HidePanel() => Close();

    public void HandleEvent() => Hide();
}

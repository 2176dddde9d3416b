using Tavo.Kit;

/// <summary>A page of rules that scrolls. Its text may hold the tags b, size and color.</summary>
public sealed class RulesPanel : TablePanel
{
    const float Margin = 44, Foot = 40, ThumbLane = 28;

    readonly ScrollView page;
    readonly Label text;
    readonly Column content;

    /// <param name="figure">Stands above the text, and scrolls with it.</param>
    public RulesPanel(string rules, string title = "Rules", Node? figure = null) : base(new Stall(title, Ramp.Blue))
    {
        HoldsGameTime = true;
        text = new Label(rules, TextStyle.OnCream(25, FontWeight.Regular)) { Rich = true, Wrap = true, Align = TextAlign.Left };
        content = new Column { Gap = 18, Children = figure == null ? [text] : [figure, text] };
        page = Stall.Add(new ScrollView { KeepsThumb = true, Content = content });
        AddCloseButton(HidePanel);
    }

    public void ShowPanel()
    {
        var room = Screen.IsLandscape ? new Vector2(1000, 790) : new Vector2(640, 1040);
        text.Size = new(room.X - 2 * (Margin + ThumbLane), 0);
        content.Arrange();
        float height = MathF.Min(content.Size.Y + 16, room.Y - Stall.ContentTop - Foot);
        Stall.Size = room with { Y = Stall.ContentTop + height + Foot };
        page.Box = new(Margin, Stall.ContentTop, room.X - 2 * Margin, height);

        Present();
        page.VerticalPosition = 1;
    }

    public void HidePanel() => Close();

    public void HandleEvent() => Hide();
}

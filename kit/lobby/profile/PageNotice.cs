namespace Tavo.Kit;

/// <summary>What a page says in place of its content: a title, a line and perhaps a way on.</summary>
public sealed class PageNotice : Column
{
    const float LineWidth = 520;

    readonly Label title, line;

    public PageNotice(bool onPaper, Node? picture = null, Button? button = null)
    {
        Gap = 14;
        if (picture != null)
            Add(picture);
        var (titleStyle, lineStyle) = onPaper
            ? (TextStyle.OnCream(32, FontWeight.ExtraBold), TextStyle.SecondOnCream(23))
            : (TextStyle.Plain(40, FontWeight.ExtraBold), TextStyle.Second(25));
        title = Add(new Label("", titleStyle));
        line = Add(new Label("", lineStyle) { Size = new(LineWidth, 0), Wrap = true });
        if (button != null)
            Add(new Node("Way on") { Size = button.Size + new Vector2(0, 28), Children = [button] });
    }

    public void Say(string heading, string explanation) => (title.Text, line.Text) = (heading, explanation);
}

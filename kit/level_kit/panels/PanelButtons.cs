namespace Tavo.Kit;

/// <summary>The foot of a level's panel: the green button, and at its left perhaps a smaller one.</summary>
public sealed class PanelButtons : Node
{
    const float Gap = 18;

    public PanelButtons(string text, Sprite sign)
    {
        Size = new(520, 96);
        Main = Add(new Button(text, Ramp.Green, sign) { Box = new(Size), TextSize = 36 });
    }

    public Button Main { get; }

    public Button? Second { get; private set; }

    public Button AddBack(Action back) => AddSecond(new Button(Signs.Back, Ramp.Blue) { Name = "Back", OnClick = back }, Size.Y);

    public Button AddSecond(Button button, float width = 170)
    {
        button.Box = new(0, 0, width, Size.Y);
        Main.Box = new(width + Gap, 0, Size.X - width - Gap, Size.Y);
        return Second = Add(button);
    }
}

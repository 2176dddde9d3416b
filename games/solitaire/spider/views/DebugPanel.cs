namespace Spider;

/// <summary>A line for the developer. The hint manager's switch decides whether it shows.</summary>
public sealed class DebugPanel : Plate
{
    const float Margin = 16;

    public DebugPanel(Rect box)
    {
        (Box, Active) = (box, false);
        Text = Add(new Label("", TextStyle.Second(20, FontWeight.Bold)) { Wrap = true, Size = new(box.Width - 2 * Margin, 0) });
    }

    public Label Text { get; }
}

namespace TavoLobbyV2;

/// <summary>The lobby's vertical scroll view. While it is dragged up or down, its menus take no taps.</summary>
public sealed class GameMenuScrollRect : NestedScrollRect
{
    public GameMenuScrollRect() : base(ScrollAxes.Vertical, "Game menus")
    {
        Touch.Dragged += pointer => ChildInputBlock(pointer.Delta.Y == 0);
        Touch.DragEnded += _ => ChildInputBlock(true);
    }

    /// <summary>True lets the menus take taps.</summary>
    public void ChildInputBlock(bool isBlock)
    {
        for (int index = 0; index < Content.Children.Count; index++)
            (Content.Children[index] as GameMenu)?.SetInputBlock(isBlock);
    }
}

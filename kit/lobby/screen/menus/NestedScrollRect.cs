namespace TavoLobbyV2;

/// <summary>The lobby's page, or a row on it. A drag along the other axis goes to the view around it.</summary>
public class NestedScrollRect(ScrollAxes axes, string? name = null) : ScrollView(axes, name)
{
    /// <summary>Whether the drag under way moves the view around this one.</summary>
    public bool routeToParent => Parent?.FindAbove<ScrollView>() is { IsDragging: true };
}

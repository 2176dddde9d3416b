/*
 * Tests whether a world position lies within a node, by scaling it to design units and converting
 * it to the node's own space.
 */
namespace Connect4;

static partial class C4Utility
{
    /// <param name="seekPos">In world units.</param>
    public static bool IsPosInsideObjectArea(Vector2 seekPos, Node element) =>
        element.LocalBounds.Contains(element.DesignToLocal(seekPos * Screen.UnitsPerWorld));

    public static bool IsMouseInSideArea(Node element) => IsPosInsideObjectArea(Pointer.WorldPosition, element);
}

/*
 * Tests whether a point, or the pointer's present world position, lies within a node, as Holds
 * decides.
 */
namespace Connect4;

static partial class C4Utility
{
    /// <param name="seekPos">In world units.</param>
    public static bool IsPosInsideObjectArea(Vector2 seekPos, Node element) => element.Holds(seekPos);

    public static bool IsMouseInSideArea(Node element) => IsPosInsideObjectArea(Pointer.WorldPosition, element);
}

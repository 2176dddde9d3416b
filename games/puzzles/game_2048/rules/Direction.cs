/*
 * Names the four ways to swipe and gives each a unit vector, which the board scales for its nudge.
 */
namespace Two048;

enum Direction { LEFT, RIGHT, UP, DOWN }

static class Directions
{
    /// <summary>One unit long, y up.</summary>
    public static Vector2 Way(this Direction direction) => direction switch
    {
        Direction.LEFT => -Vector2.UnitX,
        Direction.RIGHT => Vector2.UnitX,
        Direction.UP => Vector2.UnitY,
        _ => -Vector2.UnitY,
    };
}

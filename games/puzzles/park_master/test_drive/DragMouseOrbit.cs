/*
 * Puts the camera at the pose of StartPos when enabled, then swings it round the target's up axis
 * by the sideways drag of the mouse.
 */
namespace ParkMaster;

/// <summary>Carries its camera round a target while the mouse is dragged.</summary>
sealed class DragMouseOrbit(Node3 target, Node3 StartPos) : Component
{
    public float speed = 2;

    protected override void OnEnabled() => (Node3.WorldPosition, Node3.WorldRotation) = (StartPos.WorldPosition, StartPos.WorldRotation);

    protected override void OnFrame()
    {
        if (Axes.MouseX == 0)
            return;
        var turn = Maths3.Turn(target.Up, Axes.MouseX * speed);
        // Offset and rotation take the same turn, which keeps the distance and the target's place
        // in view.
        Node3.WorldPosition = target.WorldPosition + (Node3.WorldPosition - target.WorldPosition).Turned(turn);
        Node3.WorldRotation = turn * Node3.WorldRotation;
    }
}

using Tavo.Kit;

namespace Where_is_the_floor;

/// <summary>Tells a program how to drag the ball along the next stretch of the shortest way.</summary>
sealed class FloorPlayable(floor_SphereMovement ball, LevelEndPanel end) : Component, IPlayable
{
    const int CellsToAStretch = 7;
    const float Speed = 3, RestSeconds = .2f;

    static readonly Vector2 Anchor = new(0, -300);

    public int Progress => ball.grid.CellsEntered;

    public int RoundsFinished => end.Result == null ? 0 : 1;

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (ball.isTouchLocked)
            return end.SensibleMoves();
        bool isRolling = ball.body.Speed.Length() > .2f;
        if (isRolling || GameInput.IsCovered)
            return [];

        // Wedged beside the way, it is best pushed on until it falls or comes free.
        var way = ball.grid.CurrentLevel.WayFrom(ball.grid.SphereGridPosition);
        return [way.Count > 0 ? Along(way.Take(CellsToAStretch + 1)) : Gesture.Drag(Anchor, Anchor + Pull(Vector2.UnitY)) with { Hold = 1 }];
    }

    /// <summary>The pointer is a joystick here: the gesture has one way point for each frame.</summary>
    Gesture Along(IEnumerable<Grid> cells)
    {
        List<Vector2> points = [Anchor];
        var at = ball.body.Position.OnGround();
        foreach (var cell in cells)
        {
            var leg = PillarRules.GetGridPosition(cell.Row, cell.Column, 0).OnGround() - at;
            int frames = (int)MathF.Round(leg.Length() / Speed * Clock.FrameRate);
            if (frames == 0)
                continue;
            points.AddRange(Enumerable.Repeat(Anchor + Pull(leg * Clock.FrameRate / frames), frames));
            at += leg;
        }
        return Gesture.Route([.. points, Anchor], seconds: 0) with { Hold = RestSeconds };
    }

    /// <summary>The drag that gives the ball a speed over the ground.</summary>
    Vector2 Pull(Vector2 speed)
    {
        var camera = ball.cameraController.Camera;
        float length = speed.Length() / ball.TopSpeed * ball.SwipeMaxDistance * camera.ScaleAt(camera.ToWorld(ball.ExtraForwardVector));
        return Vector2.Normalize(speed with { Y = speed.Y / camera.Up.Z }) * length;
    }
}

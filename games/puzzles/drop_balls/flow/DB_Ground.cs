namespace DropBalls;

/// <summary>Below the screen. The first ball that falls past the pot loses the level.</summary>
sealed class DB_Ground : Node3
{
    public DB_Ground(DB_GameManager game) : base("Ground")
    {
        Position = new(0, -4.2f, 0);
        var box = AddComponent(Bodies.Volume(Shape3.Box(40, 2, 40)));
        box.Entered += visitor =>
        {
            if (!Names.IsLooseBall(visitor.Name))
                return;
            box.Destroy();
            game.OnLevelFailed();
        };
    }
}

namespace DropBalls;

/// <summary>A ball of the pools. A grey one takes colour from a coloured one that it meets, and hands it on to those it lies against.</summary>
sealed class DB_Ball : Node3
{
    const float Mass = 5;

    static readonly Body3[] Colliders = new Body3[20];

    public readonly Body3 rigidBody = Bodies.Loose(radius: .5f, Mass);

    readonly DB_BallManager ballManager;
    readonly DB_GameManager game;

    public DB_Ball(string name, DB_BallManager ballManager, DB_GameManager game) : base(name)
    {
        (this.ballManager, this.game) = (ballManager, game);
        Active = false;
        Scale = new(ballManager.BallMaxSize);
        Solids = name == Names.GreyBall ? Models.GreyBall : Models.ColouredBall;
        AddComponent(rigidBody);
        if (name == Names.GreyBall)
            rigidBody.Collided += Meet;
    }

    /// <summary>Its colour shows. The name changes a moment sooner.</summary>
    public bool IsColored { get; private set; }

    public bool IsLoose => Active && Names.IsLooseBall(Name);

    float SphereOverlapRadius => Scale.X / 1.7f;

    public Body3 Appear(Vector3 place)
    {
        (Position, Scale) = (place, new(ballManager.GetRandomScale()));
        if (Name == Names.ColoredBall)
            AddRandomColor();
        Active = true;
        return rigidBody;
    }

    public void AddRandomColor() => (Solids, Ramp, IsColored) = (Models.ColouredBall, ballManager.GetRandomColorMaterial(), true);

    void Meet(Collision3 collision)
    {
        if (collision.Other.Name == Names.ColoredBall)
            Colorize();
    }

    void Colorize()
    {
        if (Name != Names.GreyBall)
            return;

        game.PlayOnBallColorSfx();
        Name = Names.ColoredBall;
        After(ballManager.ColorizingWaitInterval, ShowAndSpread);
    }

    void ShowAndSpread()
    {
        AddRandomColor();
        this.PunchScale(.15f, .2f);
        game.effects.Glint(Position);
        foreach (var near in Colliders.AsSpan(0, game.space.TouchingSphere(rigidBody.Position, SphereOverlapRadius, Colliders)))
            (near.Node as DB_Ball)?.Colorize();

        // The buffer outlives the scene.
        Array.Clear(Colliders);
    }
}

/*
 * Sorts what enters its mouth by node name: a grey ball fails the level, a coloured one is
 * counted, lowers the pot and may complete the level. StandAt must come after the pot has been
 * given a parent, because the guard is hung beside the pot and not on it. BeDestroyedByBomb takes
 * the mouth away and turns the pot into a loose wreck, which ends the counting.
 */
namespace DropBalls;

/// <summary>Counts the coloured balls that fall in, and sinks on its spring as it fills. A grey ball loses the level.</summary>
sealed class DB_Pot : Node3
{
    const float FullDepth = .3f, InnerRadius = .6f, FloorHeight = .11f, GuardHeight = .66f;

    public readonly Pill _percentageText = new("0%") { Size = new(122, 50) };

    public required DB_GameManager game;
    public required Spring spring;
    public float force = 3, torque = 1.2f;

    /// <summary>An unseen fence from the pot up to the vessel's mouth, so that nothing splashes out.</summary>
    readonly Node3 ColliderParent = new(Names.Pot);

    readonly Body3 BasketMeshCollider = Bodies.Fixture(BodyKind.Moved, Shape3.Box(1.4f, .5f, 1.4f).Moved(0, FloorHeight - .25f, 0));
    readonly Body3 mouth = Bodies.Volume(Shape3.Box(1.1f, .5f, 1.1f).Moved(0, .3f, 0));
    Tween? sinking;

    public DB_Pot() : base(Names.Pot)
    {
        Solids = Models.Pot;
        var ring = Outlines.Arc(default, InnerRadius + .05f, 0, 360, steps: 12);
        ColliderParent.AddComponent(Bodies.Fixture(BodyKind.Fixed, Shape3.Rail(ring, .2f, GuardHeight + 2 * FullDepth)));
        Components = [BasketMeshCollider, mouth];
        mouth.Entered += Receive;
    }

    public Vector3 StartPos { get; private set; }

    public int PottedBallCount { get; private set; }

    /// <summary>
    /// The cast comes before the division and keeps the fraction: 5 balls of 20 give .25. The
    /// level's total must not be zero.
    /// </summary>
    public float PottingPercentage => (float)PottedBallCount / game.levels.TotalBallCountInLevel;

    public void StandAt(Vector3 place)
    {
        Position = StartPos = place;

        // It stays behind as the pot sinks, and is long enough for the whole way.
        Parent!.Add(ColliderParent).Position = place - Vector3.UnitY * 2 * FullDepth;
    }

    public void BeDestroyedByBomb()
    {
        // The inactive guard marks a pot already blown up, so a second blast neither adds another
        // body nor fails the level again.
        if (!ColliderParent.Active)
            return;

        // A running tween would go on setting the height while the wreck's free body moves the
        // pot.
        sinking?.Kill();
        BasketMeshCollider.Destroy();
        mouth.Destroy();
        ColliderParent.Active = _percentageText.Active = false;
        spring.Load = null;

        var wreck = AddComponent(new Body3(BodyKind.Free, Shape3.Ball(InnerRadius)) { IsSolid = false });
        wreck.Push(new Vector3(0, 1, -1) * force);
        wreck.Turn(-Vector3.UnitX * torque);
        game.OnLevelFailed();
    }

    /// <summary>
    /// A counted ball bears the name PottedBall, which matches neither branch, so it is not counted
    /// twice if it enters again.
    /// </summary>
    void Receive(Body3 visitor)
    {
        if (visitor.Name == Names.GreyBall)
        {
            (visitor.Node.Name, visitor.Node.Active) = (Names.PottedBall, false);
            game.effects.Spoil(visitor.Position);
            game.OnLevelFailed();
        }
        else if (visitor.Name == Names.ColoredBall)
        {
            Count(visitor);
        }
    }

    void Count(Body3 ball)
    {
        ball.Node.Name = Names.PottedBall;
        // The test is by reference: only balls that wear the shared ColouredBall solids are
        // changed, and others keep their look.
        if (ball.Node3.Solids == Models.ColouredBall)
            ball.Node3.Solids = Models.PottedBall;
        (ball.StaysInPlane, ball.Bounce, ball.Friction) = (false, 0, .4f);
        // Half the speed is kept and a random push along z spreads the balls in depth, which needs
        // StaysInPlane to be off.
        ball.Speed = ball.Speed / 2 + Vector3.UnitZ * Chance.Range(-1.2f, 1.2f);
        PottedBallCount++;
        game.PlayOnBallPottedSfx();

        // The old tween must stop before the new one sets the same height. The goal is reckoned
        // from StartPos, so interrupted moves add no error: 5 balls of 20 put it .075 below the
        // start.
        sinking?.Kill();
        sinking = this.MoveYTo(StartPos.Y - PottingPercentage * FullDepth, .25f);
        // Whole-number division rounds down, so 19 of 30 shows 63% and 100% appears only with the
        // last ball.
        _percentageText.Text = $"{100 * PottedBallCount / game.levels.TotalBallCountInLevel}%";
        if (PottedBallCount == game.levels.TotalBallCountInLevel)
            game.OnLevelComplete();
    }
}

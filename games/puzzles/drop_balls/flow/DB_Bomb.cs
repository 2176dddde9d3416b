/*
 * Turns a touch into a burning fuse and then a blast. Meet notes what was touched and calls
 * WarmUp, which runs once and ends in Explode; that either destroys the pot or calls Blast. Blast
 * lights the bombs in reach, checks whether a ball lies unshielded, reports the loss and throws
 * the balls. Bombs lit by a blast burn their own full fuse, so a chain goes off step by step.
 */
namespace DropBalls;

/// <summary>Warms up at the touch of anything but a wall or a pin. Its blast loses the level if it reaches a ball, or lies on the pot.</summary>
sealed class DB_Bomb : Node3
{
    public const float Radius = .185f;

    const float ReddeningSeconds = .7f, SwellingSeconds = 1.1f, SwollenScale = 1.15f;
    const float BlastRadius = 2, DeadlyRadius = 1.5f, BlastForce = 20, SpinImpulse = 5, OutOfSight = -5;

    /// <summary>A deadly blast comes from behind the plane of play, and throws the balls at the viewer.</summary>
    const float DeadlyDepth = .2f;

    readonly Body3 body = Bodies.Loose(Radius, mass: 20);
    /// <summary>
    /// Has to hold whatever one blast reaches; the pools alone could bring 120 balls.
    /// </summary>
    readonly Body3[] Cols = new Body3[210];
    readonly DB_GameManager game;
    readonly DB_Pot pot;
    string OtherName = "";

    public DB_Bomb(DB_GameManager game, DB_Pot pot) : base(Names.Bomb)
    {
        (this.game, this.pot) = (game, pot);
        (Solids, Ramp) = (Models.Bomb, Models.BombHeat[0]);
        AddComponent(body).Collided += collision => Meet(collision.Other.Name);
    }

    /// <summary>Warming up or gone.</summary>
    public bool isDestroyed { get; private set; }

    public void WarmUp()
    {
        if (isDestroyed)
            return;

        isDestroyed = true;
        game.PlayFuseSfx();
        // The product stays within the array for shares up to 1, and the last heat comes only at
        // the very end.
        this.Animate(ReddeningSeconds, share => Ramp = Models.BombHeat[(int)(share * (Models.BombHeat.Length - 1))]);
        // The swelling is the real fuse: the blast comes after 1.1 seconds, .4 after the reddening
        // is done.
        this.ScaleTo(SwollenScale, SwellingSeconds).OnComplete(Explode);
    }

    public void Explode()
    {
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MINIMAL);
        game.PlayBombExplosionSfx();
        if (OtherName == Names.Pot)
            pot.BeDestroyedByBomb();
        else
            Blast(body.Position with { Z = 0 });
        game.effects.Blast(Position);
        Destroy();
    }

    protected override void OnStarted()
    {
        body.Turn(Vector3.UnitZ * SpinImpulse);
        game.effects.LightFuse(this);
    }

    protected override void OnFrame()
    {
        // A lit bomb is left alone down here, so that its fuse still ends in Explode.
        if (Position.Y < OutOfSight && !isDestroyed)
            Destroy();
    }

    void Meet(string name)
    {
        // The pot counts even when the fuse is burning. A bomb lit by a spike that touches the pot
        // half a second later keeps its fuse, as WarmUp returns at once, but OtherName is now the
        // pot and stays so.
        if (name == Names.Pot || (!isDestroyed && name is Names.Bomb or Names.ColoredBall or Names.GreyBall or Names.Spike))
        {
            OtherName = name;
            WarmUp();
        }
    }

    void Blast(Vector3 centre)
    {
        var gathered = Cols.AsSpan(0, game.space.TouchingSphere(centre, BlastRadius, Cols, Bodies.Tangible));
        bool isDeadly = false;
        foreach (var other in gathered)
        {
            if (other.Node is DB_Bomb bomb)
            {
                // If the blast finds its own bomb this does nothing, since isDestroyed is already
                // set.
                bomb.WarmUp();
            }
            else if (other.Kind == BodyKind.Free && MeetsBallOnWayTo(other.Position with { Z = 0 }, centre))
            {
                // The ray may have met another ball in front of this one; that counts too, whereas
                // a wall or pin in front does not.
                other.StaysInPlane = false;
                isDeadly = true;
            }
        }
        if (isDeadly)
            game.OnLevelFailed();

        // A second pass, because the depth of the push depends on whether the first found any ball
        // exposed. Shielded balls are pushed as well, and so are those between 1.5 and 2 away.
        foreach (var other in gathered)
        {
            if (Names.IsLooseBall(other.Name))
                other.Explode(BlastForce, centre with { Z = isDeadly ? DeadlyDepth : 0 }, BlastRadius);
        }
    }

    /// <summary>Walls and pins are shields.</summary>
    bool MeetsBallOnWayTo(Vector3 place, Vector3 centre) =>
        Vector3.Distance(centre, place) is <= DeadlyRadius and var distance
        && game.space.RayFirst(new(centre, (place - centre).Normalised()), distance, Bodies.Tangible) is { } hit
        && Names.IsLooseBall(hit.Body.Name);
}

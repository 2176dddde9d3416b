namespace BeadSort;

/// <summary>
/// The suction head; its origin is the middle of its mouth. Beads fly through the mouth into the bulb, shrink as it fills,
/// and pour out again two at a time.
/// </summary>
sealed class BeadSucker : Node3
{
    public const string ContainerName = "Container";

    const float FlyInSeconds = 1, MouthHeight = 2.7f, MouthRadius = 1, OutletRadius = .6f, ArrivalScatter = .3f;
    const int OutletsInAStep = 2;

    public static readonly Vector3 PouringSpeed = new(0, -17, 0);

    static readonly Vector3 Away = new(0, 15, 0);

    public readonly Node3 CenterPoint = new(ContainerName) { Position = HeadForms.BulbMiddle };

    public Vector3 Pos = new(0, MouthHeight, -.3f);

    readonly HeadView look = new();
    readonly Body3 bulb = new(BodyKind.Moved, HeadForms.Cage) { Layer = Layers.Bulb };

    /// <summary>It reaches down to the floor, or only the top of a heap would be taken.</summary>
    readonly Body3 mouth = new(BodyKind.Moved, Shape3.Cylinder(MouthRadius, MouthHeight).Moved(0, -MouthHeight / 2, 0)) { IsVolume = true };

    Vector3 lastPosition;
    int steps, outletsTaken;

    public BeadSucker()
    {
        (Active, Position, Order) = (false, Away, 1);
        Components = [bulb];
        var inside = new Body3(BodyKind.Moved, HeadForms.Inside) { IsVolume = true, Layer = Layers.Bulb };
        var barrier = new Body3(BodyKind.Moved, HeadForms.Barrier) { Layer = Layers.Barrier };
        Children =
        [
            look,
            CenterPoint,
            new Node3 { Tag = Tags.Sucker, Components = [mouth] },
            new Node3 { Tag = Tags.SuckerInside, Components = [inside] },
            new Node3 { Tag = Tags.BeadInternalBarrier, Components = [barrier] },
        ];
    }

    public Vector3 Speed { get; private set; }

    public int BeadsTaken { get; private set; }

    public void Wear(Ramp colour) => look.Wear(colour);

    /// <summary>Meets anew the beads that already lie under the mouth.</summary>
    public void TakeBreath()
    {
        mouth.Enabled = false;
        mouth.Enabled = true;
    }

    /// <summary>Shrinks the beads in the bulb as far as their number asks, and gives the scale for the newcomer.</summary>
    public float MakeRoom()
    {
        float scale = CenterPoint.Children.Count switch { <= 8 => .9f, <= 16 => .74f, <= 28 => .6f, _ => .5f };
        for (int i = 0; i < CenterPoint.Children.Count; i++)
        {
            if (CenterPoint.Children[i] is Node3 bead && !bead.IsTweening())
                bead.Scale = Vector3.Min(bead.Scale, new(scale));
        }
        return scale;
    }

    /// <summary>A flight by way of the mouth. Each ends at another point, since bodies on one point fly apart.</summary>
    public Tween DrawIn(Node3 bead, float seconds)
    {
        BeadsTaken++;
        var (from, via, to) = (bead.Position, -CenterPoint.Position, Utility.Scatter(ArrivalScatter).AtHeight(-.15f));
        return bead.Animate(seconds, share => bead.Position = Vector3.Lerp(Vector3.Lerp(from, via, share), Vector3.Lerp(via, to, share), share))
            .SetEase(Ease.Linear);
    }

    /// <summary>A free place under the mouth for a bead of a size; none when this step's are taken.</summary>
    public Vector3? TakeOutlet(float size) => outletsTaken < OutletsInAStep
        ? WorldPosition + (Boards.Way(90 * (steps % 4) + 180 * outletsTaken++) * OutletRadius * size).AtHeight(-.1f)
        : null;

    protected override void OnEnabled()
    {
        // By differences, so that a drag may begin before it has arrived.
        var flown = lastPosition = Position;
        this.TweenValue(() => flown, point => (Position, flown) = (Position + point - flown, point), Pos, FlyInSeconds).InPhysicsTime();
    }

    protected override void OnDisabled()
    {
        this.KillTweens();
        (Position, Speed) = (Away, default);
    }

    /// <summary>Held beads share each change of speed; the bulb's walls alone would squeeze them out.</summary>
    protected override void OnPhysicsStep()
    {
        (steps, outletsTaken) = (steps + 1, 0);
        var speed = (Position - lastPosition) / Clock.PhysicsStep;
        for (int i = 0; speed != Speed && i < CenterPoint.Children.Count; i++)
        {
            if (CenterPoint.Children[i].Components[0] is Body3 { Enabled: true } body)
                body.Speed += speed - Speed;
        }
        (Speed, lastPosition) = (speed, Position);
    }

    protected override void OnLateFrame() => look.Show(bulb.ShownPosition, MyGameManager.Instance!.SuckerActivated);
}

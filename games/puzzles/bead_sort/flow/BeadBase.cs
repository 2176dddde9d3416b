namespace BeadSort;

/// <summary>What every kind of bead has: a colour, a body, a home in its pool, and a flash for a head that can't have it.</summary>
abstract class BeadBase : Component
{
    protected const float Lifted = -1, Dropped = 8, Released = 15;

    const float FlashSeconds = .5f, WithdrawSeconds = .5f, AppearSeconds = .15f;

    /// <summary>A bead that began at rest would still be in the way of the next.</summary>
    static readonly Vector3 RainSpeed = new(0, -10, 0);

    public bool isPickable = true;
    public BeadType type;
    public Vector3 baseScale = Vector3.One;

    protected readonly CustomGravity gravity;
    protected Node parent = null!;
    protected Vector3 tempScale;

    readonly Node3 model = new("Model");
    readonly int shape;

    protected BeadBase(int shape)
    {
        this.shape = shape;
        Body = new(BodyKind.Free, BeadArt.Forms[shape]) { Layer = Layers.Bubble, Friction = .3f, Drag = .5f, AngularDrag = 2 };
        gravity = new(Body);
    }

    public Body3 Body { get; }

    public bool IsHeld => Node.Parent != parent;

    protected static MyGameManager Sucker => MyGameManager.Instance!;

    protected bool HasPickedColour => type == Sucker.SuckerBeadType;

    /// <summary>Gives it a node of its own, out of play.</summary>
    public void JoinPool(Node pool, string name)
    {
        Body.Entered += OnEntered;
        Body.Staying += OnStaying;
        Body.Exited += OnExited;
        Body.Collided += collision => OnCollided(collision.Other);
        parent = pool;
        pool.Add(new Node3(name) { Active = false, Tag = Tags.Bead, Children = [model], Components = [Body, gravity, this] });
    }

    public void Rain(BeadType colour, Vector3 from, Quaternion turn, float size = 1)
    {
        type = colour;
        (Node3.WorldPosition, Node3.Rotation, Node3.Scale) = (from, turn, tempScale = baseScale * size);
        (model.Solids, model.Scale) = (BeadArt.Model(shape, colour), Vector3.Zero);
        ShowColour();
        Node.Active = true;
        Body.Speed = RainSpeed;
        model.ScaleTo(1, AppearSeconds);
    }

    /// <summary>Whatever it was in the middle of, it is as new afterwards.</summary>
    public virtual void ReturnToPool()
    {
        Node.Active = false;
        Node.KillTweensBelow();
        CancelCalls();
        Release(gravityScale: 1);
        (Node3.WorldPosition, Node3.Rotation, Node3.Scale) = (default, Quaternion.Identity, baseScale);
        (isPickable, Body.Enabled, Body.Layer) = (true, true, Layers.Bubble);
        Body.Stop();
    }

    protected virtual void OnEntered(Body3 volume)
    {
        if (volume.Tag == Tags.Sucker && !isPickable && HasPickedColour)
            Flash();
        if (IsHome(volume))
            isPickable = false;
    }

    protected virtual void OnExited(Body3 volume)
    {
        if (IsHome(volume))
            isPickable = true;
    }

    protected abstract void OnStaying(Body3 volume);

    protected abstract void OnCollided(Body3 other);

    protected bool IsHome(Body3 volume) => volume.Tag == Tags.BeadHolder && ((HolderVolume)volume.Node).Holder.beadType == type;

    protected void Release(float gravityScale)
    {
        if (IsHeld)
            Node.SetParent(parent);
        (Node3.Scale, Body.IsSolid) = (tempScale, true);
        gravity.TurnOn(gravityScale);
    }

    /// <summary>Flies up from the ground, to fall into the level again.</summary>
    protected void Withdraw()
    {
        Body.Stop();
        isPickable = gravity.Enabled = false;
        Node3.MoveWorldTo(Sucker.BeadWithdrow(), WithdrawSeconds).OnComplete(() =>
        {
            isPickable = Body.Enabled = true;
            gravity.TurnOn(Dropped);
        });
    }

    void Flash()
    {
        Node3.Ramp = Utility.GetHighlightedColorFromBeadType(type);
        CancelCalls();
        After(FlashSeconds, ShowColour);
    }

    void ShowColour() => Node3.Ramp = Utility.GetColorFromBeadType(type);
}

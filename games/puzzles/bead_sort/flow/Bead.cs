namespace BeadSort;

/// <summary>A bead in play: sucked up when its colour is picked, unless it lies in its own holder, and dropped when the suction ends.</summary>
sealed class Bead(int shape) : BeadBase(shape)
{
    const float FlightSeconds = .25f, BelowFloor = -.3f;

    /// <summary>Above its pool's node, which lies below the floor: a bead that is lower has sunk in.</summary>
    const float SunkBelow = .5f, LiftedTo = .75f;

    public bool isSuckerInside;

    public override void ReturnToPool()
    {
        base.ReturnToPool();
        isSuckerInside = false;
    }

    protected override void OnPhysicsStep()
    {
        if (Body.Enabled && Body.Position.Y < BelowFloor)
            FlyBack();
    }

    protected override void OnEntered(Body3 volume)
    {
        if (volume.Tag == Tags.Sucker && isPickable && Sucker.SuckerActivated && HasPickedColour)
            FlyIntoHead();
        else
            base.OnEntered(volume);
    }

    protected override void OnStaying(Body3 volume)
    {
        if (volume.Tag == Tags.SuckerInside && IsHeld)
        {
            isSuckerInside = true;
            if (!Sucker.SuckerActivated && Sucker.head.TakeOutlet(tempScale.X) is { } outlet)
                Drop(outlet);
        }
        else if (volume.Tag == Tags.BeadHolder)
        {
            if (Node3.Position.Y < SunkBelow)
                Node3.Position = Node3.Position with { Y = LiftedTo };
            if (IsHome(volume))
                (isPickable, gravity.gravityScale) = (false, Dropped);
        }
    }

    protected override void OnExited(Body3 volume)
    {
        base.OnExited(volume);
        if (volume.Tag == Tags.SuckerInside)
            isSuckerInside = false;
        if (volume.Tag is Tags.SuckerInside or Tags.Sucker && !isSuckerInside)
        {
            Release(Released);
            Body.Layer = Layers.Bubble;
        }
    }

    protected override void OnCollided(Body3 other)
    {
        if (other.Tag == Tags.Ground)
            FlyBack();
        else if (other.Tag == Tags.BeadInternalBarrier)
            Body.Teleport(Sucker.SuckerCenterPoint.WorldPosition);
    }

    void FlyIntoHead()
    {
        LeaveSpace();
        gravity.Enabled = false;
        GameManager.instance.PlayBeadSuckedClip();
        Node.SetParent(Sucker.SuckerCenterPoint);
        Node3.ScaleTo(Sucker.head.MakeRoom(), FlightSeconds);
        Sucker.head.DrawIn(Node3, FlightSeconds).OnComplete(() =>
        {
            (Body.Layer, Body.Enabled, Body.Speed) = (Layers.ball, true, Sucker.head.Speed);
            gravity.TurnOn(Lifted);
        });
    }

    void Drop(Vector3 outlet)
    {
        Release(Dropped);
        Body.Teleport(outlet);
        (Body.Layer, Body.Speed) = (Layers.Bubble, BeadSucker.PouringSpeed);
        GameManager.instance.PlayBeadDropClip();
    }

    void FlyBack()
    {
        LeaveSpace();
        Withdraw();
    }

    /// <summary>A body that is switched off leaves its volumes unnoticed, so the holders are told.</summary>
    void LeaveSpace()
    {
        Body.Stop();
        Body.Enabled = false;
        foreach (var holder in Sucker.lvlManager.currentBeadHolders)
            holder.OnBeadLeft(this);
    }
}

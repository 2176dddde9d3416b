namespace BeadSort;

/// <summary>A bead in play: sucked up when its colour is picked, unless it lies in its own holder, and dropped when the suction ends.</summary>
sealed class Bead(int shape) : BeadBase(shape)
{
    const float FlightSeconds = .25f, BelowFloor = -.3f;

    /// <summary>Above its pool's node, which lies below the floor: a bead that is lower has sunk in.</summary>
    const float SunkBelow = .5f, LiftedTo = .75f;

    /// <summary>A bead that stays so slow for so many steps on top of a wall is helped down.</summary>
    const float PerchedSpeed = 1, PerchedSteps = 15, HopUp = 17, HopAside = 7;

    /// <summary>Beside a heap that reaches over the wall there may be nowhere to go.</summary>
    const int MostHops = 4;

    public bool isSuckerInside;

    int stepsPerched, hops;

    public override void ReturnToPool()
    {
        base.ReturnToPool();
        (isSuckerInside, hops) = (false, 0);
    }

    protected override void OnPhysicsStep()
    {
        if (Body.Enabled && Body.Position.Y < BelowFloor)
            FlyBack();
        stepsPerched = IsPerched() ? stepsPerched + 1 : 0;
        if (stepsPerched > PerchedSteps && hops < MostHops)
            HopDown();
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
        hops = 0;
        Release(Dropped);
        Body.Teleport(outlet);
        (Body.Layer, Body.Speed) = (Layers.Bubble, BeadSucker.PouringSpeed);
        GameManager.instance.PlayBeadDropClip();
    }

    bool IsPerched()
    {
        if (!Body.Enabled || IsHeld || Body.Position.Y < HolderForms.WallHeight || Body.Speed.Length() > PerchedSpeed)
            return false;
        foreach (var holder in Sucker.lvlManager.currentBeadHolders)
        {
            if (holder.Surrounds(Body.Position))
                return false;
        }
        return true;
    }

    void HopDown()
    {
        (stepsPerched, hops) = (0, hops + 1);
        var ways = Sucker.lvlManager.currentBeadHolders.Select(holder => (holder.Node3.Position - Body.Position) with { Y = 0 });
        gravity.TurnOn(Dropped);
        Body.Push((ways.MinBy(way => way.Length()).Normalised() * HopAside + Vector3.UnitY * HopUp) * Body.Mass);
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

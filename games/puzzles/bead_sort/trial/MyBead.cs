/*
 * A bead for the trial scene with its own answers to the volumes and the ground it meets.
 * Sucker.SuckerActivated decides whether it is drawn into the head and held there by its gravity,
 * or let go.
 */
namespace BeadSort;

/// <summary>A simpler bead: it keeps its size and its layer in the head, and no holder counts it.</summary>
sealed class MyBead(int shape) : BeadBase(shape)
{
    const float FlightSeconds = .2f;

    protected override void OnEntered(Body3 volume)
    {
        bool isAtMouth = volume.Tag == Tags.Sucker && isPickable;
        if (isAtMouth && !Sucker.SuckerActivated)
            Release(Dropped);
        else if (isAtMouth && HasPickedColour && !IsHeld)
            FlyIntoHead();
        else if (volume.Tag == Tags.OutSide)
            Release(Released);
        else
            base.OnEntered(volume);
    }

    protected override void OnStaying(Body3 volume)
    {
        // A bead still on its flight into the head is left to the tween.
        if (volume.Tag != Tags.SuckerInside || Node.IsTweening())
            return;
        if (Sucker.SuckerActivated)
            gravity.TurnOn(Lifted);
        else
            Release(Dropped);
    }

    protected override void OnCollided(Body3 other)
    {
        if (other.Tag == Tags.Ground && isPickable)
            Withdraw();
    }

    void FlyIntoHead()
    {
        Body.Stop();
        // Neither collisions nor gravity may disturb the flight; the bead turns solid again only
        // on arrival, at the head's own speed.
        Body.IsSolid = gravity.Enabled = false;
        GameManager.instance.PlayBeadSuckedClip();
        Node.SetParent(SceneManager.Find(BeadSucker.ContainerName)!);
        Sucker.head.DrawIn(Node3, FlightSeconds).OnComplete(() => (Body.IsSolid, Body.Speed) = (true, Sucker.head.Speed));
    }
}

/*
 * Drops a crate onto the ground when it starts, keeps the pose it has then, and slides it back
 * there whenever an attempt is reset, with its body switched off so that nothing pushes it on the
 * way.
 */
using Tavo.Kit;

namespace ParkMaster;

/// <summary>A crate that cars push about, and that slides back for each attempt.</summary>
sealed class Box : Node3
{
    const float SlideSeconds = .2f, DropHeight = .2f;

    public Vector3 startPos;
    public Quaternion startRot = Quaternion.Identity;

    readonly Body3 body = new(BodyKind.Free, Shape3.Box(1, 1, 1)) { Mass = 2, Friction = .5f, Drag = 2.5f, AngularDrag = 4 };

    public Box()
    {
        Solids = LotModels.Crate;
        Components = [new ParkMasterTag(ParkMaster.Tag.BOX), body];
        body.Collided += touch =>
        {
            if (touch.Other.IsCarInPlay() && touch.Speed.Length() > 1)
                ParkSounds.Crate.Play();
        };
    }

    public void Init()
    {
        this.KillTweens();
        body.Enabled = false;
        this.RotateTo(startRot, SlideSeconds);
        this.MoveTo(startPos, SlideSeconds).OnComplete(() =>
        {
            (Position, Rotation) = (startPos, startRot);
            // Speed left from the last push is cleared before physics takes over again, or the
            // crate would drift off its place.
            body.Stop();
            body.Enabled = true;
        });
    }

    public void Reset() => Init();

    protected override void OnStarted()
    {
        this.DropOntoGround(DropHeight);
        (startPos, startRot) = (Position, Rotation);
        Init();
    }
}

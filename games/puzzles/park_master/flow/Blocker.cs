/*
 * Runs a road post through its states: sunk, armed, rising, up and sinking. Block lights the cap
 * and starts the wait, MoveUp lifts the cylinder, and Unblock lowers it and ends in Init, which
 * restores the sunk state. All moves share blockTweener, and each kills the one before it, so that
 * two never pull at the cylinder together.
 */
using Tavo.Kit;

namespace ParkMaster;

/// <summary>A post that rises out of the road half a second after it is armed, unless a car stands over it then.</summary>
sealed class Blocker : Node3
{
    const float HeightScale = .18f, PostHeight = .98f;
    const float ArmedSeconds = .5f, RiseSeconds = .8f, HarmlessSeconds = .1f, SinkSeconds = .2f;

    public readonly Node3 cylinder;

    public float cylinderDownThreshold = 5.5f, cylinderUpThreshold = -.15f;
    public Tween? blockTweener;
    public bool isBlocked;

    readonly PostView post = new();
    /// <summary>
    /// The cylinder node is scaled by .18 in height, so the shape is made .98 / .18 high to come
    /// out at .98. Moving it up by half puts its foot at the origin.
    /// </summary>
    readonly Body3 body = new(BodyKind.Moved, Shape3.Cylinder(.25f, PostHeight / HeightScale).Moved(0, PostHeight / HeightScale / 2, 0));

    public Blocker()
    {
        cylinder = new("Cylinder")
        {
            Scale = new(1, HeightScale, 1),
            Components = [new ParkMasterTag(ParkMaster.Tag.ROAD_BLOCKER), new RoadBlocker(), body],
        };
        Children = [cylinder, post];
    }

    public Node3 glowCap => post.Glow;

    /// <summary>
    /// 5.5 * .18 is .99, just deeper than the post is high, so its top is hidden.
    /// </summary>
    Vector3 Sunk => new(0, -cylinderDownThreshold * cylinder.Scale.Y, 0);

    public void Init()
    {
        glowCap.Active = isBlocked = false;
        body.Teleport(ToWorld(Sunk));
    }

    public void Block()
    {
        glowCap.Active = true;
        blockTweener?.Kill();
        blockTweener = this.Sequence().AppendPause(ArmedSeconds).AppendCall(() =>
        {
            // Starts .9 below the road position, so that the ray comes up through a car standing
            // there. It is cast after the pause, not when the post is armed.
            var upwards = new Ray3(WorldPosition - Vector3.UnitY * 5 * cylinder.Scale.Y, Vector3.UnitY);
            if (Utility.Raycast(upwards, out _, 20, ParkMaster.Tag.CAR, _debug: true))
                Log.Info("YES");
            else
                MoveUp();
        });
    }

    public void MoveUp()
    {
        if (!isBlocked)
            ParkSounds.Rise.Play(volume: .5f);
        blockTweener?.Kill();
        blockTweener = this.Sequence()
            .Append(cylinder.MoveTo(new Vector3(0, cylinderUpThreshold, 0), RiseSeconds))
            .InsertCall(HarmlessSeconds, SetIsBlockedTrue);
    }

    public void SetIsBlockedTrue() => isBlocked = true;

    public void Unblock()
    {
        blockTweener?.Kill();
        // isBlocked stays true while the post sinks, until Init clears it.
        blockTweener = cylinder.MoveTo(Sunk, SinkSeconds).OnComplete(Init);
    }

    public void Reset()
    {
        blockTweener?.Kill();
        Init();
    }

    protected override void OnStarted() => Init();

    /// <summary>
    /// Passes the height above the sunk place: 0 at rest, and .99 - .15 = .84 when up.
    /// </summary>
    protected override void OnLateFrame() => post.Show(cylinder.Position.Y - Sunk.Y);
}

/// <summary>Marks the rising part of a blocker.</summary>
sealed class RoadBlocker : Component;

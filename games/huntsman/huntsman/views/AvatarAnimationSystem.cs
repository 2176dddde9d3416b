/*
 * Turns triggers into poses: each state of the machine maps its progress from 0 to 1 onto the
 * figure's stride, lunge, twist and breath. Standing and walking loop, while a shot or a blow
 * falls back to idle.
 */
namespace Huntsman2D;

/// <summary>Moves a figure's feet and shoulders: standing, walking, the recoil of a shot and the lunge of a blow.</summary>
sealed class AvatarAnimationSystem
{
    const string walk = "Walk", idle = "Idle", shoot = "Shoot", attack = "Attack";
    const string speedMultiplier = "speedMul", pauseMultiplier = "GamePauseMul";

    readonly StateMachine anim;

    public AvatarAnimationSystem(Figure figure)
    {
        string[] pausing = [pauseMultiplier];
        // Walking has its own speed value so that it can be hurried alone; a pause therefore has
        // to set both values.
        anim = figure.AddComponent(new StateMachine(
            new(idle, 1.8f, share => Pose(breath: Wave(share))) { Loops = true, SpeedBy = pausing },
            new(walk, figure is PlayerBody ? .24f : .75f, share => Pose(stride: Wave(share))) { Loops = true, SpeedBy = [speedMultiplier] },
            new(shoot, .25f, share => Pose(lunge: -12 * (1 - share))) { Then = idle, SpeedBy = pausing },
            new(attack, .2f, share => Pose(lunge: 16 * Wave(share / 2), twist: 50 * Wave(share))) { Then = idle, SpeedBy = pausing }));

        // Writes all four values, so whatever a state leaves out returns to 0 and nothing lingers
        // from the last pose.
        void Pose(float stride = 0, float lunge = 0, float twist = 0, float breath = 0) =>
            (figure.Stride, figure.Lunge, figure.Twist, figure.Breath) = (stride, lunge, twist, breath);
    }

    public void Walk() => anim.SetTrigger(walk);

    public void Idle() => anim.SetTrigger(idle);

    public void Shoot() => anim.SetTrigger(shoot);

    public void Attack() => anim.SetTrigger(attack);

    public void IncreaseWalkAniamtionSpeed() => anim.SetFloat(speedMultiplier, 3);

    public void DecreaseWalkAnimationSpeed() => anim.SetFloat(speedMultiplier, 1);

    public void OnPause() => SetPace(0);

    public void OnUnpause() => SetPace(1);

    /// <summary>
    /// One full sine: 1 at a quarter, 0 at half, -1 at three quarters. Given half the share, as in
    /// the blow's lunge, it only goes out and back, reaching 16 midway.
    /// </summary>
    static float Wave(float share) => float.SinPi(2 * share);

    void SetPace(float pace)
    {
        anim.SetFloat(speedMultiplier, pace);
        anim.SetFloat(pauseMultiplier, pace);
    }
}

/*
 * Answers the field's reports with particles, sounds, shakes and booster displays. The field calls
 * these methods through IFieldListener while it works out a shot. Two values tie them together:
 * where the shot ended, and how many bubbles have popped since the last score.
 */
namespace BubbleShooter;

// Gives what happens on the field its motion and its sound.
sealed partial class BubbleGrid : IFieldListener
{
    const float PopGap = .03f;
    const int LongestChain = 9;

    /// <summary>
    /// Set by OnShotEnded before the field resolves the shot, because wobbles and points are placed
    /// by it.
    /// </summary>
    Vector2 shotEnd;

    /// <summary>The bubbles that the shot has popped so far.</summary>
    int chain;

    public static void Vibrate()
    {
        if (State.isVibrate)
            VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM);
    }

    void IFieldListener.SetBombCount(bool _isAdded)
    {
        // Saved before the boosters are redrawn.
        Saved.SetBombCount(_isAdded);
        Screens.ShowBoosters();
    }

    void IFieldListener.SetFireCount(bool _isAdded)
    {
        Saved.SetFireCount(_isAdded);
        Screens.ShowBoosters();
    }

    void IFieldListener.Gifted(ShootBubbleType booster) =>
        Screens.Show_GetBombORFire(booster == ShootBubbleType.BOMB ? "You've got a bomb!" : "You've got a fire bubble!", booster);

    void IFieldListener.StreakChanged() => Screens.ShowBoosters();

    void IFieldListener.Blasted(BubbleCell bomb)
    {
        Sound.Play_BubblePopAudio(ShootBubbleType.BOMB);
        Particles.PlayBlast(bomb.Position);
        play.Grid.Shake(new Vector2(.07f), .35f, shakesPerSecond: 14);
        Vibrate();
    }

    void IFieldListener.Popped(BubbleCell cell, BubbleLook look)
    {
        // The first pop is step 0 and has no delay; step 4 waits 4 × .03 = .12 seconds. From step
        // 9 on the delay stays at .27, and from step 10 on the pop is silent.
        int step = chain++;

        // A fire ball sets its own pace, and a blast has its own sound.
        float delay = State.shootBubbleType == ShootBubbleType.FIRE ? 0 : Math.Min(step, LongestChain) * PopGap;
        Particles.PlayPop(look, cell.Position, delay);
        if (State.shootBubbleType != ShootBubbleType.BOMB && step <= LongestChain)
            After(delay, () => Sound.Play_BubblePopAudio(ShootBubbleType.NORMAL, step));
    }

    void IFieldListener.Changed(BubbleCell cell, BubbleLook before)
    {
        play.Grid.Swell(cell);
        if (cell.Bubble.bubbleType is BubbleType.NORMAL or BubbleType.CHAINED)
            Particles.PlayShedding(before.Type, cell.Position);
    }

    void IFieldListener.Wobbled(BubbleCell cell) => play.Grid.Wobble(cell, awayFrom: shotEnd);

    void IFieldListener.Reacted(BubbleType kind) => Sound.PlaySpecialBubbleAudio(kind);

    void IFieldListener.Scored(int points)
    {
        // Cleared even for zero points, so the next pop starts again at step 0.
        chain = 0;
        if (points > 0)
            Particles.PlayPoints(points, shotEnd);
    }
}

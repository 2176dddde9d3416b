/*
 * Times how long the number of outstanding beads stands still, and rings them when that takes too
 * long. OnLateFrame keeps the timer, Shown turns it into an opacity, and Draw marks the beads of
 * the first holder that can still be picked.
 */
using Tavo.Kit;

namespace BeadSort;

/// <summary>Rings the last few strays once the player has looked for a while: a heap, a wall or the head can hide them wholly.</summary>
sealed class StrayRings(LevelManager levels) : Node
{
    const int FewStrays = 5;
    /// <summary>
    /// At 3.15 seconds, for example, Shown is .15 / .3 = .5.
    /// </summary>
    const float SearchSeconds = 3, AppearSeconds = .3f, Radius = 32;

    int missing;
    float searched;

    /// <summary>From 0 to 1.</summary>
    public float Shown => Math.Clamp((searched - SearchSeconds) / AppearSeconds, 0, 1);

    protected override void OnLateFrame()
    {
        int now = levels.totalBeadCount - levels.currentBeadCount;
        // A changed count, more than five strays or an inactive head sets the timer back to 0, so
        // the rings vanish at once instead of fading.
        bool isSearching = now == missing && now <= FewStrays && levels.BeadSucker.Active;
        (missing, searched) = (now, isSearching ? searched + Clock.Delta : 0);
    }

    protected override void Draw(Painter painter)
    {
        if (Shown == 0 || levels.currentBeadHolders is not [var holder, ..])
            return;

        painter.Fade(Shown);
        // The ring closes in from twice its radius, 64, to 32, and the overshoot of the easing
        // makes it a little tighter on the way.
        float radius = Radius * (2 - Ease.OutBack.At(Shown));
        foreach (var bead in holder.parentList)
        {
            if (bead is not { Node.Active: true, isPickable: true, IsHeld: false })
                continue;

            var (middle, ramp) = (levels.view.PointOf(bead.Body.Position), BeadArt.PlateOf(bead.type));
            painter.Ring(middle, radius, ramp.Deep, 11);
            painter.Ring(middle, radius, Colour.White, 6);
            painter.Circle(middle - new Vector2(0, radius), 18, ramp.Deep);
            painter.Circle(middle - new Vector2(0, radius), 15, ramp.Base);
            painter.Mark(bead.type, middle - new Vector2(0, radius), 18, Colour.White);
        }
    }
}

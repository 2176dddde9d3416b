namespace Tavo.Platform;

/// <summary>Plays all tweens, oldest first, so that of two on one property the later wins the frame.</summary>
public static partial class Tweens
{
    /// <summary>Ends a chain of completions that takes no time; the rest follows in the next frame.</summary>
    const int MostStartedInOneFrame = 4096;

    static readonly List<Tween> all = [];
    static float leftOver;

    /// <summary>An empty sequence that ends with <paramref name="target"/>.</summary>
    public static Sequence Sequence(this SceneObject target) => new(target);

    /// <summary>Stops all tweens of a target where they are, or finishes them with their completions.</summary>
    public static void KillTweens(this SceneObject target, bool complete = false) => End(tween => tween.Target == target, complete);

    /// <summary>The same for a node, its components and all below it.</summary>
    public static void KillTweensBelow(this Node top, bool complete = false) =>
        End(tween => tween.Target.Holder.IsWithin(top), complete);

    public static bool IsTweening(this SceneObject target)
    {
        foreach (var tween in all)
            if (tween.Target == target && tween.IsPlaying && !tween.IsNested)
                return true;
        return false;
    }

    internal static void Add(Tween tween)
    {
        tween.HeadStart = leftOver;
        all.Add(tween);
    }

    /// <summary>Runs a completion; the tweens it makes get the time that was left of the frame.</summary>
    internal static void CarryInto(Action? completion, float seconds)
    {
        float outer = leftOver;
        leftOver = seconds;
        Log.Contain(completion);
        leftOver = outer;
    }

    internal static void Advance(bool physics)
    {
        int older = all.Count;
        for (int index = 0; index < all.Count && index < older + MostStartedInOneFrame; index++)
        {
            var tween = all[index];
            // A sequence that has lost its target may be shaking other nodes.
            if (!tween.Target.IsAlive)
                tween.Kill();
            if (tween.IsNested || tween.UsesPhysicsTime != physics)
                continue;
            float frame = physics ? Clock.PhysicsStep : tween.UsesRealTime ? Clock.RealDelta : Clock.Delta;
            tween.Advance(index < older ? frame : MathF.Min(frame, tween.HeadStart));
        }
        all.RemoveAll(tween => tween.IsNested || tween.HasEnded);
    }

    internal static void Reset() => all.Clear();

    static void End(Predicate<Tween> chosen, bool complete)
    {
        foreach (var tween in all.FindAll(tween => tween.IsAlive && !tween.IsNested && chosen(tween)))
        {
            if (complete)
                tween.Complete();
            tween.Kill();
        }
    }
}

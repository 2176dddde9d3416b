namespace Tavo.Platform;

/// <summary>The small motions that mean the same everywhere. Pop, pulse and refusal move the picture, not the pose.</summary>
public static class Motions
{
    /// <summary>Swells once and settles: something has landed or changed.</summary>
    public static Tween Pop(this Node node, float growth = .08f) => node.PunchScale(growth, .22f);

    /// <summary>Breathes until the tween is killed: this is the next thing to touch.</summary>
    public static Tween Pulse(this Node node) => node.PunchScale(.04f, 1.2f).SetLoops(Tween.Forever);

    /// <summary>Shakes its head.</summary>
    public static Tween Refuse(this Node node) => node.Punch(new Vector2(6, 0), .24f, swings: 6);

    /// <summary>Activates the node and lets it grow from nothing to its natural size, with an overshoot.</summary>
    public static Tween PopIn(this Node node, float seconds = .26f)
    {
        node.Scale = Vector2.Zero;
        node.Active = true;
        return node.ScaleTo(1, seconds).SetEase(Ease.OutBack);
    }

    /// <summary>Counts through the whole numbers between two values; <paramref name="show"/> hears each change.</summary>
    public static Tween CountUp(this SceneObject target, long from, long to, Action<long> show, float seconds = .6f)
    {
        long shown = from;
        show(from);
        return target.Animate(seconds, share =>
        {
            long reached = from + (long)Math.Round((to - from) * (double)share);
            if (reached != shown)
                show(shown = reached);
        }).SetEase(Ease.OutCubic);
    }

    /// <summary>Counts in a label, with thin gaps between the thousands.</summary>
    public static Tween CountUp(this Label label, long from, long to, float seconds = .6f) =>
        label.CountUp(from, to, number => label.Text = Numbers.Grouped(number), seconds);
}

/*
 * Plays short keyframe animations on a candy's picture by setting its scale, opacity and position.
 * Play picks a list of poses and restarts the elapsed time; OnFrame finds the current step in the
 * list and blends between the poses at its two ends. When the list runs out, a hint starts over
 * and the others fall back to idle, which is an empty list. The glint runs apart from this, on the
 * common clock.
 */
using Tavo.Kit;

namespace CandyMatch;

/// <summary>A candy's picture. Its bounce, press and pulse ride on the glide of the node that holds it.</summary>
sealed class CandyMatchAnimator : Picture
{
    const float HintSpeed = 1.25f, GlintEvery = 2, GlintSeconds = .45f;

    static readonly Pose Rest = new(Seconds: 0);
    static readonly Pose[] Bounce = [new(.05f, Lift: .06f), new(.08f), new(.11f, Lift: -.01f), new(.14f)];
    static readonly Pose[] Press = [new(.01f), new(.05f, .92f, .92f), new(.15f)];

    /// <summary>
    /// The steps add up to 3.85, so at HintSpeed one round takes about 3.1 seconds.
    /// </summary>
    static readonly Pose[] HintPulse =
    [
        new(.01f, 1, 1, .8f), new(.08f, 1, .9f, .8f), new(.16f, .9f, 1, .8f), new(.24f, 1, .9f, .8f), new(.32f),
        new(.45f, 1, .9f, .8f), new(.53f, .9f, 1, .8f), new(1.01f, 1, .9f, .8f), new(1.05f),
    ];

    Pose[] poses = [];
    float elapsed;

    /// <summary>Where in its two seconds a shiny candy glints; none for a plain one.</summary>
    public float? GlintOffset { get; set; }

    /// <summary>
    /// Compares references, which works because Play assigns this very array.
    /// </summary>
    public bool IsHinting => poses == HintPulse;

    public void Play(AnimationType type)
    {
        elapsed = 0;
        poses = type switch
        {
            AnimationType.FALLING => Bounce,
            AnimationType.PRESSED => Press,
            AnimationType.SUGGESTED_MATCH => HintPulse,
            _ => [],
        };
        // Puts the picture back to rest at once, so that an animation cut short leaves no odd
        // scale or opacity behind.
        Show(Rest, Rest, 0);
    }

    protected override void OnFrame()
    {
        if (poses.Length == 0)
            return;

        float time = elapsed += Clock.Delta * (IsHinting ? HintSpeed : 1);
        var before = Rest;
        foreach (var pose in poses)
        {
            // Each pose's time counts from the one before, so passed steps are subtracted. In
            // Bounce at .10 seconds, .05 goes to the first step and .05 is left of the second's
            // .08: a share of .625 before easing.
            if (time < pose.Seconds)
            {
                Show(before, pose, Ease.OutQuad.At(time / pose.Seconds));
                return;
            }
            (time, before) = (time - pose.Seconds, pose);
        }
        Play(IsHinting ? AnimationType.SUGGESTED_MATCH : AnimationType.IDLE);
    }

    protected override void DrawOver(Painter painter)
    {
        // The share is below 1 for the first .45 of every 2 seconds, and the offset shifts that
        // phase from candy to candy.
        if (GlintOffset is not { } offset || (Clock.Time + offset) % GlintEvery / GlintSeconds is not (< 1 and var share))
            return;

        using (painter.At(Size * new Vector2(.26f, .24f), MathF.Sin(share * MathF.PI), degrees: 90 * share))
            painter.Draw(Pieces.Sparkle, Vector2.Zero, Size.X * .55f);
    }

    void Show(Pose from, Pose to, float share)
    {
        Scale = Vector2.Lerp(new(from.Width, from.Height), new(to.Width, to.Height), share);
        Opacity = float.Lerp(from.Opacity, to.Opacity, share);
        Position = new(0, float.Lerp(from.Lift, to.Lift, share) * Size.Y);
    }

    /// <param name="Seconds">From the pose before.</param>
    /// <param name="Lift">In cells.</param>
    readonly record struct Pose(float Seconds, float Width = 1, float Height = 1, float Opacity = 1, float Lift = 0);
}

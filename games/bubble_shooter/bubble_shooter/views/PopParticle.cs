/*
 * Plays one bubble's pop: a delay, a quick swell, then a burst of petals while the bubble shrinks
 * and fades. Instances are reused, so Play resets what the last run changed.
 */
namespace BubbleShooter;

/// <summary>A popping bubble: it waits for its turn in the chain, swells, and is gone in petals of its colour.</summary>
sealed class PopParticle : Node
{
    const float SwellSeconds = .06f, GoneSeconds = .12f, Swollen = 1.15f;

    readonly BubbleView bubble = new() { Size = new(BubbleArt.Size * Screen.UnitsPerWorld), Active = false };

    readonly ParticleEmitter petals = new(Petals.Petal)
    {
        Seconds = (.4f, .65f),
        Speed = (260, 480),
        ParticleSize = (14, 24),
        Spin = (-420, 420),
        Gravity = new(0, -620),
        Drag = 4,
        EndScale = .6f,
    };

    public PopParticle() => Children = [bubble, petals];

    /// <summary>
    /// The bubble is active from the moment Play is called, so one still waiting out its delay is
    /// not handed out again. The petals outlast it, hence the second test.
    /// </summary>
    public bool IsPlaying => bubble.Active || petals.Count > 0;

    public void Play(BubbleLook look, Vector2 position, float delay, int petalCount)
    {
        (bubble.Look, bubble.Scale, bubble.Opacity, bubble.Active) = (look, Vector2.One, 1, true);
        Position = position;
        // With a delay of .3 s it swells until .36 s, bursts, and is gone at .48 s.
        bubble.ScaleTo(Swollen, SwellSeconds).SetDelay(delay).OnComplete(() =>
        {
            petals.Burst(petalCount);
            bubble.FadeTo(0, GoneSeconds);
            bubble.ScaleTo(.3f, GoneSeconds).SetEase(Ease.InQuad).OnComplete(() => bubble.Active = false);
        });
    }

    public void ChangeColor(Ramp ramp) => petals.Colours = [ramp.Glow, ramp.Light, ramp.Base];
}

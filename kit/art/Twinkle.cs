namespace Tavo.Kit;

/// <summary>A white spark that swells and fades for ever, out of step with those of another size or height.</summary>
public sealed class Twinkle : Picture
{
    const float Seconds = 2.4f;

    public Twinkle(float size) : base(Pieces.Sparkle) => Size = new(size);

    protected override void OnFrame()
    {
        float wave = MathF.Sin(Clock.Time * MathF.Tau / Seconds + Size.X + Position.Y);
        Scale = new(.85f + .15f * wave);
        Opacity = .75f + .25f * wave;
    }
}

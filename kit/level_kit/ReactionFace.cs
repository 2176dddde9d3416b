namespace Tavo.Kit;

/// <summary>The face at the end of a level. It rocks, and its ball has the given radius.</summary>
public sealed class ReactionFace : SpriteAnimation
{
    /// <summary>Its states.</summary>
    public const string Cry = "1", Laugh = "3", Cool = "4";

    const float BallShare = .8f, RockDegrees = 6, RockSeconds = 1.2f;

    public ReactionFace(float radius, string state) : base([], Emotions.FramesPerSecond)
    {
        Size = new(2 * radius / BallShare);
        Play(state);
    }

    public string State { get; private set; } = Cry;

    public void Play(string state) => Play((State = state) switch
    {
        Laugh => Emotions.Laugh,
        Cool => Emotions.Wink,
        _ => Emotions.Cry,
    });

    /// <summary>Has the pictures of its state made before it shows.</summary>
    public void Warm() => Sprite.Warm(Frames, Size);

    protected override void OnFrame()
    {
        base.OnFrame();
        Rotation = RockDegrees * MathF.Sin(Clock.Time * MathF.Tau / RockSeconds);
    }
}

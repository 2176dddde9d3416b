namespace Tavo.Kit;

/// <summary>The warm light that breathes behind the face on the paper of a lost game.</summary>
public sealed class FaceGlow : Glow
{
    public FaceGlow(float radius) : base(radius, Colour.Hex(0xFFE9B0)) => Core = .5f;

    protected override void OnStarted() => this.FadeTo(.4f, 1.2f).Sway();
}

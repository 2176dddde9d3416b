namespace Ludo;

/// <summary>The petals of a homecoming. It lies on the board and counts from its middle.</summary>
sealed class LudoEffects : SingletonNode<LudoEffects>
{
    readonly Confetti WinAnimation = new() { Active = false };

    public LudoEffects()
    {
        FillsParent = true;
        Add(WinAnimation);
    }

    public static LudoEffects? instance => Instance;

    public void PlayGutiReachParticle(Vector2 position, Ramp ramp)
    {
        Petals.Burst(this, position, count: 12, ramp, scale: 1.3f);
        Petals.Burst(this, position, count: 7);
    }

    public void PlayWinAnimation() => WinAnimation.Active = true;
}

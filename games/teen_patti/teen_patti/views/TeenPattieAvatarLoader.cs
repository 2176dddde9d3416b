using Tavo.Kit;
using VELTO_KIT;

namespace TeenPattie;

/// <summary>Round a seat's face: the ring that reddens as the turn runs out, the side show's glow and the winner's light.</summary>
public sealed class TeenPattieAvatarLoader : AvatarLoader
{
    const float TickingSeconds = 5;

    static readonly Colour red = new(1, 0, 0);

    /// <summary>The seat gives it, since it hangs round the picture.</summary>
    public WinnerHalo WinParticle = null!;

    public TeenPattieAvatarLoader(float radius) : base(radius) => loader.ColourAt = Reddened;

    /// <summary>A ring that something hangs on ticks through its last seconds.</summary>
    public override void StartLoad(Action? endCallback = null)
    {
        CancelCalls();
        base.StartLoad(endCallback);
        if (endCallback != null)
            Every(1, () => Sounds.ClockTick.Play(), firstAfter: TurnSeconds - TickingSeconds);
    }

    public override void StopLoad()
    {
        CancelCalls();
        base.StopLoad();
    }

    public void SideShowGlow(bool state) => ShowGlow(state);

    public void WinParticleState(bool state)
    {
        ShowGlow(state);
        WinParticle.IsShown = state;
    }

    /// <summary>At full brightness, since the plain blend of green and red is a dull brown.</summary>
    static Colour Reddened(float left)
    {
        var blend = Colour.Lerp(red, TurnRing.Plenty, left);
        var peak = MathF.Max(blend.R, blend.G);
        return new(blend.R / peak, blend.G / peak, blend.B / peak);
    }
}

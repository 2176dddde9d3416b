using Tavo.Kit;

namespace TeenPattie;

/// <summary>Round a seat's face: the ring that reddens as the turn runs out, the side show's glow and the winner's light.</summary>
public sealed class TeenPattieAvatarLoader : AvatarLoader
{
    const float TickingSeconds = 5, StarsPerSecond = 22;

    static readonly Colour red = new(1, 0, 0);

    /// <summary>The seat hangs it behind its picture.</summary>
    public readonly ParticleEmitter WinParticle = new(Signs.GoldStar) { Speed = (130, 210), ParticleSize = (16, 28), Spin = (-200, 200) };

    readonly Wreath wreath;

    public TeenPattieAvatarLoader(float radius) : base(radius)
    {
        loader.ColourAt = Reddened;
        wreath = Add(new Wreath(radius - 3, flowers: 24) { Active = false });
        wreath.Index = Dealer!.Index;
    }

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
        wreath.Active = state;
        WinParticle.Rate = state ? StarsPerSecond : 0;
    }

    /// <summary>At full brightness, since the plain blend of green and red is a dull brown.</summary>
    static Colour Reddened(float left)
    {
        var blend = Colour.Lerp(red, TurnRing.Plenty, left);
        var peak = MathF.Max(blend.R, blend.G);
        return new(blend.R / peak, blend.G / peak, blend.B / peak);
    }
}

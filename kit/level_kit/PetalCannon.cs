namespace Tavo.Kit;

/// <summary>Shoots marigold petals up from the side of the screen when it is switched on.</summary>
public sealed class PetalCannon : ParticleEmitter
{
    /// <param name="aim">Degrees anticlockwise from the right.</param>
    public PetalCannon(float aim) : base(Petals.Petal)
    {
        Active = false;
        Direction = (aim - 16, aim + 16);
        (Speed, Seconds, ParticleSize, Spin) = ((700, 1900), (1.2f, 2), (18, 30), (-400, 400));
        (Gravity, Drag) = (new(0, -700), 2.2f);
        Colours = [Ramp.Orange.Base, Ramp.Orange.Light, Ramp.Gold.Light, Ramp.Pink.Light];
    }

    protected override void OnEnabled() => Burst(44);
}

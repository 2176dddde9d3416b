/*
 * Makes the short-lived particle effects of the game. Each public method returns a fresh node that
 * Lasting has wrapped with a timer to destroy itself, so a spawner has nothing to clean up. The
 * particles come from Puffs, which releases its burst when the node starts rather than when it is
 * made.
 */
using Tavo.Kit;

namespace ParkMaster;

/// <summary>The templates of the effects.</summary>
static class Effects
{
    /// <summary>
    /// Names the coin's emitter within CoinTaken, so that it can be found by name among the
    /// effect's parts.
    /// </summary>
    public const string RisingCoin = "Coin3dFX";

    /// <summary>
    /// Filled white because Shock gives the chips their colours.
    /// </summary>
    static readonly Sprite Chip = Sprite.Drawn(new Vector2(32, 24), painter =>
        painter.Fill(Shape.Rectangle(new Rect(2, 2, 28, 20), 5), Colour.White, Ramp.Slate.Shade, 4));

    public static Node Arrival() => Lasting(1.2f,
        new Puffs(Pieces.Sparkle, 12)
        {
            Size = new(70, 90), Position = new(0, 40), Speed = (120, 300), Drag = 3, ParticleSize = (22, 44), EndScale = .3f,
        });

    /// <summary>Both cars of a crash spawn one, so each has half of the smoke and the chips.</summary>
    public static Node Shock() =>
        Lasting(1.2f,
            new Puffs(Bang.Puff, 6)
            {
                Size = new(50, 20), Position = new(0, 60), Direction = (60, 120), Speed = (130, 300), Drag = 1.5f,
                Seconds = (.6f, .8f), ParticleSize = (30, 58), EndScale = 1.3f,
            },
            new Puffs(Chip, 6)
            {
                Speed = (300, 520), Gravity = new(0, -700), Spin = (-500, 500), Seconds = (.5f, .7f), ParticleSize = (14, 20),
                Colours = [Ramp.Red.Base, Ramp.Blue.Base, Ramp.Gold.Base],
            },
            new Bang { Position = new(0, 20) });

    /// <summary>
    /// Ranges with equal ends leave nothing to chance: the single coin goes straight up at 420 and
    /// lives half a second.
    /// </summary>
    public static Node CoinTaken() => Lasting(.8f,
        new Puffs(Pieces.Sparkle, 6) { Speed = (80, 200), Drag = 3, Seconds = (.3f, .5f), ParticleSize = (14, 26), Colours = [Ramp.Gold.Glow] },
        new Puffs(Signs.Coin, 1)
        {
            Name = RisingCoin, Direction = (90, 90), Speed = (420, 420), Drag = 4, Seconds = (.5f, .5f), ParticleSize = (46, 46),
        });

    public static Node RoadPetal() => Lasting(.5f, new Puffs(Petals.Petal, 1) { Direction = (-30, 30), Speed = (40, 90), Seconds = (.3f, .4f) });

    /// <summary>
    /// The time must outlast the longest particle, or it vanishes in mid-air: the coin's .5 seconds
    /// fit within .8.
    /// </summary>
    static Node Lasting(float seconds, params Node[] parts) =>
        new("Effect") { Children = parts, Components = [new DestroyMe { killDuration = seconds }] };

    /// <summary>Waits with its one burst until the spawner has placed and tinted it.</summary>
    sealed class Puffs(Sprite sprite, int count) : ParticleEmitter(sprite)
    {
        protected override void OnStarted() => Burst(count);
    }
}

using Tavo.Kit;
using Outline = Tavo.Platform.Shape;

namespace BubbleShooter;

/// <summary>The effects of the playfield, at places in world units. Those of popping bubbles come from a pool that only grows.</summary>
sealed class ParticleController(Node particleHolder) : Singleton<ParticleController>
{
    const int particleCount = 20;
    const float BlastSize = 330, BlastSeconds = .35f;

    static readonly Sprite Blast = Sprite.Drawn(new Vector2(100), painter =>
    {
        painter.Fill(Outline.Flower(50, 50, 48), Brush.Radial(Colour.White, Ramp.Gold.Light, Ramp.Orange.Base.WithAlpha(.7f)));
        painter.Stroke(Outline.Flower(50, 50, 48), Colour.White, 2);
    }, bleed: 3);

    readonly List<PopParticle> popParticles = [];

    readonly ParticleEmitter dropParticles = new(Pieces.Sparkle)
    {
        Size = new(120, 20),
        Speed = (30, 150),
        ParticleSize = (14, 30),
        Gravity = new(0, -500),
        Colours = [Colour.White, Ramp.Gold.Glow],
    };

    public void PlayPop(BubbleLook look, Vector2 position, float delay)
    {
        GetParticleToPlay(look.Color).Play(look, position * Screen.UnitsPerWorld, delay, petalCount: 5);
        if (look.Type is BubbleType.ICE or BubbleType.SLIME)
            After(delay, () => PlayShedding(look.Type, position));
    }

    public void PlayWinPop(BubbleLook look, Vector2 position) =>
        GetGameWinPopParticleToPlay(look.Color).Play(look, position * Screen.UnitsPerWorld, delay: 0, petalCount: 14);

    public void PlayDrop(Vector2 position) => GetDropParticleToPlay().Burst(12, at: position * Screen.UnitsPerWorld);

    /// <summary>Chains fall in two halves and ice in six shards; slime and water slide off.</summary>
    public void PlayShedding(BubbleType kind, Vector2 position)
    {
        int pieces = kind switch { BubbleType.ICE => 6, BubbleType.CHAINED or BubbleType.DOUBLE_CHAINED => 2, _ => 1 };
        if (BubbleArt.CoverOf(kind) is { } cover)
            particleHolder.Add(new Shedding(cover, pieces) { Position = position * Screen.UnitsPerWorld });
    }

    public void PlayBlast(Vector2 position)
    {
        var flash = particleHolder.Add(new Picture(Blast)
        {
            Size = new(BlastSize),
            Position = position * Screen.UnitsPerWorld,
            Components = [new AutoDestroy(BlastSeconds)],
        });
        flash.Animate(BlastSeconds, share => (flash.Scale, flash.Opacity) = (new(.2f + .8f * share), MathF.Min(1, 4 - 4 * share)));
        Petals.Burst(particleHolder, flash.Position, count: 16, scale: 1.8f);
    }

    /// <summary>A shot's points rise from where it ended, or as near to that as they stay clear of the bar and a gift.</summary>
    public void PlayPoints(int points, Vector2 position) => particleHolder.Add(new RisingPoints(points, Ramp.Red, points < 400 ? 36 : 50)
    {
        Position = Vector2.Clamp(position * Screen.UnitsPerWorld, new(-260, 0), new(260, 400)),
    });

    protected override void OnStarted()
    {
        Sprite.Warm([Blast], new(BlastSize));
        particleHolder.Add(dropParticles);
        while (popParticles.Count < particleCount)
            AddPop();
    }

    ParticleEmitter GetDropParticleToPlay() => dropParticles;

    /// <summary>Nothing else pops during the celebration, so the same pool serves.</summary>
    PopParticle GetGameWinPopParticleToPlay(BubbleColor bubbleColor) => GetParticleToPlay(bubbleColor);

    PopParticle GetParticleToPlay(BubbleColor bubbleColor)
    {
        var pop = popParticles.Find(particle => !particle.IsPlaying) ?? AddPop();
        pop.ChangeColor(BubbleArt.RampOf(bubbleColor));
        return pop;
    }

    PopParticle AddPop()
    {
        popParticles.Add(particleHolder.Add(new PopParticle()));
        popParticles[^1].SendToBack();
        return popParticles[^1];
    }
}

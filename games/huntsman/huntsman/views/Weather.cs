/*
 * Makes rain from two particle emitters that run independently, so a ring is not tied to any one
 * streak, and makes clouds that move themselves a little each frame.
 */
namespace Huntsman2D;

/// <summary>Streaks over the whole screen, and the rings where they land.</summary>
sealed class Rain : Node
{
    /// <summary>
    /// The line leans 12 across for 60 down, about 11 degrees from upright. That matches the
    /// streaks' Direction of 259, which is 11 short of 270, so change the two together.
    /// </summary>
    static readonly Sprite Streak = Sprite.Drawn(new(64), painter => painter.Line(38, 2, 26, 62, Colour.White, 2.6f));
    static readonly Sprite Ripple = Sprite.Drawn(new(48), painter => painter.Ring(24, 24, 21, Colour.White, 3));

    public Rain()
    {
        FillsParent = true;
        Children =
        [
            new ParticleEmitter(Ripple)
            {
                FillsParent = true,
                Rate = 22,
                Speed = (0, 0),
                Seconds = (.4f, .6f),
                ParticleSize = (7, 11),
                EndScale = 4,
                FadeShare = 1,
                Colours = [Ramp.Pane.Light.WithAlpha(.7f)],
            },
            new ParticleEmitter(Streak)
            {
                Size = new(860, 1400),
                Position = new(40, 120),
                Rate = 200,
                Speed = (1000, 1300),
                Direction = (259, 259),
                Seconds = (.2f, .35f),
                ParticleSize = (36, 64),
                Colours = [Ramp.Pane.Light.WithAlpha(.55f)],
            },
        ];
    }
}

/// <summary>A wisp that drifts across the yard again and again.</summary>
sealed class Cloud : Picture
{
    readonly float reach, speed = Chance.Range(.2f, .4f);

    public Cloud(float y, float reach) : base(Art.Cloud)
    {
        this.reach = reach;
        (Size, Position, Opacity) = (Art.Cloud.Size * 1.3f / Art.Unit, new(Chance.Range(-reach, reach), y), .34f);
    }

    /// <summary>
    /// Past the right end it jumps to the left one. With a reach of 8, the 16 units between take 40
    /// to 80 seconds at speeds of .4 to .2.
    /// </summary>
    protected override void OnFrame() => Position = Position with { X = Position.X > reach ? -reach : Position.X + speed * Clock.Delta };
}

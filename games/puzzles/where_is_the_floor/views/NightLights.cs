/*
 * Keeps the scene's light on the ball and paints the glows around it. OnLateFrame swings the flag,
 * moves view.Lamp with the ball, and shrinks a falling ball until it goes out. Draw projects world
 * points through view and paints the finish's beam, the halo and the fireflies, which gather
 * around view.Lamp and not around the ball itself. Sparkle stands apart: each call starts one
 * burst.
 */
using Tavo.Kit;

namespace Where_is_the_floor;

/// <summary>The light that the ball carries, and all that glows over the scene: its halo, fireflies, the finish's beam.</summary>
sealed class NightLights(SolidView view, Node3 ball, floor_Piller finish, Breeze breeze) : Node
{
    const int Fireflies = 34;
    const float LampAbove = 1.1f, LowestLamp = -.9f, Reach = 13.5f, SwarmSide = 9, BeamHeight = 2.6f, FlagSwing = 9, FlagSeconds = 2.6f;

    /// <summary>A ball that has fallen so deep has shrunk to nothing.</summary>
    const float LostBelow = -9, ShrinksOver = 5;

    static readonly Colour Night = Colour.Hex(0x041127), Warm = Colour.Hex(0xFFC45A), Beacon = Colour.Hex(0xC8FF9A);

    static readonly Sprite Halo = Sprite.Drawn(new Vector2(200), painter => painter.Circle(100, 100, 100,
        Brush.Radial((.21f, Warm.WithAlpha(0)), (.23f, Warm.WithAlpha(.28f)), (.45f, Warm.WithAlpha(.12f)), (1, Warm.WithAlpha(0)))));

    static readonly Sprite Beam = Sprite.Drawn(new Vector2(128, 160), painter =>
        painter.Fill(Shape.Parse("M0 0H128L108 160H20Z"), Brush.Vertical((0, Beacon.WithAlpha(0)), (.9f, Beacon.WithAlpha(.36f)), (1, Beacon.WithAlpha(0)))));

    static readonly Sprite Spark = Sprite.Drawn(new Vector2(40), painter => painter.Fill(Shape.Star(20, 20, 20, 4, .3f), Colour.White));

    readonly ParticleBatch swarm = new(Sprite.Drawn(0, new Vector2(16), static (painter, _) => painter.Circle(8, 8, 8, Colour.White)));

    public static Drawing Sky() => new((painter, box) => painter.Fill(box, Brush
        .Radial((0, Colour.Hex(0x0F5570)), (.55f, Colour.Hex(0x082E4C)), (1, Night)).Over(Rect.Around(new(360, 520), new(1400)))), "Sky")
    {
        FillsParent = true, Cached = true, Bleed = 0,
    };

    /// <summary>Where a diamond was taken.</summary>
    public void Sparkle(Vector3 at)
    {
        var sparks = Add(new ParticleEmitter(Spark)
        {
            Speed = (160, 420), Seconds = (.4f, .75f), ParticleSize = (16, 34), Spin = (-200, 200), Drag = 4, EndScale = .2f,
            Colours = [Colour.White, Ramp.Blue.Glow, Ramp.Blue.Light], DestroysWhenDone = true,
        });
        sparks.AddComponent(new StandsOver(view.Camera, (Node3)ball.Parent!, at));
        sparks.Burst(16);
        ball.PunchScale(.18f, .25f);
    }

    protected override void OnLateFrame()
    {
        finish.Flag?.Rotation = Maths3.Euler(0, FlagSwing * MathF.Sin(breeze.Time * MathF.Tau / FlagSeconds), 0);

        var at = ball.Position;
        // Equals the ball's height held between 0 and its radius, so a ball at ground level or
        // below gives 0.
        float shadow = FloorArt.BallRadius * Math.Clamp(at.Y / FloorArt.BallRadius, 0, 1);
        // The lamp sinks with the ball only to LowestLamp: from a ball height of -2 downwards it
        // stays at -.9, while X and Z still follow.
        view.Lamp = view.Lamp with { Position = at with { Y = Math.Max(at.Y + LampAbove, LowestLamp) }, Reach = Reach, Shadow = shadow };
        // Shrinking runs from a height of -4 to -9: at -6.5 the scale is 2.5 / 5 = .5. The floor
        // of .05 keeps it from reaching zero or turning negative.
        if (at.Y < LostBelow + ShrinksOver)
            (ball.Scale, ball.Active) = (new(Math.Max(.05f, (at.Y - LostBelow) / ShrinksOver)), at.Y > LostBelow);
    }

    protected override void Draw(Painter painter)
    {
        var camera = view.Camera;
        if (camera.DepthOf(finish.Position) > 3)
        {
            // It leans as upright things do at the side of the picture.
            var foot = view.PointOf(finish.Position);
            var down = foot - view.PointOf(finish.Position + Vector3.UnitY);
            var size = new Vector2(1.5f, BeamHeight) * camera.ScaleAt(finish.Position);
            using var leaning = painter.At(foot);
            // The foot is the origin here, so the skew moves the top and leaves the foot in place.
            // Math.Max keeps the divisor positive and limits the lean when the upright is seen
            // almost end on.
            painter.Transform(Matrix3x2.CreateSkew(MathF.Atan2(down.X, Math.Max(down.Y, size.X / 2)), 0));
            painter.Draw(Beam, Rect.Around(new(0, size.Y * -.45f), size));
        }
        using (painter.Save())
        {
            painter.Fade(Math.Clamp(1 + ball.Position.Y / 3, 0, 1));
            // At five ball diameters, the ball fills .2 of the halo's radius, just inside the .21
            // where the glow begins.
            painter.Draw(Halo, view.PointOf(ball.Position), 5 * camera.ScaleAt(ball.Position) * FloorArt.BallRadius * 2);
        }
        DrawFireflies(painter);
    }

    /// <summary>They drift through a square that repeats without end, and show only near the lamp.</summary>
    void DrawFireflies(Painter painter)
    {
        var lamp = view.Lamp.Position.OnGround();
        swarm.Clear();
        for (int i = 0; i < Fireflies; i++)
        {
            float phase = Scatter.At(i, 1) * MathF.Tau + breeze.Time * (.3f + .4f * Scatter.At(i, 2));
            var offset = new Vector2(Scatter.At(i, 3), Scatter.At(i, 4)) * SwarmSide + .4f * new Vector2(MathF.Sin(phase), MathF.Cos(phase * .7f)) - lamp;
            // Wraps each axis to within 4.5 of the lamp: 7 becomes 7 - 9 = -2.
            offset -= Vector2.Round(offset / SwarmSide) * SwarmSide;
            // The light is 0 from a distance of 4.5, half the square, so a firefly is dark when it
            // jumps to the opposite side.
            float light = Math.Clamp(1.6f * (1 - 2 * offset.Length() / SwarmSide), 0, 1) * (.6f + .3f * MathF.Sin(phase * 3));
            swarm.Add(view.PointOf((lamp + offset).AtHeight(1.4f * Scatter.At(i, 5))), 3 + 4 * Scatter.At(i, 6), 0, Colour.Hex(0xFFE9A8, light));
        }
        painter.Draw(swarm);
    }
}

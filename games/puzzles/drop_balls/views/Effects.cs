/*
 * Shows the flat effects of the level over its 3D points. Three emitters are kept as children and
 * used again for each burst, while a blast adds a Bang of its own and each lit bomb a Fuse that
 * follows it. World points pass through the camera into design space and then into the space of
 * the node that draws, so the camera given at the start must be the one that shows the level.
 */
using Tavo.Kit;

namespace DropBalls;

/// <summary>Glints, smoke and sparks, drawn flat over the points where they happen.</summary>
sealed class Effects : Node
{
    const float BlastSize = 400, BlastSeconds = 3;

    static readonly Sprite Spark = Sprite.Drawn(new Vector2(56), painter =>
    {
        painter.Glow(new(28), 28, Ramp.Gold.Glow.WithAlpha(.8f));
        painter.Fill(Tavo.Platform.Shape.Star(28, 28, 15, 7, .45f), Ramp.Gold.Light, Ramp.Orange.Shade, 2.4f);
    });

    readonly Camera3 camera;
    /// <summary>
    /// Its Time drives the flicker of each fuse, so the sparks on several bombs pulse together.
    /// </summary>
    readonly Breeze breeze = new();

    readonly ParticleEmitter glints = new(Pieces.Sparkle) { Speed = (10, 50), Seconds = (.25f, .4f), ParticleSize = (18, 30), EndScale = .3f };

    readonly ParticleEmitter shreds = new(Petals.Petal)
    {
        Speed = (260, 520), Drag = 4, Spin = (-500, 500), Seconds = (.35f, .6f), ParticleSize = (16, 28),
        Colours = [Ramp.Pink.Base, Ramp.Pink.Light, Colour.White],
    };

    readonly ParticleEmitter smoke = new(Bang.Puff)
    {
        Speed = (120, 380), Drag = 3, Gravity = new(0, 160), Seconds = (.5f, .9f), ParticleSize = (30, 64), EndScale = 1.3f,
    };

    public Effects(Camera3 camera)
    {
        this.camera = camera;
        FillsParent = true;
        Children = [smoke, shreds, glints];
        AddComponent(breeze);
    }

    /// <summary>A grey ball has taken its colour.</summary>
    public void Glint(Vector3 place) => Burst(glints, place, 1);

    /// <summary>A grey ball has fallen into the pot.</summary>
    public void Spoil(Vector3 place) => Burst(smoke, place, 1);

    public void Pop(Vector3 place)
    {
        Burst(shreds, place, 16);
        Burst(glints, place, 3);
    }

    public void Blast(Vector3 place)
    {
        Burst(smoke, place, 14);
        var bang = Add(new Bang { Size = new(BlastSize) });
        bang.DesignPosition = camera.ToDesign(place);
        // Each blast has its own node and its own timer, so blasts may overlap without cutting
        // each other short.
        After(BlastSeconds, bang.Destroy);
    }

    public void LightFuse(DB_Bomb bomb) => Add(new Fuse(camera, bomb, breeze) { FillsParent = true });

    /// <summary>The emitter stays where it is: it would take along all that it has thrown before.</summary>
    void Burst(ParticleEmitter emitter, Vector3 place, int count) => emitter.Burst(count, emitter.DesignToLocal(camera.ToDesign(place)));

    /// <summary>The spark on a bomb's fuse, and the ring that warns of its blast.</summary>
    sealed class Fuse(Camera3 camera, DB_Bomb bomb, Breeze breeze) : Node
    {
        const float RingGap = 12, RingSpin = 140, Dashes = 10;

        /// <summary>
        /// Seconds since the bomb was marked isDestroyed; it stays 0 until then, and so the ring
        /// stays hidden.
        /// </summary>
        float warming;

        protected override void OnLateFrame()
        {
            // The bomb node can live on while isDestroyed is set, and that span is when the ring
            // shows. The fuse goes once the node itself is gone.
            if (!bomb.IsAlive)
                Destroy();
            else if (bomb.isDestroyed)
                warming += Clock.Delta;
        }

        protected override void Draw(Painter painter)
        {
            float size = bomb.Scale.X;
            // The spark grows with the square of the bomb's scale and flickers by 15% either way:
            // at a scale of 1.2 it is about 81 wide on average, against 56 at 1.
            painter.Draw(Spark, PointOf(bomb.ToWorld(Models.FuseTip)), Spark.Size.X * size * size * (1 + .15f * MathF.Sin(breeze.Time * 22)));

            // The radius is the bomb's own as seen on the screen plus the gap, so the ring keeps
            // clear of a swelling bomb.
            float radius = DB_Bomb.Radius * size * camera.ScaleAt(bomb.Position) + RingGap;
            // The red fades in over the first .2 seconds, when 4 * .2 reaches the limit of .8.
            var red = Ramp.Red.Light.WithAlpha(Math.Min(.8f, 4 * warming));
            // Dashes start 36 degrees apart and span 20, which leaves gaps of 16, and the whole
            // ring turns by 140 degrees a second.
            for (int dash = 0; warming > 0 && dash < Dashes; dash++)
                painter.Arc(PointOf(bomb.Position), radius, RingSpin * warming + 360 * dash / Dashes, 200 / Dashes, red, 4);
        }

        Vector2 PointOf(Vector3 place) => PainterPoint(DesignToLocal(camera.ToDesign(place)));
    }
}

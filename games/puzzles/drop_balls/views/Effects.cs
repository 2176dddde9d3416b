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
        After(BlastSeconds, bang.Destroy);
    }

    public void LightFuse(Node3 bomb, Vector3 tip) => Add(new FuseSpark(camera, bomb, tip));

    /// <summary>The emitter stays where it is: it would take along all that it has thrown before.</summary>
    void Burst(ParticleEmitter emitter, Vector3 place, int count) => emitter.Burst(count, emitter.DesignToLocal(camera.ToDesign(place)));

    sealed class FuseSpark(Camera3 camera, Node3 bomb, Vector3 tip) : Picture(Spark)
    {
        protected override void OnLateFrame()
        {
            if (!bomb.IsAlive)
            {
                Destroy();
                return;
            }
            DesignPosition = camera.ToDesign(bomb.ToWorld(tip));
            Scale = new(bomb.Scale.X * bomb.Scale.X * (1 + .15f * MathF.Sin(Clock.Time * 22)));
        }
    }
}

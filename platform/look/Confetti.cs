/*
 * Builds two sets of emitters, one emitter per scrap shape in each, and drives them together. The
 * constructor fixes places, speeds and angles; Play sends out the shower once and gives the fall
 * its rate; Stop sets the rates to zero. Showing the node runs Play unless PlaysWhenShown is
 * false, and hiding it clears the air.
 */
namespace Tavo.Platform;

/// <summary>Petals and paper for a win: a shower from the middle of its parent, then a steady fall from the top edge.</summary>
public sealed class Confetti : Node
{
    const float Pull = 420, Air = 2;
    /// <summary>
    /// For each shape, so the four shapes make 72 scraps a Play.
    /// </summary>
    const int ShowerOfEach = 18;

    static readonly Colour[] Colours =
        [.. new[] { Ramp.Red, Ramp.Gold, Ramp.Green, Ramp.Blue, Ramp.Pink, Ramp.Purple, Ramp.Orange }.Select(ramp => ramp.Light)];

    /// <summary>
    /// White, so that the emitters' Colours can tint them.
    /// </summary>
    static readonly Sprite[] Scraps =
    [
        Scrap(painter => painter.Fill(new Rect(2, 6, 16, 8), 2, Colour.White)),
        Scrap(painter => painter.Fill(Shape.Flower(10, 10, 9.5f, 6, .24f).Without(Shape.Circle(10, 10, 2.4f)), Colour.White)),
        Scrap(painter => painter.Stroke(Shape.Parse("M2 10Q7 3 10 10T18 10"), Colour.White, 3.4f)),
        Scrap(painter => painter.Circle(10, 10, 4.5f, Colour.White)),
    ];

    readonly ParticleEmitter[] showers, falls;

    public Confetti()
    {
        FillsParent = true;
        // Angles count from the right with y up: 15 to 165 throws upwards, 200 to 340 sends scraps
        // down.
        showers = [.. Scraps.Select(scrap => Add(Emitter(scrap, Place.Centre, speed: (300, 1300), direction: (15, 165))))];
        falls = [.. Scraps.Select(scrap => Add(Emitter(scrap, Place.Top.Up(12), speed: (60, 420), direction: (200, 340))))];
    }

    /// <summary>Starts anew whenever it appears.</summary>
    public bool PlaysWhenShown { get; set; } = true;

    public void Play()
    {
        foreach (var shower in showers)
            shower.Burst(ShowerOfEach);
        foreach (var fall in falls)
        {
            // The width is read at each Play, so a later resize waits for the next one. At 1000
            // wide each of the four emitters gets a rate of 5.
            fall.Size = new(Size.X, 0);
            fall.Rate = Size.X / 200;
        }
    }

    /// <summary>What is in the air falls on, unless it is cleared.</summary>
    public void Stop(bool clear = false)
    {
        foreach (var emitter in showers.Concat(falls))
        {
            emitter.Rate = 0;
            if (clear)
                emitter.Clear();
        }
    }

    protected override void OnEnabled()
    {
        if (PlaysWhenShown)
            Play();
    }

    protected override void OnDisabled() => Stop(clear: true);

    static Sprite Scrap(Action<Painter> paint) => Sprite.Drawn(new Vector2(20), paint);

    static ParticleEmitter Emitter(Sprite scrap, Place place, (float, float) speed, (float, float) direction) => new(scrap)
    {
        Place = place,
        Speed = speed,
        Direction = direction,
        Seconds = (2.4f, 4.4f),
        ParticleSize = (14, 24),
        Spin = (-260, 260),
        Gravity = new(0, -Pull),
        Drag = Air,
        FadeShare = .25f,
        Colours = Colours,
    };
}

using static ParkMaster.Tag;

namespace ParkMaster;

/// <summary>A car's start or slot: a picture on the ground, and a volume for the pointer to find.</summary>
sealed class Marker : Node3
{
    const float PulseGrowth = .04f, PulseSeconds = 1.2f;

    /// <summary>In the flat marker's own units, as high as a car.</summary>
    const float CarHeight = 8;

    public Marker(Tag tag) : base($"{tag}")
    {
        // A start reaches up round the car that stands on it, so that a press on the roof begins a route too.
        Shape3[] shapes = tag == START
            ? [Shape3.Cylinder(LotMarks.StartRadius, 1), Shape3.Box(1.3f, CarHeight, 2.1f).Moved(0, CarHeight / 2, 0)]
            : [Shape3.Box(LotMarks.SlotWidth, 1, LotMarks.SlotLength).Moved(0, -.9f, 0)];
        Components = [new ParkMasterTag(tag), new Body3(BodyKind.Fixed, shapes) { IsVolume = true }];
    }

    /// <summary>Turns with the marker.</summary>
    public Sprite? Picture { get; set; }

    /// <summary>Lies on the picture, and never upside down.</summary>
    public Sprite? Sign { get; set; }

    /// <summary>From 0, at rest, to 1.</summary>
    public float Pulse { get; set; }

    public void Paint(Painter painter, LotView view, bool turns)
    {
        if (!Active || Picture == null)
            return;

        float heading = turns ? WorldRotation.Heading() : 0;
        float swell = Pulse * PulseGrowth * MathF.Sin(view.Breeze.Time * MathF.Tau / PulseSeconds);
        view.Lay(painter, Picture, WorldPosition, heading, 1 + swell);
        if (Sign != null)
            view.Lay(painter, Sign, WorldPosition, MathF.Abs(heading) > 100 ? heading + 180 : heading);
    }
}

namespace BubbleShooter;

/// <summary>The dots along a shot's path; every other one shrinks while its neighbours grow. World units.</summary>
sealed class AimLine : Node
{
    public const int DotCount = 80;

    const float DotSize = .125f, ShrunkShare = .69f, PulseSeconds = .5f;

    public List<Vector2> Dots { get; } = [];

    public Colour Colour { get; set; } = Colour.White;

    protected override void Draw(Painter painter)
    {
        var dot = Sprite.Drawn(Colour, new Vector2(16), static (painter, colour) =>
        {
            painter.Circle(8, 8, 8, colour);
            painter.Circle(8, 8, 4.8f, Colour.White);
        });
        for (int index = 0; index < Dots.Count; index++)
        {
            float pulse = MathF.Abs((Clock.Time / PulseSeconds + index) % 2 - 1);
            painter.Draw(dot, PainterPoint(Dots[index]), DotSize * float.Lerp(ShrunkShare, 1, pulse));
        }
    }
}

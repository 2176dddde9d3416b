namespace BubbleShooter;

/// <summary>The dots along a shot's path; every other one shrinks while its neighbours grow. World units.</summary>
sealed class AimLine : Node
{
    public const int DotCount = 80;

    const float DotSize = .125f, ShrunkShare = .69f, PulseSeconds = .5f;

    public List<Vector2> Dots { get; } = [];

    public Colour Colour { get; set; } = Colour.White;

    /// <summary>Has a dot made for every shot that there can be.</summary>
    public static void GenerateDots() => Sprite.Warm(
        from type in Enum.GetValues<ShootBubbleType>()
        from color in Enum.GetValues<BubbleColor>()
        select Dot(HelperMethods.ShootBubbleColorToColor(color, type)));

    protected override void Draw(Painter painter)
    {
        var dot = Dot(Colour);
        for (int index = 0; index < Dots.Count; index++)
            painter.Draw(dot, PainterPoint(Dots[index]), DotSize * AnimateDot(index));
    }

    /// <summary>The share of its full size that a dot has now.</summary>
    static float AnimateDot(int index) => float.Lerp(ShrunkShare, 1, MathF.Abs((Clock.Time / PulseSeconds + index) % 2 - 1));

    static Sprite Dot(Colour colour) => Sprite.Drawn(colour, new Vector2(16), static (painter, colour) =>
    {
        painter.Circle(8, 8, 8, colour);
        painter.Circle(8, 8, 4.8f, Colour.White);
    });
}

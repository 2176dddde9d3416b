using Outline = Tavo.Platform.Shape;

namespace BubbleShooter;

/// <summary>The launcher; pressing it swaps. Its front petals are a node of their own, to be put over the shot.</summary>
sealed class Lotus : Pressable
{
    const float LeanShare = .16f;

    /// <summary>The middle of the held bubble in the pictures of the petals.</summary>
    static readonly Vector2 Heart = new(.5f, 78 / 124f);

    static readonly Sprite Arrow = Sprite.Drawn(new Vector2(30), painter =>
    {
        var chevron = Outline.Parse("M6 20L15 10L24 20");
        painter.Stroke(chevron, Ramp.Gold.Deep, 12);
        painter.Stroke(chevron, Ramp.Gold.Light, 6.6f);
    });

    readonly Picture back = new(BubbleArt.LotusBack) { Pivot = Heart };
    readonly Node m_ShootBobbleArow = new() { Active = false, Children = [new Picture(Arrow) { Position = new(0, 62) }] };

    public Lotus() : base("Launcher")
    {
        (Size, Silent) = (new(92), true);
        Children = [new Glow(70, Colour.Hex(0xFFF3C4, .6f)), back, m_ShootBobbleArow];
    }

    public Picture Front { get; } = new(BubbleArt.LotusFront) { Pivot = Heart };

    public bool ShowsArrow
    {
        set => m_ShootBobbleArow.Active = value;
    }

    /// <summary>The launcher with a bubble in it and more around it, on the middle of its lower edge.</summary>
    public static Node Emblem() => new("Emblem")
    {
        Children =
        [
            new Node
            {
                Place = Place.Centre.Up(105),
                Scale = new(1.42f),
                Children =
                [
                    new Picture(BubbleArt.LotusBack) { Pivot = Heart },
                    BubbleView.Toy(BubbleColor.PINK, 0, 0, 41),
                    new Picture(BubbleArt.LotusFront) { Pivot = Heart },
                ],
            },
            BubbleView.Toy(BubbleColor.GREEN, -170, -30, 30),
            BubbleView.Toy(BubbleColor.YELLOW, 170, -30, 30),
            BubbleView.Toy(BubbleColor.BLUE, -150, -128, 22),
            BubbleView.Toy(BubbleColor.RED, 146, -132, 24),
            BubbleView.Toy(BubbleColor.SKYBLUE, -204, -92, 14),
            BubbleView.Toy(BubbleColor.SKYBLUE, 200, -96, 14),
        ],
    };

    public void TurnTo(Vector2 way)
    {
        m_ShootBobbleArow.Rotation = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
        back.Rotation = m_ShootBobbleArow.Rotation * LeanShare;
    }

    public void Recoil()
    {
        back.Pop(.12f);
        Front.Punch(new Vector2(0, -6), .22f, swings: 1);
    }

    protected override void Draw(Painter painter) => painter.Ellipse(Size.X / 2, Size.Y / 2 + 68, 118, 18, Palette.Shadow.WithAlpha(.4f));
}

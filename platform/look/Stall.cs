namespace Tavo.Platform;

/// <summary>
/// Paper under a striped roof, whose scallops swing once whenever it appears. The roof's colour says what it is: blue
/// information, green a decision, red leaving, purple a loss. Its size counts from the top of the roof.
/// </summary>
public class Stall(string title, Ramp roof) : Paper, IWorded
{
    /// <summary>Where content may begin, below the scallops.</summary>
    public const float ContentTop = 140;

    const float Foot = 40, InnerLine = 26;
    const float BandHeight = 84, Overhang = 16, PaperTop = 30, ScallopWidth = 62, ScallopStraight = 9.1f, ScallopRound = 24.7f;
    const float SwingDegrees = 6, SwingSeconds = .7f;

    float swing;
    Tween? swinging;

    public string Title { get; set; } = title;

    public Ramp Roof { get; set; } = roof;

    /// <summary>The red button over the upper right corner, if there is one.</summary>
    public Button? CloseButton { get; private set; }

    /// <summary>Gives the stall its close button.</summary>
    public Action OnClose
    {
        init => AddCloseButton(value);
    }

    internal static Sprite Cross { get; } =
        Sprite.Drawn(new Vector2(26), painter => ControlArt.Sign(painter, ControlArt.Cross, 13, 13, 24, Colour.White));

    public Button AddCloseButton(Action close) => CloseButton = Add(new Button(Cross, Ramp.Red)
    {
        Name = "Close",
        Place = Place.TopRight.Left(6).Down(12),
        OnClick = close,
    });

    /// <summary>
    /// Takes in a page, and its height up to <paramref name="most"/>. A longer page runs down to the paper's inner line.
    /// </summary>
    /// <param name="margin">Between the page and either side.</param>
    public void Hold(ScrollView page, float margin, float most)
    {
        float height = page.HeightWithin(most - ContentTop - InnerLine);
        bool isWhole = height >= page.Content.Size.Y;
        Size = Size with { Y = ContentTop + height + (isWhole ? Foot : InnerLine) };
        page.Box = new(margin, ContentTop, Size.X - 2 * margin, height);
    }

    /// <summary>The roof alone and at rest, for a stall that is no panel. The scallops hang below <paramref name="band"/>.</summary>
    public static void PaintRoof(Painter painter, Rect band, Ramp ramp)
    {
        using var placed = painter.At(band.Min);
        using (painter.At(0, band.Height))
            PaintScallops(painter, new Rect(band.Size), ramp);
        PaintBand(painter, new Rect(band.Size), ramp);
    }

    bool IWorded.Reads(string text) => Title == text;

    protected override void OnEnabled()
    {
        swinging?.Kill();
        swinging = this.Animate(SwingSeconds, Swing).SetEase(Ease.Linear).InRealTime();

        void Swing(float share) => swing = SwingDegrees * MathF.Sin(share * MathF.Tau) * MathF.Min(1, 2 - 2 * share);
    }

    protected override void Draw(Painter painter)
    {
        var band = new Rect(-Overhang, 0, Size.X + 2 * Overhang, BandHeight);
        DrawSheet(painter, new Rect(0, PaperTop, Size.X, Size.Y - PaperTop));

        using (painter.At(band.X, band.Bottom))
        {
            // Cloth swings from its seam: a shear, not a turn.
            painter.Transform(Matrix3x2.CreateSkew(float.DegreesToRadians(swing), 0));
            painter.Kept(new Rect(0, 0, band.Width, ScallopStraight + ScallopRound), Roof, bleed: 10, PaintScallops);
        }

        painter.Kept(band, Roof, bleed: 4, PaintBand);
        var style = TextStyle.Outlined(42, Roof) with { Drop = .07f, Puff = .035f };
        painter.Text(Title, Size.X / 2, BandHeight / 2 - 1, style, maxWidth: Size.X - 110);
    }

    static void PaintScallops(Painter painter, Rect box, Ramp ramp)
    {
        int count = (int)MathF.Round(box.Width / ScallopWidth) | 1;
        float width = box.Width / count;
        var cream = Brush.Vertical(Colour.Hex(0xF5DDB4), Colour.Hex(0xFFF8E8));
        var scallop = Shape.Parse(FormattableString.Invariant(
            $"M0 -2V{ScallopStraight}a{width / 2} {ScallopRound} 0 0 0 {width} 0V-2Z"));

        for (int index = 0; index < count; index++)
            painter.Fill(scallop.Moved(index * width, 9), Surfaces.PaperContour.WithAlpha(.22f));
        for (int index = 0; index < count; index++)
        {
            var cloth = index % 2 == 0 ? Brush.Vertical(ramp.Base, ramp.Shade) : cream;
            painter.Fill(scallop.Moved(index * width, 0), cloth, ramp.Deep, 3.5f);
        }
    }

    static void PaintBand(Painter painter, Rect box, Ramp ramp)
    {
        using (painter.Save())
        {
            // Only the upper corners are round.
            painter.Clip(box.Grown(4) with { Height = box.Height + 4 });
            var tall = box with { Height = box.Height * 2 };
            painter.Fill(tall.Grown(3), 29, ramp.Deep);
            painter.Fill(tall, 26, Brush.Vertical(ramp.Light, ramp.Base).Over(box));
        }

        painter.RimLight(box, 26, ramp.Glow.WithAlpha(.85f));
        painter.Fill(new Rect(0, box.Bottom - 5, box.Width, 5), ramp.Shade);
        painter.Line(0, box.Bottom, box.Right, box.Bottom, ramp.Deep, 3.5f);
        painter.Highlight(26, 17, 16, 8);
    }
}

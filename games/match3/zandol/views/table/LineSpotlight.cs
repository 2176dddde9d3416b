namespace ZandolMatch3;

/// <summary>Lifts a scored line out of the board, above the mask, while its three frames fill.</summary>
public sealed class LineSpotlight : Node
{
    public const float LiftedWidth = 100;
    const float FillSeconds = 2, GrowSeconds = .2f;

    /// <summary>From the middle of the nearest card to the middle of a notice.</summary>
    const float Clearance = 165;

    /// <summary>A line that reaches above this leaves a rising notice no room over it.</summary>
    const float HighestUnderNotice = 140;

    readonly ZI_Board board;
    readonly Rays rays = new(430) { Colour = Colour.Hex(0xFFE27A, .3f), Count = 16, DegreesPerSecond = 16 };
    readonly Glow[] glows = [.. Enumerable.Range(0, 3).Select(_ => new Glow(170, Ramp.Gold.Light.WithAlpha(.6f)))];
    readonly Drawing band = new(PaintBand);
    readonly Node lights;

    public LineSpotlight(ZI_Board board)
    {
        this.board = board;
        LetsTouchesThrough = true;
        lights = Add(new Node("Lights") { Active = false, Children = [rays, .. glows, band] });
    }

    /// <summary>Where a notice starts that keeps clear of the line; the middle of the screen while none is lifted.</summary>
    public Vector2 NoticePlace { get; private set; }

    public void Show(Matches line, Action shown)
    {
        var cells = line.Cells.OrderBy(place => (place.row, place.column)).Select(place => board[place]).ToList();
        var cards = cells.ConvertAll(cell => cell.CardData!.CardVisual);
        var (cellLayer, cardLayer) = (cells[0].Parent!, cards[0].Parent!);
        var points = cells.ConvertAll(cell => cell.DesignPosition);
        LightUp(points);
        float top = points.Max(point => point.Y), bottom = points.Min(point => point.Y);
        NoticePlace = new(0, top < HighestUnderNotice ? top + Clearance : bottom - Clearance - BonusNotice.Rise);

        Hang(this, this, LiftedWidth / ZI_CardVisualExtended.Width);
        foreach (var cell in cells)
            cell.LoadFrame(cell == cells[^1] ? Lower : null, FillSeconds);

        void Lower()
        {
            cells.ForEach(cell => cell.ResetLoading());
            Hang(cellLayer, cardLayer, 1);
            lights.Active = false;
            NoticePlace = Vector2.Zero;
            shown();
        }

        void Hang(Node cellParent, Node cardParent, float cardScale)
        {
            cells.ForEach(cell => cell.SetParent(cellParent));
            foreach (var card in cards)
            {
                card.SetParent(cardParent);
                card.Grow(new(cardScale), GrowSeconds, ease: Ease.OutBack);
            }
        }
    }

    protected override void OnCreated() => SceneRenderer.Warm(lights);

    void LightUp(List<Vector2> points)
    {
        var way = points[^1] - points[0];
        foreach (var (glow, point) in glows.Zip(points))
            glow.Position = point;
        rays.Position = band.Position = points[1];
        (band.Size, band.Rotation) = (new(way.Length(), 46), way.Degrees());
        (lights.Active, lights.Opacity) = (true, 0);
        lights.FadeTo(1, .3f);
    }

    static void PaintBand(Painter painter, Rect box)
    {
        painter.Fill(box, Ramp.Gold.Deep);
        painter.Fill(box.Grown(-5), Ramp.Gold.Light);
    }
}

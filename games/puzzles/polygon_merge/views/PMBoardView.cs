using Tavo.Kit;

namespace PolygonMarge;

/// <summary>The frame, the cells, the cards that lie on them and the flash of a merge. All share their positions.</summary>
sealed class PMBoardView : Node
{
    public readonly Node Cards = new("Cards");

    readonly IReadOnlyList<PMCell> cells;
    readonly Drawing frame;
    readonly Node fallingPetals = new("Petals");
    readonly Picture MatchingEffect = new(PMArt.Flash) { Opacity = 0 };
    RisingPoints? gain;

    public PMBoardView(IReadOnlyList<PMCell> cells)
    {
        this.cells = cells;
        frame = new Drawing(PaintFrame) { Size = new(680, 660), Cached = true, Active = false };
        Children =
        [
            new Picture(Grounds.Rangoli) { Size = new(860), Tint = Colour.Hex(0x9FF3EE, .07f) },
            frame,
            new Node("Cells") { Children = [.. cells.Select(cell => cell.Hollow)] },
            fallingPetals,
            Cards,
            MatchingEffect,
        ];
    }

    public void Appear()
    {
        frame.PopIn();
        foreach (var cell in cells)
            cell.Hollow.Appear();
    }

    /// <summary>A new flash cuts the one before it short.</summary>
    public void RunMatchingEffect(Vector2 position, Ramp petals)
    {
        MatchingEffect.KillTweens();
        (MatchingEffect.Position, MatchingEffect.Scale, MatchingEffect.Opacity) = (position, new(.85f), 1);
        MatchingEffect.ScaleTo(1.2f, .8f);
        MatchingEffect.FadeTo(0, 1.2f);
        Petals.Burst(fallingPetals, position, count: 6, petals, scale: 1.4f);
    }

    /// <summary>Above the new card, and larger with each merge of a chain.</summary>
    public void ShowPoints(PMCell cell, int points, int chainLength)
    {
        gain?.Destroy();
        float size = 42 + 10 * Math.Min(chainLength, 4);
        gain = Add(new RisingPoints(points, Ramp.Purple, size) { Position = cell.Hollow.Position + new Vector2(0, 66) });
    }

    void PaintFrame(Painter painter, Rect area) => PMArt.PaintFrame(painter, cells.Select(cell => area.Centre + cell.Hollow.Position));
}

/*
 * Draws a pale band with moving arrows for each way not marked closed. ShowAt places the node and
 * restarts the motion, OnFrame advances it, and Draw derives the arrows' places from scroll alone.
 */
namespace BoxLine;

/// <summary>Gold arrows that run from a pressed dot along each free way. The node is two cells wide.</summary>
sealed class BLArrows : Node
{
    const int ArrowsPerWay = 3;
    const float StepsPerSecond = 1.5f;

    /// <summary>Shares of a cell.</summary>
    const float Start = .24f, Step = .22f, ArrowSize = .3f, BandWidth = .2f;

    /// <summary>
    /// Empty until ShowAt, so nothing is drawn before. Afterwards it is the caller's own array, not
    /// a copy.
    /// </summary>
    bool[] closedWays = [];
    /// <summary>
    /// Share of one step, from 0 up to 1. On wrapping, each arrow takes over where the next one
    /// stood, so no jump shows.
    /// </summary>
    float scroll;

    /// <param name="closed">By direction.</param>
    public void ShowAt(Vector2 position, bool[] closed) => (Position, closedWays, scroll) = (position, closed, 0);

    protected override void OnFrame() => scroll = (scroll + StepsPerSecond * Clock.Delta) % 1;

    protected override void Draw(Painter painter)
    {
        float cell = Size.X / 2;
        for (int way = 0; way < closedWays.Length; way++)
        {
            if (closedWays[way])
                continue;

            // Directions are numbered in quarter turns from Up, so one drawing that points up
            // serves all four.
            using var turned = painter.At(Area.Centre, degrees: 90 * way);
            painter.Line(0, 0, 0, -cell, Colour.White.WithAlpha(.6f), cell * BandWidth);
            for (int arrow = 0; arrow < ArrowsPerWay; arrow++)
                DrawArrow(painter, arrow + scroll, cell);
        }
    }

    static void DrawArrow(Painter painter, float steps, float cell)
    {
        using var faded = painter.Save();
        // Fades in over the first third of a step and out over the last, hiding where arrows
        // appear and vanish: at .2 steps the strength is .6.
        painter.Fade(MathF.Min(1, 3 * MathF.Min(steps, ArrowsPerWay - steps)));
        painter.Draw(BLArt.Arrow, new Vector2(0, -cell * (Start + Step * steps)), cell * ArrowSize);
    }
}

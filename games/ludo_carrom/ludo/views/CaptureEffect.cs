/*
 * Shows one capture at a time on a node that is inactive in between. The constructor warms the
 * star and a ghost for each colour, so that Play only has to place, reset and start them. Play
 * starts all tweens together, and the longest, the ghost's fade, ends in Stop, which switches the
 * node off again.
 */
using Tavo.Kit;

namespace Ludo;

/// <summary>A burst where a pawn was captured, and its winged ghost that rises from there.</summary>
sealed class CaptureEffect : Node
{
    const float BurstSeconds = .2f, RiseSeconds = 1, RiseHeight = 90;

    static readonly Sprite star = Sprite.Drawn(new Vector2(108), painter =>
        painter.Fill(Shape.Star(54, 54, 52, 9, .62f), Brush.Vertical(Ramp.Gold.Glow, Ramp.Gold.Base), Ramp.Gold.Deep, 4));

    readonly Picture burst = new(star), ghost = new() { Size = new(100) };

    public CaptureEffect()
    {
        Active = false;
        Children = [burst, ghost];
        Sprite.Warm([star]);
        Sprite.Warm(Enum.GetValues<PlayerColour>().Select(GhostOf), ghost.Size);
    }

    public void Play(Vector2 position, PlayerColour colour)
    {
        // Clears what is left of an earlier capture first, so that its tweens don't work on the
        // values set below.
        Stop();
        (Position, Active) = (position, true);
        (burst.Scale, burst.Opacity) = (new(.3f), 1);
        (ghost.Position, ghost.Opacity) = (new(0, 10), 1);
        ghost.Sprite = GhostOf(colour);
        burst.ScaleTo(1, BurstSeconds).SetEase(Ease.OutBack);
        // Starts at .16 s, while the star still grows, and ends at .26 s, just after it reaches
        // full size.
        burst.FadeTo(0, BurstSeconds / 2).SetDelay(BurstSeconds * .8f);
        ghost.PopIn();
        ghost.MoveBy(new(0, RiseHeight), RiseSeconds);
        ghost.FadeTo(0, RiseSeconds).SetEase(Ease.InCubic).OnComplete(Stop);
    }

    public void Stop()
    {
        this.KillTweensBelow();
        Active = false;
    }

    static Sprite GhostOf(PlayerColour colour) => Sprite.Drawn(Pieces.RampOf(colour), new Vector2(144), PaintGhost);

    /// <summary>
    /// The origin moves to x = 72, the middle of the 144 wide sprite, so scaling x by -1 mirrors
    /// the wing. The body comes after the wings and covers their roots.
    /// </summary>
    static void PaintGhost(Painter painter, Ramp ramp)
    {
        var wing = Shape.Parse("M22 -6C40 -34 66 -30 68 -22C66 -12 58 -10 56 -8C56 4 36 10 22 8Z");
        var body = Shape.Parse("M-28 -12A28 28 0 0 1 28 -12V34Q20 48 12 35Q2 50 -6 35Q-18 50 -28 34Z");
        var halo = Shape.Ellipse(new Rect(-20, -63, 40, 14));
        painter.Translate(72, 80);
        painter.Fill(wing, Colour.White, ramp.Deep, 5);
        painter.Fill(wing.Transformed(Matrix3x2.CreateScale(-1, 1)), Colour.White, ramp.Deep, 5);
        painter.Fill(body, Brush.Vertical(Colour.White, ramp.Glow), ramp.Deep, 6);
        painter.Ellipse(-10, -12, 4, 6, ramp.Deep);
        painter.Ellipse(10, -12, 4, 6, ramp.Deep);
        painter.Ellipse(0, 6, 5, 6.5f, ramp.Deep);
        painter.Stroke(halo, Ramp.Gold.Deep, 10);
        painter.Stroke(halo, Ramp.Gold.Light, 5);
    }
}

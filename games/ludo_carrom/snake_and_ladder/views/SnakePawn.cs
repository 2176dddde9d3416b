/*
 * Moves a pawn along the waypoints it is given and reports when it is there. Climb hops from rung
 * to rung in a passing glow; Slide follows the path at constant speed while the pawn swells from 1
 * to 1.4 at a tenth of the way, then shrinks to .5.
 */
using TavoUI;

namespace SnakeLudo;

/// <summary>A pawn's ways up a ladder and down a snake.</summary>
sealed class SnakePawn(BoardPawn view)
{
    const float RungSeconds = .15f, GlowSeconds = .2f;

    // In world units.
    const float RungHop = .2f, SlideSpeed = 1.8f;

    public BoardPawn View => view;

    public static Glow NewGlow() => new(66, Colour.Hex(0xFFE36A)) { Core = .35f, Position = new(0, 12) };

    public void Climb(IReadOnlyList<Vector2> rungs, Action arrived)
    {
        var glow = view.Add(NewGlow());
        glow.Opacity = 0;
        glow.SendToBack();
        glow.FadeTo(1, GlowSeconds);
        HopTo(0);

        // Each landing starts the next hop. Past the last rung, or at once for an empty list,
        // arrived is called while the glow still fades.
        void HopTo(int rung)
        {
            if (rung < rungs.Count)
            {
                view.Swell(1.2f, upSeconds: .02f, downSeconds: .02f, holdSeconds: .06f);
                view.Hop(rungs[rung], RungHop / 2 * Screen.UnitsPerWorld, RungSeconds, () => HopTo(rung + 1));
                return;
            }

            glow.FadeTo(0, GlowSeconds).OnComplete(glow.Destroy);
            arrived();
        }
    }

    /// <summary>It dwindles on the way down.</summary>
    public void Slide(IReadOnlyList<Vector2> waypoints, Action arrived) =>
        view.FollowPath(waypoints, SlideSpeed * Screen.UnitsPerWorld, smooth: true)
            .BySpeed()
            .SetEase(Ease.Linear)
            .OnUpdate(share => view.Scale = new(MathF.Min(1 + 4 * share, 1.5f - share)))
            .OnComplete(arrived);
}

/*
 * Shows the chosen point with a ring whose tween loops until Hide kills it. Show calls Hide first,
 * so the former bead loses its mark before chosen is overwritten; a point without a bead still
 * gets the ring.
 */
namespace ThreeBeads;

/// <summary>Shows which bead is chosen: it rises, and a ring keeps spreading from it.</summary>
public sealed class TBBlink : Picture
{
    const float FirstScale = .5f, LastScale = 1.2f;

    public float BlinkDuration = .8f;

    TBBead? chosen;

    public TBBlink() : base(TBArt.Ring) => Active = false;

    public void Show(Point point)
    {
        Hide();
        chosen = point.AssignedBead;
        chosen?.IsChosen = true;
        Position = point.Position;
        Scale = new(FirstScale);
        Active = true;
        this.Animate(BlinkDuration, share =>
        {
            Scale = new(float.Lerp(FirstScale, LastScale, Ease.OutCubic.At(share)));
            // Falls slowly at first: .75 at half time and 0 at the end, so the ring is invisible
            // when the loop jumps back to its first scale.
            Opacity = 1 - share * share;
        }).SetEase(Ease.Linear).SetLoops(Tween.Forever);
    }

    public void Hide()
    {
        this.KillTweens();
        chosen?.IsChosen = false;
        chosen = null;
        Active = false;
    }
}

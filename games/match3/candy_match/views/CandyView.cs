/*
 * Lets a candy's picture trail behind the candy's cell, which changes in jumps. Entered places and
 * activates the view, Animated passes animations on to the Animator, and Teleported queues portal
 * entries. Each late frame glides place towards the oldest queued entry, or towards the candy's
 * cell if none is left, and Show turns place into a position on the board.
 */
namespace CandyMatch;

/// <summary>Shows one candy of the pool: it glides after the cell that the candy has.</summary>
sealed class CandyView : Node
{
    const float GlideShare = .3f, SnapCells = .1f, LandingSeconds = .2f;
    const int OffsetCandyPosition = 1;

    readonly Candy candy;
    readonly BoardView board;

    /// <summary>The entries that the candy has already passed and its picture has yet to reach.</summary>
    readonly Queue<Tile> portals = [];

    /// <summary>In cells.</summary>
    Vector2 place;

    public CandyView(Candy candy, BoardView board)
    {
        (this.candy, this.board, Active) = (candy, board, false);
        Animator = Add(new CandyMatchAnimator { Size = new(board.Cell * CandyArt.SweetShare) });
        candy.Entered += Enter;
        candy.Animated += Animate;
        candy.Teleported += portals.Enqueue;
    }

    public CandyMatchAnimator Animator { get; }

    protected override void OnLateFrame()
    {
        // Rows grow upwards, so half a row less is the lower edge of the entry's cell, where the
        // candy sinks in.
        var target = portals.TryPeek(out var entry) ? new Vector2(entry.column, entry.row - .5f) : new(candy.column, candy.row);
        place = new(Glide(place.X, target.X), Glide(place.Y, target.Y));
        // Close enough to the entry, the picture jumps to the upper edge of the exit's cell; the
        // next frame aims at the next entry or at the candy's own cell.
        if (entry != null && Vector2.Distance(place, target) < .5f)
        {
            portals.Dequeue();
            place = new(entry.PortalColumn, entry.PortalRow + .5f);
        }
        Show();
    }

    protected override void Draw(Painter painter)
    {
        if (!Animator.IsHinting)
            return;

        painter.Fade(.8f + .2f * MathF.Sin(Clock.Time * 5));
        painter.Stroke(Rect.Around(default, new(board.Cell - 5)), board.Cell * .16f, Ramp.Gold.Light, 5);
    }

    /// <summary>
    /// Each call covers 30% of the way that is left. From 0 to 1, seven calls leave about .08, and
    /// the eighth snaps to the target.
    /// </summary>
    static float Glide(float at, float target) => MathF.Abs(target - at) > SnapCells ? float.Lerp(at, target, GlideShare) : target;

    void Enter()
    {
        // The candy is reused, so entries left from its last use would pull the picture to an old
        // portal.
        portals.Clear();
        (place, Active) = (new(candy.column, candy.row + OffsetCandyPosition), true);
        Show();
    }

    void Animate(AnimationType type)
    {
        // The delay gives the glide time to bring the picture to its cell before the bounce
        // starts.
        if (type == AnimationType.FALLING)
            After(LandingSeconds, () => Animator.Play(type));
        else
            Animator.Play(type);
        if (type == AnimationType.KILL)
            Active = false;
    }

    void Show()
    {
        Animator.Sprite = CandyArt.GetSprite(candy.m_Type, candy.m_Color);
        Animator.GlintOffset = candy.m_Type is CandyType.WRAPPED or CandyType.COLOR_BOMB ? candy.column * .13f : null;
        Position = board.PositionOf(place) + board.Ripple.SwayAt(place);

        // A new candy comes into sight on its way over the rim.
        Opacity = Math.Clamp(board.Rows - place.Y, 0, 1);
    }
}

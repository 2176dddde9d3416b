/*
 * A reusable bubble that leaves the field by falling, tumbling or flying to a point. Show readies
 * it, then one of the movement methods is called; each ends by making it inactive, which returns
 * it to the pool.
 */
namespace BubbleShooter;

/// <summary>A pooled bubble on its way out of the game. It is free again when it is inactive. World units.</summary>
sealed class LooseBubble : BubbleView
{
    const float Gravity = 19.62f, HopSeconds = .1f, SwallowSeconds = .5f, TumbleSeconds = 3, FlySeconds = .4f;

    /// <summary>
    /// Null unless it is in free fall, so OnFrame leaves tweened movement alone.
    /// </summary>
    Vector2? velocity;
    bool isBomb;

    public LooseBubble() => (Size, Active) = (new(BubbleArt.Size), false);

    static float Bottom => CameraAdjust.Design.BottomTrigger;

    /// <summary>
    /// Clears what the last use left behind, including the bomb picture, so DoItBomb has to come
    /// after it.
    /// </summary>
    public LooseBubble Show(BubbleLook look, Vector2 position)
    {
        (Look, Position, Scale, isBomb, velocity) = (look, position, Vector2.One, false, null);
        Active = true;
        return this;
    }

    public void DoItBomb() => isBomb = true;

    public void Fall() => Hop(.1f).OnComplete(() => velocity = Vector2.Zero);

    public void Tumble() => Hop(.2f).OnComplete(() => this.MoveYTo(Bottom - 5, TumbleSeconds).SetEase(Ease.OutBounce).OnComplete(Free));

    /// <summary>
    /// Shrinking and flying take the same time, so it vanishes just as it arrives.
    /// </summary>
    public void MoveBubbleToBlackHole(Vector2 position, Action arrived)
    {
        this.ScaleTo(0, SwallowSeconds).SetEase(Ease.Linear);
        FlyTo(position, arrived, SwallowSeconds);
    }

    /// <summary>
    /// Free runs before the callback, so the bubble can already be reused inside it.
    /// </summary>
    public void FlyTo(Vector2 position, Action arrived, float seconds = FlySeconds) =>
        this.MoveTo(position, seconds).SetEase(Ease.Linear).OnComplete(Free + arrived);

    protected override void OnFrame()
    {
        if (velocity is not { } before)
            return;

        velocity = before - new Vector2(0, Gravity * Clock.Delta);
        Position += velocity.Value * Clock.Delta;
        Active = Position.Y > Bottom;
    }

    protected override void Draw(Painter painter)
    {
        if (isBomb)
            painter.Draw(BubbleArt.Bomb, Area);
        else
            base.Draw(painter);
    }

    Tween Hop(float height) => this.MoveBy(new(Chance.Range(-BubbleField.XGap, BubbleField.XGap), height), HopSeconds);

    void Free() => Active = false;
}

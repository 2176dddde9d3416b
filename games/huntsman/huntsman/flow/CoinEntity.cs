/*
 * Moves one pooled coin through its life: Scatter resets it and throws it out, GetCollected later
 * sets a flag, and OnFrame then draws it to the player until it is within Reach, reports it and
 * shrinks it away.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

sealed class CoinEntity : Node
{
    const float Pull = 12, Reach = .3f, ShrinkSeconds = .1f, SpinsPerSecond = 1.1f;

    readonly Trail tr = new() { Width = .13f, Seconds = .1f, Colour = Ramp.Gold.Light.WithAlpha(.7f) };
    readonly Picture face = Art.InWorld(Art.Coin);
    bool getCollected;
    float thrownAt;

    public CoinEntity()
    {
        Active = false;
        Children = [tr, face];
    }

    public void Scatter(Vector2 startPos, Vector2 targetPos, float duration)
    {
        // A reused coin may still carry an old shrink, whose end would switch it off, or an old
        // delayed call, which would pull it in early.
        this.KillTweens();
        CancelCalls();
        tr.Clear();
        (getCollected, Position, Scale, Active, thrownAt) = (false, startPos, Vector2.One, true, Clock.Time);
        this.MoveTo(targetPos, duration);
    }

    public void GetCollected(float delay) => After(delay, () => getCollected = true);

    protected override void OnFrame()
    {
        face.Scale = new(.8f + .2f * float.CosPi((Clock.Time - thrownAt) * 4 * SpinsPerSecond), 1);
        if (!getCollected || Game.isPlayerDead || Game.player is not { } player)
            return;
        Position = Vector2.Lerp(Position, player.Position, MathF.Min(1, Pull * Clock.Delta));
        if (Vector2.Distance(Position, player.Position) >= Reach)
            return;

        Coins.OnCoinCollected();
        // Cleared before the shrink, so that the next frames do not report the same coin again.
        getCollected = false;
        this.ScaleTo(0, ShrinkSeconds).OnComplete(() => Active = false);
    }
}

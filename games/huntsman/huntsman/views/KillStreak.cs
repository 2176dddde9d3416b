/*
 * Shows one floating kill message, reusing the same node for every streak. ShowKillStreak sets
 * text, style and place, then runs a sequence of 1.85 s: grow, hold, rise, flatten. At rest the
 * node stays in place with a scale of zero, which hides it.
 */
namespace Huntsman2D;

/// <summary>"+2 kills!" over the place where a guard fell.</summary>
sealed class KillStreak : Node
{
    string killCountText = "";
    TextStyle style;

    public KillStreak() => Scale = Vector2.Zero;

    public void ShowKillStreak(int killCount, Vector2 pos)
    {
        // One kill is white at size 38, two are gold at 42, three or more red at 46; five still
        // use 46.
        var colour = killCount switch { 1 => Colour.White, 2 => Ramp.Gold.Light, _ => Colour.Hex(0xFF5A4A) };
        style = TextStyle.Outlined(34 + 4 * Math.Min(killCount, 3), Art.Line) with { Colour = colour };
        killCountText = $"+{killCount} {(killCount == 1 ? "kill" : "kills")}!";

        // A streak may come while the last message is still running, whose remaining steps would
        // otherwise flatten the new one.
        this.KillTweens();
        (Scale, Position) = (Vector2.Zero, pos + new Vector2(0, .25f));
        this.Sequence()
            .Append(this.ScaleTo(1, .5f).SetEase(Ease.OutBack))
            .AppendPause(1)
            .Append(this.MoveBy(Vector2.UnitY, .25f))
            .Append(this.ScaleYTo(0, .1f));
    }

    protected override void Draw(Painter painter)
    {
        painter.Upright(this);
        // Above the head of the player, who dashes onto the spot.
        painter.Text(killCountText, 0, -52, style);
    }
}

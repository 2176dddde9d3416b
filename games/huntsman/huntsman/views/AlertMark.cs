/*
 * Shows a sign in a coloured disc that stays upright while the guard turns. It is hidden until
 * Show and again after Hide.
 */
namespace Huntsman2D;

/// <summary>The "?" or "!" beside a guard's head.</summary>
sealed class AlertMark : Node
{
    const float Radius = 20;

    static readonly Vector2 Beside = new(28, -68);

    string sign = "";
    Colour colour = Ramp.Orange.Base;

    public AlertMark() => Active = false;

    public void Show(string text, Ramp ramp, float punch)
    {
        // Ends the tweens of an earlier sign, which would otherwise go on changing scale and
        // colour against the new ones.
        this.KillTweens();
        (sign, Active) = (text, true);
        this.PunchScale(punch, .15f).SetDelay(.1f);
        // Blends from whatever colour was last shown, not from a fixed start.
        this.TweenValue(() => colour, mixed => colour = mixed, ramp.Base, 1).SetEase(Ease.OutExpo);
    }

    public void Hide()
    {
        this.KillTweens();
        Active = false;
    }

    protected override void Draw(Painter painter)
    {
        painter.Upright(this);
        painter.Circle(Beside + new Vector2(0, 4), Radius + 2, Art.Shadow);
        painter.Circle(Beside, Radius + 2, Colour.White);
        painter.Circle(Beside, Radius - 1.5f, colour);
        painter.Text(sign, Beside, TextStyle.Plain(26, FontWeight.ExtraBold) with { DropColour = Ramp.Orange.Deep });
    }
}

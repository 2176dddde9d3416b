/*
 * Shows a bead as a ball with its shadow, glow and flower, and animates its lift, slide and
 * landing. The bead is a child of the point it stands on, so its own position is measured from
 * that point's middle. Glow and flower also hold state: their Active flags are what IsHighlighted
 * and IsChosen report.
 */
using Tavo.Kit;

namespace ThreeBeads;

public sealed partial class TBBead : Node
{
    /// <summary>
    /// At 9 lifts a second a full lift takes about 0.11 seconds, and the ball grows from 108 to
    /// about 122.5.
    /// </summary>
    const float LiftsPerSecond = 9, HoverLift = .4f, LiftGrowth = 59f / 52 - 1, LiftHeight = 4;
    const float Squash = .08f, SquashSeconds = .2f;

    readonly Picture Glow = new(BeadMarks.MayMove) { Size = BeadMarks.MayMove.Size * TBArt.MarkScale, Active = false };
    readonly Picture flower = new(TBArt.Flower) { Active = false };
    readonly Picture ball = new() { Size = new(TBArt.BeadSize) };
    readonly Node body;
    float lift;

    public TBBead(Point point, TBPlayerType playerType) : base("Bead")
    {
        PlayerType = playerType;
        // Must precede StandOn, which first clears the bead from the point assigned before.
        AssignedPoint = point;
        StandOn(point);

        ball.Sprite = TBArt.Bead(playerType);
        var shadow = new Picture(BeadMarks.Shadow) { Size = BeadMarks.Shadow.Size * TBArt.MarkScale, Position = new(4, -25) };
        body = new Node("Body") { Children = [ball] };
        Children = [Glow, flower, shadow, body];
        point.Add(this);
    }

    /// <summary>
    /// Input and Point.Invites go by this, so the glow decides which beads can be picked up.
    /// </summary>
    public bool IsHighlighted => Glow.Active;

    /// <summary>Lifted on its gold flower.</summary>
    public bool IsChosen
    {
        get => flower.Active;
        set
        {
            if (value && !flower.Active)
                flower.PopIn(.18f);
            flower.Active = value;
        }
    }

    public void SetGlowColor(Colour color) => Glow.Tint = color;

    public void Highlight(bool on)
    {
        if (on && !Glow.Active)
            Glow.PopIn();
        Glow.Active = on;
    }

    public Tween MoveTo(Point target, float seconds)
    {
        // The rules see the bead on its target before the slide begins. With the target as parent,
        // sliding to zero ends on its middle.
        StandOn(target);
        target.BringToFront();
        SetParent(target);
        After(seconds, Land);
        return this.MoveTo(Vector2.Zero, seconds).SetEase(Ease.InOutQuad);
    }

    protected override void OnFrame()
    {
        float wanted = IsChosen ? 1 : AssignedPoint is { IsHovered: true, Invites: true } ? HoverLift : 0;
        lift = lift.Towards(wanted, LiftsPerSecond * Clock.Delta);
        ball.Scale = new(1 + LiftGrowth * lift);
        ball.Position = new(0, LiftHeight * lift);
    }

    void Land() => body.Animate(SquashSeconds, share =>
    {
        // Half a sine wave: at a share of 0.5 the scale is 1.08 by 0.92, and it returns to 1 at
        // the end.
        float squash = Squash * MathF.Sin(share * MathF.PI);
        body.Scale = new(1 + squash, 1 - squash);
    });
}

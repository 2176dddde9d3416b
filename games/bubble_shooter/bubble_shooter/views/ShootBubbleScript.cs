/*
 * Shows one shot from its wait to the end of its flight. SetBubbleColor gives it a colour and a
 * kind, Travel moves it between resting places, and StartMoving hands it a ShotFlight. From then
 * on OnFrame advances that flight in fixed steps and draws the bubble between the flight's points.
 * When a step returns a state other than Flying, the node destroys itself, after a drop if it is
 * Falling, and passes the flight and that state to StartMoving's callback.
 */
namespace BubbleShooter;

/// <summary>A shot: waiting, in the launcher, or in flight. World units.</summary>
sealed class ShootBubbleScript : BubbleView
{
    public const float LoadedSize = .73f, WaitingSize = .43f;

    const float StepSeconds = .01f, FallSpeed = 15, ShrinkSeconds = .08f, BlinkSeconds = .85f;

    static readonly Sprite BombRed = Sprite.Drawn(new Vector2(100), painter => painter.Glow(new(50), 50, Ramp.Red.Light, core: .5f));

    readonly Trail shootbubbleTrail = new() { Seconds = .14f, Width = .34f, Emitting = false };

    // In design units, as particles are everywhere else.
    readonly ParticleEmitter _fireParticle = new()
    {
        Scale = new(1 / Screen.UnitsPerWorld),
        Size = new(36),
        Seconds = (.25f, .5f),
        Speed = (60, 170),
        Direction = (60, 120),
        ParticleSize = (10, 22),
        EndScale = .2f,
        Colours = [Ramp.Gold.Light, Ramp.Orange.Base, Ramp.Red.Light],
        LeavesBehind = true,
    };

    ShootBubbleType type;
    ShotFlight? flight;
    Action<ShotFlight, FlightState>? ended;
    /// <summary>
    /// Frame time not yet spent, counted in steps. While the shot flies, less than 1 is left after
    /// each frame, so the rest doubles as the blend between two points.
    /// </summary>
    float owedSteps;

    public ShootBubbleScript() => Children = [shootbubbleTrail, _fireParticle];

    public void SetBubbleColor(BubbleColor bubbleColor, ShootBubbleType kind)
    {
        // Compared before the assignment below, so a change of colour alone does not pop.
        if (kind != type)
            this.Pop(.25f);
        (Look, type) = (new(BubbleType.NORMAL, bubbleColor), kind);
        shootbubbleTrail.Colour = HelperMethods.ShootBubbleColorToColor(bubbleColor, kind).WithAlpha(.55f);
        _fireParticle.Rate = kind == ShootBubbleType.FIRE ? 40 : 0;
    }

    /// <summary>Between the launcher and the swap button, growing or shrinking on the way.</summary>
    public Tween Travel(Vector2 to, float size, float seconds, float jump = 0)
    {
        this.ResizeTo(new(size), seconds);
        return this.JumpTo(to, jump, seconds).SetEase(jump == 0 ? Ease.Linear : Ease.InOutSine);
    }

    /// <summary>The shot is destroyed when its flight ends.</summary>
    public void StartMoving(ShotFlight way, Action<ShotFlight, FlightState> then)
    {
        (flight, ended) = (way, then);
        shootbubbleTrail.Emitting = true;
        // Multiplies the rate that SetBubbleColor set: 40 becomes 200 for a fire shot, and 0 stays
        // 0 for the rest.
        _fireParticle.Rate *= 5;
        this.ResizeTo(new(type == ShootBubbleType.FIRE ? LoadedSize : BubbleArt.Size), ShrinkSeconds);
    }

    protected override void OnFrame()
    {
        if (flight is not { } way)
            return;

        var state = FlightState.Flying;
        // Fixed steps keep the path independent of the frame rate. A frame of .016 s owes 1.6
        // steps: one is taken, and the bubble is drawn .6 of the way to NextPoint.
        for (owedSteps += Clock.Delta / StepSeconds; owedSteps >= 1 && state == FlightState.Flying; owedSteps--)
            state = way.OnKeepMoving();
        Position = state == FlightState.Flying ? Vector2.Lerp(way.Position, way.NextPoint, owedSteps) : way.Position;
        if (state == FlightState.Flying)
            return;

        // Cleared before the ending plays, so later frames return at the top and a fall in
        // progress is not started again.
        flight = null;
        if (state == FlightState.Falling)
            this.MoveYTo(CameraAdjust.Design.BottomTrigger, FallSpeed).BySpeed().SetEase(Ease.Linear).OnComplete(End);
        else
            End();

        void End()
        {
            Destroy();
            ended?.Invoke(way, state);
        }
    }

    protected override void Draw(Painter painter)
    {
        if (type == ShootBubbleType.NORMAL)
        {
            base.Draw(painter);
            return;
        }

        using (painter.Save())
        {
            // A triangle wave: full at 0 s, gone at .85 s, full again at 1.7 s.
            painter.Fade(MathF.Abs(Clock.Time / BlinkSeconds % 2 - 1));
            painter.Draw(BombRed, Size / 2, Size.X * 1.6f);
        }
        painter.Draw(type == ShootBubbleType.BOMB ? BubbleArt.Bomb : BubbleArt.FireSprite, Area);
    }
}

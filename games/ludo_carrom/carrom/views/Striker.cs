using Tavo.Kit;

namespace CARROM;

/// <summary>The striker in a player's hand: placed by the meter, pulled back like a slingshot and let go.</summary>
public sealed partial class Striker : Node
{
    const float GlideSeconds = .22f;

    public float m_BoundaryLeft = -Measures.HalfBaseline;
    public float MaxVol = .6f;

    /// <summary>While it is set, the board says in every frame whether the spot is free.</summary>
    public bool shouldCheckPositionValidity;

    readonly Picture m_StrikerDragArea = new(CarromArt.DragRing) { Active = false };
    readonly DirectionBar m_StrikerDirectionBar = new() { Active = false, Width = directionBarDefaultWidth };
    readonly Picture m_StrikeGlow = new(CarromArt.Glow);
    readonly Picture m_StrikerBodyImage = new(CarromArt.StrikerOnBoard) { Size = new(Measures.StrikerWidth) };
    readonly Picture m_InvalidStrikerPosHint = new(CarromArt.NoRoom) { Active = false };
    readonly Ticker mStrikeDelayTicker = new();
    bool isStrikerMoving;

    public Striker()
    {
        Size = new(Measures.StrikerWidth);
        Position = new(0, -Measures.BaselineY);
        Children = [m_StrikerDragArea, m_StrikeGlow, m_StrikerDirectionBar, m_StrikerBodyImage, m_InvalidStrikerPosHint];
    }

    /// <summary>The force has been applied.</summary>
    public static event Action? OnStrike;

    /// <summary>The match's striker, once there is a match.</summary>
    public Puck Body { get; set; } = new(Measures.StrikerWidth / 2, Measures.StrikerMass);

    public bool mIsPot => Body.mIsPot;

    /// <summary>Its place on the baseline, from 0 at the left to 1 at the right.</summary>
    public float Percentage => (Body.At.X - m_BoundaryLeft) / (-2 * m_BoundaryLeft);

    public static void ForgetListeners() => OnStrike = null;

    public float GetVelocityMagnitude() => Body.GetVelocityMagnitude();

    public Vector2 GetStrikerSize() => m_StrikerBodyImage.Size;

    public Vector2 GetPosByPercentage(float p) => new(float.Lerp(m_BoundaryLeft, -m_BoundaryLeft, p), Body.At.Y);

    public void MoveViaSlider(float slidePercentage) => Body.PutAt(GetPosByPercentage(slidePercentage));

    public void EnablePhysics() => Body.EnablePhysics();

    public void Halt()
    {
        mCurrentMoveTween?.Kill();
        Body.DisablePhysics();
        isStrikerMoving = false;
    }

    /// <summary>The striker can be taken at its new spot at once, while its picture still glides there.</summary>
    public void ReturnToBaseline()
    {
        this.KillTweens();
        m_StrikerBodyImage.Position = Position - Body.At;
        m_StrikerBodyImage.MoveTo(Vector2.Zero, GlideSeconds).SetEase(Ease.OutCubic);
        (Position, Scale, Opacity) = (Body.At, Vector2.One, 1);
    }

    public void Fall(Vector2 hole)
    {
        this.Sink(hole);
        this.PunchRotation(2, 1, swings: 1);
    }

    public void Strike(Vector2 direction, float forceAmount, float delay)
    {
        if (delay > 0)
            mStrikeDelayTicker.RunAfter(delay, () => StrikeImmediate(direction, forceAmount));
        else
            StrikeImmediate(direction, forceAmount);
    }

    public void StrikeImmediate(Vector2 direction, float forceAmount)
    {
        shouldCheckPositionValidity = false;
        m_StrikerDragArea.Active = m_StrikerDirectionBar.Active = m_StrikeGlow.Active = m_InvalidStrikerPosHint.Active = false;
        m_StrikerBodyImage.KillTweens(complete: true);
        Body.Flick(direction, forceAmount);
        OnStrike?.Invoke();
    }

    public void SoundHit(AudioType sound) => AudioManager.Play(sound, Math.Clamp(Body.WorldSpeed / 35, .2f, MaxVol));

    protected override void OnCreated()
    {
        BoardManager.OnTurnChange += OnTurnChange;
        float longest = m_MaxBarScaleAllowed * directionBarDefaultWidth;
        SceneRenderer.WarmSamples(this, [.. ArrowColors.Select(ramp => new DirectionBar { Ramp = ramp, Width = longest })]);
    }

    protected override void OnPhysicsStep()
    {
        if (isStrikerMoving || Body.WorldSpeed <= CarromMatch.MIN_HALT_VELOCITY)
            return;

        isStrikerMoving = true;
        AudioManager.Play(AudioType.STRIKER_MOVING, MaxVol);
    }

    protected override void OnFrame()
    {
        mStrikeDelayTicker.Advance();
        ShowHover();

        // A striker that time has stopped makes no noise.
        AudioManager.instance?.StrikerMovingSoundVolume(Clock.Delta > 0 ? MathF.Min(Body.WorldSpeed / 7, MaxVol) : 0);
    }

    protected override void OnLateFrame()
    {
        if (!mIsPot)
            Position = Body.Drawn;
    }
}

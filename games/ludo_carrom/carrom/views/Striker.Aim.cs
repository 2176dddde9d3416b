/*
 * Turns a drag on the striker into a shot. OnBeginDrag and OnDrag measure the pull with PullTo and
 * show it through ShowPull; OnEndDrag clears the signs and hands direction and force to Strike.
 * The lock decides whether a drag counts, and OnTurnChange and ValidateStrikerPosition set it by
 * player and by spot. A cancelled pull stays cancelled through shouldDiscard until a new drag
 * begins, even if the striker is unlocked meanwhile.
 */
using Tavo.Kit;

namespace CARROM;

// The pull. It counts in world units, and its square decides the force.
public sealed partial class Striker
{
    const float directionBarDefaultWidth = 76;
    const float ShortestPullSquared = .1f, LeastForce = 50, LeastRingScale = .65f, LeastBarScale = .1f, RingTurnDegrees = 10;

    /// <summary>A little way round the striker still takes hold of it.</summary>
    const float GripRadius = 48;

    const float HoverScale = 1.12f, GrowthPerSecond = 1.2f;

    /// <summary>
    /// ShowPull picks from the first three, so there must be at least that many.
    /// </summary>
    public Ramp[] ArrowColors = [Ramp.Green, Ramp.Gold, Ramp.Red];
    /// <summary>
    /// The touch limit is a squared length: 4 means that full force is reached at a pull of 2 world
    /// units.
    /// </summary>
    public float m_MaxScaleAllowed = 2, m_MaxTouchMagnitudeAllowed = 4, m_MaxBarScaleAllowed = 3;
    public int m_MaxForceAllowed = 800;

    bool isComputers, isHovered, shouldDiscard;

    /// <summary>A person has begun a pull (true), or it is over.</summary>
    public event Action<bool>? Pulled;

    public bool mIsLocked { get; private set; } = true;

    public float mDirectionBarWidth
    {
        get => m_StrikerDirectionBar.Width;
        // Zero and negative widths are ignored and the last one stays.
        set => m_StrikerDirectionBar.Width = value > 0 ? value : m_StrikerDirectionBar.Width;
    }

    protected override Gestures TakenGestures => Gestures.Press | Gestures.Drag;

    protected override PointerCursor Cursor => mIsLocked ? PointerCursor.Arrow : PointerCursor.Hand;

    bool didDragBegin
    {
        get;
        set
        {
            if (field != value)
                Pulled?.Invoke(field = value);
        }
    }

    /// <summary>How far back to pull for a force, in canvas units.</summary>
    public float PullFor(float force) =>
        MathF.Sqrt((force - LeastForce) / (m_MaxForceAllowed - LeastForce) * m_MaxTouchMagnitudeAllowed) * Measures.WorldUnit;

    public void OnTurnChange(CarromPlayer player)
    {
        mIsLocked = isComputers = player.mIsAI;
        m_StrikeGlow.Active = !isComputers;
        PutPullAway();
    }

    /// <summary>
    /// Also drops a pull in progress, so that its release cannot strike.
    /// </summary>
    public void Lock() => mIsLocked = shouldDiscard = true;

    public void ValidateStrikerPosition(bool isValid)
    {
        // The computer only tries spots out: it shows no glow until it pulls.
        m_InvalidStrikerPosHint.Active = !isValid;
        m_StrikeGlow.Active = isValid && !isComputers;
        // Reads isComputers, so OnTurnChange has to come first. A good spot unlocks the striker
        // for a person only.
        mIsLocked = !isValid || isComputers;
        if (!isValid)
            CancelStriking();
    }

    public void CancelStriking()
    {
        PutPullAway();
        (shouldDiscard, didDragBegin) = (true, false);
    }

    protected override bool IsHitAt(Vector2 point) => point.Length() <= GripRadius;

    protected override void OnPointerEnter(PointerEvent pointer) => isHovered = true;

    protected override void OnPointerExit(PointerEvent pointer) => isHovered = false;

    protected override void OnBeginDrag(PointerEvent pointer)
    {
        if (mIsLocked)
        {
            // Only a person on a bad spot gets the refusal; other locked drags pass in silence.
            if (m_InvalidStrikerPosHint.Active && !isComputers)
                Refuse();
            return;
        }

        (shouldDiscard, didDragBegin) = (false, true);
        ShowPull(PullTo(pointer.Design));
    }

    protected override void OnDrag(PointerEvent pointer)
    {
        if (!mIsLocked && didDragBegin)
            ShowPull(PullTo(pointer.Design));
    }

    protected override void OnEndDrag(PointerEvent pointer)
    {
        if (mIsLocked)
            return;

        didDragBegin = false;
        // Cleared before the checks below, so the signs also go when no shot follows.
        PutPullAway();
        if (shouldDiscard || GameInput.WasInterrupted)
            return;

        var pull = PullTo(pointer.Design);
        // This check also keeps a pull of zero length away from Normalize, which would give no
        // direction.
        if (pull.LengthSquared() < ShortestPullSquared)
            Log.Info($"force is too small to recognize {pull.LengthSquared()}");
        else
            Strike(Vector2.Normalize(pull), float.Lerp(LeastForce, m_MaxForceAllowed, ShareOf(pull)), 0);
    }

    /// <summary>From a point on the screen to the striker: the way it will go.</summary>
    Vector2 PullTo(Vector2 point) => (Body.At - Parent!.DesignToLocal(point)) / Measures.WorldUnit;

    /// <summary>
    /// The square makes short pulls gentle: 1 world unit gives a share of .25 and a force of 237.5,
    /// and 2 units or more give 1 and 800.
    /// </summary>
    float ShareOf(Vector2 pull) => MathF.Min(1, pull.LengthSquared() / m_MaxTouchMagnitudeAllowed);

    void ShowPull(Vector2 pull)
    {
        float share = ShareOf(pull), bar = float.Lerp(LeastBarScale, m_MaxBarScaleAllowed, share);
        // Rounding up splits the bar's range into equal parts. A share of .25 gives a bar of .825
        // and index 0, .5 gives 1.55 and index 1, and 1 gives 3 and index 2.
        int colour = (int)MathF.Ceiling(bar / m_MaxBarScaleAllowed * ArrowColors.Length) - 1;

        m_StrikerDragArea.Active = true;
        m_StrikerDragArea.Scale = new(float.Lerp(LeastRingScale, m_MaxScaleAllowed, share) / CarromArt.DragRingScale);
        // Turns with each call and not with time, so the ring stands still while the pointer does.
        m_StrikerDragArea.Rotation += RingTurnDegrees;
        m_StrikeGlow.Scale = new(1 - share);

        // No arrow while letting go would not strike.
        m_StrikerDirectionBar.Active = pull.LengthSquared() >= ShortestPullSquared;
        m_StrikerDirectionBar.Ramp = ArrowColors[Math.Clamp(colour, 0, 2)];
        m_StrikerDirectionBar.Rotation = pull.Degrees();
        mDirectionBarWidth = bar * directionBarDefaultWidth;
    }

    /// <summary>It swells under a mouse that could take hold of it.</summary>
    void ShowHover()
    {
        float wanted = isHovered && !mIsLocked && !didDragBegin ? HoverScale : 1;
        // At 1.2 per second, the .12 up to HoverScale takes a tenth of a second.
        m_StrikerBodyImage.Scale = new(m_StrikerBodyImage.Scale.X.Towards(wanted, GrowthPerSecond * Clock.Delta));
    }

    void PutPullAway()
    {
        // Touches the signs alone; whether the pull still counts is for the callers to settle.
        m_StrikerDragArea.Active = m_StrikerDirectionBar.Active = false;
        mDirectionBarWidth = directionBarDefaultWidth;
        m_StrikeGlow.Scale = Vector2.One;
    }

    void Refuse()
    {
        Motions.Refuse(this);
        Sounds.Refused.Play();
    }
}

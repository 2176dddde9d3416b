namespace VELTO_KIT;

// What the pointer does with a card. A disabled card passes nothing on.
public partial class CardVisual
{
    const float HoverHeight = 14;
    const float ReactSeconds = .12f;

    /// <summary>A drag that stays within this distance and time was meant as a click.</summary>
    public const float SlipDistance = PointerEvent.SlipDistance, SlipSeconds = .5f;

    public Action? OnPointerClickEvent;
    public Action? OnPointerUpEvent;
    public Action? OnBeginDragEvent;
    public Action? OnDragEvent;
    public Action? OnEndDragEvent;

    Action? disabledClick;
    bool isDragging;
    bool isHovered;
    float hoverRise;
    float veilOpacity;
    float pressedAt;
    float farthest;

    // In design units: where the pointer is, and the way from there to the middle of the card that it holds.
    Vector2 pointerPlace;
    Vector2 grip;

    public bool disabled { get; private set; }

    public bool Disabled => disabled;

    /// <summary>The drag is no more than a slip so far. If it ends as one, a click follows its end.</summary>
    public bool HasOnlySlipped =>
        farthest < SlipDistance && Clock.RealTime - pressedAt < SlipSeconds && !GameInput.WasInterrupted;

    public virtual bool AnswersTaps => !Disabled && OnPointerClickEvent != null;

    protected override Gestures TakenGestures => Gestures.Press | Gestures.Click | Gestures.Drag;

    protected override PointerCursor Cursor => AnswersTaps ? PointerCursor.Hand : PointerCursor.Arrow;

    /// <param name="clickCallback">Answers a tap while the card is disabled.</param>
    public void SetDisabled(bool toggle, Action? clickCallback = null)
    {
        disabled = toggle;
        disabledClick = clickCallback;
    }

    public void RemoveAllListeners() =>
        OnPointerClickEvent = OnPointerUpEvent = OnBeginDragEvent = OnDragEvent = OnEndDragEvent = null;

    /// <summary>A drag listener that keeps the card under the pointer, held where it was taken.</summary>
    public void FollowPointer()
    {
        slide?.Kill();
        DesignPosition = pointerPlace + grip;
    }

    /// <summary>Says no to a tap.</summary>
    public void Refuse()
    {
        Motions.Refuse(this);
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_REFUSED);
    }

    protected override void OnFrame()
    {
        var step = Clock.Delta / ReactSeconds;
        veilOpacity = Math.Clamp(veilOpacity + (Disabled ? step : -step), 0, 1);
        hoverRise = Math.Clamp(hoverRise + HoverHeight * (isHovered && AnswersTaps ? step : -step), 0, HoverHeight);
    }

    protected override void OnPointerEnter(PointerEvent pointer) => isHovered = true;

    protected override void OnPointerExit(PointerEvent pointer) => isHovered = false;

    protected override void OnPress(PointerEvent pointer) => (pressedAt, farthest) = (Clock.RealTime, 0);

    protected override void OnRelease(PointerEvent pointer)
    {
        PassOn(OnPointerUpEvent);

        // Also when the pointer has slipped from the card's rim onto the next card.
        if (!isDragging && !GameInput.WasInterrupted)
            Click();
    }

    protected override void OnBeginDrag(PointerEvent pointer)
    {
        grip = DesignPosition - Screen.ToDesign(pointer.PressPosition);
        PassOn(OnBeginDragEvent);
    }

    protected override void OnDrag(PointerEvent pointer)
    {
        isDragging = true;
        pointerPlace = pointer.Design;
        farthest = MathF.Max(farthest, Vector2.Distance(pointer.Position, pointer.PressPosition));
        PassOn(OnDragEvent);
    }

    protected override void OnEndDrag(PointerEvent pointer)
    {
        isDragging = false;
        var isClick = HasOnlySlipped;
        PassOn(OnEndDragEvent);
        if (isClick)
            Click();
    }

    void Click()
    {
        if (!IsActiveInScene)
            return;
        if (Disabled)
            disabledClick?.Invoke();
        else
            OnPointerClickEvent?.Invoke();
    }

    void PassOn(Action? listeners)
    {
        if (!Disabled)
            listeners?.Invoke();
    }
}

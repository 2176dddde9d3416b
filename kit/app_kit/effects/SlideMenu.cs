/// <summary>Moves, turns and scales its node between the place where it started, which is hidden, and a shown place.</summary>
public class SlideMenu : Component
{
    /// <summary>A position or a scale as a vector, a rotation as degrees.</summary>
    public sealed class AnimationProperty<T>(T target)
    {
        /// <summary>
        /// When false, Show and an animated Hide leave this property alone; an instant Hide still
        /// puts it back.
        /// </summary>
        public bool m_Enabled = true;
        public T m_Target = target;
        public float m_ShowDelay;
        public float m_ShowDuration = .22f;
        public float m_HideDelay;
        public float m_HideDuration = .18f;
        public Ease m_ShowEase = Ease.OutCubic;
        public Ease m_HideEase = Ease.InQuad;
    }

    public AnimationProperty<Vector2> m_PositionAnimationProp = new(Vector2.Zero);
    public AnimationProperty<float> m_RotationAnimationProp = new(0);
    public AnimationProperty<Vector2> m_ScaleAnimationProp = new(Vector2.One);

    /// <summary>
    /// These three are the goal of Hide. They are read once in OnStarted, so the node must stand at
    /// its hidden place by then, and Hide must not come earlier.
    /// </summary>
    Vector2 initialPosition;
    float initialRotation;
    Vector2 initialScale;
    Sequence? showHideSequence;

    public virtual void Show(bool _instant = false)
    {
        Animate(showing: true, m_PositionAnimationProp.m_Target, m_RotationAnimationProp.m_Target, m_ScaleAnimationProp.m_Target);
        if (_instant)
            showHideSequence?.Complete();
    }

    public virtual void Hide(bool _instant = false)
    {
        Animate(showing: false, initialPosition, initialRotation, initialScale);
        if (!_instant)
            return;

        // Completing settles only the enabled properties. The assignments after it also restore
        // those that are switched off.
        showHideSequence?.Complete();
        Node.Position = initialPosition;
        Node.Rotation = initialRotation;
        Node.Scale = initialScale;
    }

    protected override void OnStarted()
    {
        initialPosition = Node.Position;
        initialRotation = Node.Rotation;
        initialScale = Node.Scale;
    }

    void Animate(bool showing, Vector2 position, float rotation, Vector2 scale)
    {
        // Brings a running move to its end first, so that two sequences never pull at the node
        // together. A Hide in the middle of a Show therefore starts from the shown place.
        showHideSequence?.Complete();
        var sequence = showHideSequence = this.Sequence();
        Insert(m_PositionAnimationProp, seconds => Node.MoveTo(position, seconds));
        Insert(m_RotationAnimationProp, seconds => Node.RotateTo(rotation, seconds));
        Insert(m_ScaleAnimationProp, seconds => Node.ScaleTo(scale, seconds));

        // Takes a function rather than a tween, so that no tween is made for a property that is
        // switched off.
        void Insert<T>(AnimationProperty<T> property, Func<float, Tween> tween)
        {
            if (!property.m_Enabled)
                return;

            // Each delay counts from the start of the sequence, so the three run side by side: a
            // rotation delayed by .1 with the default .22 ends at .32, while an undelayed move
            // ends at .22.
            if (showing)
                sequence.Insert(property.m_ShowDelay, tween(property.m_ShowDuration).SetEase(property.m_ShowEase));
            else
                sequence.Insert(property.m_HideDelay, tween(property.m_HideDuration).SetEase(property.m_HideEase));
        }
    }
}

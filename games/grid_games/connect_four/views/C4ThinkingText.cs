namespace Connect4;

/// <summary>Three hopping dots: the pause that the computer takes before it moves.</summary>
sealed class C4ThinkingText : SingletonNode<C4ThinkingText>
{
    const float ThinkSeconds = .4f, AppearSeconds = .14f;
    const float DotRadius = 8, DotGap = 28, HopHeight = 5, HopsPerSecond = 2.5f;

    Action? tempAct;

    public C4ThinkingText() => Size = new(132, 60);

    public static C4ThinkingText? instance => Instance;

    /// <summary>Hides the sign and forgets what it was waiting to do.</summary>
    public void Init()
    {
        CancelCalls();
        tempAct = null;
        Active = false;
    }

    public void Think(Action finishCallback)
    {
        this.PopIn(AppearSeconds);
        Done(finishCallback);
    }

    public void Done(Action finishCallback)
    {
        tempAct = finishCallback;
        After(ThinkSeconds, ExecuteTempAction);
    }

    public void ExecuteTempAction()
    {
        var action = tempAct;
        Init();
        action?.Invoke();
    }

    protected override void Draw(Painter painter)
    {
        painter.Kept(Area, Ramp.Peacock, Surfaces.SlabBleed, static (painter, box, ramp) => painter.Pill(box, ramp));
        for (int dot = -1; dot <= 1; dot++)
        {
            float hop = MathF.Sin(Clock.Time * HopsPerSecond * MathF.Tau - dot);
            painter.Circle(Area.Centre + new Vector2(dot * DotGap, -hop * HopHeight), DotRadius, Palette.SecondText);
        }
    }
}

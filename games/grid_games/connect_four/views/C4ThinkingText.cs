using TavoUI;

namespace Connect4;

/// <summary>Three hopping dots: the pause that the computer takes before it moves.</summary>
sealed class C4ThinkingText : SingletonNode<C4ThinkingText>
{
    const float ThinkSeconds = .4f, AppearSeconds = .14f;

    Action? tempAct;

    public C4ThinkingText() => Add(new ThinkingDots());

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
}

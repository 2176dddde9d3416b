using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>Shows the AI-assist switch at work, in the place where the real one is about to appear.</summary>
public sealed class ZI_FakeAiAssistToggle : SingletonNode<ZI_FakeAiAssistToggle>
{
    const float StepSeconds = 1;

    readonly AssistPlate plate = new() { Active = false };
    readonly Speech words = new() { Gold = true, Tail = new(-40, -52), Place = Place.Top.Right(96).Up(50) };
    readonly PointingHand hand = new(72);

    public ZI_FakeAiAssistToggle()
    {
        FillsParent = LetsTouchesThrough = true;
        Add(plate).Add(words);
        plate.Switch.Add(hand);
    }

    public static ZI_FakeAiAssistToggle? instance => Instance;

    /// <summary>True shows the switch as it stands after the hand has pressed it: off.</summary>
    public void SetVal(bool _isOn)
    {
        plate.Switch.IsOn = !_isOn;
        words.Text = _isOn ? "Off: you are on your own" : "On: a hint in every turn";
        hand.Pop(-.2f);
        (_isOn ? Sounds.SwitchDown : Sounds.SwitchUp).Play();
    }

    public void Show(Action? _finishCallback)
    {
        plate.PopIn();
        SetVal(false);
        After(StepSeconds, () => SetVal(true));
        After(2 * StepSeconds, () =>
        {
            plate.Active = false;
            _finishCallback?.Invoke();
        });
    }
}

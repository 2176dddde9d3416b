/*
 * A pill that appears only after a delay and then steps from no dots to three, twice a second.
 * Hide cancels the delayed call as well as the repeating one, so hiding it early keeps it from
 * showing.
 */
namespace BoxLine;

/// <summary>Says that the computer is still at it, when a move takes long.</summary>
sealed class BLThinkingSign : Pill
{
    const float DotSeconds = .5f;
    const int MostDots = 3;

    int dotcount;

    public BLThinkingSign() : base(ramp: Ramp.Peacock)
    {
        Size = new(208, 44);
        Active = false;
    }

    public void ShowAfter(float delay) => After(delay, StartThinkingWithAfterDelay);

    public void Hide()
    {
        CancelCalls();
        Active = false;
    }

    void StartThinkingWithAfterDelay()
    {
        // A second delayed call must not start another repeating one, which would double the pace.
        if (Active)
            return;

        Active = true;
        dotcount = 0;
        KeepThinking();
        Every(DotSeconds, KeepThinking);
    }

    void KeepThinking()
    {
        Text = "Thinking" + new string('.', dotcount);
        dotcount = (dotcount + 1) % (MostDots + 1);
    }
}

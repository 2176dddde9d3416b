using Tavo.Kit;

namespace VavavuZido;

/// <summary>A banner over the middle of the table that holds the game up: for a moment, or until it is pressed.</summary>
public abstract class NewsPanel : Panel
{
    const float RestSeconds = 1.45f, ButtonSeconds = .5f;

    public readonly Button ContinueBtn = new("Continue", Ramp.Green, Signs.Play) { Size = new(280, 80), Place = Place.At(800, 566) };

    protected readonly Banner banner = new("", Ramp.Purple) { Size = new(780, 116) };
    protected readonly Glow glow = new(520, Colour.Hex(0xFFE36A, .45f)) { Place = Place.At(800, 430), Scale = new(1, .32f) };

    Action? endCallback;
    bool waitForUserInput;

    protected NewsPanel()
    {
        Modal = false;
        ContinueBtn.Clicked += UserOnClick;
        Body.Add(glow);
        Body.Add(new Pressable("Banner") { Size = banner.Size, Place = Place.At(800, 430), Children = [banner], OnClick = UserOnClick });
        Body.Add(ContinueBtn);
    }

    public string Title => banner.Title;

    public string Line => banner.Line;

    public void UserOnClick()
    {
        if (!waitForUserInput)
            return;
        waitForUserInput = false;
        ContinueBtn.ScaleTo(0, ButtonSeconds).SetEase(Ease.InBack);
        Leave();
    }

    /// <summary>Takes the place of the news that is shown, whose callback is dropped.</summary>
    protected void Tell(string title, string line, Action done, bool waits)
    {
        (banner.Title, banner.Line, endCallback, waitForUserInput) = (title, line, done, waits);
        CancelCalls(Leave);
        ContinueBtn.KillTweens();
        ContinueBtn.Active = false;
        Open(ForwardEvent);
        if (waits)
            ContinueBtn.PopIn(ButtonSeconds);
    }

    /// <summary>It has arrived.</summary>
    void ForwardEvent()
    {
        if (!waitForUserInput)
            After(RestSeconds, Leave);
    }

    void Leave() => Close(BackwardEvent);

    /// <summary>It has gone.</summary>
    void BackwardEvent() => endCallback?.Invoke();
}

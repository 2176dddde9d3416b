namespace PokerCardGame;

/// <summary>What the table announces, below the board. Each message rises into the place of the last, and stays.</summary>
public sealed class NotificationBar : Node
{
    const float FadeSeconds = .3f, RiseSeconds = .5f, Rise = 18;

    readonly Speech speech = new() { TextSize = 24, Opacity = 0 };

    public NotificationBar() => Add(speech);

    public string Text => speech.Text;

    public void SetNotificationText(string text) => speech.Text = text;

    public void ShowNotificationBarAnimation()
    {
        speech.KillTweens();
        (speech.Opacity, speech.Position) = (0, new(0, -Rise));
        speech.FadeTo(1, FadeSeconds);
        speech.MoveTo(Vector2.Zero, RiseSeconds).SetEase(Ease.OutCubic);
    }

    public void ResetBackValue_Invoke() => speech.FadeTo(0, FadeSeconds);
}

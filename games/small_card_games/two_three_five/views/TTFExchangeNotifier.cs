namespace ThreeTwoFive;

/// <summary>Tells the person to pull a card, with an arrow down, or to give one, with an arrow up.</summary>
public sealed class TTFExchangeNotifier : SingletonNode<TTFExchangeNotifier>
{
    const int TotalDot = 10;
    const float Height = 48, Margin = 84, BobHeight = 6, BobSeconds = .8f;

    static readonly TextStyle style = TextStyle.Outlined(25, Ramp.Gold);

    public float speed = 1;

    readonly Pill notice;
    readonly Label notificationText = new("", style) { Align = TextAlign.Left };
    readonly Picture up = new(ThreeTwoFiveArt.Arrow(up: true)) { Active = false };
    readonly Picture down = new(ThreeTwoFiveArt.Arrow(up: false)) { Active = false };
    readonly RunningDots dots = new();

    public TTFExchangeNotifier() =>
        notice = Add(new Pill("", Ramp.Gold) { Active = false, Children = [notificationText, up, down] });

    public static TTFExchangeNotifier? instance => Instance;

    public void Notify(string msg, bool enable)
    {
        dots.Restart(notificationText.Text = msg);
        notice.Active = enable;
        if (!enable)
            return;

        // The arrow has the margin at the left, and the dots run into the one at the right.
        var words = TextBlock.Measure(msg, style);
        notice.Size = new(words + 2 * Margin, Height);
        notificationText.Box = new(Margin, 0, words + Margin, Height - 2);
        notice.Pop();
    }

    /// <summary>Shows this arrow in place of the other; one that shows already is hidden.</summary>
    public void Up(bool enable) => Toggle(up, down, enable);

    /// <inheritdoc cref="Up"/>
    public void Down(bool enable) => Toggle(down, up, enable);

    protected override void OnFrame()
    {
        if (!notice.Active)
            return;

        dots.Run(speed, TotalDot);
        notificationText.Text = dots.Text;
        up.Place = down.Place = Place.LeftEdge.Right(Margin / 2).Up(BobHeight * MathF.Sin(MathF.Tau * Clock.Time / BobSeconds));
    }

    static void Toggle(Node arrow, Node other, bool enable)
    {
        arrow.Active = enable && !arrow.Active;
        other.Active &= !arrow.Active;
    }
}

/*
 * Shows a poster with a countdown and tells its opener how it ended. The constructor builds the
 * nodes, and OnCreated takes a clock hold, lays them out and starts the tweens, all in real time
 * because the hold stops the game's. The countdown runs into Finish, which raises Watched and then
 * has Leave called; the close button and the back key call Leave directly. Leave fades out,
 * destroys the screen and raises Left, so Left ends both ways.
 */
namespace Tavo.Platform;

/// <summary>
/// A poster over the whole screen for a few real seconds, in which game time stands still.
/// It outlasts scene changes and can be left at any time.
/// </summary>
sealed class HouseAdScreen : Canvas
{
    const float ShowSeconds = 5;
    const float ThanksSeconds = .9f;
    const float FadeSeconds = .2f;

    readonly Node toys;
    readonly Node hero;
    readonly Lettering title;
    readonly Label line;
    readonly Bar bar;
    readonly Label caption;
    readonly bool pays;
    Tween? countdown;
    bool isLeaving;

    public HouseAdScreen(HousePoster poster, bool pays) : base(Layer.Ad, "HouseAd")
    {
        this.pays = pays;
        CatchesTouches = true;
        toys = new Node("Toys") { Children = poster.Toys() };
        Children =
        [
            new Background(),
            hero = new Node("Hero") { Children = [new Rays(520), new FlowerStand(poster.Ramp, 280), toys] },
            title = new Lettering(poster.Title, poster.Ramp) { Size = new(640, 120), DropsIn = true },
            line = new Label(poster.Line, TextStyle.Plain(32)) { Size = new(600, 96), Wrap = true },
            bar = new Bar(Ramp.Gold) { Size = new(480, 30), HasMarigold = true },
            caption = new Label("", TextStyle.Second(26, FontWeight.Bold)) { Size = new(600, 44) },
            new Pill("More in Tavo", Ramp.Peacock) { Size = new(228, 46), Place = Place.At(140, 58) },
            new Button(Stall.Cross, Ramp.Red)
            {
                Name = "CloseAd",
                Place = Place.TopRight.Left(58).Down(58),
                LeavesGame = true,
                OnClick = Leave,
            },
        ];
    }

    /// <summary>Raised when the time is up, unless the player left before.</summary>
    public event Action? Watched;
    public event Action? Left;

    protected override void OnCreated()
    {
        // A count and not a switch, so holds can overlap. OnDestroyed gives this one back, without
        // which game time would stay still.
        Clock.Holds++;
        Arrange();
        Screen.OrientationChanged += Arrange;
        BackKey.Register(this, BackRank.Dialog, Leave);

        Opacity = 0;
        this.FadeTo(1, FadeSeconds).InRealTime();
        foreach (var (index, toy) in toys.Children.Index())
            Present(toy, delay: FadeSeconds + index * .08f);
        countdown = this.Animate(ShowSeconds, ShowProgress).SetEase(Ease.Linear).InRealTime().OnComplete(Finish);
    }

    protected override void OnDestroyed()
    {
        Clock.Holds--;
        Screen.OrientationChanged -= Arrange;
    }

    /// <summary>
    /// Starts the sway at twice the delay, when the pop has run at least in part: the third toy
    /// pops from 0.36 to 0.71 seconds and sways from 0.72.
    /// </summary>
    static void Present(Node toy, float delay)
    {
        toy.Scale = Vector2.Zero;
        toy.ScaleTo(1, .35f).SetEase(Ease.OutBack).SetDelay(delay).InRealTime();
        toy.MoveBy(new(0, 12), 1.1f).SetEase(Ease.InOutSine).SetDelay(delay * 2)
            .SetLoops(Tween.Forever, LoopType.BackAndForth).InRealTime();
    }

    void Arrange()
    {
        var wide = Screen.IsLandscape;
        var wordsX = wide ? 1160 : 360;
        hero.Place = wide ? Place.At(460, 470) : Place.At(360, 610);
        title.Place = Place.At(wordsX, wide ? 280 : 220);
        line.Place = Place.At(wordsX, wide ? 420 : 980);
        bar.Place = Place.At(wordsX, wide ? 590 : 1110);
        caption.Place = Place.At(wordsX, wide ? 655 : 1172);
    }

    void ShowProgress(float share)
    {
        // Rounding up makes 5 the first number, and half way gives 3, from 2.5. At the end the
        // share is 1, and the lower bound keeps 0 from showing.
        var seconds = Math.Max(1, (int)MathF.Ceiling(ShowSeconds * (1 - share)));
        bar.Value = share;
        caption.Text = pays ? $"Your reward comes in {seconds}" : $"Back to your game in {seconds}";
    }

    void Finish()
    {
        Watched?.Invoke();
        if (pays)
        {
            caption.Text = "Reward earned!";
            caption.Style = TextStyle.Number(34);
            caption.Pop(.2f).InRealTime();
        }
        // Leaves time to read the thanks when there is a reward. The player may close the screen
        // meanwhile, and then this second Leave does nothing.
        After(pays ? ThanksSeconds : 0, Leave, realTime: true);
    }

    void Leave()
    {
        if (isLeaving)
            return;

        isLeaving = true;
        // Stops the countdown before the fade, or it could run out meanwhile and raise Watched for
        // a player who left early.
        countdown?.Kill();
        this.FadeTo(0, FadeSeconds).InRealTime().OnComplete(() =>
        {
            Destroy();
            Left?.Invoke();
        });
    }
}

/*
 * Runs the choice of trump from its start to the news of it. A person gets the panel and clicks a
 * suit; a bot waits a moment and lets ThreeTwoFiveBot choose from its cards. Both ways meet in
 * SuitSelected, which takes the first answer, folds the panel if it is open, has the holder fly
 * the suit to its stand and only then tells the observers.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>The choice of trump: a panel of four suits for the person, a moment's thought for a bot.</summary>
public sealed class ThreeTwoFiveTrumpSelector : Stall
{
    public const string BotCaption = "SELECTING....";

    const string PersonCaption = "SELECT TRUMP";
    const float ThinkSeconds = 1.5f;

    /// <summary>
    /// Indexed by the number of the suit, as the buttons' places are, so the suits must count from
    /// 0 to 3.
    /// </summary>
    static readonly Ramp[] suitRamps = [Ramp.Green, Ramp.Orange, Ramp.Red, Ramp.Navy];

    readonly ThreeTwoFiveTrumpHolder trumpHolder;
    bool autoTrumpSelection;
    bool trumpSelectionDone;
    /// <summary>
    /// Stays true while the panel folds and turns false when it has gone.
    /// </summary>
    bool activated;
    Tween? unfolding;

    public ThreeTwoFiveTrumpSelector(ThreeTwoFiveTrumpHolder holder) : base(PersonCaption, Ramp.Green)
    {
        trumpHolder = holder;
        Box = new(440, 176, 720, 388);
        // Paired with Card.Suits by position, so the order has to be that of the suits there.
        Action[] clicks = [ClubClicked, DiamondClicked, HeartClicked, SpadeClicked];
        Children = [.. Card.Suits.Zip(clicks, SuitButton)];
    }

    event Action<CardType>? observers;

    /// <summary>
    /// Returns the handler so that a caller who passes a lambda can keep it for signing out.
    /// </summary>
    public Action<CardType> SignUpObserver(Action<CardType> handler)
    {
        observers += handler;
        return handler;
    }

    public void SignOutObserver(Action<CardType> handler) => observers -= handler;

    public bool GetActivation() => activated;

    /// <summary>Begins a choice. The observers hear of it once, when the suit has reached its stand.</summary>
    public void Init(bool automatic, List<ICard> fiveCards)
    {
        trumpHolder.Clear();
        (autoTrumpSelection, trumpSelectionDone) = (automatic, false);
        if (automatic)
            AutoSelectTrump(fiveCards);
        else
            Activate();
    }

    /// <summary>Shows a trump that was chosen earlier, or the empty stand for none.</summary>
    public void DirectInit(CardType suit)
    {
        trumpHolder.Clear();
        if (suit != CardType.NONE)
            trumpHolder.DirectInit(suit);
    }

    public void ClubClicked() => Clicked(ClubSelected);

    public void DiamondClicked() => Clicked(DiamondSelected);

    public void HeartClicked() => Clicked(HeartSelected);

    public void SpadeClicked() => Clicked(SpadeSelected);

    protected override void OnStarted()
    {
        // Hides the panel at the start, unless a choice has already opened it.
        Active = activated;
        SceneRenderer.Warm(this);
    }

    void Clicked(Action select)
    {
        // While a bot is choosing, clicks do nothing.
        if (!autoTrumpSelection)
            select();
    }

    /// <summary>
    /// The cards are read when the time is up, so the list counts as it stands then.
    /// </summary>
    void AutoSelectTrump(List<ICard> fiveCards) => After(ThinkSeconds, () => SuitSelected(ThreeTwoFiveBot.ChooseTrump(fiveCards)));

    void ClubSelected() => SuitSelected(CardType.CLUB);

    void DiamondSelected() => SuitSelected(CardType.DIAMOND);

    void HeartSelected() => SuitSelected(CardType.HEART);

    void SpadeSelected() => SuitSelected(CardType.SPADE);

    void SuitSelected(CardType suit)
    {
        // A second click, say while the panel folds, changes nothing until Init begins another
        // choice.
        if (trumpSelectionDone)
            return;

        trumpSelectionDone = true;
        // Each step waits for the one before: fold, flight, observers.
        Deactivate(() => trumpHolder.Init(suit, () => InvokeObservers(suit)));
    }

    void InvokeObservers(CardType suit) => observers?.Invoke(suit);

    void Activate()
    {
        activated = Active = Interactive = true;
        // Flat at first, the panel unfolds from zero height.
        Scale = new(1, 0);
        unfolding = this.ScaleYTo(1, TTFGlobals.TRUMP_SELECTOR_T_TIME);
        CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);
    }

    void Deactivate(Action done)
    {
        // For a bot the panel was not opened, so the suit sets off at once.
        if (!activated)
        {
            done();
            return;
        }

        Interactive = false;
        // A quick click can come during the unfolding, and two tweens would then pull at the same
        // scale.
        unfolding?.Kill();
        this.ScaleYTo(0, TTFGlobals.TRUMP_SELECTOR_T_TIME).OnComplete(() =>
        {
            // Set before the callback, so what follows already finds the panel closed.
            activated = Active = false;
            done();
        });
    }

    static Button SuitButton(CardType suit, Action clicked)
    {
        var place = (int)suit;
        var (name, ramp) = ($"{(Suit)suit}s", suitRamps[place]);
        return new Button("", ramp)
        {
            Name = name,
            Box = new(40 + place * 164, 142, 148, 196),
            Radius = 26,
            OnClick = clicked,
            Content =
            [
                new Picture(ThreeTwoFiveArt.SuitFlower((Suit)suit, ramp)) { Place = Place.At(74, 86) },
                new Label(name, TextStyle.Outlined(21, ramp)) { Place = Place.At(74, 167) },
            ],
        };
    }
}

/*
 * Serves both the yes-or-no offers and a bid that can be stepped. The Set methods fill in the
 * texts and meet in SetButtonListener, which shows one accept button, asks the question and starts
 * the ring. The accept button, the pass button and the end of the ring all lead to Answer, which
 * picks between the accept callback and passAction.
 */
using Tavo.Kit;

namespace VavavuZido;

/// <summary>One offer against the clock. When the time is over, it is passed.</summary>
public sealed class VavavuZidoNewCommonPanel : QuestionPanel<bool>
{
    const float OfferSeconds = 10, BidSeconds = 20;
    const int TickingSeconds = 3;

    public readonly Button passButton = new("Pass", Ramp.Red) { Box = new(36, 252, 184, 72) };
    public readonly Button BidMinusButton = new(Signs.Minus, Ramp.Blue, 56) { Name = "Minus", Place = Place.At(280, 188) };
    public readonly Button BidPlusButton = new(Signs.Plus, Ramp.Blue, 56) { Name = "Plus", Place = Place.At(440, 188) };

    readonly Button bidButton, doubleButton, redoubleButton, setButton, singleButton;
    readonly List<Button> offerButtons = [];
    readonly TurnRing timerImage = new(radius: 46, thickness: 10) { Place = Place.At(98, 184) };
    readonly Picture emblem = new() { Size = new(72) };
    readonly Label explanation = new("", TextStyle.OnCream(26)) { Wrap = true, Box = new(190, 140, 280, 88) };

    /// <summary>
    /// Looked up only when the answer is no, so it may be set after the question is shown. It stays
    /// until it is replaced.
    /// </summary>
    Action? passAction;
    /// <summary>
    /// MinCall is the lowest bid on offer, and shownCall the one now written on the button.
    /// </summary>
    int MinCall, shownCall;

    public VavavuZidoNewCommonPanel() : base("", new(520, 364), middleY: 478)
    {
        timerImage.Add(emblem);
        foreach (var part in new Node[] { timerImage, explanation, passButton, BidMinusButton, BidPlusButton })
            Stall.Add(part);
        bidButton = AddOfferButton("Bid");
        doubleButton = AddOfferButton(Offer.Double.Name);
        redoubleButton = AddOfferButton(Offer.Redouble.Name);
        setButton = AddOfferButton(Offer.FullSet.Name);
        singleButton = AddOfferButton(Offer.SingleHand.Name);
        passButton.Clicked += () => Answer(false);
        BidMinusButton.Clicked += () => StepTo(shownCall - 1);
        BidPlusButton.Clicked += () => StepTo(shownCall + 1);
    }

    /// <summary>The one that accepts what is on offer.</summary>
    public Button OfferButton => offerButtons.First(button => button.Active);

    public void SetDoubleButton(Action _callback) => Show(Offer.Double, doubleButton, _callback);

    public void SetReDoubleButton(Action _callback) => Show(Offer.Redouble, redoubleButton, _callback);

    public void SetFullSetButton(Action _callback) => Show(Offer.FullSet, setButton, _callback);

    public void SetSingleButton(Action _callback) => Show(Offer.SingleHand, singleButton, _callback);

    /// <summary>Also for the end of the time.</summary>
    public void SetPassButton(Action _callback) => passAction = _callback;

    /// <summary>Offers a bid that can be stepped up from <paramref name="_call"/>.</summary>
    public void SetBidButton(int _call, Action<int> _callCallback)
    {
        (Stall.Title, explanation.Text, emblem.Sprite, MinCall) = ("Your bid", "", TableArt.Icon, _call);
        StepTo(_call);
        // The lambda reads shownCall at the press, not now, so the callback gets the bid as
        // stepped by then.
        SetButtonListener(bidButton, () => _callCallback(shownCall), BidSeconds);
    }

    /// <summary>Closes without an answer.</summary>
    public void DisableSelf() => Withdraw();

    protected override void Withdraw()
    {
        // The ring and its ticks run apart from the question, so both are ended here along with
        // it.
        timerImage.Stop();
        timerImage.CancelCalls();
        base.Withdraw();
    }

    Button AddOfferButton(string text)
    {
        // The accept buttons share one box, so no two of them may be active together.
        offerButtons.Add(Stall.Add(new Button(text, Ramp.Green) { Box = new(236, 252, 248, 72), OnClick = () => Answer(true) }));
        return offerButtons[^1];
    }

    void Show(Offer offer, Button button, Action accept)
    {
        (Stall.Title, explanation.Text, emblem.Sprite) = ($"{offer.Name}?", offer.Explanation, TableArt.EmblemOf(offer.Kind));
        SetButtonListener(button, accept, OfferSeconds);
    }

    void SetButtonListener(Button _btn, Action _callback, float _dur)
    {
        // Clearing first leaves exactly one accept button active. OfferButton relies on that: it
        // takes the first active one, and throws if there is none.
        DeactivateAllButtons();
        _btn.Active = true;
        // Stepping makes sense only for a bid; the other offers have no amount.
        BidMinusButton.Active = BidPlusButton.Active = _btn == bidButton;
        Ask(accepted => (accepted ? _callback : passAction)?.Invoke());
        timerImage.Run(_dur).OnComplete(() => Answer(false));
        // Ticks left from an earlier question must go before new ones are set. The first comes 3
        // seconds before the end: after 7 for an offer, after 17 for a bid.
        timerImage.CancelCalls();
        timerImage.Every(1, () => Sounds.ClockTick.Play(), firstAfter: _dur - TickingSeconds);
    }

    void DeactivateAllButtons() => offerButtons.ForEach(button => button.Active = false);

    /// <summary>
    /// Doesn't check its range itself; the step buttons keep to it by being switched off at the
    /// ends. From a start of 18, minus is off at 18 and on at 19, and plus is off at AllPoints.
    /// </summary>
    void StepTo(int call)
    {
        (shownCall, bidButton.Text) = (call, $"Bid {call}");
        (BidMinusButton.Interactable, BidPlusButton.Interactable) = (call > MinCall, call < VavavuZidoRules.AllPoints);
    }
}

using Tavo.Kit;

namespace VavavuZido;

/// <summary>One offer against the clock. When the time is over, it is passed.</summary>
public sealed class VavavuZidoNewCommonPanel : QuestionPanel<bool>
{
    const float OfferSeconds = 10, BidSeconds = 20;
    const int TickingSeconds = 3;

    public readonly Button offerButton = new("", Ramp.Green) { Name = "Accept", Box = new(236, 252, 248, 72) };
    public readonly Button passButton = new("Pass", Ramp.Red) { Box = new(36, 252, 184, 72) };
    public readonly Button BidMinusButton = new(Signs.Minus, Ramp.Blue, 56) { Name = "Minus", Place = Place.At(280, 188) };
    public readonly Button BidPlusButton = new(Signs.Plus, Ramp.Blue, 56) { Name = "Plus", Place = Place.At(440, 188) };

    readonly TurnRing timerImage = new(radius: 46, thickness: 10) { Place = Place.At(98, 184) };
    readonly Picture emblem = new() { Size = new(72) };
    readonly Label explanation = new("", TextStyle.OnCream(26)) { Wrap = true, Box = new(190, 140, 280, 88) };

    int MinCall, shownCall;

    public VavavuZidoNewCommonPanel() : base("", new(520, 364), middleY: 478)
    {
        timerImage.Add(emblem);
        foreach (var part in new Node[] { timerImage, explanation, passButton, offerButton, BidMinusButton, BidPlusButton })
            Stall.Add(part);
        offerButton.Clicked += () => Answer(true);
        passButton.Clicked += () => Answer(false);
        BidMinusButton.Clicked += () => StepTo(shownCall - 1);
        BidPlusButton.Clicked += () => StepTo(shownCall + 1);
    }

    public void SetOffer(Offer offer, Action accept, Action pass)
    {
        (Stall.Title, offerButton.Text, explanation.Text) = ($"{offer.Name}?", offer.Name, offer.Explanation);
        emblem.Sprite = TableArt.EmblemOf(offer.Kind);
        BidMinusButton.Active = BidPlusButton.Active = false;
        Begin(OfferSeconds, accept, pass);
    }

    /// <summary>Offers a bid that can be stepped up from <paramref name="_call"/>.</summary>
    public void SetBidButton(int _call, Action<int> _callCallback, Action pass)
    {
        (Stall.Title, explanation.Text, emblem.Sprite, MinCall) = ("Your bid", "", TableArt.Icon, _call);
        BidMinusButton.Active = BidPlusButton.Active = true;
        StepTo(_call);
        Begin(BidSeconds, () => _callCallback(shownCall), pass);
    }

    /// <summary>Closes without an answer.</summary>
    public void DisableSelf() => Withdraw();

    protected override void Withdraw()
    {
        timerImage.Stop();
        timerImage.CancelCalls();
        base.Withdraw();
    }

    void Begin(float seconds, Action accept, Action pass)
    {
        Ask(accepted => (accepted ? accept : pass)());
        timerImage.Run(seconds).OnComplete(() => Answer(false));
        timerImage.CancelCalls();
        timerImage.Every(1, () => Sounds.ClockTick.Play(), firstAfter: seconds - TickingSeconds);
    }

    void StepTo(int call)
    {
        (shownCall, offerButton.Text) = (call, $"Bid {call}");
        (BidMinusButton.Interactable, BidPlusButton.Interactable) = (call > MinCall, call < VavavuZidoRules.AllPoints);
    }
}

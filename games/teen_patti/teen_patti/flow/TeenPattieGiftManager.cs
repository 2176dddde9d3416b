/*
 * Sells gifts and takes tips for the dealer, charging the person through the Charge callback.
 * OnStarted fills the list of thanks and connects the buttons. A tip then runs as a chain: Tip
 * sends a chip to the dealer, charges and says thanks at once, and after a beat StartTipLoad sends
 * a rose back, whose landing calls StopTipLoad. The flags isHandOn and isTipping together decide
 * whether the tip button can be pressed.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using VELTO_KIT;

namespace TeenPattie;

/// <summary>The gifts with their price, and the tip for which the dealer says thank you.</summary>
public sealed class TeenPattieGiftManager : GiftManager
{
    public const int EmojiAmount = 300, TipAmount = 500;

    const float ChipSeconds = .3f, ThanksSeconds = 2, BeatSeconds = .5f;
    const int TipChipFace = 2;

    public required TeenPattieTable Table;

    /// <summary>Takes a price from the person's chips.</summary>
    public Action<int>? Charge;

    /// <summary>The seat that tips.</summary>
    public int pIndex;

    readonly List<string> DealerExpressionList = [];
    readonly Picture _tip = new(Gifts.Rose.Flying, "Thanks") { Size = new(34), Active = false };
    bool isHandOn, isTipping;

    /// <summary>
    /// Appends to the list, so a second call would put every phrase in twice.
    /// </summary>
    public void MessageList() => DealerExpressionList.AddRange(
        "You are AWESOME!!!",
        "Oh My My !!!",
        "Best Of Luck !!!",
        "Oh!! Dear Thank You!!!",
        "Ahh! You are my INSPIRATION",
        "Believe in yourself, Try BIG!",
        "Luck Comes from HARD-WORK!",
        "God Bless You!",
        "You are so KIND!");

    /// <summary>
    /// Each call adds one more handler, so it must run once, or a single click would tip several
    /// times.
    /// </summary>
    public void TipBtnAddListener() => Table.TipButton.Clicked += Tip;

    /// <summary>Tips are taken while a hand is on, one at a time.</summary>
    public void TipButtonState(bool state)
    {
        // The hand's state is remembered apart from the tip's. If the hand ends while a rose is
        // flying, StopTipLoad passes the stored false back in and the button stays off.
        isHandOn = state;
        Table.TipButton.Interactable = isHandOn && !isTipping;
    }

    public void StartAnimateTipAmount(Action callback)
    {
        var chip = Node.Add(new Picture(Pieces.LyingChip(TipChipFace)) { Size = new(66) });
        chip.DesignPosition = GetAvatarObject(pIndex).DesignPosition;
        chip.MoveDesignTo(Table.Dealer.DesignPosition, ChipSeconds).OnComplete(() => StopAnimateTipAmount(chip));
        Sounds.Coin.Play();
        // Runs at once, not when the chip lands, so the button is locked and the price taken while
        // the chip is still flying.
        callback();
    }

    public void StopAnimateTipAmount(Node chip)
    {
        chip.Destroy();
        Table.Dealer.Nod();
    }

    public void ShowDealerTitleOnUI(string text) => Table.DealerThanks.Say(text, ThanksSeconds, gold: true);

    public IEnumerable<Wait> DisableDealerTitleHolder() => Pauses.Before(() => Table.DealerThanks.Hush(), ThanksSeconds);

    public IEnumerable<Wait> Delay(Action callback) => Pauses.Before(callback, BeatSeconds);

    /// <summary>A rose swells on the dealer's counter and flies to the seat.</summary>
    public void StartTipLoad(Node receiverBidHolder)
    {
        _tip.DesignPosition = Table.Dealer.DesignPosition;
        _tip.Active = true;
        _tip.ScaleTo(3, BeatSeconds);
        // The move waits out the swelling: 0.5 s to grow, then 0.5 s to fly. With the beat before
        // it, the button stays locked for about 1.5 s.
        _tip.MoveDesignTo(receiverBidHolder.DesignPosition, BeatSeconds).SetDelay(BeatSeconds).OnComplete(StopTipLoad);
    }

    public void StopTipLoad()
    {
        Petals.Burst(GetAvatarObject(pIndex), default, 10, Ramp.Red);
        Sounds.Pop().Play();
        (_tip.Scale, _tip.Active, isTipping) = (Vector2.One, false, false);
        // Must follow the reset of isTipping, which it reads. The scale is reset too, because the
        // same rose node serves the next tip.
        TipButtonState(isHandOn);
    }

    protected override void OnStarted()
    {
        Node.Add(_tip);
        Purse.Active = true;
        SetEmojiAmount(EmojiAmount);
        MessageList();
        EnableGiftEmoji();
        AddListeners(() => Charge?.Invoke(EmojiAmount));
        TipBtnAddListener();

        // What a seat was given stays on the side of its picture that faces the table.
        foreach (var (seat, avatar) in avatars.Index())
            avatar.Find<GiftSeat>()?.Scale = new(FiveSeatTable.IsOnRight(seat) ? -1 : 1, 1);
    }

    void Tip()
    {
        GameAnalytics.LogEvents(true, "button", 1, "teenpatti_tips", "", "-1", "", "");
        StartAnimateTipAmount(() =>
        {
            // Set before TipButtonState, which would otherwise leave the button open to a second
            // tip on the one shared rose.
            isTipping = true;
            TipButtonState(isHandOn);
            Charge?.Invoke(TipAmount);
            ShowDealerTitleOnUI(Chance.Pick(DealerExpressionList));
            StartRoutine(Delay(() => StartTipLoad(GetAvatarObject(pIndex))));
        });
    }
}

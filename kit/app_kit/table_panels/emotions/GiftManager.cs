/*
 * Slides a gift picker in and out, and flies the chosen gift's picture from one seat to another. A
 * press goes through SetGiftImage and StartLoad to StopLoad, where the receiver's GiftSeat unfolds
 * the gift. The lists avatars, giftPool and seats share one index, the seat, and seat 0 is the
 * person's own. OnCreated builds the last two from avatars, so avatars must be filled before it
 * runs.
 */
using System.Globalization;
using Tavo.Kit;
using TavoKit.Analytics;

/// <summary>The gift picker and the flights of gifts from seat to seat. Its node holds both and should lie over the table.</summary>
public class GiftManager : Singleton<GiftManager>
{
    const float SlideSeconds = .3f, LiftOffSeconds = .4f, FlightSeconds = .4f;

    static readonly Vector2 InSight = new(0, -.5f), OutOfSight = new(-.3f, -10.7f);
    /// <summary>
    /// Indexed by gift, so its order has to follow Gifts.All. Its length also sets the number of
    /// buttons.
    /// </summary>
    static readonly string[] reportedAs = ["cry", "poor", "average", "happy", "love", "q_emoji"];

    /// <summary>By seat; each stands on the middle of its picture.</summary>
    public List<Node> avatars = [];

    /// <summary>What flies from each seat; its child b is the picture of gift b.</summary>
    public readonly List<Node> giftPool = [];

    public readonly List<GiftButton> gifts = [.. Enumerable.Range(0, reportedAs.Length).Select(gift => new GiftButton(gift))];

    /// <summary>The person's chips, at a table where gifts have a price.</summary>
    public readonly Pill Purse = new("", Ramp.Peacock) { Icon = Signs.Coin, Size = new(120, 36), Place = Place.At(203, 36), Active = false };

    protected readonly Node _mGiftPanel = new("GiftPanel") { Interactive = false };

    protected int avatarIndex;

    readonly List<GiftSeat> seats = [];
    readonly Portrait receiver = new(null, 48) { Place = Place.At(42, 37) };

    /// <summary>The seat that the person last chose to send a gift to.</summary>
    public int AvatarIndex
    {
        get => avatarIndex;
        set => avatarIndex = value;
    }

    public Node mGiftPanel => _mGiftPanel;

    protected override bool KeepsFirst => true;

    public void EnableGiftEmoji()
    {
        // The index as text is the name that GiftButton gives its swaying state.
        foreach (var (gift, button) in gifts.Index())
            button.Play(gift.ToString());
    }

    /// <summary>
    /// Puts the same price on all the buttons. An amount of 0 shows as "0", since only an empty
    /// price hides the line.
    /// </summary>
    public void SetEmojiAmount(long _amount) => gifts.ForEach(button => button.Price = _amount.ToString(CultureInfo.InvariantCulture));

    /// <summary>Binds the buttons; the callback runs as the person's gift leaves.</summary>
    public void AddListeners(Action? _callback)
    {
        foreach (var (gift, button) in gifts.Index())
        {
            button.RemoveAllListeners();
            button.Clicked += () =>
            {
                GameAnalytics.LogEvents(true, "button", 1, "emoji", "", reportedAs[gift], "", "");
                FadeOutGiftPanel();
                // AvatarIndex is read at the click and not when the button is bound, so the gift
                // goes to the seat chosen last.
                SetGiftImage(AvatarIndex, gift, 0, true, _callback);
                Log.Info($"_Taped {gift}");
            };
        }
    }

    /// <summary>
    /// Call it before FadeInGiftPanel, which takes the receiver's face from this index.
    /// </summary>
    public void SetAvatarIndex(int _pIndex)
    {
        AvatarIndex = _pIndex;
        Log.Info($"_Taped avatar {AvatarIndex}");
    }

    /// <summary>
    /// The callback runs before anything moves. With _isClient set, the gift leaves from seat 0
    /// whatever _senderIndex says.
    /// </summary>
    public void SetGiftImage(int _receiverIndex, int _buttonIndex, int _senderIndex, bool _isClient, Action? _callback)
    {
        _callback?.Invoke();
        int sender = _isClient ? 0 : _senderIndex;
        var pool = giftPool[sender];

        // A seat has one gift in the air: the last one arrives now.
        pool.KillTweens(complete: true);
        pool.WorldPosition = avatars[sender].WorldPosition;
        // Has to come after the kill: completing the older flight runs StopLoad, which hides this
        // same pool.
        pool.Active = true;
        pool.Children[_buttonIndex].PopIn();
        StartLoad(_receiverIndex, GetAvatarObject(_receiverIndex), _buttonIndex, sender);
        Log.Info($"_Taped avatar {AvatarIndex}");
    }

    /// <summary>
    /// The target is read now, before the delay, so the gift does not follow a seat that moves
    /// later. It lands .8 seconds after the send, .4 of waiting and .4 of flight.
    /// </summary>
    public void StartLoad(int _receiverIndex, Node _receiverBidHolder, int _buttonIndex, int _senderIndex) => giftPool[_senderIndex]
        .MoveWorldTo(_receiverBidHolder.WorldPosition, FlightSeconds)
        .SetDelay(LiftOffSeconds)
        .OnComplete(() => StopLoad(_receiverIndex, _buttonIndex, _senderIndex));

    public void StopLoad(int _receiverIndex, int _buttonIndex, int _senderIndex)
    {
        var pool = giftPool[_senderIndex];
        pool.WorldPosition = avatars[_senderIndex].WorldPosition;
        // Without this the seat's next gift would fly with the old picture still showing.
        pool.Children[_buttonIndex].Active = false;
        pool.Active = false;
        seats[_receiverIndex].Receive(_buttonIndex);
    }

    public Node GetAvatarObject(int _pIndex) => avatars[_pIndex];

    public void FadeInGiftPanel()
    {
        // An index outside the list, or a seat without a portrait, gives a null sprite instead of
        // an exception.
        receiver.Sprite = avatars.ElementAtOrDefault(AvatarIndex)?.Find<Portrait>()?.Sprite;
        Slide(inSight: true, Ease.OutExpo);
        Log.Info("__gift in");
    }

    public void FadeOutGiftPanel()
    {
        Slide(inSight: false, Ease.InQuad);
        Log.Info("__gift out");
    }

    protected override void OnCreated()
    {
        Node.Add(_mGiftPanel).Add(BuildPicker());
        _mGiftPanel.WorldPosition = OutOfSight;
        // Slide sets Interactive, so the back key closes the picker only while it is open or
        // opening.
        BackKey.Register(this, BackRank.Dialog, FadeOutGiftPanel, () => _mGiftPanel.Interactive);

        foreach (var avatar in avatars)
        {
            seats.Add(avatar.Add(new GiftSeat()));
            // The pool hangs on the manager's node and can travel between seats, while the
            // GiftSeat is a child of its avatar and stays with it.
            giftPool.Add(Node.Add(new Node("GiftPool")
            {
                Active = false,
                Children = [.. Gifts.All.Select(gift => new Picture(gift.Flying) { Size = new(96), Active = false })],
            }));
        }
    }

    protected override void OnStarted()
    {
        EnableGiftEmoji();
        // Replaces any earlier binding with one that has no callback, so a table with its own must
        // call AddListeners after this.
        AddListeners(null);
    }

    /// <summary>It stands to the right of the hand, where a table's buttons open their papers.</summary>
    Paper BuildPicker() => new()
    {
        Plain = true,
        Size = new(356, 330),
        Position = new(408, -126),
        Children =
        [
            receiver,
            Purse,
            new Label("Gift", TextStyle.OnCream(24, FontWeight.ExtraBold)) { Pivot = new(0, .5f), Place = Place.At(76, 37) },
            new Button(Signs.Close, Ramp.Red, 64)
            {
                Name = "Close",
                Place = Place.TopRight.Left(42).Down(20),
                OnClick = FadeOutGiftPanel,
            },
            .. gifts.Select(PlaceOnPicker),
        ],
    };

    static Node PlaceOnPicker(GiftButton button, int index)
    {
        // Fills rows of three: index 4 is column 1 of row 1, at 68 + 110 = 178 and 127 + 124 =
        // 251.
        button.Place = Place.At(68 + index % 3 * 110, 127 + index / 3 * 124);
        return button;
    }

    void Slide(bool inSight, Ease ease)
    {
        // Ends a slide still under way, so that opening and closing in quick succession do not
        // compete for the position. Interactive then changes at the start of the new slide, not at
        // its end.
        _mGiftPanel.KillTweens();
        _mGiftPanel.Interactive = inSight;
        _mGiftPanel.MoveWorldTo(inSight ? InSight : OutOfSight, SlideSeconds).SetEase(ease);
    }
}

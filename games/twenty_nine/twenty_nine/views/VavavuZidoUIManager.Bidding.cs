/*
 * HandleBidSequence runs a turn: the person gets the bid panel after a short delay, a bot a loader
 * and a timed wait, and either way the callback moves the auction on. The person's answer is
 * written to the player's Call first; ShowRecordedBid later writes a recorded call into its
 * bubble. The other methods put the doubling offers and the choice of trump to their panels. A
 * bot's running wait is held in bidReveal, so that the next turn can stop it.
 */
namespace VavavuZido;

// The pace of the auction, and the questions to the person before the play.
public sealed partial class VavavuZidoUIManager
{
    const float BidPanelSeconds = .35f;

    static readonly (float Least, float Most) ThoughtSeconds = (1, 2.5f), TvThoughtSeconds = (1.5f, 3);

    public readonly BidStrip BidTextHolder = new();
    public readonly VavavuZidoNewBidPanel NewBidPanel = new();
    public readonly TrumpPanelAnimController TrumpPanel = new();
    public readonly VavavuZidoNewCommonPanel NewCommonPanel = new();

    Routine? bidReveal;
    Action? onPlayerBid;

    /// <summary>One turn of the auction: the person is asked, a bot thinks a little. Without a seat, it only closes the turns.</summary>
    public void HandleBidSequence(int pIndex, int _minCall, Action _callback, bool _isTVMatch, bool _hasDelay)
    {
        // A wait left from the last turn would otherwise still run its callback and move the
        // auction on twice.
        bidReveal?.Stop();
        // Rewrites every bubble and swells none, so it must come before the dashes or dots are
        // written below.
        ShowBidInUI(Seats.Nobody, _showIndexOnly: false);
        if (pIndex == Seats.Person && !_isTVMatch)
        {
            BidTextHolder.bidTextList[pIndex].Text = "---";
            SetGlowInAvatar(pIndex, true);
            // Held here until the bid panel answers; SetBidButtonState's callback invokes it.
            onPlayerBid = _callback;
            StartRoutine(HandleDelayedCallback(BidPanelSeconds, () => SetBidButtonState(_minCall)));
            return;
        }

        if (_isTVMatch)
            NewCommonPanel.DisableSelf();
        if (pIndex != Seats.Nobody)
        {
            BidTextHolder.bidTextList[pIndex].Text = "...";
            ShowAvatarLoad(pIndex);
        }

        var (least, most) = _isTVMatch ? TvThoughtSeconds : ThoughtSeconds;
        // Without a thought the wait is 0: for no seat, or in a TV match when no delay is asked
        // for. In a TV match the person's seat comes this way too.
        var thinks = pIndex != Seats.Nobody && (_hasDelay || !_isTVMatch);
        bidReveal = StartRoutine(ShowPlayerBidAndMoveOn(thinks ? Chance.Range(least, most) : 0, _callback, pIndex));
    }

    /// <summary>Only now, when the auction has judged the answer, a bot's bubble no longer hides its limit.</summary>
    public void ShowRecordedBid(int seat, int holder)
    {
        ShowBidInUI(seat, _showIndexOnly: true);
        BidTextHolder.MarkHolder(holder);
        Progress++;
    }

    public void ShowBidInUI(int _animIndex, bool _showIndexOnly)
    {
        ActivateBidIndicators(true);
        foreach (var (seat, player) in players.Index().Where(one => !_showIndexOnly || one.Index == _animIndex))
        {
            BidTextHolder.Write(seat, player.Call);
            // A pass or an empty call stays below the lowest bid, so only a real bid swells.
            if (seat == _animIndex && player.Call >= VavavuZidoRules.LowestBid)
                BidTextHolder.Swell(seat);
        }
    }

    public void ActivateBidIndicators(bool state) => BidTextHolder.Active = state;

    public void NewBidPanelState(bool state) => NewBidPanel.Active = state;

    public void SetNewCommonPanel(Offer _btn, Action _btnCallback, Action _passCallback)
    {
        // SINGLE takes the last arm, and so would any kind that isn't named above it.
        Action<Action> offer = _btn.Kind switch
        {
            BannerKind.DOUBLE => NewCommonPanel.SetDoubleButton,
            BannerKind.REDOUBLE => NewCommonPanel.SetReDoubleButton,
            BannerKind.SET => NewCommonPanel.SetFullSetButton,
            _ => NewCommonPanel.SetSingleButton,
        };
        offer(_btnCallback);
        NewCommonPanel.SetPassButton(_passCallback);
        Progress++;
    }

    public void ShowTrumpPanel(Action<TNCardType> chosen) => TrumpPanel.ShowPanel(chosen);

    public void HideTrumpPanel() => TrumpPanel.Close();

    static IEnumerable<Wait> HandleDelayedCallback(float delay, Action _callback)
    {
        yield return Wait.Seconds(delay);
        _callback();
    }

    void SetBidButtonState(int call)
    {
        // FindIndex gives -1 when no other seat has bid, and the next lines count on Seats.Nobody
        // being that value. The panel then gets no avatar and a top bid of 0.
        var holder = players.FindIndex(seat => !seat.IsPerson && seat.Call >= VavavuZidoRules.LowestBid);
        var avatar = holder == Seats.Nobody ? null : AvatarOf(holder);
        NewBidPanel.ShowNewBidPanel(call, avatar, holder, players.ElementAtOrDefault(holder)?.Call ?? 0, bid =>
        {
            // Written before the callback runs, so that the auction finds the new call in the
            // player.
            players[Seats.Person].Call = bid;
            SetGlowInAvatar(Seats.Person, false);
            onPlayerBid?.Invoke();
        });
    }

    IEnumerable<Wait> ShowPlayerBidAndMoveOn(float delay, Action _callback, int _pIndex)
    {
        yield return Wait.Seconds(delay);
        // Cleared before the callback, which may start the next turn and store a new wait here;
        // clearing it afterwards would lose that one.
        bidReveal = null;
        if (_pIndex != Seats.Nobody)
            HideAvatarLoad(_pIndex);
        _callback();
    }
}

using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>The screen side of a table that bids: the person's bid, the bots' thinking, and "won / bid" at every seat.</summary>
/// <param name="lowestBid">The panel offers the bids from this to <see cref="MAX_CALL_VALUE"/>.</param>
/// <param name="openingBid">What the panel shows when it opens.</param>
public abstract class TrumpTableUI(string? exitName, int lowestBid, int openingBid) : ScoredTableUI(exitName)
{
    public const int MAX_CALL_VALUE = 8;

    const float ShortestThought = 1, LongestThought = 2.5f;

    public required BidPanel bidPanel;

    protected List<TrumpPlayer> playerList = [];

    readonly int lowestBid = lowestBid;
    Routine? bidExposeRoutine;

    /// <summary>How a bid is made or lost, in a line under the bid panel.</summary>
    protected abstract string BidRule { get; }

    public virtual void RegisterPlayers(List<TrumpPlayer> pList)
    {
        playerList = pList;
        PrepareBoards();
    }

    /// <summary>Says under the game's name where the match stands.</summary>
    public abstract void ShowGameNumber(int number);

    /// <summary>Brings the labels up to date after a deal or a trick.</summary>
    public virtual void ShowTricks() => RevealAllBid();

    public void RevealAllBid() =>
        SetLabels(playerList.Select(seat => seat.HasBid && seat.Call >= lowestBid ? $"{seat.winCount} / {seat.Call}" : "--- / ---"));

    public void RevealAllWins() => SetLabels(playerList.Select(seat => $"{seat.winCount} / ---"));

    public void Announce(string news) => Table.Banner.Announce(news, CardArt.Glyph(Suit.Spade));

    public void ShowAvatarLoad(int seat) => AvatarOf(seat).Loader.StartLoad();

    public void HideAvatarLoad(int seat) => AvatarOf(seat).Loader.StopLoad();

    /// <summary>The person is asked, with the seat's own estimate as the hint; a bot thinks a little.</summary>
    public void ExposeBid(int pIndex, Action callback)
    {
        if (playerList[pIndex].IsPerson)
            ShowBid(playerList[pIndex].Call, callback);
        else
            ExposeEstimate(pIndex, callback, thinks: true);
    }

    public void ShowBid(int suggestedCall, Action callback) => bidPanel.Ask(openingBid, suggestedCall, bid =>
    {
        playerList[0].Call = bid;
        RevealBidOf(0);
        callback();
    });

    /// <summary>The seat's bid is final, and its label shows it.</summary>
    public void RevealBidOf(int seat)
    {
        playerList[seat].HasBid = true;
        RevealAllBid();
        Progress++;
    }

    protected void ExposeEstimate(int pIndex, Action callback, bool thinks)
    {
        bidExposeRoutine?.Stop();
        ShowAvatarLoad(pIndex);
        bidExposeRoutine = StartRoutine(ExposeBidRoutine(thinks ? Chance.Range(ShortestThought, LongestThought) : 0, callback, pIndex));
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        bidPanel.Init(lowestBid, MAX_CALL_VALUE);
        bidPanel.Note = BidRule;
        bidPanel.Warm();
    }

    protected override bool LeadsOn(Node node)
    {
        if (!node.IsWithin(bidPanel))
            return base.LeadsOn(node);

        var showsHint = bidPanel.GetBid() == Math.Min(playerList[0].Call, MAX_CALL_VALUE);
        return node == (showsHint ? bidPanel.confirmBtn : bidPanel.hintBtn);
    }

    IEnumerable<Wait> ExposeBidRoutine(float delay, Action callback, int pIndex)
    {
        yield return Wait.Seconds(delay);
        bidExposeRoutine = null;
        HideAvatarLoad(pIndex);
        RevealBidOf(pIndex);
        callback();
    }
}

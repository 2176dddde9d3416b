using VELTO_KIT;

namespace CallBreak;

/// <summary>The screen side of call break, whose scores have one decimal.</summary>
public sealed class CallbreakUIManager() : TrumpTableUI("call break", CallBreakRules.LowestBid, openingBid: CallBreakRules.LowestBid)
{
    public const string MY_TAG_NAME = "callbreak_ui_manager";

    /// <summary>In seat order.</summary>
    public float[] Totals => [.. playerList.Cast<CallBreakPlayer>().Select(seat => Shown(seat.total))];

    protected override bool RecommendsOnResume => true;

    protected override string BidRule => "Take at least your bid. A bid of 8 scores 13";

    public override void ShowGameNumber(int number) => Corners.Line = $"Game {number} of {CallBreakRules.Games}";

    public void ShowAllBidInUI() => RevealAllBid();

    /// <summary>In a match for watching, the person's seat bids its own estimate as a bot does.</summary>
    public void ExposeBid(int pIndex, Action callback, bool isTvMatch, bool hasWaitTime)
    {
        if (isTvMatch)
            ExposeEstimate(pIndex, callback, thinks: hasWaitTime);
        else
            ExposeBid(pIndex, callback);
    }

    /// <summary>Adds the game's row to the board, and shows the seats' totals as they stand.</summary>
    public void ShowScoredGame(List<decimal> points) => ShowScoredGame([.. points.Select(Shown)], Totals);

    protected override string Written(float score) => $"{score:N1}";

    // A decimal sum can come out as minus zero, and a float would be written with that sign.
    static float Shown(decimal points) => points == 0 ? 0 : (float)points;
}

/*
 * Settles who opens a trick and what it costs its winner. StartRound gives the lead to the holder
 * of the two of clubs; when no hand holds that card, currentPlayerIndex stays as it was.
 * GetWinnerPlayerIndex books the points, refreshes the labels and returns the winning seat.
 */
using VELTO_KIT;

namespace Hearts;

/// <summary>One trick.</summary>
public sealed class HeartsRound : Round
{
    public required HeartsUIManager uiManager;

    public override void StartRound()
    {
        if (players.Cast<HeartsPlayer>().FirstOrDefault(seat => seat.ContainsTwoOfClub()) is { } opener)
            currentPlayerIndex = opener.indexInPlayerPool;
        base.StartRound();
    }

    protected override void OnRoundInitialized() => Log.Info("Round Initialized");

    protected override int GetWinnerPlayerIndex()
    {
        var seat = HeartsUtility.GetMaxCardHolderIndex(currentRoundData).Seat;
        Log.Info("Hearts_ROUND : Winner is Player " + seat);

        var winner = (HeartsPlayer)players[seat];
        // Added before the labels are redrawn, since they show winPoints. The queen of spades with
        // two hearts adds 15.
        winner.winPoints += HeartsRules.Points(currentRoundData);
        // Call stays 0 without bids and a bid is at least 2, which tells the two kinds of table
        // apart.
        if (winner.Call < HeartsUIManager.MIN_CALL_VALUE)
            uiManager.RevealAllWins();
        else
            uiManager.RevealAllBid();

        var (speaker, message) = Banter.AboutTrick(seat, players.Count, winningIsGood: false);
        ((HeartsPlayer)players[speaker]).SetReaction(message);
        return seat;
    }
}

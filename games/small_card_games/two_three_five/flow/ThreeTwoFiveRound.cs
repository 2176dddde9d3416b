/*
 * Settles one trick: it finds the winner by the game's trump, credits the seat and clears the lead
 * labels.
 */
using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>One trick.</summary>
public sealed class ThreeTwoFiveRound : Round
{
    public int GetCurrentPlayerIndex() => currentPlayerIndex;

    /// <summary>
    /// Takes the first key of playedCards as the leader, which relies on the cards being stored in
    /// playing order.
    /// </summary>
    protected override void OnRoundInitialized()
    {
        // A resumed trick may have been led already.
        if (!currentRoundData.IsEmpty)
            SeatAt(currentRoundData.playedCards.Keys.First()).ShowLeadText();
    }

    /// <summary>
    /// More than a lookup: each call credits the winner with a trick, so it must run once per
    /// trick.
    /// </summary>
    protected override int GetWinnerPlayerIndex()
    {
        var winner = currentRoundData.Best(ThreeTwoFiveGame.selectedTrump).Seat;
        HideAllLeadText();
        SeatAt(winner).IncWinCount();
        return winner;
    }

    void HideAllLeadText() => players.ForEach(player => ((ThreeTwoFivePlayer)player).HideLeadText());

    ThreeTwoFivePlayer SeatAt(int seat) => (ThreeTwoFivePlayer)players[seat];
}

namespace VELTO_KIT;

/// <summary>One trick: the highest spade takes it, or else the highest card of the led suit.</summary>
public abstract class TrumpRound : Round
{
    public required TrumpTableUI uiManager;

    protected override int GetWinnerPlayerIndex()
    {
        var winner = currentRoundData.Best(CardType.SPADE).Seat;
        Log.Info("Winner is Player " + winner);
        ((TrumpPlayer)players[winner]).winCount++;
        uiManager.ShowTricks();

        var (seat, message) = Banter.AboutTrick(winner, players.Count, winningIsGood: true);
        var speaker = (TrumpPlayer)players[seat];
        speaker.SetReaction(message, speaker.Addressee());
        return winner;
    }
}

using VELTO_KIT;

namespace VavavuZido;

/// <summary>Closes a trick: its winner, its points, and what the table has to say.</summary>
public sealed class VavavuZidoRound : Round
{
    const float LookSeconds = .5f;

    public VavavuZidoGame game = null!;

    public void SetStarter(int index) => currentPlayerIndex = index;

    /// <summary>Forgets the cards of the unfinished trick, whose faces go with their pools' reset.</summary>
    public void ClearPlayedCard() => currentRoundData.playedCards.Clear();

    protected override void OnRoundInitialized() => Log.Info($"Trump : {game.trumpCardType}");

    protected override void onAllHandCompleted()
    {
        var winner = currentRoundData.winnerPlayerIndex = GetWinnerPlayerIndex();
        if (game.gameChallenges.playSingleHand && winner != game.gameChallenges.singleHandPlayerIndex)
            game.LoseSingleHand(winner);
        else
            After(LookSeconds, TakeAwayPlayedCards);
    }

    protected override int GetWinnerPlayerIndex()
    {
        var winner = VavavuZidoUtility.GetMaxCardHolderIndexWRtoTrump(currentRoundData, game.TrumpSuit);
        game.CreditTrick(currentRoundData, winner);

        var (speaker, message) = Banter.AboutTrick(winner, players.Count, winningIsGood: true);
        ((TrickPlayer)players[speaker]).SetReaction(message, answering: players[Banter.OpponentOf(speaker)]);
        return winner;
    }
}

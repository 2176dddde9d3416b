using VELTO_KIT;

namespace Sevens;

/// <summary>The one round of a game: the turn goes round the table until a seat has played its last card.</summary>
public sealed class SevenRound : Round
{
    public required SevenUIManager uiManager;

    public override void StartRound() => AskSeat();

    protected override int GetWinnerPlayerIndex() => currentPlayerIndex;

    void AskSeat()
    {
        uiManager.ShowSeatToPlay(currentPlayerIndex);
        NextHand(currentPlayerIndex, OnCardDealt);
    }

    void OnCardDealt()
    {
        currentRoundData.playedCards.Clear();
        if (!((SevenPlayer)players[currentPlayerIndex]).IsAnyCardLeft())
        {
            uiManager.AnnounceOut(currentPlayerIndex);
            onAllHandCompleted();
            return;
        }

        currentPlayerIndex = (currentPlayerIndex + 1) % players.Count;
        AskSeat();
    }
}

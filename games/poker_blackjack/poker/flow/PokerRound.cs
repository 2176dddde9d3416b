using VELTO_KIT;

namespace PokerCardGame;

/// <summary>Takes the turn round the table, step by step as <see cref="Betting"/> says.</summary>
public sealed class PokerRound : Round
{
    const float HandOverSeconds = .7f;

    public PokerGame m_PokerGame = null!;

    Betting Betting => m_PokerGame.Betting;

    /// <summary>Gives the turn to the seat that is due.</summary>
    public void ProcessPlayerAction() => Follow(Betting.Arrive());

    public void Follow(Step step)
    {
        switch (step)
        {
            case Step.AskSeat:
                m_PokerGame.PlayerOn(Betting.Current).ProcessPlayerActions();
                break;
            case Step.PassTurn:
                ProceedToNextPlayer();
                break;
            case Step.EndStreet:
                MoveToNextState();
                break;
            case Step.WinByFolds:
                m_PokerGame.SetWinning();
                break;
        }
    }

    public void ProceedToNextPlayer() => After(HandOverSeconds, () => Follow(Betting.PassTurn()));

    public void MoveToNextState() => m_PokerGame.MoveToNextState();

    public void ShowPlayerAction(string text) => m_PokerGame.Notify(text);

    public int GetMaxBetValue() => Betting.MaxBet;

    public int GetMinBetValue() => Betting.MinBet;

    public int GetCountOfPlayerInCurrentPot() => Betting.InHand.Count;

    public int GetCurrentHandPlayerCount() => Betting.InHand.Count(seat => !seat.IsAllIn);

    protected override int GetWinnerPlayerIndex() => throw new NotImplementedException("Poker has no tricks");
}

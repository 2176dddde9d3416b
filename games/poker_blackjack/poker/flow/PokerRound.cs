/*
 * Turns each Step that Betting answers into an act on the PokerGame. Passing the turn runs as a
 * routine that waits, moves on and asks Betting again, so a row of all-in seats is passed one by
 * one, with a pause at each.
 */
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
            // Current still has to move on from here. After a fold, Betting has already moved it
            // and answers for the new seat.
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

    public void ProceedToNextPlayer() => StartRoutine(ProceedToNextPlayerCoroutine());

    public void SetVariablesForRaise(int raiseValue) => Betting.SetVariablesForRaise(raiseValue);

    public void CalculateForFold() => m_PokerGame.CalculateAfterA_Fold();

    public void MoveToNextState() => m_PokerGame.MoveToNextState();

    public void ShowPlayerAction(string text) => m_PokerGame.Notify(text);

    /// <summary>
    /// Reckoned for seat 0, whoever's turn it is.
    /// </summary>
    public int GetMaxBetValue() => Betting.MaxBet;

    public int GetMinBetValue() => Betting.MinBet;

    public int GetCountOfPlayerInCurrentPot() => m_PokerGame.GetActivePlayer();

    public int GetCurrentHandPlayerCount() => m_PokerGame.CurrentHandPlayerCount();

    protected override int GetWinnerPlayerIndex() => throw new NotImplementedException("Poker has no tricks");

    IEnumerable<Wait> ProceedToNextPlayerCoroutine()
    {
        yield return Wait.Seconds(HandOverSeconds);
        // Current is read only after the wait, and the turn must move before ProcessPlayerAction,
        // because Arrive judges whichever seat is Current.
        m_PokerGame.NextPlayer(Betting.Current.Index);
        ProcessPlayerAction();
    }
}

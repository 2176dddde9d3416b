/*
 * Passes the turn round the table, one seat after another, until each has had it once or the hand
 * is over. Every seat gets OnCallComplete as its callback, and that method decides what comes
 * next: the following seat, the end of the circuit or the showdown. The game supplies the first
 * speaker and the pot, and the round takes over when the hand ends.
 */
using VELTO_KIT;

namespace TeenPattie;

/// <summary>One circuit of turns from the hand's first speaker. After each turn it asks whether the hand is over.</summary>
public sealed class TeenPattieCallSystem : Call
{
    const float BetweenCircuitsSeconds = 1, BeforeShowdownSeconds = 1.5f;

    public required TeenPattieGame teenPattieGame;
    public required TeenPattieUIManager teenPattieUIManager;
    public required TeenPattieRound teenPattieRound;

    List<IPlayerCall> players = [];
    Action? CallCompletionAction;
    int callCount;

    public int currentCallingPlayerIndex { get; private set; }

    public override void StartCallIteration(List<IPlayerCall> callablePlayers, int gameCount, Action callIterationComplete)
    {
        (players, CallCompletionAction, callCount) = (callablePlayers, callIterationComplete, 0);
        GiveTurnTo(teenPattieGame.CallSystem_Index);
    }

    /// <summary>
    /// A packed seat gets its turn too, through PlayerPacked, so that it reports back and counts
    /// towards the circuit.
    /// </summary>
    public void NextCall(IPlayerCall? player)
    {
        if (player is not TeenPattiePlayer seat)
            Log.Error("Game has callsystem but player did not implement IPlayerCall interface");
        else if (seat.IsPacked)
            seat.PlayerPacked(OnCallComplete);
        else
            seat.BidCall(OnCallComplete);
    }

    public void OnCallComplete()
    {
        // Dropping the completion action keeps CallSystemFinished from reporting a finished
        // circuit for a hand that has ended. The result is booked at once, before the pause that
        // leads to the showdown.
        if (IsAllHandCompleted())
        {
            (CallCompletionAction, callCount) = (null, 0);
            teenPattieGame.Decide();
            StartRoutine(RoundFinish());
        }
        else if (++callCount < players.Count)
        {
            // The seat number wraps in GiveTurnTo: with five seats and first speaker 3, the turns
            // go 3, 4, 0, 1, 2.
            GiveTurnTo(currentCallingPlayerIndex + 1);
        }
        else
        {
            After(BetweenCircuitsSeconds, CallSystemFinished);
        }
    }

    /// <summary>The person has let the turn run out, and packs.</summary>
    public void TimesUp()
    {
        // The person sits at seat 0, which is packed here whatever currentCallingPlayerIndex says.
        teenPattieUIManager.UpdateUiAfterTimesUp(0);
        ((TeenPattiePlayer)players[0]).PlayerPacked(OnCallComplete);
    }

    /// <summary>
    /// The hand ends when fewer than two seats are in, or when the pot reaches the limit exactly or
    /// passes it. In the latter case the call also shows the dealer's message, so it is more than a
    /// query.
    /// </summary>
    public bool IsAllHandCompleted()
    {
        if (teenPattieGame.totalBidAmountInARound < TeenPattieGame.POT_LIMIT)
            return CheckAllPlayersPackState() < 2;

        var limit = Numbers.Grouped(TeenPattieGame.POT_LIMIT);
        teenPattieUIManager.ShowDealerTitleOnUI(TeenPattieGame.NoSeat, $"The pot has reached its limit of {limit}");
        return true;
    }

    /// <summary>The number of seats that are still in.</summary>
    public int CheckAllPlayersPackState() => players.Count(seat => seat is TeenPattiePlayer { IsPacked: false });

    public IEnumerable<Wait> RoundFinish() => Pauses.Before(teenPattieRound.FinishRound, BeforeShowdownSeconds);

    public void CallSystemFinished() => CallCompletionAction?.Invoke();

    void GiveTurnTo(int seat) => NextCall(players[currentCallingPlayerIndex = seat % players.Count]);
}

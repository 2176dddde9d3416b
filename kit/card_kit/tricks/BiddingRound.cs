using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>Every seat bids once, and a bell rings for each bid. The first bidder moves on by one seat with every game.</summary>
public class BiddingRound : Call
{
    /// <summary>By bid.</summary>
    public IReadOnlyList<SoundClip> m_CallAudios = [.. Enumerable.Range(0, Sounds.BidCount).Select(Sounds.Bid)];

    List<IPlayerCall> players = [];
    Action? CallCompletionAction;
    int callCount;
    int currentCallingPlayerIndex;

    /// <summary>Between the last bid and the first card.</summary>
    protected virtual float PauseSeconds => 0;

    public override void StartCallIteration(List<IPlayerCall> callablePlayers, int gameCount, Action callIterationComplete)
    {
        players = callablePlayers;
        CallCompletionAction = callIterationComplete;
        callCount = 0;
        currentCallingPlayerIndex = gameCount % players.Count;
        NextCall(players[currentCallingPlayerIndex]);
    }

    protected virtual SoundClip SoundOf(IPlayerCall bidder) => m_CallAudios[bidder.Call];

    void NextCall(IPlayerCall player) => player.BidCall(OnCallComplete);

    void OnCallComplete()
    {
        SoundOf(players[currentCallingPlayerIndex]).Play();
        callCount++;
        currentCallingPlayerIndex = (currentCallingPlayerIndex + 1) % players.Count;

        if (callCount < players.Count)
            NextCall(players[currentCallingPlayerIndex]);
        else if (PauseSeconds > 0)
            After(PauseSeconds, CallSystemFinished);
        else
            CallSystemFinished();
    }

    void CallSystemFinished() => CallCompletionAction?.Invoke();
}

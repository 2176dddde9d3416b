/*
 * Asks the seats for bids one at a time until the auction is over. StartCallIteration stores the
 * seats and the callback, then MoveToNextPlayer and OnCallComplete call each other through
 * BidCall. The loop ends either in a new deal or in the completion callback.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace VavavuZido;

/// <summary>Runs the <see cref="Auction"/> at the table. When nobody bids, the game is dealt again.</summary>
public sealed class VavavuZidoCallSystem : Call
{
    /// <summary>Lets the fourth pass be read before the cards are dealt again.</summary>
    const float VoidSeconds = 1;

    public VavavuZidoGame game = null!;

    Auction auction = new(Seats.Person);
    List<IPlayerCall> players = [];
    Action? CallCompletionAction;

    public CallData largestCallData => auction.largestCallData;

    VavavuZidoPlayer Asked => (VavavuZidoPlayer)players[auction.currentCallingPlayerIndex];

    public override void StartCallIteration(List<IPlayerCall> callablePlayers, int _startIndex, Action callIterationComplete)
    {
        (players, CallCompletionAction) = (callablePlayers, callIterationComplete);
        auction = new Auction(_startIndex);
        MoveToNextPlayer();
    }

    void MoveToNextPlayer()
    {
        if (!auction.IsOver)
        {
            Asked.MinCallToGive = auction.MinCall;
            NextCall(Asked);
        }
        else if (largestCallData.playerIndex == Seats.Nobody)
        {
            // With no bidder the completion callback is not invoked, so the choice of a trump
            // never starts.
            After(VoidSeconds, game.DismissCurrentGame);
        }
        else
        {
            Log.Info($"{largestCallData} of {string.Join(", ", players.Select(player => player.Call))}");
            CallCompletionAction?.Invoke();
        }
    }

    void NextCall(IPlayerCall player) => player.BidCall(OnCallComplete);

    void OnCallComplete()
    {
        // Both are read before Answer, because Asked and largestCallData follow the auction's
        // current state. With 17 as the largest call before, an accepted 18 plays its sound, while
        // a repeated 17 plays none.
        var (seat, before) = (Asked, largestCallData.call);
        seat.Call = auction.Answer(seat.Call, isLimit: !seat.IsPerson);
        if (seat.Call == Auction.Pass)
            VavavuZidoSounds.PASS.Play();
        else if (seat.Call > before)
            VavavuZidoSounds.Call(seat.Call).Play();

        game.uiManager.ShowRecordedBid(seat.indexInPlayerPool, holder: largestCallData.playerIndex);
        MoveToNextPlayer();
    }
}

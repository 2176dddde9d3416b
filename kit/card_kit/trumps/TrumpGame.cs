namespace VELTO_KIT;

/// <summary>One deal with spades as trump: the bids and thirteen tricks. A game adds who gets which hand, and the score.</summary>
public abstract class TrumpGame : Game
{
    public const int MAX_ROUND_NUM = TrumpPlay.Tricks;
    public const int DISTRIBUTION_PER_PLAYER = TrumpPlay.Tricks;

    public required TrumpTableUI uiManager;

    int roundCount;

    public override void DistributeCards()
    {
        HandOut(HandsForSeats(FairDeal.Cut(cards, DISTRIBUTION_PER_PLAYER)));
        Log.Info("Card Distribution Done ...");
    }

    public override bool ProceedToNextRound() => ++roundCount < MAX_ROUND_NUM;

    /// <summary>Makes the hands that the seats get, in seat order, from those that were cut off the deck.</summary>
    protected abstract List<List<ICard>> HandsForSeats(List<List<ICard>> hands);

    protected virtual void DistributeCardsInUI(Action done) => ShowDeal(done);

    protected override void OnGameInitialized()
    {
        base.OnGameInitialized();

        roundCount = previousRoundData.Count;
        var savedTricks = ((TrumpGameData)gameData).AllPlayerWinCountInLastGame;
        foreach (var seat in players.Cast<TrumpPlayer>())
        {
            seat.winCount = roundCount > 0 ? savedTricks[seat.indexInPlayerPool] : 0;
            seat.HasBid = !resumeCall;
        }

        uiManager.ShowGameNumber(currentGameIndex + 1);
        uiManager.ShowTricks();
        DistributeCardsInUI(StartGame);
    }

    protected override void ShowScoreboard(Action done) => uiManager.ShowPlayersScore(done);
}

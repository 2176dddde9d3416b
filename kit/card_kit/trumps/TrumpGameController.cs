namespace VELTO_KIT;

/// <summary>A match with spades as trump, which can be left at any moment and resumed.</summary>
public abstract class TrumpGameController : GameController
{
    public required TrumpTableUI uiManager;

    protected TrumpGameController() => resumeGame = true;

    /// <summary>The games finished, whose boards the person has closed.</summary>
    public int gameCount { get; protected set; }

    /// <summary>Puts the finished games of a resumed match back into the seats' totals and on the board.</summary>
    protected abstract void RestoreFinishedGames();

    /// <summary>Whether a saved game could hold this bid.</summary>
    protected abstract bool IsBid(int call, IGameData record);

    protected override void OnGameControllerInitialized()
    {
        uiManager.KeepFacesIn(mGameData);
        uiManager.RegisterPlayers([.. players.Cast<TrumpPlayer>()]);
        gameCount = mGameData.AllGameData.Count;
        RestoreFinishedGames();
        base.OnGameControllerInitialized();
    }

    protected override void SetExtraData() => ((TrumpGameData)mGameData).AllPlayerWinCountInLastGame =
        players.Cast<TrumpPlayer>().ToDictionary(seat => seat.indexInPlayerPool, seat => seat.winCount);

    protected override bool ProceedToNextGame()
    {
        gameCount++;
        return !IsMatchDecided();
    }

    protected override void PromptPreviousGameDataLoaded(Action<bool> answer)
    {
        uiManager.KeepFacesIn(mGameData);
        uiManager.ResumeWindow(answer);
    }

    protected override bool IsSound(IGameData record)
    {
        var bids = record.AllPlayerCallsInLastGame;
        var hasBegun = record.Rounds.Any(trick => !trick.IsEmpty);
        return base.IsSound(record)
            && bids.Count == (hasBegun ? players.Count : 0)
            && bids.Values.All(call => IsBid(call, record))
            && (record.HasGameInProgress ? FairDeal.IsWhole(record, cards, players.Count) : !hasBegun)
            && IsPlayedInTurn(record.CurrentRoundData)
            && (record.PreviousRoundData.Count == 0 || players.All(seat => AreTricksCounted((TrumpGameData)record, seat)));
    }

    static bool AreTricksCounted(TrumpGameData record, Player seat) =>
        record.AllPlayerWinCountInLastGame.GetValueOrDefault(seat.indexInPlayerPool, -1)
            == record.PreviousRoundData.Count(trick => trick.winnerPlayerIndex == seat.indexInPlayerPool);

    bool IsPlayedInTurn(RoundData trick)
    {
        var seats = trick.playedCards.Keys;
        return seats.Zip(seats.Skip(1)).All(turn => turn.Second == (turn.First + 1) % players.Count);
    }
}

/*
 * Runs one deal from the hand-out to the scoreboard. Once the game is initialised, a routine
 * reveals the cards, gathers them into hands and only then starts play. The round is saved when it
 * is decided, the scores come from the cards still held, and ShowScoreboard clears the table
 * before the board opens.
 */
using VELTO_KIT;

namespace Sevens;

/// <summary>One deal: the whole pack goes out, and the cards that are left in the hands at the end are the penalties.</summary>
public sealed class SevenGame : Game
{
    const float DealPauseSeconds = .5f;
    const float GatherSeconds = .1f;

    public required SevenUIManager uiManager;
    public required SevenDB tableState;

    Routine? lastGameRoutine;

    public override void DistributeCards()
    {
        HandOut(FairDeal.Cut(cards, SevenRules.CardsEach));
        Log.Info("Seven game : Card Distribution Done ...");
    }

    /// <summary>
    /// A game is a single round, which ends when a seat has run out of cards.
    /// </summary>
    public override bool ProceedToNextRound() => false;

    public override GameData CalculateScoreData(GameData? previousResult, List<RoundData> rounds)
    {
        // The extra data carries the running total: a penalty of 12 after a total of 30 gives 42,
        // and with no earlier result the total is the penalty itself.
        var penalties = CalculateScore(rounds);
        return new GameData
        {
            scoreOfAllPlayers = penalties,
            extraDataOfAllPlayers = penalties.ToDictionary(
                seat => seat.Key, seat => seat.Value + (previousResult?.extraDataOfAllPlayers?[seat.Key] ?? 0)),
        };
    }

    /// <summary>
    /// The rounds are not consulted, so this must run while the seats still hold their leftover
    /// cards.
    /// </summary>
    public override Dictionary<int, int> CalculateScore(List<RoundData> rounds) =>
        players.Cast<SevenPlayer>().ToDictionary(seat => seat.indexInPlayerPool, seat => seat.GetCurrentScore());

    protected override void OnGameInitialized()
    {
        base.OnGameInitialized();
        uiManager.ShowGameNumber(currentGameIndex + 1);
        // A routine left from an earlier deal could otherwise go on and start play a second time.
        lastGameRoutine?.Stop();
        lastGameRoutine = StartRoutine(RevealCardAndStartGame());
    }

    protected override void OnRoundDecided(RoundData round) => SaveGame([round]);

    protected override void ShowScoreboard(Action done)
    {
        // Fresh runs leave only the seven of hearts open for the next deal. Below, only the last
        // seat's pool gets the callback, so the board is asked for once.
        tableState.ResetDB();
        foreach (var player in players)
            player.cardPool.ResetPool(player == players[^1] ? () => uiManager.ShowScoreboard(currentGameData, done) : null);
    }

    IEnumerable<Wait> RevealCardAndStartGame()
    {
        var firstPool = players[0].cardPool;
        yield return Wait.Seconds(DealPauseSeconds);

        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEALONEBYONE);
        players.ForEach(player => player.cardPool.RevealAllCardsFromQueue());
        yield return Wait.Seconds(firstPool.RevealDuration + GatherSeconds);

        players.ForEach(player => player.cardPool.UpdateRevealedCardPosition(makeSound: player.IsPerson));
        yield return Wait.Seconds(firstPool.UpdatePosRotateDuration);

        players.ForEach(player => player.OnCardsArrived(turnPersonsCards: true));
        if (currentGameIndex == 0)
            uiManager.AnnounceOpening();
        StartGame();
    }
}

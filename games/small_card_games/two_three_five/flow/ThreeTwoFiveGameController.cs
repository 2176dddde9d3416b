/*
 * Leads the match through its games and keeps the record in step with the seats. SetExtraData
 * copies the seats' counts, totals, targets and histories into the record, and RestoreMatch copies
 * them back when a saved match is taken up. ProceedToNextGame files the finished game in each
 * seat's history, where the next exchange reads it, and then rotates the targets. IsSound turns
 * down records whose numbers or cards do not agree.
 */
using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>The match: six games, in which every seat has each target twice. The most tricks win.</summary>
public sealed class ThreeTwoFiveGameController : GameController
{
    public required ThreeTwoFiveUIManager uIManager;
    public int MAX_GAME_COUNT = ThreeTwoFiveRules.GamesInMatch;

    int gameCounter;

    ThreeTwoFiveGameData Record => (ThreeTwoFiveGameData)mGameData;

    ThreeTwoFiveGame Game => (ThreeTwoFiveGame)m_Game;

    List<ThreeTwoFivePlayer> Seats => [.. players.Cast<ThreeTwoFivePlayer>()];

    int[] Totals => [.. Seats.Select(seat => seat.total)];

    /// <summary>The number of the game in play, from 0.</summary>
    public int GetGameCounter() => gameCounter;

    public void SetGameCounter(int counter) => gameCounter = counter;

    public int GetMaxGameCounter() => MAX_GAME_COUNT;

    /// <summary>Brings the record up to date, for the saves outside a trick, at which the kit does not ask for that.</summary>
    public void RecordMatch() => SetExtraData();

    protected override void OnGameControllerInitialized()
    {
        uIManager.KeepFacesIn(mGameData);
        uIManager.BeginMatch();
        // A match left between two games has no game in progress, so it needs the second test to
        // be restored. The seats get their saved values before the base initialization runs.
        if (mGameData.HasGameInProgress || Record.IsBetweenGames)
            RestoreMatch();
        base.OnGameControllerInitialized();
    }

    protected override void SetExtraData()
    {
        Record.AllPlayerWinCounts = BySeat(seat => seat.GetWinCount());
        Record.AllPlayerTotals = BySeat(seat => seat.GetTotal());
        Record.AllPlayerTricks = BySeat(seat => seat.GetTrick());
        // The record gets the seats' own lists, not copies, so a game added to a seat's history
        // appears in the record as well.
        Record.AllPlayerTTFDatas = BySeat(seat => seat.GetttfData());
        // Counted from the stored tricks and not from RoundCount, because AddsUp compares it with
        // that same list.
        Record.gameRoundCount = Record.PreviousRoundData.Count;
        Record.selectedTrump = ThreeTwoFiveGame.selectedTrump;
        Record.gameCounter = gameCounter;
        Record.Debug();
    }

    protected override bool ProceedToNextGame()
    {
        // The counter starts at 0, so with six games the call after the last one makes it 6,
        // resets it and ends the match.
        if (++gameCounter >= MAX_GAME_COUNT)
        {
            gameCounter = 0;
            return false;
        }

        foreach (var seat in Seats)
        {
            // The counter has already moved on, so it is the finished game's number from 1: after
            // the first game the entry gets roundIndex 1. It has to be built before ResetWinCount,
            // or it would hold 0 tricks won.
            seat.SetttfData(new TTFData(gameCounter, seat.GetTrick(), seat.winCount));
            seat.ResetWinCount();
        }
        Game.RotateTricks();
        return true;
    }

    protected override bool IsMatchDecided() => mGameData.AllGameData.Count >= MAX_GAME_COUNT;

    /// <summary>
    /// Seat 0 is the person, so a match is won only when the rules name that seat.
    /// </summary>
    protected override bool IsMatchWon() => ThreeTwoFiveRules.MatchWinner(Totals) == 0;

    protected override void FinalScoreCalculation()
    {
        uIManager.SetScoreInScoreBoard(Totals[0], Totals[1], Totals[2]);
        uIManager.ShowScoreBoard(IsMatchWon());
    }

    protected override void PromptPreviousGameDataLoaded(Action<bool> answer)
    {
        uIManager.KeepFacesIn(mGameData);
        uIManager.ResumeWindow(answer);
    }

    /// <summary>
    /// During a game the cards must make up a whole pack. Between games no trick may be open.
    /// </summary>
    protected override bool IsSound(IGameData record)
    {
        var saved = (ThreeTwoFiveGameData)record;
        return base.IsSound(record)
            && saved.gameCounter < MAX_GAME_COUNT
            && saved.AddsUp()
            && (record.HasGameInProgress ? FairDeal.IsWhole(record, cards, players.Count) : record.CurrentRoundData.IsEmpty);
    }

    void RestoreMatch()
    {
        SetGameCounter(Record.gameCounter);
        var seats = Seats;
        foreach (var (index, seat) in seats.Index())
        {
            seat.SetWinCount(Record.AllPlayerWinCounts[index]);
            seat.SetTotal(Record.AllPlayerTotals[index]);
            seat.SetttfDatas(Record.AllPlayerTTFDatas[index]);
            // The target goes to the seat and to Game.tricks, because AsignTricks later sets the
            // seats from that array and RotateTricks turns it.
            seat.SetTrick(Game.tricks[index] = Record.AllPlayerTricks[index]);
        }

        // Plays the finished games back to the score display in order. The totals follow once, and
        // only if there is a scored game.
        foreach (var scores in Record.AllGameData.Select(game => game.scoreOfAllPlayers))
            uIManager.SetPlayersScore(scores[0], scores[1], scores[2]);
        if (Record.AllGameData.Count > 0)
            uIManager.SetPlayersTotalScore(seats[0].total, seats[1].total, seats[2].total);

        // The match was left on a score board, which counts as closed.
        if (Record.IsBetweenGames)
            ProceedToNextGame();
    }

    /// <summary>
    /// The keys are indexInPlayerPool, while RestoreMatch reads by position in players, so the two
    /// have to agree.
    /// </summary>
    Dictionary<int, T> BySeat<T>(Func<ThreeTwoFivePlayer, T> read) => Seats.ToDictionary(seat => seat.indexInPlayerPool, read);
}

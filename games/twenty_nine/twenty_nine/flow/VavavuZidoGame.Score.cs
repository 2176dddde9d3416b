/*
 * Keeps the trick points, decides when a game ends and turns its result into game points. Each
 * finished trick comes in through CreditTrick. A game ends by being played out, skipped, or lost
 * as a single hand, and CalculateScore then books the bidders' gain or loss, which ShowScoreboard
 * presents.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace VavavuZido;

// The tricks' points, the ways in which a game ends, and its game points.
public sealed partial class VavavuZidoGame
{
    /// <summary>The last scoring favoured the person's team.</summary>
    public bool HasClientTeamGained { get; private set; }

    protected override bool IsPlayedOut => roundCount >= MAX_ROUND_NUM;

    bool IsMatchOver => VavavuZidoRules.IsMatchOver(allTeamData.TopDownTeamData.gamePoint, allTeamData.LeftRightTeamData.gamePoint);

    int BiddersGain => VavavuZidoRules.GamePoints(allTeamData.TeamOf(highestBidder).score, highestBid, gameChallenges);

    /// <summary>
    /// True while the last trick is being played: with eight tricks, once seven are finished.
    /// </summary>
    public bool IsLastRound() => roundCount == MAX_ROUND_NUM - 1;

    public void CreditTrick(RoundData trick, int winner)
    {
        SetLastHandData(trick);
        // Adds exactly one flag per trick, which the undo relies on when it removes the flag by
        // the trick's index.
        SetTrumpState(hasTrumpShown);
        allTeamData.TeamOf(winner).score += VavavuZidoUtility.GetTotalPoints(trick);
        SetTeamScoresInUI();
    }

    public void CheckAndSetSkipButton()
    {
        var (bidders, defenders) = (allTeamData.TeamOf(highestBidder), allTeamData.OpponentsOf(highestBidder));
        // Skipping is offered only once the trump is shown and the bid's outcome is settled, and
        // not in the last trick, where little is left to skip.
        uiManager.SetSkipButton(hasTrumpShown && !IsLastRound() && VavavuZidoRules.IsDecided(bidders.score, defenders.score, highestBid));
    }

    /// <summary>Ends the game with the points taken so far.</summary>
    public void SkipCurrentGame()
    {
        // CheckGameValidity dismisses a game whose trump was never shown, so the flag is set to
        // let the skipped game count.
        hasTrumpShown = true;
        Person.CloseTurn();
        SkipGame();
    }

    /// <summary>Scored at once, so that leaving the table over the banner takes nothing back.</summary>
    public void LoseSingleHand(int trickWinner)
    {
        SaveGame();
        VavavuZidoSounds.OHNO.Play();
        // Read after SaveGame, because the scoring there can be what ends the match.
        var next = IsMatchOver ? "The match is over." : "Proceed to next Game.";
        uiManager.ShowDRSS_panel("Single Hand Lost !", next, BannerKind.GOVER, GoOn, !isTvMatch);

        void GoOn()
        {
            // The starter is set before the skip, which ends this game.
            SetStarterForced(trickWinner);
            SkipCurrentGame();
        }
    }

    public override bool ProceedToNextRound()
    {
        if (!IsPlayedOut)
            return true;

        if (gameChallenges.playSingleHand)
        {
            // The points in the partner's hand count too.
            allTeamData.TeamOf(highestBidder).score = VavavuZidoRules.AllPoints;
            SetStarterForced(highestBidder);
        }
        return false;
    }

    public override Dictionary<int, int> CalculateScore(List<RoundData> rounds)
    {
        allTeamData.TeamOf(highestBidder).gamePoint += BiddersGain;
        // The comparison with zero is made first. If the left-right team bids and fails, false ==
        // false gives true: the person's team has gained. A gain of zero counts as a failure.
        HasClientTeamGained = BiddersGain > 0 == Seats.IsTopDown(highestBidder);
        return new() { [0] = allTeamData.TopDownTeamData.gamePoint, [1] = allTeamData.LeftRightTeamData.gamePoint };
    }

    protected override bool CheckGameValidity()
    {
        // A single hand is played without a trump, so there is nothing to reveal.
        if (hasTrumpShown || gameChallenges.playSingleHand)
            return true;

        Dismiss(VavavuZidoStrings.TrumpNotShown);
        return false;
    }

    protected override void ShowScoreboard(Action done)
    {
        var (topDown, leftRight) = (allTeamData.TopDownTeamData.gamePoint, allTeamData.LeftRightTeamData.gamePoint);

        // The final board brings its own fanfare.
        var goesOn = !IsMatchOver;
        // Only the bidders' game points change in CalculateScore, so only their view is refreshed.
        if (Seats.IsTopDown(highestBidder))
            uiManager.SetTopDownTeamPointInUI(topDown, HasClientTeamGained, _playSound: goesOn, _playAnim: true);
        else
            uiManager.SetLeftRightTeamPointInUI(leftRight, HasClientTeamGained, _playSound: goesOn, _playAnim: true);
        uiManager.AnnounceResult(highestBidder, highestBid, allTeamData.TeamOf(highestBidder).score, BiddersGain);
        ClearTable();

        // The partner sat out the single hand and still holds cards, which are cleared before the
        // flow goes on.
        if (gameChallenges.playSingleHand)
            Seat(Seats.PartnerOf(highestBidder)).ClearCards(done);
        else
            done();
    }

    /// <summary>The seat after this one starts the next game.</summary>
    void SetStarterForced(int seat) => forceSetGameStarter(gameStarterIndex = seat);

    void SetInfoInUI()
    {
        uiManager.ActivateBidIndicators(false);
        // Slot 0 shows the bid, slot 1 the top-down score and slot 2 the left-right score.
        uiManager.SetGameScoreUI(VavavuZidoStrings.Bidder(highestBidder, highestBid), 0);
        SetTeamScoresInUI();
    }

    void SetTeamScoresInUI()
    {
        uiManager.SetGameScoreUI($"{allTeamData.TopDownTeamData.score}", 1);
        uiManager.SetGameScoreUI($"{allTeamData.LeftRightTeamData.score}", 2);
    }
}

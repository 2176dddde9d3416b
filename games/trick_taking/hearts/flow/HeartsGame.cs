/*
 * Takes one deal of hearts from the hand-out to the score. OnGameInitialized restores what a
 * resumed deal needs, shows the deal and goes on to BeginPass, or straight to StartGame when no
 * pass is due or the cards are already passed. When all have chosen, ExchangeCardsBetweenPlayers
 * moves the cards, saves the hands and starts play after a pause. CalculateScore must run before
 * ShowScoreboard, because it sets the ShootTheMoonIndex that decides whether a message comes
 * before the board.
 */
using VELTO_KIT;

namespace Hearts;

/// <summary>One deal: the pass, thirteen tricks, the score.</summary>
public sealed class HeartsGame : Game
{
    public const int MAX_ROUND_NUM = HeartsRules.CardsEach;
    public const int DISTRIBUTION_PER_PLAYER = HeartsRules.CardsEach;

    /// <summary>
    /// Longer than the one second HeartsPlayer gives passed cards to arrive, so they are synced
    /// before they are settled.
    /// </summary>
    const float ExchangeSeconds = 2.5f;

    public required HeartsUIManager uiManager;

    /// <summary>What the OK of the message panel does.</summary>
    public Action? PendingAction;

    /// <summary>
    /// Tricks finished in this deal. A resumed deal starts from the number saved.
    /// </summary>
    int roundCount;

    /// <summary>Who took all points in the game just scored.</summary>
    public int ShootTheMoonIndex { get; private set; } = HeartsRules.Nobody;

    public bool ShootTheMoon => ShootTheMoonIndex != HeartsRules.Nobody;

    HeartsGameData Record => (HeartsGameData)gameData;

    HeartsPlayer[] Seats => [.. players.Cast<HeartsPlayer>()];

    int[] PointsTaken => [.. Seats.Select(seat => seat.winPoints)];

    PassDirection Direction => HeartsRules.PassAfter(currentGameIndex);

    public static void CheckAceTrumphighCard(List<List<ICard>> hands) => FairDeal.Mend(hands);

    public override void DistributeCards()
    {
        var hands = FairDeal.Cut(cards, DISTRIBUTION_PER_PLAYER);
        CheckAceTrumphighCard(hands);
        HandOut(hands);
        Log.Info("Hearts_GAME : Card Distribution Done ...");
    }

    /// <summary>Every seat hands on its three cards. Nothing happens before all have chosen them.</summary>
    public void ExchangeCardsBetweenPlayers()
    {
        var seats = Seats;
        // CardsPassed stops a second click during the pause from passing again; the count turns
        // away a click made too early.
        if (Record.CardsPassed || seats.Any(seat => seat.cardsToPass.Count != HeartsRules.CardsPassed))
            return;

        // The person's third pick left no card of the hand allowed, so the hand is freed before
        // new cards come in.
        seats[0].EnableAllCardsInUI();
        // All seats have set their cards aside by now, so none can hand on a card it has just
        // received.
        foreach (var giver in seats)
            giver.PassCardsTo(seats[HeartsRules.Receiver(giver.indexInPlayerPool, Direction)]);
        uiManager.EndPass();

        // Set before the hands are saved: with the flag, a resumed deal goes to StartGame and not
        // to a second pass.
        Record.CardsPassed = true;
        SaveHands();
        After(ExchangeSeconds, () =>
        {
            seats[0].SettleReceivedCards();
            StartGame();
        });
    }

    public int PlayerLikelyToShootTheMoon()
    {
        var seat = HeartsBot.LikelyMoonShooter(PointsTaken);
        Log.Info("Shoot the moon Player " + seat);
        return seat;
    }

    /// <summary>
    /// Call this once for each finished trick, because the call itself counts it. The twelfth gives
    /// true, the thirteenth false.
    /// </summary>
    public override bool ProceedToNextRound()
    {
        roundCount++;
        var hasNextRound = roundCount < MAX_ROUND_NUM;
        Log.Info(hasNextRound ? "Hearts_GAME : Has Next Round" : "Hearts_GAME : Does Not Have Next Round");
        return hasNextRound;
    }

    public override Dictionary<int, int> CalculateScore(List<RoundData> rounds)
    {
        Log.Info("Hearts_GAME : Calculate Score");
        // PointsTaken reads winPoints, so the moon shooter and the scores must both be worked out
        // before the loop overwrites them.
        ShootTheMoonIndex = HeartsRules.MoonShooter(PointsTaken);

        // Index numbers the scores from 0, which relies on the seats standing in the order of
        // indexInPlayerPool.
        var scores = HeartsRules.Scores(PointsTaken).Index().ToDictionary();
        foreach (var seat in Seats)
        {
            // From here winPoints holds the points scored, not those taken: after a moon, 0 for
            // the shooter and 26 for the others.
            seat.winPoints = scores[seat.indexInPlayerPool];
            seat.total += seat.winPoints;
            Log.Info($"Hearts_GAME : Player {seat.indexInPlayerPool} Scored {seat.winPoints}");
        }

        uiManager.ShowScoredGame(scores);
        uiManager.RevealAllBid();
        return scores;
    }

    public void ShowCommonPanel(string title, string message, params string[] buttons) =>
        uiManager.ShowMessageWindow(title, message, buttons);

    public void CloseButtonCallBack()
    {
        var action = PendingAction;
        // Cleared before it runs, so that the action may set a new one and a second click finds
        // nothing to repeat.
        PendingAction = null;
        action?.Invoke();
    }

    public void DismissCurrentGame() => gameDismissCallback();

    protected override void OnGameInitialized()
    {
        // A flag left from the deal before would make a new deal skip its pass.
        if (!resumeGameState)
            Record.CardsPassed = false;
        base.OnGameInitialized();

        roundCount = previousRoundData.Count;
        // With no trick finished, the saved points may still be the last game's, so they are not
        // read.
        if (roundCount > 0)
        {
            foreach (var seat in Seats)
                seat.winPoints = Record.AllPlayerWinPointsInLastGame.GetValueOrDefault(seat.indexInPlayerPool);
        }

        ShootTheMoonIndex = HeartsRules.Nobody;
        uiManager.ShowGameNumber(currentGameIndex + 1);
        uiManager.RevealAllWins();
        if (Direction == PassDirection.None && !resumeGameState)
            uiManager.AnnounceNoPass();
        ShowDeal(Direction == PassDirection.None || Record.CardsPassed ? StartGame : BeginPass);
    }

    protected override void ShowScoreboard(Action done)
    {
        if (!ShootTheMoon)
        {
            uiManager.ShowPlayersScore(done);
            return;
        }

        // The board waits behind the OK button, which runs this through CloseButtonCallBack.
        PendingAction = () => uiManager.ShowPlayersScore(done);
        uiManager.Feature(ShootTheMoonIndex, isTriumph: true);
        ShowCommonPanel(
            "Shooting The Moon !",
            Seats[ShootTheMoonIndex].SeatName + " got all the Hearts and Q of Spade for <color=#ffff00ff>0 points</color>"
                + " and others will get <color=#ffff00ff>26 points</color>",
            "OK");
    }

    void BeginPass()
    {
        uiManager.BeginPass(Direction);
        // Bots have chosen when this loop ends; the person goes on choosing by clicks.
        foreach (var seat in Seats)
            seat.ChooseThreeCardsToPass();
    }
}

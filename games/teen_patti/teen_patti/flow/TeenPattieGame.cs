/*
 * Runs the hands of teen patti one after another and holds what they share: the seats, the pot,
 * the dealer and the first speaker. OnGameInitialized opens each hand and leads, at once or
 * through a wait, to StartDistributingCards, which fixes the hands and then shows them card by
 * card. When the last card is out, StartGame enables the buttons and lets the round begin. The
 * bets then go through the turn system, which comes back to Decide when the hand is over.
 */
using TavoKit.Analytics;
using TavoKit.MatchID;
using VELTO_KIT;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace TeenPattie;

/// <summary>Hand after hand: the deal here, the ranking and the showdown in the other parts. It holds the pot.</summary>
public sealed partial class TeenPattieGame : Game
{
    public const string MY_TAG_NAME = "teenpattie_game";
    public const int DISTRIBUTION_PER_PLAYER = 3;
    public const int POT_LIMIT = Betting.PotLimit;
    public const int CHAAL_LIMIT = Betting.ChaalLimit;

    /// <summary>The chips of a first visit, and of a refill.</summary>
    public const int playerCoins = 50000;

    const string StatisticsName = "teen_patti";
    const float FirstDealSeconds = 2, BeforeDealSeconds = 1, CardSeconds = .15f;

    public required TeenPattieUIManager uiManager;
    public required TeenPattieDeck teenPattieDeck;
    /// <summary>
    /// Stays null until the scene sets it, as the controller is made after the game and needs it.
    /// </summary>
    public TeenPattieGameController teenPattieGameController = null!;

    /// <summary>The most bets that a seat may make blind.</summary>
    public int blindLimit = 4;

    public int bootLimit = Betting.Boot;
    public bool isTvMatch, hasWaitTime;

    /// <summary>The pot.</summary>
    public int totalBidAmountInARound;

    /// <summary>The seat that speaks first in this hand.</summary>
    public int CallSystem_Index;

    public int Dealer_index;
    public List<IPlayerCall> playersCall = [];
    public List<TeenPattiePlayer> playerList = [];

    /// <summary>The last decision of a bot.</summary>
    public ChaalMode playerChaal = ChaalMode.idle;

    /// <summary>
    /// One id serves all hands of this game object, and each start and end is reported under it.
    /// </summary>
    readonly string _matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-TEEN_PATTI-");

    public enum ChaalMode { pack, sideShow, chaal, doubleChaal, idle }

    TeenPattieRound Round => (TeenPattieRound)m_Round;

    public void RegisterPlayers(List<TeenPattiePlayer> list) => playerList = list;

    /// <summary>
    /// Clears the blind flag of every seat, the person's included.
    /// </summary>
    public void InitializingAIBlindState() => playerList.ForEach(seat => seat.IsBlind = false);

    public override void DistributeCards()
    {
        teenPattieDeck.ShuffleCards();
        // Three cards go to each seat, so five players use the first 15 of the shuffled pack.
        var hands = FairDeal.Cut(cards.Take(players.Count * DISTRIBUTION_PER_PLAYER), DISTRIBUTION_PER_PLAYER);
        // A copy is sorted, because playerList must stay in seat order: the rest of the game finds
        // seats by their index in it.
        List<TeenPattiePlayer> seats = [.. playerList];
        if (currentGameIndex > 0)
        {
            // From the second hand on, the pairing follows strength and chips. Hands change places
            // when the earlier is weaker, seats when the earlier has more, so with totals of 300,
            // 100 and 200 the seat with 100 comes first and gets the strongest hand.
            SortCardListByStrength(hands);
            SortPlayersByTotalPoints(seats);
        }

        foreach (var (seat, hand) in seats.Zip(hands))
            seat.SetCards(hand);
    }

    public int GetCardPackStrength(List<ICard> hand) => TeenPattieUtility.GetCardPackStrength(hand);

    public void SortCardListByStrength(List<List<ICard>> hands) =>
        TeenPattieUtility.ExchangeSort(hands, (one, later) => GetCardPackStrength(one) < GetCardPackStrength(later));

    public void SortPlayersByTotalPoints(List<TeenPattiePlayer> seats) =>
        TeenPattieUtility.ExchangeSort(seats, (one, later) => one.total > later.total);

    public IEnumerable<Wait> ReadyToDistributeCards() => DelayedAction(StartDistributingCards, FirstDealSeconds);

    public void StartDistributingCards()
    {
        DistributeCards();
        StartRoutine(DistributeCardInUI(StartGame));
    }

    /// <summary>
    /// Shows hands that DistributeCards has already given out, one card to every seat before
    /// anyone's second. With five seats that is 1 second and then 15 steps of 0.15, or 3.25 seconds
    /// in all, before the callback.
    /// </summary>
    public IEnumerable<Wait> DistributeCardInUI(Action callback)
    {
        yield return Wait.Seconds(BeforeDealSeconds);
        for (var card = 0; card < DISTRIBUTION_PER_PLAYER; card++)
        {
            foreach (var seat in playerList)
            {
                yield return Wait.Seconds(CardSeconds);
                CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
                seat.RevealingCard(card);
            }
        }
        callback();
    }

    /// <summary>
    /// Runs as the callback of the deal, so no turn can start while cards are still being shown.
    /// The round begins only if there is a call system and resumeCall is set.
    /// </summary>
    public override void StartGame()
    {
        playersCall = [.. playerList];
        uiManager.EnableSeeCardBtn(true);
        uiManager.bidPanel.SetBidButtons(true);
        if (m_CallSystemObject != null && resumeCall)
            StartRound();
    }

    /// <summary>The name of what the bot at this seat would like to do.</summary>
    public string TeenPattiAIPlay(int index) => (playerChaal = TeenPattieBot.Decide(CategoryOf(index), Chance.Source)).ToString();

    public IEnumerable<Wait> DelayedAction(Action action, float delay) => Pauses.Before(action, delay);

    public override bool ProceedToNextRound() => false;

    public override Dictionary<int, int> CalculateScore(List<RoundData> rounds) => throw KeepsNoScore();

    /// <summary>Starts every hand, also those that the kit knows nothing of.</summary>
    protected override void OnGameInitialized()
    {
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, -1);
        MatchStats.Start(StatisticsName, _matchId);
        uiManager.bidPanel.SetCurrentChaal(bootLimit);
        uiManager.Gifts.TipButtonState(true);

        // A later hand moves the deal on and lets the controller start the dealing; the first one
        // resets the avatars and waits two seconds. A resumed game does neither.
        if (Round.NewRoundState)
        {
            uiManager.UpdateInfoPanel();
            // The dealer also speaks first. The index wraps, so with five players seat 4 is
            // followed by seat 0.
            Dealer_index = CallSystem_Index = (CallSystem_Index + 1) % players.Count;
            uiManager.EnableDealerIcon(Dealer_index);
            teenPattieGameController.StartAgain(StartDistributingCards);
        }
        else if (!resumeGameState)
        {
            uiManager.ResetingAvatars();
            StartRoutine(ReadyToDistributeCards());
        }
        // Reached before any routine started above has dealt, since each waits first.
        gameData.NonPlayedCards = [];
    }

    protected override bool CheckGameValidity() => false;

    protected override void ShowScoreboard(Action done) => throw KeepsNoScore();

    /// <summary>
    /// Returns the exception instead of throwing it, so that both overrides can be a single throw
    /// expression with no result to make up.
    /// </summary>
    static NotImplementedException KeepsNoScore() => new("Teen patti is played for chips and keeps no score");
}

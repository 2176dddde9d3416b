/*
 * Drives the endless loop of hands. InitializeNewGameCards shuffles and checks who has chips, a
 * countdown leads to the blinds and the deal, and then the round asks the seats to act.
 * MoveToNextState takes the hand from street to street until the showdown, whose ending schedules
 * InitializeNewGameCards again. Betting holds the street and the chips, handEvaluator holds the
 * board, and steps that take time run as routines or delayed calls.
 */
using TavoKit.Analytics;
using TavoKit.MatchID;
using TavoKit.Utility;
using VELTO_KIT;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace PokerCardGame;

/// <summary>Hand after hand, without an end. This part leads from the shuffle over the deal through the streets.</summary>
public sealed partial class PokerGame : EndlessGame
{
    const float FirstHandSeconds = 2.5f, BeforeCountdownSeconds = 1.5f, BeforeDealSeconds = 2.5f, CardSeconds = .25f;
    const float StreetChangeSeconds = 1.5f, BeforeFirstTurnSeconds = 3.5f;
    /// <summary>
    /// Seats take the first two of every four deck places: 0 and 1, 4 and 5, up to 16 and 17 for
    /// the fifth. The board takes 21 to 25, so the ranges do not overlap with five seats; more
    /// seats would need FirstBoardCard moved.
    /// </summary>
    const int CountdownFrom = 3, DeckPlacesPerSeat = 4, FirstBoardCard = 21, BoardSize = 5;
    const string StatisticsName = "poker";

    public required Betting Betting;
    public required PokerPlayerVisuals Table;
    public required TableCorners Corners;
    public required UIManager Controls;
    public required PotManager Pot;
    public required PokerRound m_PokerRound;
    public required EmojiPanel chatUi;
    public required RefillPanel m_getMoreChipsPanel;

    readonly HandEvaluator handEvaluator = new();
    readonly string _matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-POKER-");

    /// <summary>In seat order.</summary>
    public List<PokerPlayer> users { get; private set; } = [];

    /// <summary>Rearranges the shuffled cards, for a deal that is to be tried out.</summary>
    internal Action<List<ICard>>? Stack { get; set; }

    /// <summary>
    /// Seat 0 belongs to the person, and users[1..] are the bots.
    /// </summary>
    PokerPlayer Person => users[0];

    /// <summary>
    /// Counts as progress, unlike SetNotificationText alone. The countdown uses the latter, so its
    /// ticks do not raise Progress.
    /// </summary>
    public void Notify(string text)
    {
        Progress++;
        SetNotificationText(text);
        ShowNotificationBarAnimation();
    }

    public void SetNotificationText(string text) => Table.m_NotificationBar.SetNotificationText(text);

    public void ShowNotificationBarAnimation() => Table.m_NotificationBar.ShowNotificationBarAnimation();

    public void ResetBackValue_Invoke() => Table.m_NotificationBar.ResetBackValue_Invoke();

    public void MoveToNextState() => StartRoutine(WaitForMoveToNextState());

    protected override void OnGameInitialized()
    {
        base.OnGameInitialized();
        // Seat order matters here, as PlayerOn looks players up by seat index. The cast throws if
        // a player is of another type.
        users = [.. players.Cast<PokerPlayer>()];
        BindControls();
        Notify("Welcome to the table");
        After(FirstHandSeconds, InitializeNewGameCards);
    }

    void InitializeNewGameCards()
    {
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, -1);
        MatchStats.Start(StatisticsName, _matchId);
        // Comes before the chip checks, so the old cards are gone even when no hand can start yet.
        ShuffleAndShareOut();

        // Counted before RefillBots, which would otherwise hide an empty table. If the person has
        // chips and four bots have none, the count is 1 and the whole table is set up anew.
        var isTableEmpty = users.Count(user => user.CanPlayThisRound()) < 2;
        RefillBots();
        if (!Person.CanPlayThisRound())
        {
            Notify("You have No chips Left");
            ShowRefillChipsPanel();
        }
        else if (isTableEmpty)
        {
            Notify("No opponent left with chips.");
            ReinitializeWholeTable();
        }
        else
        {
            SetTableInitialization();
            After(BeforeCountdownSeconds, ShowWaitForPlayers);
        }
    }

    void ShuffleAndShareOut()
    {
        Utilities.Shuffle(cards);
        // Runs after the shuffle, so that its arrangement is the one dealt.
        Stack?.Invoke(cards);
        handEvaluator.ResetHandEvaluator();
        RestAllPool();
        foreach (var (seat, user) in users.Index())
        {
            // Seat 2, for example, gets the cards at places 8 and 9.
            user.SetCards(cards.GetRange(DeckPlacesPerSeat * seat, 2));
            user.ResetFold();
        }
    }

    void RestAllPool()
    {
        users.ForEach(user => user.ResetCardPool());
        Table.m_MidPool.ResetPokerCardPool();
    }

    void SetTableInitialization()
    {
        // The whole board is fixed before the deal; later streets only uncover it.
        handEvaluator.CardsOnTable = cards.GetRange(FirstBoardCard, BoardSize);
        users.ForEach(user => user.ResetPlayer_AfterNewHandInitialization());
        Notify("New Hand Started");
    }

    void ShowWaitForPlayers() => StartRoutine(ShowWaitForPlayersCoroutine());

    /// <summary>
    /// Shows 3, 2 and 1 for a second each, then waits 2.5 more, so the blinds are taken 5.5 seconds
    /// after the start.
    /// </summary>
    IEnumerable<Wait> ShowWaitForPlayersCoroutine()
    {
        ShowNotificationBarAnimation();
        for (var left = CountdownFrom; left > 0; left--)
        {
            SetNotificationText($"Starting game in {left}s");
            yield return Wait.Seconds(1);
        }

        Notify("Starting new hand!!");
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
        yield return Wait.Seconds(BeforeDealSeconds);
        InitializeNewHandValues();
    }

    void InitializeNewHandValues()
    {
        Pot.ResetPotManager();
        // Must come before StartDealing, which reads the dealer and the blinds from Betting.
        Betting.StartHand();
        StartDealing();
    }

    void StartDealing()
    {
        users[Betting.DealerIndex].EnableDealerButton();
        // Only the blinds have been paid at this point. ShowBet displays them and takes no further
        // chips.
        foreach (var blind in Betting.Seats.Where(seat => seat.Paid > 0))
            PlayerOn(blind).ShowBet(blind.Paid);
        Notify("Taking blinds and dealing Cards");
        StartRoutine(DistributeCardsToPlayers());
    }

    /// <summary>
    /// Deals one card to each seat from the small blind on, then a second. Five seats take 5 * 2 *
    /// .25 = 2.5 seconds.
    /// </summary>
    IEnumerable<Wait> DistributeCardsToPlayers()
    {
        for (var card = 0; card < 2; card++)
        {
            foreach (var seat in Betting.FromSmallBlind)
            {
                yield return Wait.Seconds(CardSeconds);
                CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
                PlayerOn(seat).RevealCard(card);
            }
        }

        Table.m_MidPool.BringCardsToUI(handEvaluator.CardsOnTable);
        // Has to precede the first turn, because bots decide by the value set here.
        users.ForEach(user => user.SetPlayerHandStrengthMeterValue(handEvaluator.TwoCardEvaluation(user.Seat)));
        StartProcessPlayer();
    }

    IEnumerable<Wait> WaitForMoveToNextState()
    {
        yield return Wait.Seconds(StreetChangeSeconds);

        // Not before now, so that the action which closed the street could be read.
        users.ForEach(user => user.ResetStatus());
        // Moves Betting.State on, so everything below sees the new street.
        Betting.StartNextStreet();
        Pot.CheckForSidePot();
        if (Betting.State == PlayerGameState.SHOWDOWN)
        {
            OnShowDown();
            yield break;
        }

        Notify(Betting.State switch
        {
            PlayerGameState.FLOP => "Showing Flop cards",
            PlayerGameState.TURN => "Showing Turn card",
            _ => "Showing River card",
        });
        Table.m_MidPool.GetCardsToTable();
        StateCalculation();
        // With no betting left, the routine starts itself again. While that holds, the remaining
        // streets follow 1.5 seconds apart until the showdown.
        if (Betting.HasBetting)
            After(BeforeFirstTurnSeconds, StartProcessPlayer);
        else
            MoveToNextState();
    }

    /// <summary>
    /// Rates the hands with the board known on this street, for the meters and for the bots' next
    /// decisions.
    /// </summary>
    void StateCalculation() =>
        users.ForEach(user => user.SetPlayerHandStrengthMeterValue(handEvaluator.PassedCardEvaluation(user.Seat, Betting.State)));

    void StartProcessPlayer() => m_PokerRound.ProcessPlayerAction();
}

/*
 * Leads one deal from the dealt hands to the score. OnGameInitialized clears or restores the state
 * and then takes one of three ways: the choice of trump, the exchange, or the tricks at once.
 * OnTrumpSelected leads from the first way into the second. The static selectedTrump is also read
 * by the seats, the round and the controller, while tricks holds the targets, which the controller
 * rotates between games.
 */
using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>One deal: five cards and the trump, the exchange, ten tricks, the score.</summary>
public sealed partial class ThreeTwoFiveGame : Game
{
    public const int MAX_ROUND_NUM = ThreeTwoFiveRules.CardsEach;
    public const int DISTRIBUTION_PER_PLAYER = ThreeTwoFiveRules.CardsEach;

    const float RevealStepSeconds = .5f;
    const float ResumeSeconds = 2;

    static readonly PerRun<CardType> trump = new(() => CardType.NONE);

    public required ThreeTwoFiveUIManager uIManager;
    public required ThreeTwoFiveGameController gameController;

    /// <summary>The targets, by seat.</summary>
    public int[] tricks = ThreeTwoFiveRules.TargetsAfter(0);

    /// <summary>None from the deal until it is chosen.</summary>
    public static CardType selectedTrump
    {
        get => trump.Value;
        private set => trump.Value = value;
    }

    /// <summary>The tricks completed in this game.</summary>
    public int RoundCount { get; private set; }

    ThreeTwoFiveGameData Record => (ThreeTwoFiveGameData)gameData;

    ThreeTwoFiveTrumpSelector TrumpSelector => uIManager.TrumpSelector;

    /// <summary>
    /// Each read builds a new list of the same seat objects, so adding to or removing from it does
    /// not change players.
    /// </summary>
    List<ThreeTwoFivePlayer> Seats => [.. players.Cast<ThreeTwoFivePlayer>()];

    ThreeTwoFivePlayer Chooser => Seats[GetPlayerIndexWithMaxTrick()];

    public static CardType GetTrumpType() => selectedTrump;

    /// <summary>
    /// One seat must have the highest target: without it IndexOf gives -1, and Chooser has no seat
    /// to return.
    /// </summary>
    public int GetPlayerIndexWithMaxTrick() => Array.IndexOf(tricks, ThreeTwoFiveRules.HighestTarget);

    /// <summary>
    /// Targets [a, b, c] become [b, c, a], so each seat takes over the target of the next one.
    /// AddsUp checks saved targets against TargetsAfter, so both must turn the same way.
    /// </summary>
    public void RotateTricks() => tricks = [.. tricks[1..], tricks[0]];

    public override void DistributeCards() => HandOut(FairDeal.Cut(cards, DISTRIBUTION_PER_PLAYER));

    public override bool ProceedToNextRound()
    {
        // Counts the trick just completed. With ten cards each, the first nine calls return true,
        // and the tenth resets the count and ends the game.
        if (++RoundCount < MAX_ROUND_NUM)
            return true;

        RoundCount = 0;
        return false;
    }

    /// <summary>A seat scores the tricks that it won, whatever its target.</summary>
    public override Dictionary<int, int> CalculateScore(List<RoundData> rounds)
    {
        var seats = Seats;
        // The totals are raised first, so that the score board and the record both include this
        // game. UpdateTotal adds to the total, so a second run for the same game would count its
        // tricks twice.
        seats.ForEach(seat => seat.UpdateTotal());
        uIManager.SetPlayersScore(seats[0].winCount, seats[1].winCount, seats[2].winCount);
        uIManager.SetPlayersTotalScore(seats[0].total, seats[1].total, seats[2].total);
        gameController.RecordMatch();
        return seats.ToDictionary(seat => seat.indexInPlayerPool, seat => seat.winCount);
    }

    public void AddCardsToPools() => players.ForEach(player => player.cardPool.AddCardsInPool(player.distributedCards));

    /// <summary>
    /// For each seat, the spacing is set before the cards are moved to their places, and only the
    /// person's hand makes the sound.
    /// </summary>
    public void RevelAllPlayersCards()
    {
        foreach (var seat in Seats)
        {
            seat.Pool.RevealAllCardsFromQueue();
            seat.OnCardsArrived(turnPersonsCards: true);
            seat.EnableAllCardsInUI();
            seat.UpdateCardSpacing();
            seat.Pool.UpdateRevealedCardPosition(makeSound: seat.IsPerson);
        }
    }

    protected override void OnGameInitialized()
    {
        // A new game wipes trump, exchange mark and trick count from the record, and a resumed one
        // keeps them. Either way the next line copies the record into the live values, on which
        // the steps below depend.
        if (!resumeGameState)
            (Record.selectedTrump, Record.CardsExchanged, Record.gameRoundCount) = (CardType.NONE, false, 0);
        (selectedTrump, RoundCount) = (Record.selectedTrump, Record.gameRoundCount);

        AsignTricks();
        uIManager.SetScoreBoardRoundText(gameController.GetGameCounter() + 1, gameController.GetMaxGameCounter());
        gameController.RecordMatch();
        base.OnGameInitialized();
        AddCardsToPools();

        TrumpSelector.DirectInit(selectedTrump);
        // No trump means that it is still to be chosen, in a new game as well as in one that was
        // saved before the choice.
        if (selectedTrump == CardType.NONE)
        {
            StartRoutine(Reveal5ClientCards());
            return;
        }

        RevelAllPlayersCards();
        // The saved hands already include a finished exchange, and running it again would move
        // cards a second time. Without the mark, the exchange starts from the dealt hands.
        if (Record.CardsExchanged)
            After(ResumeSeconds, StartGame);
        else
            ExchangeCardsIfNeeded(StartGame);
    }

    protected override void ShowScoreboard(Action done) => uIManager.ShowPlayersScore(done);

    void AsignTricks()
    {
        foreach (var (seat, target) in Seats.Zip(tricks))
            seat.SetTrick(target);
        // Only a game without completed tricks is opened by the seat with the highest target. In
        // one resumed later, gameStarterIndex is left as it is.
        if (RoundCount == 0)
            gameStarterIndex = GetPlayerIndexWithMaxTrick();
    }

    /// <summary>Only the seat that chooses trump gets its first cards; all others stay on the pile until it has.</summary>
    IEnumerable<Wait> Reveal5ClientCards()
    {
        var chooser = Chooser;
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEALONEBYONE);
        chooser.Pool.RevealCardsFromQueue(ThreeTwoFiveRules.CardsSeenFirst);
        yield return Wait.Seconds(RevealStepSeconds);

        chooser.OnCardsArrived(turnPersonsCards: true);
        yield return Wait.Seconds(RevealStepSeconds);

        chooser.Pool.SpaceFor(ThreeTwoFiveRules.CardsSeenFirst);
        chooser.Pool.UpdateRevealedCardPosition(makeSound: true);
        yield return Wait.Seconds(RevealStepSeconds);

        InitializeTrumpSelector();
    }

    void InitializeTrumpSelector()
    {
        Chooser.Thinking();
        TrumpSelector.SignUpObserver(OnTrumpSelected);
        TrumpSelector.Init(automatic: !Chooser.IsPerson, Chooser.distributedCards[..ThreeTwoFiveRules.CardsSeenFirst]);
    }

    void OnTrumpSelected(CardType suit)
    {
        Log.Info("Starting game now.");
        // Signing out here keeps the next game's sign-up from adding a second call of this method.
        TrumpSelector.SignOutObserver(OnTrumpSelected);
        // Must come before RecordMatch, which copies the trump from this property into the record.
        selectedTrump = suit;
        gameController.RecordMatch();
        SaveHands();

        Chooser.ThinkingDone();
        RevelAllPlayersCards();
        ExchangeCardsIfNeeded(StartGame);
    }
}

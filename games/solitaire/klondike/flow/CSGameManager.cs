/*
 * Runs a game from the deal to its end and owns the managers for input, hints, undo, score,
 * settings and sound. CreateGame clears the table, sets the managers up and deals. The deal and
 * Settle then run the same chain, each step handed to the one before as its callback: turn up the
 * columns, send aces home, turn up again, Rest. Rest offers the auto-complete and looks for a win,
 * while a loss is looked for only through the hints.
 */
using TavoKit.AdsSystem;
using TavoKit.Analytics;
using TavoKit.MatchID;
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

/// <summary>One game of klondike: its deal, the order of all that follows a move, and its end.</summary>
public sealed partial class CSGameManager : PatienceGame
{
    /// <summary>
    /// These factors multiply times, so a larger one is slower: a tapped card with a pass of .1 and
    /// a factor of 2 flies for .2.
    /// </summary>
    public float undoPassMutiplier = 2;
    public float autoTakePassMutliplier = 2;
    public float gameCompleteAutoTakePassMutliplier = 2;
    public bool changeOrientaionByScript;
    public KlondikeDeal deal = new();
    public required Button autoCompleteBtn;

    public readonly KlondikeRules rules;

    string _matchId = "";

    public CSGameManager(KlondikeRules rules, PatienceScreen screen) : base(screen)
    {
        // Must come before the managers, as the hint manager reads the rules from this game while
        // it is being built.
        this.rules = rules;
        uiManager = new(screen.Line, rules);
        inputManager = new(this);
        hintManager = new(this);
        undoManager = new(this);
        settingsManager = new(this);
    }

    /// <summary>
    /// Null when there is no current game or it is of another kind.
    /// </summary>
    public static CSGameManager? instance => Instance as CSGameManager;

    public override InputManager inputManager { get; }

    public override HintManager hintManager { get; }

    public override UndoManager undoManager { get; }

    public override UIManager uiManager { get; }

    public override SettingsManager settingsManager { get; }

    public override SoundManager soundManager { get; } = new();

    public Label currentTxt => Screen.Panels.gameWinPanel.Notes[0];

    public Label bestTxt => Screen.Panels.gameWinPanel.Notes[1];

    // How far the deal has come: its cards, its column, its row, and the column being turned up.
    public int tempCardCounter => PassCounter;

    /// <summary>
    /// 0 while no pass has a target, which no column has as its number.
    /// </summary>
    public int tempLowerSlotCounter => PassTarget?.Number ?? 0;

    public int tempLowerSlotShifter => PassTarget?.Count ?? 0;

    public int tempLowerSlotFlipCounter => RevealCounter;

    /// <summary>
    /// The win is asked first, so a won game starts no search. Reading the count may make up the
    /// hints, which can take longer than a frame.
    /// </summary>
    protected override string? LossReason => !IsGameWin() && hintManager.gOverHintCount == 0 ? "No more moves!" : null;

    public static void DisableMultitouch() => Pointer.MultiTouch = false;

    public static void ChangeOrientationToPortrait() => Tavo.Platform.Screen.Orientation = Orientation.Portrait;

    public override void CreateGame()
    {
        DisableMultitouch();
        autoCompleteBtn.Active = false;
        if (changeOrientaionByScript)
            ChangeOrientationToPortrait();
        CSAnalytics.GameStart(_matchId);
        // The order counts: the table is cleared, the managers are set up, and only then are cards
        // dealt, because the deal ends in callbacks that use the managers.
        CleanUpSystem();
        CreateManagers();
        settingsManager.GamePlayed();
        InitGame();
    }

    public void DestroyGame()
    {
        inputManager.DestroyManager();
        hintManager.DestroyManager();
        uiManager.StopClock();
        CleanUpSystem();
    }

    /// <summary>Lays a new card on a pile.</summary>
    public void BuildNewCard(PatienceCard _card, Pile pile, Action? _moveFinishCallback = null)
    {
        BuildCard(_card, pile);
        _moveFinishCallback?.Invoke();
    }

    public void ShowExitWindow() => VELTO_KIT.TableDialogs.AskToExit("none");

    /// <summary>Uncovered cards turn, aces go home, and what they uncover turns too.</summary>
    public override void Settle() => RevealAllLowerSlotsTopMost(TakeAcesAndRest);

    public override void Rest()
    {
        base.Rest();
        UpdateGameCompleteAnimation();
        // Leaves out the loss, whose search would be too slow to run after each move.
        UpdateGameTermination(onlyWin: true);
        // Comes last, so that the button and the win are settled before the input goes on with its
        // draws.
        inputManager.DrawOn();
    }

    public override bool IsGameWin() => rules.IsGameWin();

    /// <summary>A lost game is looked for only when the player asks for a hint.</summary>
    public void UpdateGameTermination(bool onlyWin, Action? _ongameLost = null, Action? _ongameWin = null, Action? _finishCallback = null)
    {
        if (!onlyWin)
            UpdateGamelost(_ongameLost);
        UpdateGameWin(_ongameWin, _finishCallback);
    }

    protected override void OnStarted()
    {
        AdManager.Instance?.HideBannerAd();
        AdManager.Instance?.LoadAndShowBannerAd(isOnTop: false, Orientation.Portrait);
        // The id and the click handler are in place before the base starts, as CreateGame reports
        // the id.
        _matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-CLASSIC_SOLITAIRE-");
        autoCompleteBtn.Clicked += AutoCompleteButtonPress;
        base.OnStarted();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        inputManager.ForgetCoveredDraws();
    }

    protected override void OnWinKept()
    {
        // A win is reported here and a loss in OnEnded, so each game sends one result. With the
        // auto-complete the win is kept at the press, before its cards have flown.
        CSAnalytics.GameWin(_matchId);
        settingsManager.EnterBestTime(uiManager.GetTime());
    }

    protected override void OnEnded(bool isWon)
    {
        if (!isWon)
            CSAnalytics.GameLose(_matchId);
        SystemAnalyticsHandler.OnLeadComplete();
        if (!isWon)
            return;

        currentTxt.Text = "CURRENT TIME: " + UIManager.GetTimeString(uiManager.GetTime());
        bestTxt.Text = "BEST TIME: " + UIManager.GetTimeString(settingsManager._bestTime);
    }

    protected override IEnumerable<Gesture> MovesOnTheTable()
    {
        // Tries the quickest way forward first: the auto-complete, then moves that keep the game
        // alive without the stock, then the stock.
        if (autoCompleteBtn.Active)
            return [Gesture.Tap(autoCompleteBtn)];
        if (hintManager.hintList.FindAll(hint => hint.KeepsGameAlive && hint.src != rules.deck) is [_, ..] moves)
            return moves.Select(DragOf);
        // If hints that keep the game alive remain here, they are all for the stock. If none do,
        // pressing Hint is what finds the loss, through OnAsked and UpdateGameTermination.
        return [hintManager.gOverHintCount > 0 ? Table.TapOn(rules.deck) : Gesture.Tap(Screen.Hint)];
    }

    Gesture DragOf(Hint hint) => Table.DragOf(hint.src, hint.srcChildId, hint.dst);

    void InitGame()
    {
        Add52CardsToDeck(deal.Pack(Chance.Source));
        uiManager.StartClock();
        // The cards are turned only after the last one has been dealt, so that just the tops of
        // the finished columns turn up.
        AddCardsToLowerSlots(() => RevealAllLowerSlotsTopMost(TakeAcesAndRest, pushUndoEvent: false));
    }

    void Add52CardsToDeck(List<CS_CARD> pack)
    {
        pack.ForEach(AddNewCardToDeck);
        Table.Prepare();
    }

    void AddNewCardToDeck(CS_CARD _card) => BuildNewCard(ClassicSolitaireCard.Of(_card), rules.deck);

    /// <summary>
    /// DealingOrder names one column for each card dealt, so it sets both how many cards leave the
    /// stock and where they go.
    /// </summary>
    void AddCardsToLowerSlots(Action then) =>
        PassOneByOne([.. rules.DealingOrder.Select(column => (rules.deck, column))], cardPassSpeed / 2, 2 * cardPassSpeed, then);

    /// <summary>
    /// AutoTakeAce calls back at once, so the cards beneath the aces turn while the aces are still
    /// flying. Their piles have changed by then, which is what the second reveal goes by.
    /// </summary>
    void TakeAcesAndRest() => AutoTakeAce(() => RevealAllLowerSlotsTopMost(Rest));
}

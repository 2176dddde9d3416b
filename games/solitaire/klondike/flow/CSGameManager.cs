using TavoKit.AdsSystem;
using TavoKit.MatchID;
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

/// <summary>One game of klondike: its deal, the order of all that follows a move, and its end.</summary>
public sealed partial class CSGameManager : PatienceGame
{
    // In seconds; each multiplier makes its motion longer.
    public float flipSpeed = .25f;
    public float cardPassSpeed = .25f;
    public float undoPassMutiplier = 2;
    public float autoTakePassMutliplier = 2;
    public float gameCompleteAutoTakePassMutliplier = 2;

    public KlondikeDeal deal = new();
    public required Button autoCompleteBtn;

    public readonly KlondikeRules rules;
    public readonly InputManager inputManager;
    public readonly HintManager hintManager;
    public readonly UndoManager undoManager;
    public readonly UIManager uiManager;
    public readonly SettingsManager settingsManager = new();
    public readonly SoundManager soundManager = new();

    string _matchId = "";

    public CSGameManager(KlondikeRules rules, PatienceScreen screen) : base(screen)
    {
        this.rules = rules;
        uiManager = new(screen.Line, rules);
        inputManager = new(this);
        hintManager = new(this);
        undoManager = new(this);
    }

    public override PatienceInput Input => inputManager;

    public override PatienceHud Hud => uiManager;

    public override PatienceStatistics Statistics => settingsManager;

    protected override PatienceSounds Sounds => soundManager;

    protected override bool CanUndo => undoManager.undoStack.Count > 0;

    public override void CreateGame()
    {
        Pointer.MultiTouch = false;
        CSAnalytics.GameStart(_matchId);
        rules.deck.AddRange(deal.Pack(Chance.Source).Select(card => card.ToCard()));
        Begin();
        uiManager.StartClock();
        AddCardsToLowerSlots(new(rules.DealingOrder), () => RevealAllLowerSlotsTopMost(TakeAcesAndRest, pushUndoEvent: false));
    }

    public void ShowExitWindow() => VELTO_KIT.TableDialogs.AskToExit("none");

    /// <summary>What follows a move: uncovered cards turn, aces go home, and what they uncover turns too.</summary>
    public void Settle() => RevealAllLowerSlotsTopMost(TakeAcesAndRest);

    /// <summary>The end of every chain: the game is won, or the player may act again.</summary>
    public void Rest()
    {
        hintManager.GenerateHint();
        UpdateGameCompleteAnimation();
        HandOver();
        UpdateGameTermination(onlyWin: true);
    }

    /// <summary>A lost game is looked for only when the player asks for a hint.</summary>
    public void UpdateGameTermination(bool onlyWin)
    {
        if (HasEnded)
            return;

        if (rules.IsGameWin())
            UpdateGameWin();
        else if (!onlyWin && rules.IsGameLost())
            UpdateGamelost();
    }

    protected override void OnStarted()
    {
        AdManager.Instance?.HideBannerAd();
        AdManager.Instance?.LoadAndShowBannerAd(isOnTop: false, Orientation.Portrait);
        _matchId = MatchIdGeneration.GenerateMatchIdWithGameName("-CLASSIC_SOLITAIRE-");
        BackKey.Register(this, BackRank.Scene, BasicUI.ShowConfirmationPanel);
        base.OnStarted();
    }

    protected override IEnumerable<Gesture> MovesOnTheTable()
    {
        if (autoCompleteBtn.Active)
            return [Gesture.Tap(autoCompleteBtn)];
        if (hintManager.hintList.FindAll(hint => hint.KeepsGameAlive) is [_, ..] hints)
            return hints.Select(hint => Table.DragOf(hint.src, hint.srcChildId, hint.dst));
        return [rules.IsDeckAndEmptyDeckHasMatchCards() ? Table.TapOn(rules.deck) : Gesture.Tap(Screen.Hint)];
    }

    void AddCardsToLowerSlots(Queue<Pile> columns, Action then)
    {
        if (!columns.TryDequeue(out var column))
        {
            then();
            return;
        }

        soundManager.PlaySingleCardPassSound();
        rules.deck.PassTop(column);

        // The next card leaves while this one is still on its way.
        Table.Follow(2 * cardPassSpeed);
        After(cardPassSpeed / 2, () => AddCardsToLowerSlots(columns, then));
    }

    void TakeAcesAndRest()
    {
        AutoTakeAce();
        RevealAllLowerSlotsTopMost(Rest);
    }

    void UpdateGameWin()
    {
        var time = uiManager.GetCurrentPlayTime();
        var best = SettingsManager.BestTimeWith(time);
        CSAnalytics.GameWin(_matchId);
        Win("CURRENT TIME: " + UIManager.GetTimeString(time), "BEST TIME: " + UIManager.GetTimeString(best));
    }

    void UpdateGamelost()
    {
        CSAnalytics.GameLose(_matchId);
        Lose("No more moves!");
    }
}

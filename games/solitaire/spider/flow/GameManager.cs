using VELTO_KIT;
using VELTO_KIT.Patience;

namespace Spider;

/// <summary>One game of spider: its opening deal, the order of all that follows a move, and its end.</summary>
public sealed partial class GameManager : PatienceGame
{
    public float speedUpFactor = 10;
    public float emptyDumpMultiplier = 1;
    public float emptyDumpSinDivider = 50;

    /// <summary>How far a finished run swings on its way.</summary>
    public float localScaleSinMultiplier = 1;

    public SpiderDeal deal = new();

    public readonly SpiderRules rules;

    public GameManager(SpiderRules rules, PatienceScreen screen, DebugPanel debug) : base(screen)
    {
        this.rules = rules;
        uiManager = new(screen.Line);
        inputManager = new(this);
        hintManager = new(this, debug);
        undoManager = new(this);
        settingsManager = new(this);
    }

    public static GameManager? instance => Instance as GameManager;

    public override InputManager inputManager { get; }

    public override HintManager hintManager { get; }

    public override UndoManager undoManager { get; }

    public override UIManager uiManager { get; }

    public override SettingsManager settingsManager { get; }

    public override SoundManager soundManager { get; } = new();

    /// <summary>The order in which this game's pack was built.</summary>
    public List<CARDS> rainbowShuffleList { get; private set; } = [];

    /// <summary>How far the building of the pack has come in its present set.</summary>
    public int currentCard => rules.nowhere.Count % SpiderRules.RunLength;

    protected override string? LossReason => rules.LossReason();

    public override void CreateGame()
    {
        CleanUpSystem();
        FixDeckPos();
        FixEmptyDeckPos();
        CreateManagers();
        settingsManager.GamePlayed();
        InitRainbowShuffle();
        Push104CardsToNowhereNoAnim();
        Push54CardsToTableausFromNoWhere();
    }

    /// <summary>Lays a new card on a pile, face down.</summary>
    public void BuildNewCardV2Row(SpiderCard card, Pile place, Action? callback = null)
    {
        BuildCard(card, place);
        callback?.Invoke();
    }

    /// <summary>Finished runs leave, and uncovered cards turn.</summary>
    public override void Settle() => UpdateMatch(() => RevealAllTopMostTableauCard(Rest));

    public override void Rest()
    {
        base.Rest();
        UpdateGamelost();
        UpdateGameWin();
    }

    public override bool IsGameWin() => rules.IsGameWin();

    /// <summary>Spider never finishes by itself, so this never calls back.</summary>
    public static void UpdateAutoComplete(Action? callback) { }

    public void ShowExitWindow() => TableDialogs.AskToExit(gameName: null);

    /// <summary>The button stands beside the hint's, so a game under way is not given up without a question.</summary>
    public void AskToRestart()
    {
        if (undoManager.Steps == 0 || HasEnded)
            ReloadScene();
        else
            ConfirmationPanel.instance?.ShowConfirmationPanel("Give up this game and deal anew?", ReloadScene, null, restartsGame: true);
    }

    protected override void OnEnded(bool isWon)
    {
        Log.Info(isWon ? "Bingo!,You won the game! :D" : "Sorry!,You have lost the game! :(");
        uiManager.UpdateSingle();
    }

    protected override IEnumerable<Gesture> MovesOnTheTable() => SpiderPlan.Moves(rules) is [_, ..] moves
        ? moves.Select(move => Table.DragOf(move.srcTableau, move.srcChildID, move.dstTableau))
        : [Table.TapOn(rules.deck)];

    void InitRainbowShuffle() => rainbowShuffleList = deal.Pack(Chance.Source);

    void Push104CardsToNowhereNoAnim()
    {
        rainbowShuffleList.ForEach(AddNewCardToNoWhere);
        Table.Prepare();
    }

    void AddNewCardToNoWhere(CARDS rank) => BuildNewCardV2Row(SpiderCard.Of(rank), rules.nowhere);

    // All cards leave at once, and only their different times spread them out.
    void Push54CardsToTableausFromNoWhere()
    {
        var dealt = rules.DealOpening();
        soundManager.PlayDealSound();
        foreach (var (count, card) in dealt.Index())
        {
            var seconds = cardPassSpeed * speedUpFactor * (Math.Max(count, 1f) / dealt.Count + .2f);
            Table.Send(card, seconds, card == dealt[^1] ? Push50CardsToDeck : null);
        }
        Table.ShowSides(11 * flipSpeed);
    }

    void Push50CardsToDeck()
    {
        soundManager.PlayRunLeaving();
        rules.nowhere.Pass(0, rules.deck);
        foreach (var (index, card) in rules.deck.Index())
            Table.Send(card, index / SpiderRules.TableauCount * 2 * cardPassSpeed + .2f);
        Table.Follow(cardPassSpeed);
        Rest();
    }
}

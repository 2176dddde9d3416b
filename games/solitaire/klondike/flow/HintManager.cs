using VELTO_KIT.Patience;

namespace ClassicSolitaire;

/// <summary>The suggestions, and after the last of them the stock. Each press costs time, and finds out whether the game is lost.</summary>
public sealed class HintManager(CSGameManager game) : PatienceHints(game)
{
    readonly CSGameManager gameManager = game;

    public static HintManager? instance => CSGameManager.instance?.hintManager;

    public List<Hint> hintList { get; private set; } = [];

    /// <summary>How many of the suggestions keep the game alive.</summary>
    public int gOverHintCount => hintList.Count(hint => hint.KeepsGameAlive);

    // A press that costs time always shows something, so a stock without a useful card is passed over.
    protected override int Steps => hintList.Count + (Rules.IsDeckAndEmptyDeckHasMatchCards() ? 1 : 0);

    KlondikeRules Rules => gameManager.rules;

    public void CreateManager() => Init();

    public void DestroyManager() => Init();

    public override void Init()
    {
        hintList = [];
        base.Init();
    }

    public override void GenerateHint(Action? finishCallback = null)
    {
        hintList = [.. Rules.Hints()];
        finishCallback?.Invoke();
    }

    public override int GetHintListCount() => hintList.Count;

    public override void UpdateHintAnimation()
    {
        if (hintIndex >= hintList.Count)
            return;

        GenerateHintCardVisuals(hintList[hintIndex]);
        PrepareHintActor(hintList[hintIndex]);
    }

    public override void UpdateArrow()
    {
        if (Rules.IsDeckAndEmptyDeckHasMatchCards())
            TweenHintIndicator();
        else
            hintActor.Clear();
    }

    protected override void OnAsked()
    {
        gameManager.uiManager.DoTimePenalty();
        gameManager.UpdateGameTermination(onlyWin: false);
    }

    void GenerateHintCardVisuals(Hint hint) => hintActor.Carry(gameManager.Table[hint.src], hint.srcChildId);

    void PrepareHintActor(Hint hint) => hintActor.GlideTo(gameManager.Table[hint.dst]);

    void TweenHintIndicator()
    {
        var stock = gameManager.GetDeck();
        if (Rules.IsDeckHasNoCards())
            hintActor.Blink(stock.Base);
        else
            hintActor.GlideBack(stock.SpotOf(Rules.GetTopMostDeckChildId()), gameManager.GetEmptyDeck().NextSpot);
    }
}

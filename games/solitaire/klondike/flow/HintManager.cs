using VELTO_KIT.Patience;

namespace ClassicSolitaire;

/// <summary>The suggestions, of which the stock may be one. Each press costs time, and finds out whether the game is lost.</summary>
public sealed class HintManager(CSGameManager game) : PatienceHints(game)
{
    readonly CSGameManager gameManager = game;
    readonly Guide guide = new(game.rules);
    List<Hint>? hints = [];

    public static HintManager? instance => CSGameManager.instance?.hintManager;

    /// <summary>Made up when first asked for after a move, as looking for a way forward may take longer than a frame.</summary>
    public List<Hint> hintList => hints ??= guide.Suggest();

    /// <summary>How many of the suggestions keep the game alive.</summary>
    public int gOverHintCount => hintList.Count(hint => hint.KeepsGameAlive);

    KlondikeRules Rules => gameManager.rules;

    public void CreateManager() => Init();

    public void DestroyManager() => Init();

    public override void Init()
    {
        hints = [];
        guide.Forget();
        base.Init();
    }

    public override void GenerateHint(Action? finishCallback = null)
    {
        hints = null;
        finishCallback?.Invoke();
    }

    public void NoteMove(PlayerEvent playerEvent) => guide.NoteMove(playerEvent);

    public void NoteUndo() => guide.Forget();

    public override int GetHintListCount() => hintList.Count;

    public override void UpdateHintAnimation()
    {
        if (hintIndex >= hintList.Count)
            return;

        if (hintList[hintIndex].src == Rules.deck)
        {
            UpdateArrow();
            return;
        }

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

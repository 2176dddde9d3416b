using VELTO_KIT.Patience;

namespace ClassicSolitaire;

/// <summary>Shows one suggestion for each press, and after the last of them points at the stock.</summary>
public sealed class HintManager(CSGameManager gameManager)
{
    /// <summary>What the next press shows; the list's length stands for the stock.</summary>
    int hintIndex;

    public List<Hint> hintList { get; private set; } = [];

    KlondikeRules Rules => gameManager.rules;

    PatienceTable Table => gameManager.Table;

    public void GenerateHint() => hintList = [.. Rules.Hints()];

    public void StartHintAnimation()
    {
        if (!gameManager.inputManager.IsFree)
            return;

        gameManager.uiManager.DoTimePenalty();

        // A press that costs time always shows something, so a stock without a useful card is passed over.
        var steps = hintList.Count + (Rules.IsDeckAndEmptyDeckHasMatchCards() ? 1 : 0);
        if (steps > 0)
            Show(hintIndex++ % steps);
        gameManager.UpdateGameTermination(onlyWin: false);
    }

    public void ResetHintAnimation()
    {
        hintIndex = 0;
        Table.Ghosts.Hide();
    }

    void Show(int step)
    {
        var stock = Table[Rules.deck];
        if (step < hintList.Count)
            Table.Ghosts.Glide(Table[hintList[step].src], hintList[step].srcChildId, Table[hintList[step].dst]);
        else if (Rules.deck.IsEmpty)
            Table.Ghosts.Blink(stock.Base);
        else
            Table.Ghosts.GlideBack(stock.SpotOf(Rules.deck.TopIndex), Table[Rules.emptyDeck].NextSpot);
    }
}

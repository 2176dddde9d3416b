namespace Spider;

/// <summary>Shows the possible moves in turn, one for each press, or the stock when there is none. It costs nothing.</summary>
public sealed class HintManager(GameManager gameManager)
{
    /// <summary>What the next press shows.</summary>
    int hintIndex;

    public List<Hint> hintList { get; private set; } = [];

    public void GenerateHintList() => hintList = gameManager.rules.Hints();

    public void StartHintAnimation()
    {
        if (!gameManager.inputManager.IsFree)
            return;

        var (table, deck) = (gameManager.Table, gameManager.rules.deck);
        if (hintList.Count > 0)
        {
            var hint = hintList[hintIndex++ % hintList.Count];
            table.Ghosts.Glide(table[hint.srcTableau], hint.srcChildID, table[hint.dstTableau]);
        }
        else if (!deck.IsEmpty)
        {
            table.Ghosts.Blink(table[deck].SpotOf(deck.TopIndex));
        }
    }

    public void ResetHintAnimation()
    {
        hintIndex = 0;
        gameManager.Table.Ghosts.Hide();
    }
}

/*
 * Finds spider's hints and shows them with the hint actor. GenerateHint fills hintList from the
 * rules, and UpdateHintAnimation shows the entry at hintIndex: a hint from the stock makes the
 * stock's top card blink, while any other glides copies of the run to the target pile. The small
 * query methods below ask the rules or the table afresh at each call and keep nothing.
 */
using VELTO_KIT.Patience;

namespace Spider;

/// <summary>The possible moves in turn, or the stock when there is none or it can't wait. A hint costs nothing.</summary>
public sealed class HintManager(GameManager game, DebugPanel debug) : PatienceHints(game)
{
    /// <summary>Shows the stored record beside the score line.</summary>
    public bool DebugEnable;

    readonly GameManager gameManager = game;

    public static HintManager? instance => GameManager.instance?.hintManager;

    /// <summary>
    /// Replaced as a whole by generating and resetting, so a list fetched earlier doesn't follow;
    /// only AccumulateMatch adds to the present one.
    /// </summary>
    public List<Hint> hintList { get; private set; } = [];

    public Label debugText => debug.Text;

    SpiderRules Rules => gameManager.rules;

    PatienceTable Table => gameManager.Table;

    public override void Init()
    {
        debugText.Text = "Please Wait..........!";
        // The panel shows only with DebugEnable set, and on Windows not even then. Its text is
        // written all the same.
        debug.Active = DebugEnable && !OperatingSystem.IsWindows();
        // Touching the moving copies ends the hint.
        hintActor.Touched = ResetHintAnimation;
        ResetHintList();
        base.Init();
    }

    public void CreateMan() => Init();

    // These three have nothing to do: there is nothing to let go of, and the search is neither logged nor timed.
    public static void DestroyMan() { }

    public static void DumpHintList() { }

    public static void LogTimeBenchmark() { }

    public override void GenerateHint(Action? finishCallback = null) => GenerateHintList(finishCallback);

    public void GenerateHintList(Action? finishCallback = null)
    {
        hintList = Rules.Hints();
        // The search runs to its end within this call, so hintList is complete when the callback
        // starts.
        finishCallback?.Invoke();
    }

    public override int GetHintListCount() => hintList.Count;

    public void ResetHintList() => hintList = [];

    public override void UpdateHintAnimation()
    {
        // Covers an empty list as well, such as after ResetHintList: nothing is shown then.
        if (hintIndex >= hintList.Count)
            return;

        var hint = hintList[hintIndex];
        if (hint.srcTableau == Rules.deck)
        {
            UpdateArrow();
            return;
        }

        // The actor needs its copies before it is shown and sent off, since they are what glides.
        GenerateHintCards(hint.srcTableauIndex, hint.srcChildID);
        ShowActor();
        hintActor.GlideTo(Table[hint.dstTableau]);
    }

    public override void UpdateArrow()
    {
        // An empty stock has no top card whose spot could blink.
        if (Rules.deck.IsEmpty)
            return;

        ShowActor();
        hintActor.Blink(Table[Rules.deck].SpotOf(Rules.deck.TopIndex));
    }

    public void GenerateHintCards(int tableauIndex, int childID) => hintActor.Carry(Table[Rules[tableauIndex]], childID);

    public PatienceFace BuildNewCard(PatienceCard card, Spot spot) => hintActor.AddCopy(card, spot);

    public void ResolveCard() => hintActor.LayOutCopies();

    public void ResetActorChildren() => hintActor.Clear();

    public void ShowActor() => hintActor.Active = true;

    public void HideActor() => hintActor.Active = false;

    public static bool IsBack(PatienceFace card) => card.Flipped;

    public bool IsTopMost(int tableauIndex, PatienceFace card) => card == GetTopMostCardObjectByTableauIndex(tableauIndex);

    /// <summary>
    /// The rules are asked with a number one higher than the child's index: child 0 asks about 1.
    /// </summary>
    public bool IsOrderValid(int tableauIndex, int childID) => Rules.IsOrderValid(tableauIndex, childID + 1);

    /// <summary>
    /// The index must exist in the pile, whereas GetTopMostCardEnumByTableauIndex hands on whatever
    /// Top gives for an empty one.
    /// </summary>
    public CARDS GetCardEnumByTableauChildID(int tableauIndex, int childID) => SpiderCard.GetCardEnumByICard(Rules[tableauIndex][childID]);

    public CARDS GetTopMostCardEnumByTableauIndex(int tableauIndex) => SpiderCard.GetCardEnumByICard(Rules[tableauIndex].Top);

    public PatienceFace? GetTopMostCardObjectByTableauIndex(int tableauIndex) => gameManager.GetTopMostTableauCard(tableauIndex);

    /// <summary>The moves of the run that begins at this card.</summary>
    public List<Hint> GetMatchList(int tableauIndex, int childID) => [.. Rules.MovesOf(Rules[tableauIndex], childID)];

    public int GetMatchCount(int tableauIndex, int childID) => GetMatchList(tableauIndex, childID).Count;

    /// <summary>
    /// Builds the whole list of moves just to count it, so a caller that needs the moves as well
    /// should take GetMatchList once.
    /// </summary>
    public bool IsMatchExist(int tableauIndex, int childID) => GetMatchCount(tableauIndex, childID) > 0;

    /// <summary>
    /// Appends without looking for doubles: a second call for the same run lists its moves twice.
    /// </summary>
    public void AccumulateMatch(int tableauIndex, int childID) => hintList.AddRange(GetMatchList(tableauIndex, childID));
}

/*
 * Decides at each turn start whether a lesson or an assisted hint is due, and shows it on the hand
 * and the board. Turn starts, drags, placed cards and the assist switch arrive as events that
 * OnStarted wires up. Hints go through ShowHint, which asks AwaitsDrag first, so a bot's turn
 * shows none. The turn loop reads HintCount and isTutorialComplete to tell when the lessons are
 * over.
 */
namespace ZandolMatch3;

/// <summary>Leads through the tutorial, and with AI assist shows the best move in each of the person's turns.</summary>
public sealed class ZI_HintController2 : Component
{
    public required ZI_GameController m_GameController;
    public required ZI_Board m_Board;
    public required ZI_GamePlayLoop m_GamePlayLoop;
    public required IReadOnlyList<ZI_Player> m_AllPlayers;
    public required GhostHint m_BoardHightParent;
    public required Bubble tutTextObj;
    public required Node AIAssistTglObj;
    public bool isTutorialComplete;

    ZI_Cell? previousPlayedCell;

    /// <summary>The turns, of any seat, that began while hints were due.</summary>
    public int HintCount { get; private set; }

    bool IsTutorial => m_GameController.AiPredefienedMoves;

    bool IsAssisted => m_GameController.AiAssistMode;

    /// <summary>
    /// The script of seat 0 goes first, so that in a lesson the hint names the same move that
    /// OnCardDragEnd accepts. Without a script the best placement counts; null means that there is
    /// nothing to show.
    /// </summary>
    public Placement? DecideFromAI(IReadOnlyList<ZI_CardData> m_AllCards, ZI_Board _board) =>
        m_AllPlayers[0].ScriptedMove(_board) ?? _board.BestPlacement(m_AllCards, Chance.Source);

    public void OnPlayerDragCard(ZI_Player _Player) => m_BoardHightParent.Clear();

    public void OnPlayerCardDragEnd(ZI_Player _player, bool _isInsideBoard, bool _IsDestinationCellReached)
    {
        // The drag has cleared the hint, so a card that went back to the hand brings it up again.
        if (!_IsDestinationCellReached && (IsAssisted || (IsTutorial && HintCount <= Tutorial.Turns)))
            ShowHint(_player);
    }

    public void HighlightLastPlayedCell(ZI_Cell _cell)
    {
        m_BoardHightParent.Clear();
        previousPlayedCell = _cell.TakeLastCardMark(previousPlayedCell);
    }

    protected override void OnStarted()
    {
        tutTextObj.Active = AIAssistTglObj.Active = false;
        m_Board._OnCardPlacedObservers += HighlightLastPlayedCell;
        m_GamePlayLoop.OnPlayCardObserver += OnTurnStart;
        foreach (var person in m_AllPlayers.Where(seat => seat.PlayerType == PlayerType.CLIENT))
        {
            person.OnPlayerDragCardObservers += OnPlayerDragCard;
            person.OnPlayerDragCardEndObservers += OnPlayerCardDragEnd;
            m_GameController.AssistChanged += () => FollowSwitch(person);
        }
    }

    void OnTurnStart(ZI_Player seat)
    {
        // Read before HintCount rises: at Tutorial.Turns - 1 the last lesson is still taught, and
        // the turn after it finds the tutorial complete.
        isTutorialComplete = HintCount >= Tutorial.Turns;
        bool teaches = IsTutorial && !isTutorialComplete;
        (tutTextObj.Active, AIAssistTglObj.Active) = (teaches, !teaches);
        if (teaches)
            tutTextObj.Say(ZandolStrings.Lessons[HintCount].Title, ZandolStrings.Lessons[HintCount].Line);
        m_BoardHightParent.Clear();
        if (!teaches && !IsAssisted)
            return;
        HintCount++;
        ShowHint(seat);
    }

    void FollowSwitch(ZI_Player person)
    {
        m_BoardHightParent.Clear();
        if (IsAssisted)
            ShowHint(person);
    }

    void ShowHint(ZI_Player seat)
    {
        if (seat.AwaitsDrag && DecideFromAI(seat.GetCards(), m_Board) is var (card, cell))
            m_BoardHightParent.Show(card.Card, seat.All4CardAnchorsHighlights[card.indexInPlayerCardHolder], cell);
    }
}

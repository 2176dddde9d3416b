/*
 * Holds a seat's hand and score and carries a turn from its start to the callback that hands it
 * on. PlayCard starts the timer and opens the choice. Then either Decided gets a placement and
 * Place runs through board, scoring and refill, or the timer completes and Pass ends the turn
 * without a card. Both ways go through StopDeciding, which also resets held and canMoveCard, the
 * fields that the drag handlers work with. Add4Cards has to come before the first turn, since it
 * keeps the deck that refills the hand.
 */
using Tavo.Kit;
using TavoKit.Utility;

namespace ZandolMatch3;

public enum PlayerType { AI, CLIENT, NO_BRAIN }

/// <summary>A card of a hand and the cell that it goes to.</summary>
public sealed record Placement(ZI_CardData Card, ZI_Cell Cell);

/// <summary>One seat: its hand, its score and its turn.</summary>
public sealed partial class ZI_Player : Component
{
    public const float TurnSeconds = 15;
    const float TutorialPauseSeconds = 5, GrowSeconds = .4f, DealGap = .06f;
    const int TickingSeconds = 3;
    const string LogName = "ZM3Player";

    public required SeatCard m_BgRT;
    public required HandHolder m_CardHolderTrans;
    public required ZI_UIManager uIManager;
    public PlayerType m_PlayerType = PlayerType.NO_BRAIN;

    /// <summary>A bot thinks this long, and two or three seconds more.</summary>
    public float decisionDuration = .5f;

    /// <summary>A bot's cards stay face up.</summary>
    public bool PlayerCardDebugging;

    public bool FirstTime;
    public int FirstTimePlayerTurnCounter;

    readonly List<ZI_CardData> m_AllCards = [];
    ZI_Deck? m_Deck;
    Tween? loadingPicTweener;

    public PlayerType PlayerType => m_PlayerType;

    public Sprite? ProfileSprite { get; set => m_BgRT.Face = field = value; }

    /// <summary>
    /// The initial value goes straight to the backing field and not through the setter, so m_BgRT
    /// isn't touched while the object is still being built.
    /// </summary>
    public string Name { get; set => m_BgRT.PlayerName = field = value; } = "";

    public int Score { get; set => m_BgRT.ShowScore(field = value); }

    public IReadOnlyList<Node> All4CardAnchorsHighlights => m_CardHolderTrans.Highlights;

    public CardHolderAlignment CardHolderAlignment
    {
        get;
        set
        {
            m_CardHolderTrans.Align(field = value);
            // Each assignment of LEFT mirrors x: a seat at -300 goes to 300, and a second
            // assignment would take it back.
            if (value == CardHolderAlignment.LEFT)
                m_BgRT.Position *= new Vector2(-1, 1);
        }
    } = CardHolderAlignment.NULL;

    /// <summary>From the start of its turn until it has chosen or the time is up.</summary>
    public bool IsDeciding => loadingPicTweener != null;

    bool IsPerson => PlayerType == PlayerType.CLIENT;

    Tutorial.Move? Lesson => FirstTime ? Tutorial.MoveOf(IsPerson, FirstTimePlayerTurnCounter) : null;

    public void AddProfilePhoto(Sprite? _profilePic)
    {
        ZM3Console.Out(LogName, "AddProfilePhoto()");
        ProfileSprite = _profilePic;
    }

    public void AddPlayerName(string _name)
    {
        ZM3Console.Out(LogName, "AddPlayerName()");
        Name = _name;
    }

    public void Add4Cards(ZI_Deck _deck)
    {
        ZM3Console.Out(LogName, "Add4Cards()");
        m_Deck ??= _deck;
        for (int slot = 0; slot < HandHolder.Slots; slot++)
            AddCard(slot, _deck, delay: slot * DealGap);
    }

    public void AddCard(int _anchorIndex, ZI_Deck _deck, float delay = 0)
    {
        ZM3Console.Out(LogName, "AddCard()");
        // With no card drawn the slot stays empty, and the hand is one card smaller from then on.
        if (_deck.GetARandomCard() is not { } drawn)
        {
            Log.Info("Yep! Problem ");
            return;
        }
        var card = ZI_CardData.Build(drawn, m_CardHolderTrans.Anchors[_anchorIndex]);
        card.indexInPlayerCardHolder = _anchorIndex;
        card.CardVisual.Scale = Vector2.Zero;
        card.CardVisual.Grow(Vector2.One, GrowSeconds, delay, Ease.OutBack);
        if (PlayerType == PlayerType.AI && !PlayerCardDebugging)
            card.CardVisual.Flip(0);
        card.CardVisual.SetDisabled(PlayerType == PlayerType.AI);
        m_AllCards.Add(card);
    }

    public List<ZI_CardData> GetCards() => [.. m_AllCards];

    /// <summary>
    /// Searches by slot, because the place in the list doesn't follow it: when slot 1 of a hand 0,
    /// 1, 2, 3 is played and refilled, the list runs 0, 2, 3, 1. Null if the slot holds no card.
    /// </summary>
    public ZI_CardData? GetCardByHolderIndex(int _cardIndexInCardHolder) =>
        m_AllCards.Find(card => card.indexInPlayerCardHolder == _cardIndexInCardHolder);

    public static ZI_Cell? GetAnEmptyCell(ZI_Board _board) => _board.Cells.OfType<ZI_Cell>().FirstOrDefault(cell => !cell.IsHasCard());

    public void ToggleOverlay(bool _enable) => m_AllCards.ForEach(card => card.CardVisual.SetDisabled(_enable));

    /// <summary>Plays one turn. A seat that has not chosen when its time is up passes.</summary>
    public void PlayCard(ZI_Board _board, Action _finishCallback)
    {
        // Counted before Lesson is read, so a seat's first turn asks MoveOf for turn 1.
        if (FirstTime)
            FirstTimePlayerTurnCounter++;
        // In a lesson the timer of 15 seconds is paused after 5, so the person can't run out of
        // time. In other turns the ticking starts after 15 - 3 = 12 seconds.
        if (IsPerson && Lesson != null)
            After(TutorialPauseSeconds, TutModeTweenPause);
        else if (IsPerson)
            Every(1, () => Sounds.ClockTick.Play(), firstAfter: TurnSeconds - TickingSeconds);
        m_BgRT.Gold = true;
        loadingPicTweener = m_BgRT.RunTimer(TurnSeconds).OnComplete(() => Pass(_board, _finishCallback));
        canMoveCard = true;
        GetCardAndDesiredCell(_board, _finishCallback);
    }

    public void GetCardAndDesiredCell(ZI_Board _board, Action _finishCallback)
    {
        if (_board.IsBoardFull())
            return;
        // A NO_BRAIN seat takes neither branch, so its timer runs out and it passes.
        if (IsPerson)
            FromPlayerInput(_board, Decided);
        else if (PlayerType == PlayerType.AI)
            After(decisionDuration + Chance.Range(2, 4), () => Decided(FromAI(_board)));

        void Decided(Placement? move)
        {
            // A bot that finds no move does nothing here; its timer runs on, and Pass hands over
            // the turn.
            if (move != null)
                Place(_board, move, _finishCallback);
        }
    }

    public Placement? FromAI(ZI_Board _board) => ScriptedMove(_board) ?? _board.BestPlacement(m_AllCards, Chance.Source);

    /// <summary>What the tutorial wants of this turn, if anything.</summary>
    public Placement? ScriptedMove(ZI_Board board) =>
        Lesson is { } lesson && GetCardByHolderIndex(lesson.Slot) is { } card ? new(card, board[lesson.Cell]) : null;

    public void TutModeTweenPause() => loadingPicTweener?.Pause();

    void Place(ZI_Board board, Placement move, Action finished)
    {
        var (card, cell) = move;
        // Kept for Refill, since the card's own index becomes -1 below. StopDeciding goes before
        // Remove, so that the played card loses its listeners along with the rest of the hand.
        int slot = card.indexInPlayerCardHolder;
        StopDeciding();
        m_AllCards.Remove(card);
        card.indexInPlayerCardHolder = -1;
        board.SetCard(cell.RowIndex, cell.ColumnIndex, card, () => card.RevealCard(() => CheckForScore(board, move, Refill)));

        void Refill()
        {
            AddCard(slot, m_Deck!);
            Sounds.DealOne.Play();
            m_BgRT.Gold = false;
            // Comes last because it starts the next turn within this call; the turn loop then sets
            // the veil on the whole hand, the new card included.
            finished();
        }
    }

    void Pass(ZI_Board board, Action finished)
    {
        // Has to run before StopDeciding, which empties held and would leave the card lifted off
        // its place.
        PutBackHeldCard();
        StopDeciding();
        board.ResetCellsHighlight();
        m_BgRT.Gold = false;
        if (IsPerson)
            ToastNotification.Instance?.Show(ZandolStrings.TimeIsUp, sign: ToastSign.Failure);
        finished();
    }

    /// <summary>Nothing that this turn has left waiting may reach into the next.</summary>
    void StopDeciding()
    {
        // Drops what waits in After and Every: the ticks, a bot's choice, the pause of a lesson. A
        // late bot's choice would otherwise place a card after the turn was over.
        CancelCalls();
        m_BgRT.StopTimer();
        (loadingPicTweener, held, canMoveCard) = (null, null, false);
        m_AllCards.ForEach(card => card.CardVisual.RemoveAllListeners());
    }
}

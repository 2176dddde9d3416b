using Tavo.Kit;
using TavoKit.Utility;

namespace ZandolMatch3;

// The person's way of choosing: a card is dragged onto the board.
public sealed partial class ZI_Player
{
    /// <summary>The turn loop lifts the veil from the whole hand right after the turn has begun; the lesson's veil comes later.</summary>
    const float RestrictAfterSeconds = .05f;

    bool canMoveCard;
    ZI_CardData? held;

    public event Action<ZI_Player>? OnPlayerDragCardObservers;

    /// <summary>Tells whether the card was let go over the board, and whether it was accepted.</summary>
    public event Action<ZI_Player, bool, bool>? OnPlayerDragCardEndObservers;

    /// <summary>It is the person's turn, and no card is on its way.</summary>
    public bool AwaitsDrag => IsPerson && canMoveCard && held == null;

    public void FromPlayerInput(ZI_Board _board, Action<Placement> _finishCallback)
    {
        foreach (var card in m_AllCards)
        {
            var face = card.CardVisual;
            face.OnPointerClickEvent = () => ExplainDrag(card);
            face.OnBeginDragEvent = () => OnCardDragStart(card);
            face.OnDragEvent = () => OnCardDrag(card, _board);
            face.OnEndDragEvent = () => OnCardDragEnd(card, _board, _finishCallback);
        }
        if (Lesson is { } lesson)
            After(RestrictAfterSeconds, () => DisableInputExcept(lesson.Slot));
    }

    public void DisableInputExcept(int _holderIdx)
    {
        foreach (var card in m_AllCards.Where(card => card.indexInPlayerCardHolder != _holderIdx))
        {
            if (card == held)
                RefuseDrop(isInside: false);
            card.CardVisual.SetDisabled(true, card.CardVisual.Refuse);
            card.CardVisual.RemoveAllListeners();
        }
    }

    public void OnCardDragStart(ZI_CardData _cardData)
    {
        if (!AwaitsDrag)
            return;
        held = _cardData;
        Log.Contain(OnPlayerDragCardObservers, this);
        _cardData.CalculateDragOffset();
        m_CardHolderTrans.Lift(_cardData);
        Sounds.DealOne.Play();
    }

    public void OnCardDrag(ZI_CardData _cardData, ZI_Board _board)
    {
        // A drag that began too early takes the card as soon as it may.
        OnCardDragStart(_cardData);
        if (_cardData != held)
            return;
        _cardData.UpdateCardDragPos();
        _board.ResetCellsHighlight();
        CellUnder(_cardData, _board)?.Highlight.Active = true;
    }

    public void OnCardDragEnd(ZI_CardData _cardData, ZI_Board _board, Action<Placement> _finishCallback)
    {
        if (_cardData != held)
            return;
        _board.ResetCellsHighlight();
        if (GameInput.WasInterrupted)
        {
            RefuseDrop(isInside: false);
            return;
        }
        var move = CellUnder(_cardData, _board) is { } cell ? new Placement(_cardData, cell) : null;
        if (move == null || (ScriptedMove(_board) ?? move) != move)
        {
            RefuseDrop(isInside: move != null);
            return;
        }
        _finishCallback(move);
        OnPlayerDragCardEndObservers?.Invoke(this, true, true);
    }

    static ZI_Cell? CellUnder(ZI_CardData card, ZI_Board board) => board.IsCardInside(card) ? board.GetNerestCell(card) : null;

    static void ExplainDrag(ZI_CardData card)
    {
        card.CardVisual.Punch(new Vector2(0, 26), .3f, swings: 1);
        ToastNotification.Instance?.Show(ZandolStrings.DragIt);
    }

    void RefuseDrop(bool isInside)
    {
        PutBackHeldCard();
        canMoveCard = false;
        (isInside ? Sounds.Refused : Sounds.DealOne).Play();
        After(HandHolder.ReturnSeconds, () =>
        {
            canMoveCard = true;
            OnPlayerDragCardEndObservers?.Invoke(this, isInside, false);
        });
    }

    void PutBackHeldCard()
    {
        if (held != null)
            m_CardHolderTrans.PutBack(held);
        held = null;
    }
}

using VELTO_KIT.Patience;

namespace ClassicSolitaire;

/// <summary>Taps and drops in klondike, with what each of them counts.</summary>
public sealed class InputManager(CSGameManager game) : PatienceInput(game)
{
    /// <summary>The current tap has moved a card.</summary>
    public bool isSuccessfull;

    readonly CSGameManager gameManager = game;

    bool isDrawing;

    /// <summary>For clicks on the stock that came while it was drawing: a fast hand gets a card for each.</summary>
    int drawsOwed;

    public enum LOCATIONS { DECK, EMPTY_DECK, UPPER_SLOT, LOWER_SLOT, NOWHERE }

    public static InputManager? instance => CSGameManager.instance?.inputManager;

    /// <summary>Where the cards in the hand come from.</summary>
    public CardHistory prevCardHistory => dragParent.Lead is { } lead ? HistoryOf(lead) : new(LOCATIONS.NOWHERE, -1, -1);

    KlondikeRules Rules => gameManager.rules;

    UIManager Hud => gameManager.uiManager;

    public void CreateManager() => Init();

    public void DestroyManager() => Init();

    public override void Init()
    {
        base.Init();
        (isDrawing, drawsOwed) = (false, 0);
    }

    public void SnapCardDrag(PatienceFace _cardVisual) => SnapCard(_cardVisual);

    public void TapStock()
    {
        if (BeginTap())
            UpdateDeckCardClick();
        else
            TapTooSoon();
    }

    /// <summary>The table has come to rest: the stock goes on with what it owes.</summary>
    public void DrawOn()
    {
        isDrawing = false;
        if (drawsOwed == 0 || !BeginTap())
            return;

        drawsOwed--;
        UpdateDeckCardClick();
    }

    /// <summary>Whoever opens a window over the game wants no more cards.</summary>
    public void ForgetCoveredDraws()
    {
        if (drawsOwed > 0 && GameInput.IsCovered)
            drawsOwed = 0;
    }

    /// <summary>Draws the stock's top card whichever was tapped, or turns the waste over when there is none.</summary>
    public void UpdateDeckCardClick()
    {
        isSuccessfull = !Rules.IsDeckHasNoCards() || Rules.IsEmptyDeckHasCards();
        if (!isSuccessfull)
        {
            GrantPlayable();
            return;
        }

        Hud.IncMoveOnly();
        if (Rules.IsDeckHasNoCards())
            gameManager.SwapCardFromEmptyDeckToDeckOneByOne(gameManager.Rest);
        else
            Draw();
    }

    protected override bool IsWorthTapping(Pile pile, PatienceCard card) => card == pile.Top;

    protected override void UpdateAllCardClicks(PatienceFace face)
    {
        isSuccessfull = false;
        if (gameManager.IsCardOnDeck(face))
            UpdateDeckCardClick();
        else if (gameManager.IsCardOnEmptyDeck(face))
            UpdateEmptyDeckCardClick(face);
        else if (gameManager.IsCardOnUpperSlot(face))
            UpdateUpperCardClick(face);
        else
            UpdateLowerCardClick(face);
    }

    protected override void TapTooSoon()
    {
        // The card on its way covers the stock.
        if (isDrawing && gameManager.GetDeck().ScreenBounds.Contains(Pointer.Position))
            drawsOwed++;
    }

    protected override bool MayPickUp(Pile pile, int index) => pile[index].FaceUp && (Rules.IsLowerSlot(pile) || index == pile.TopIndex);

    protected override Pile? DropTarget(PatienceFace lead)
    {
        if (dragParent.Faces.Count == 1 && gameManager.IsUpperSlotSnappingInOrder(lead, lead.Card))
            return gameManager.GetSnapableUpperSlot(lead)?.Pile;
        if (gameManager.IsOverLowerSlots(lead) && gameManager.IsLowerSlotSnappingInOrder(lead, lead.Card))
            return gameManager.GetNerestLowerSlot(lead.Position).Pile;
        return null;
    }

    protected override void SnapTo(Pile pile, int index, Pile? target)
    {
        if (target == null)
        {
            gameManager.soundManager.PlaySingleCardPassSound();
            Table.Follow(2 * gameManager.cardPassSpeed, gameManager.Settle);
            return;
        }

        gameManager.Transfer(pile, index, target, gameManager.cardPassSpeed, gameManager.Settle);
        Hud.IncMoveOnly();
    }

    void Draw()
    {
        isDrawing = true;
        gameManager.AddTopMostDeckCardToEmptyDeck(gameManager.Settle);
    }

    void UpdateEmptyDeckCardClick(PatienceFace face) => gameManager.EmptyGTMOC(face, gameManager.Settle);

    void UpdateUpperCardClick(PatienceFace face) => gameManager.UpperGTMOC(face, CountAndSettle);

    void UpdateLowerCardClick(PatienceFace face) => gameManager.LowerGTMOC(face, CountAndSettle);

    void CountAndSettle()
    {
        if (isSuccessfull)
            Hud.IncMoveOnly();
        gameManager.Settle();
    }

    CardHistory HistoryOf(PatienceFace face)
    {
        var (pile, index) = Table.Whereabouts(face);
        var location = pile == Rules.emptyDeck ? LOCATIONS.EMPTY_DECK
            : Rules.IsUpperSlot(pile) ? LOCATIONS.UPPER_SLOT
            : LOCATIONS.LOWER_SLOT;
        return new(location, pile.Number, index);
    }

    public readonly record struct CardHistory(LOCATIONS location, int slotIndex, int childId);
}

using VELTO_KIT.Patience;

namespace ClassicSolitaire;

/// <summary>Taps and drops in klondike, with what each of them counts and scores.</summary>
public sealed class InputManager(CSGameManager gameManager) : PatienceInput(gameManager.Table)
{
    /// <summary>A card let go this near to a foundation is meant for it; its neighbours begin halfway.</summary>
    static readonly Vector2 FoundationReach = new(49, 84);

    KlondikeRules Rules => gameManager.rules;

    UIManager Hud => gameManager.uiManager;

    PatienceTable Table => gameManager.Table;

    /// <summary>A tap on the stock's place, which shows when the stock is empty or still flying back.</summary>
    public void OnDeckBgClick()
    {
        if (!IsFree)
            return;

        ProhibitPlayable();
        ResetHint();
        UpdateDeckCardClick();
    }

    protected override void ResetHint() => gameManager.hintManager.ResetHintAnimation();

    protected override bool IsWorthTapping(Pile pile, PatienceCard card) => card == pile.Top;

    protected override void Tap(Pile pile, PatienceCard card)
    {
        if (pile == Rules.deck)
            UpdateDeckCardClick();
        else if (card != pile.Top || !card.FaceUp)
            gameManager.Settle();
        else if (Rules.TapTarget(pile) is { } target)
            SendTapped(pile, target);
        else
            Refuse(card, gameManager.Settle);
    }

    protected override bool MayPickUp(Pile pile, int index) => pile[index].FaceUp && (Rules.IsLowerSlot(pile) || index == pile.TopIndex);

    protected override Pile? DropTarget(Pile pile, int index, Vector2 place)
    {
        var card = pile[index];
        var home = Array.Find(Rules.upperSlots, slot => Rect.Around(Table[slot].Position, 2 * FoundationReach).Contains(place));
        if (home != null && index == pile.TopIndex && Rules.Takes(home, card))
            return home;

        var column = Table.NearestByX(Rules.lowerSlots, place);
        var isOverColumns = place.Y < Table[Rules.deck].Position.Y - FoundationReach.Y;
        return isOverColumns && Rules.Takes(column, card) ? column : null;
    }

    protected override void Drop(Pile pile, int index, Pile? target)
    {
        if (target == null)
        {
            gameManager.soundManager.PlaySingleCardPassSound();
            Table.Follow(2 * gameManager.cardPassSpeed, gameManager.Settle);
            return;
        }

        gameManager.Transfer(pile, index, target, gameManager.cardPassSpeed, gameManager.Settle);
        Hud.IncMoveOnly();
        if (Rules.IsLowerSlot(target) && !Rules.IsLowerSlot(pile) && index != target.TopIndex)
            Hud.Inc5Score();
    }

    void UpdateDeckCardClick()
    {
        if (Rules.deck.IsEmpty && Rules.emptyDeck.IsEmpty)
        {
            GrantPlayable();
            return;
        }

        Hud.IncMoveOnly();
        if (Rules.deck.IsEmpty)
        {
            gameManager.SwapCardFromEmptyDeckToDeckOneByOne();
            gameManager.Rest();
        }
        else
        {
            gameManager.AddTopMostDeckCardToEmptyDeck(gameManager.Settle);
        }
    }

    void SendTapped(Pile pile, Pile target)
    {
        if (!Rules.IsLowerSlot(pile) && Rules.IsLowerSlot(target))
            Hud.Inc5Score();
        if (pile != Rules.emptyDeck)
        {
            Hud.IncMoveOnly();
            Hud.Inc5Score();
        }

        var seconds = gameManager.cardPassSpeed * gameManager.autoTakePassMutliplier;
        gameManager.Transfer(pile, pile.TopIndex, target, seconds, gameManager.Settle);
    }
}

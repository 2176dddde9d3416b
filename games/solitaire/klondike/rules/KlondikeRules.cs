using VELTO_KIT.Patience;
using static ClassicSolitaire.PLAYER_EVENTS_TYPE;

namespace ClassicSolitaire;

/// <summary>The game on paper: what may lie where, and each movement forwards and backwards.</summary>
public sealed partial class KlondikeRules
{
    public const int PackSize = 52;

    /// <summary>The column that gets each card of the deal: row by row, each row one shorter at the left.</summary>
    public IEnumerable<Pile> DealingOrder => lowerSlots.SelectMany((_, row) => lowerSlots.Skip(row));

    public static bool IsLowerSlotOrderIsValidForThisCards(PatienceCard cardA, PatienceCard cardB) =>
        cardB.Rank == cardA.Rank - 1 && cardB.IsRed != cardA.IsRed;

    public static bool IsUpperSlotOrderIsValidForThisCards(PatienceCard cardA, PatienceCard cardB) =>
        cardB.Rank == cardA.Rank + 1 && cardB.CardType == cardA.CardType;

    public bool IsAllTheNextLowerCardsInOrder(int _slotIndex, int _childId) =>
        GetLowerSlotICardListByIndex(_slotIndex).IsInOrderFrom(_childId, IsLowerSlotOrderIsValidForThisCards);

    public bool IsAllLowerSlotCardsInOrder() => lowerSlots.All(column => IsAllTheNextLowerCardsInOrder(column.Number, 0));

    public bool IsAllTheLowerSlotCardsAreRevealed() => lowerSlots.All(column => column.TrueForAll(card => card.FaceUp));

    /// <summary>Whether a foundation or a column takes the card.</summary>
    public bool Takes(Pile pile, PatienceCard card) => (IsUpperSlot(pile), pile.Top) switch
    {
        (true, null) => card.IsAce,
        (true, { } top) => IsUpperSlotOrderIsValidForThisCards(top, card),
        (false, null) => card.IsKing,
        (false, { } top) => IsLowerSlotOrderIsValidForThisCards(top, card),
    };

    public Pile? GetGTMOCUpperSlotIfMatched(Pile cards) => FirstThatTakes(upperSlots, cards.Top);

    public Pile? GetGTMOCLowerSlotIfMatched(Pile cards) => FirstThatTakes(lowerSlots, cards.Top);

    /// <summary>The piles on which an ace lies open, the waste first.</summary>
    public List<Pile> PilesToppedByAces() => [.. lowerSlots.Prepend(emptyDeck).Where(pile => pile.Top is { IsAce: true, FaceUp: true })];

    public bool IsDeckAndEmptyDeckHasMatchCards() =>
        deck.Concat(emptyDeck).Any(card => FirstThatTakes(upperSlots.Concat(lowerSlots), card) != null);

    /// <summary>Every card that is not home lies face up in a column that is one run.</summary>
    public bool CanAutoComplete() =>
        deck.IsEmpty && emptyDeck.IsEmpty && IsLowerSlotHasCards() && IsAllTheLowerSlotCardsAreRevealed() && IsAllLowerSlotCardsInOrder();

    public bool IsGameWin() => GetAllUpperSlotChildCount() == PackSize;

    /// <summary>
    /// What gets the game further: the waste's card, each column's whole run, the columns' cards that can go home, and the stock
    /// if one of its cards fits. After them the moves that only shift runs.
    /// </summary>
    public List<Hint> Hints()
    {
        var fromWaste = MovesOf(emptyDeck, emptyDeck.TopIndex, upperSlots.Concat(lowerSlots));
        var across = lowerSlots.SelectMany(column => MovesOf(column, RunStart(column), lowerSlots));
        var home = lowerSlots.SelectMany(column => MovesOf(column, column.TopIndex, upperSlots));
        var moves = fromWaste.Concat(across).Concat(home).ToLookup(hint => hint.KeepsGameAlive);
        Hint[] turns = IsDeckAndEmptyDeckHasMatchCards() ? [StockHint()] : [];
        return [.. moves[true], .. turns, .. moves[false]];
    }

    public Hint StockHint() => HintOf(deck, deck.TopIndex, emptyDeck, keepsGameAlive: true);

    public Hint HintOf(Pile source, int index, Pile target, bool keepsGameAlive) =>
        new(source, index, target, target.Count, Remarks(source, target), keepsGameAlive);

    /// <summary>Moves the card at <paramref name="index"/> with all above it, and tells what has happened.</summary>
    public PlayerEvent Move(Pile source, int index, Pile target)
    {
        var record = new PlayerEvent(KindOf(source, target), source.Number, target.Number, index, target.Count);
        source.Pass(index, target);
        return record;
    }

    /// <summary>The record of a column's top card being turned up.</summary>
    public static PlayerEvent TurnOf(Pile column) => new(FLIP2L, column.Number, column.Number, column.TopIndex, column.TopIndex);

    /// <summary>The waste becomes the stock, in which the cards come in the same order again.</summary>
    public PlayerEvent Recycle()
    {
        TurnOver(emptyDeck, deck);
        return new(E2D, -1, -1, 0, deck.TopIndex);
    }

    /// <summary>Like the reversals below, it says whether the table was as recorded; if not, it changes nothing.</summary>
    public static bool TakeBackRun(Pile pile, int index, Pile origin)
    {
        var isThere = index >= 0 && index < pile.Count;
        if (isThere)
            pile.Pass(index, origin);
        return isThere;
    }

    public static bool TakeBackCard(Pile pile, int index, Pile origin) => index == pile.TopIndex && TakeBackRun(pile, index, origin);

    public static bool TakeBackTurn(Pile pile, int index)
    {
        if (pile.ElementAtOrDefault(index) is not { FaceUp: true } card)
            return false;

        card.FaceUp = false;
        return true;
    }

    public bool TakeBackDraw(int index) => TakeBackCard(emptyDeck, index, deck) && TakeBackTurn(deck, deck.TopIndex);

    public void TakeBackRecycling() => TurnOver(deck, emptyDeck);

    public static int RunStart(Pile column) => column.RunStart(IsLowerSlotOrderIsValidForThisCards);

    static void TurnOver(Pile source, Pile target)
    {
        while (source.Top is { } card)
        {
            card.FaceUp = !card.FaceUp;
            source.PassTop(target);
        }
    }

    Pile? FirstThatTakes(IEnumerable<Pile> piles, PatienceCard? card) => piles.FirstOrDefault(pile => card != null && Takes(pile, card));

    IEnumerable<Hint> MovesOf(Pile source, int index, IEnumerable<Pile> targets) =>
        from target in targets
        where source.ElementAtOrDefault(index) is { FaceUp: true } card && target != source && Takes(target, card)
        select HintOf(source, index, target, KindOf(source, target) != L2L || IsLid(source, index));

    string Remarks(Pile source, Pile target) => (KindOf(source, target), target.IsEmpty) switch
    {
        (E2U, var isEmpty) => isEmpty ? "EMPTY 2" : "EMPTY 1",
        (E2L, var isEmpty) => isEmpty ? "EMPTY 4" : "EMPTY 3",
        (L2L, var isEmpty) => isEmpty ? "LOWER 2" : "LOWER 1",
        (_, var isEmpty) => isEmpty ? "LOWER 4" : "LOWER 3",
    };

    /// <summary>Moving the run would turn up a card.</summary>
    static bool IsLid(Pile column, int index) => index > 0 && !column[index - 1].FaceUp;

    PLAYER_EVENTS_TYPE KindOf(Pile source, Pile target)
    {
        var goesHome = IsUpperSlot(target);
        if (source == deck)
            return D2E;
        if (source == emptyDeck)
            return goesHome ? E2U : E2L;
        if (IsUpperSlot(source))
            return goesHome ? U2U : U2L;
        return goesHome ? L2U : L2L;
    }
}

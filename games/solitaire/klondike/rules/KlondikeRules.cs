using VELTO_KIT.Patience;
using static ClassicSolitaire.PLAYER_EVENTS_TYPE;

namespace ClassicSolitaire;

/// <summary>The game on paper: thirteen piles, what may lie where, and each movement forwards and backwards.</summary>
public sealed class KlondikeRules
{
    public const int PackSize = 52;

    /// <summary>The stock.</summary>
    public readonly Pile deck = new("Deck");

    /// <summary>The waste.</summary>
    public readonly Pile emptyDeck = new("EmptyDeck");

    /// <summary>The foundations.</summary>
    public readonly Pile[] upperSlots = Pile.Row("Upper", 4);

    /// <summary>The columns.</summary>
    public readonly Pile[] lowerSlots = Pile.Row("Lower", 7);

    /// <summary>The column that gets each card of the deal: row by row, each row one shorter at the left.</summary>
    public IEnumerable<Pile> DealingOrder => lowerSlots.SelectMany((_, row) => lowerSlots.Skip(row));

    public static bool IsLowerSlotOrderIsValidForThisCards(PatienceCard cardA, PatienceCard cardB) =>
        cardB.Rank == cardA.Rank - 1 && cardB.IsRed != cardA.IsRed;

    public static bool IsUpperSlotOrderIsValidForThisCards(PatienceCard cardA, PatienceCard cardB) =>
        cardB.Rank == cardA.Rank + 1 && cardB.CardType == cardA.CardType;

    public bool IsUpperSlot(Pile pile) => upperSlots.Contains(pile);

    public bool IsLowerSlot(Pile pile) => lowerSlots.Contains(pile);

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

    /// <summary>Where a tap sends a pile's top card: home if it can, and never from one foundation to another.</summary>
    public Pile? TapTarget(Pile pile) => (IsUpperSlot(pile) ? null : GetGTMOCUpperSlotIfMatched(pile)) ?? GetGTMOCLowerSlotIfMatched(pile);

    public Pile? GetLeftMostUpperSlot() => Array.Find(upperSlots, slot => slot.IsEmpty);

    public int GetAllUpperSlotChildCount()
    {
        var count = 0;
        foreach (var slot in upperSlots)
            count += slot.Count;
        return count;
    }

    /// <summary>The piles on which an ace lies open, the waste first.</summary>
    public List<Pile> PilesToppedByAces() => [.. lowerSlots.Prepend(emptyDeck).Where(pile => pile.Top is { IsAce: true, FaceUp: true })];

    public bool IsDeckAndEmptyDeckHasMatchCards() =>
        deck.Concat(emptyDeck).Any(card => FirstThatTakes(upperSlots.Concat(lowerSlots), card) != null);

    /// <summary>Every card that is not home lies face up in a column that is one run.</summary>
    public bool CanAutoComplete() => deck.IsEmpty && emptyDeck.IsEmpty && !IsGameWin() && lowerSlots.All(column => RunStart(column) == 0);

    public bool IsGameWin() => GetAllUpperSlotChildCount() == PackSize;

    public bool IsGameLost() => !IsGameWin() && !IsDeckAndEmptyDeckHasMatchCards() && !Hints().Any(hint => hint.KeepsGameAlive);

    /// <summary>The waste's card, then each column's whole run, then the columns' cards that can go home.</summary>
    public IEnumerable<Hint> Hints()
    {
        var fromWaste = MovesOf(emptyDeck, emptyDeck.TopIndex, upperSlots.Concat(lowerSlots));
        var across = lowerSlots.SelectMany(column => MovesOf(column, RunStart(column), lowerSlots));
        var home = lowerSlots.SelectMany(column => MovesOf(column, column.TopIndex, upperSlots));
        return fromWaste.Concat(across).Concat(home);
    }

    /// <summary>Moves the card at <paramref name="index"/> with all above it, and tells what has happened.</summary>
    public PlayerEvent Move(Pile source, int index, Pile target)
    {
        var record = new PlayerEvent(KindOf(source, target), source.Number, target.Number, index, target.Count);
        source.Pass(index, target);
        return record;
    }

    public PlayerEvent TurnUp(Pile column)
    {
        column[^1].FaceUp = true;
        return new(FLIP2L, column.Number, column.Number, column.TopIndex, column.TopIndex);
    }

    /// <summary>The waste becomes the stock, in which the cards come in the same order again.</summary>
    public PlayerEvent Recycle()
    {
        TurnOver(emptyDeck, deck);
        return new(E2D, -1, -1, 0, deck.TopIndex);
    }

    /// <summary>Plays a movement backwards. One that no longer matches the table changes nothing.</summary>
    public void TakeBack(PlayerEvent record)
    {
        if (record.type == NAH)
            return;

        var (source, target) = PilesOf(record);
        var takesRun = record.type == L2L && record.dstChildId < target.Count;
        if (!takesRun && record.dstChildId != target.TopIndex)
            return;

        if (record.type is FLIP2L or D2E)
            target[^1].FaceUp = false;
        if (record.type == E2D)
            TurnOver(deck, emptyDeck);
        else if (record.type != FLIP2L)
            target.Pass(record.dstChildId, source);
    }

    static int RunStart(Pile column) => column.RunStart(IsLowerSlotOrderIsValidForThisCards);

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
        select new Hint(source, index, target, KindOf(source, target) != L2L || Frees(source, index));

    /// <summary>Moving the run would turn up a card, or empty a column otherwise than by a king's change of place.</summary>
    static bool Frees(Pile column, int index) => index == 0 ? !column[0].IsKing : !column[index - 1].FaceUp;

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

    (Pile Source, Pile Target) PilesOf(PlayerEvent record)
    {
        var (from, to) = (record.srcIndex - 1, record.dstIndex - 1);
        return record.type switch
        {
            E2U => (emptyDeck, upperSlots[to]),
            E2L => (emptyDeck, lowerSlots[to]),
            U2U => (upperSlots[from], upperSlots[to]),
            U2L => (upperSlots[from], lowerSlots[to]),
            L2U => (lowerSlots[from], upperSlots[to]),
            D2E => (deck, emptyDeck),
            E2D => (emptyDeck, deck),
            _ => (lowerSlots[from], lowerSlots[to]),
        };
    }
}

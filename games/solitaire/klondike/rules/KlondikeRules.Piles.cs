/*
 * Holds klondike's piles and answers questions about them for the rules, the score and the hints.
 * The arrays are fixed, but the piles' contents change with each move, so an answer holds only
 * until the next one. Queries by number go through GetUpperSlotICardListByIndex and
 * GetLowerSlotICardListByIndex, and so share their treatment of a wrong number.
 */
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

public enum CS_VARS { TOTAL_LOWER_SLOT = 7, TOTAL_UPPER_SLOT = 4, TOTAL_EMPTY_DECK = 1 }

public enum CSENUM { MAX_UPPERSLOT = 4, MAX_LOWERSLOT = 7 }

// The thirteen piles, and what lies on them. Foundations and columns count from 1; any other number is an empty pile of no table.
public sealed partial class KlondikeRules
{
    /// <summary>The stock.</summary>
    public readonly Pile deck = new("Deck");

    /// <summary>The waste.</summary>
    public readonly Pile emptyDeck = new("EmptyDeck");

    /// <summary>The foundations.</summary>
    public readonly Pile[] upperSlots = Pile.Row("Upper", (int)CS_VARS.TOTAL_UPPER_SLOT);

    /// <summary>The columns.</summary>
    public readonly Pile[] lowerSlots = Pile.Row("Lower", (int)CS_VARS.TOTAL_LOWER_SLOT);

    public bool IsUpperSlot(Pile pile) => upperSlots.Contains(pile);

    public bool IsLowerSlot(Pile pile) => lowerSlots.Contains(pile);

    public bool IsInReserve(PatienceCard card) => deck.Contains(card) || emptyDeck.Contains(card);

    /// <summary>
    /// The stock is the fallback and isn't searched, so a card that lies in no pile is reported
    /// there too.
    /// </summary>
    public Pile PileOf(PatienceCard card) =>
        upperSlots.Concat(lowerSlots).Append(emptyDeck).FirstOrDefault(pile => pile.Contains(card)) ?? deck;

    public Pile GetDeckICardList() => deck;

    public Pile GetEmptyDeckICardList() => emptyDeck;

    /// <summary>
    /// Number 1 is upperSlots[0]. 0 or 5 gives a new pile at each call, so cards put into it are
    /// lost, and queries find it empty instead of throwing.
    /// </summary>
    public Pile GetUpperSlotICardListByIndex(int _index) => upperSlots.ElementAtOrDefault(_index - 1) ?? new("");

    public Pile GetLowerSlotICardListByIndex(int _index) => lowerSlots.ElementAtOrDefault(_index - 1) ?? new("");

    /// <summary>
    /// Null once all four are begun. While an ace is still out one is free, since a foundation
    /// begins with an ace.
    /// </summary>
    public Pile? GetLeftMostUpperSlot() => Array.Find(upperSlots, slot => slot.IsEmpty);

    public bool IsDeckHasNoCards() => deck.IsEmpty;

    public bool IsEmptyDeckHasCards() => !emptyDeck.IsEmpty;

    public bool IsUpperSlotHasCards() => upperSlots.Any(slot => !slot.IsEmpty);

    public bool IsLowerSlotHasCards() => lowerSlots.Any(slot => !slot.IsEmpty);

    public bool IsIndexedUpperSlotHasCards(int _index) => !GetUpperSlotICardListByIndex(_index).IsEmpty;

    public bool IsIndexedLowerSlotHasCards(int _index) => !GetLowerSlotICardListByIndex(_index).IsEmpty;

    /// <summary>
    /// The score pays 10 points for each card counted here, and a count of 52 wins the game.
    /// </summary>
    public int GetAllUpperSlotChildCount()
    {
        var count = 0;
        foreach (var slot in upperSlots)
            count += slot.Count;
        return count;
    }

    public int GetTopMostDeckChildId() => deck.TopIndex;

    public int GetTopMostEmptyDeckChildId() => emptyDeck.TopIndex;

    public int GetTopMostUpperSlotChildIdByIndex(int _index) => GetUpperSlotICardListByIndex(_index).TopIndex;

    public int GetTopMostLowerSlotChildIdByIndex(int _index) => GetLowerSlotICardListByIndex(_index).TopIndex;

    public PatienceCard? GetTopMostEmptyDeckICard() => emptyDeck.Top;

    public PatienceCard? GetTopMostUpperSlotICardByIndex(int _slotIndex) => GetUpperSlotICardListByIndex(_slotIndex).Top;

    public PatienceCard? GetTopMostLowerSlotICardByIndex(int _slotIndex) => GetLowerSlotICardListByIndex(_slotIndex).Top;
}

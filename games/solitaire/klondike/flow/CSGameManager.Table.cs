/*
 * Answers where piles and faces are, and which pile a card let go by the player is near. Most
 * answers pair a pile of the rules with its view on the table. For a drop, foundations are matched
 * by a reach around their place and columns by the nearest x, and the two InOrder methods then ask
 * the rules whether that pile takes the card. Y grows upwards in these positions, so a smaller one
 * is lower on the screen.
 */
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

// Questions about the places and faces on the screen. Foundations and columns count from 1, and 0 is none.
public sealed partial class CSGameManager
{
    /// <summary>A card let go this near to a foundation is meant for it; its neighbours begin halfway.</summary>
    static readonly Vector2 FoundationReach = new(49, 84);

    public float GetCardPassSpeed() => cardPassSpeed;

    public float GetCardFlipSpeed() => flipSpeed;

    public float GetCardSize() => GetDeck().Base.Scale.X;

    public PileView GetDeck() => Table[rules.deck];

    public PileView GetEmptyDeck() => Table[rules.emptyDeck];

    public PileView? GetUpperSlotByIndex(int _index) => Table.PlaceOf(rules.upperSlots, _index);

    public PileView? GetLowerSlotByIndex(int _index) => Table.PlaceOf(rules.lowerSlots, _index);

    public int GetIndexByUpperSlot(Node _slot) => PatienceTable.NumberOf(rules.upperSlots, _slot);

    public int GetIndexByLowerSlot(Node _slot) => PatienceTable.NumberOf(rules.lowerSlots, _slot);

    /// <summary>
    /// A node that is no foundation has the number 0, so a positive one is a yes.
    /// </summary>
    public bool IsObjectIsAUpperSlot(Node place) => GetIndexByUpperSlot(place) > 0;

    public bool IsObjectIsALowerSlot(Node place) => GetIndexByLowerSlot(place) > 0;

    /// <summary>
    /// A node that is no pile view, or null, gives a new pile that belongs to no table, so the
    /// caller needs no null check.
    /// </summary>
    public static Pile GetICardListByPileObject(Node place) => (place as PileView)?.Pile ?? new("");

    public PatienceFace? GetTopMostEmptyDeckCard() => Table.TopFaceOf(rules.emptyDeck);

    public PatienceFace? GetTopMostUpperSlotCardByIndex(int _index) => Table.TopFaceOf(Upper(_index));

    public PatienceFace? GetTopMostLowerSlotCardByIndex(int _index) => Table.TopFaceOf(Lower(_index));

    /// <summary>
    /// Without a top face the right side is null, and no face matches.
    /// </summary>
    public bool IsTopMostEmptyDeckCard(PatienceFace _cardVisual) => _cardVisual == GetTopMostEmptyDeckCard();

    public bool IsTopMostUpperSlotCard(PatienceFace _cardVisual, int _slotIndex) =>
        _cardVisual == GetTopMostUpperSlotCardByIndex(_slotIndex);

    public bool IsTopMostLowerSlotCard(PatienceFace _cardVisual, int _slotIndex) =>
        _cardVisual == GetTopMostLowerSlotCardByIndex(_slotIndex);

    public bool IsCardTheLastChildOfEmptyDeck(PatienceFace _cardVisual) => IsTopMostEmptyDeckCard(_cardVisual);

    public bool IsCardOnDeck(PatienceFace cardVisual) => rules.deck.Contains(cardVisual.Card);

    public bool IsCardOnEmptyDeck(PatienceFace cardVisual) => rules.emptyDeck.Contains(cardVisual.Card);

    /// <summary>
    /// Goes by the pile that holds the card, so it is already true while the face is still on its
    /// way to the foundation.
    /// </summary>
    public bool IsCardOnUpperSlot(PatienceFace _cardVisual) => rules.IsUpperSlot(Table.PileOf(_cardVisual.Card));

    public bool IsCardOnLowerSlot(PatienceFace _cardVisual) => rules.IsLowerSlot(Table.PileOf(_cardVisual.Card));

    /// <summary>
    /// Goes by the face on the screen. The card's own FaceUp changes first, and the two differ
    /// until the turn has been shown.
    /// </summary>
    public static bool IsCardRevealed(PatienceFace _cardVisual) => !_cardVisual.Flipped;

    /// <summary>Where the next card would join the waste's fan.</summary>
    public Vector2 GetEmptyDeckGlobalSnapPos() => GetEmptyDeck().NextSpot.Position;

    /// <summary>The same, from the waste's own place.</summary>
    public Vector2 GetEmptyDeckLocalSnapPos() => GetEmptyDeckGlobalSnapPos() - GetEmptyDeck().Position;

    /// <summary>Where the card belongs that has just joined.</summary>
    public Vector2 GetEmptyDeckLocalSnapPosIgnoreFirst() =>
        GetEmptyDeck().SpotOf(rules.emptyDeck.TopIndex).Position - GetEmptyDeck().Position;

    /// <summary>
    /// A number without a column gives the zero vector, which can't be told from a real position
    /// there.
    /// </summary>
    public Vector2 GetLowerSlotPosByIndex(int _index) => GetLowerSlotByIndex(_index)?.Position ?? default;

    public int GetNerestLowerSlotIndex(Vector2 _seekingPos) => GetNerestLowerSlot(_seekingPos).Pile.Number;

    /// <summary>
    /// Only x counts, so even a card let go far above or below gets a column. IsOverLowerSlots is
    /// the test for the height.
    /// </summary>
    public PileView GetNerestLowerSlot(Vector2 _seekingPos) => Table[Table.NearestByX(rules.lowerSlots, _seekingPos)];

    /// <summary>
    /// The reach is half a size, hence the doubling to 98 by 168. With places 97 apart,
    /// neighbouring reaches overlap by 1, and there the first foundation in order wins.
    /// </summary>
    public PileView? GetSnapableUpperSlot(PatienceFace _cardVisual) => rules.upperSlots
        .Select(slot => Table[slot])
        .FirstOrDefault(slot => Rect.Around(slot.Position, 2 * FoundationReach).Contains(_cardVisual.Position));

    public bool IsSnapPossibleOnUpperSlot(PatienceFace _cardVisual) => GetSnapableUpperSlot(_cardVisual) != null;

    /// <summary>The card is below the reach of the upper row.</summary>
    public bool IsOverLowerSlots(PatienceFace face) => face.Position.Y < GetDeck().Position.Y - FoundationReach.Y;

    /// <summary>
    /// Without a foundation in reach the answer is no, whatever the card.
    /// </summary>
    public bool IsUpperSlotSnappingInOrder(PatienceFace _cardVisual, PatienceCard _seekIcard) =>
        GetSnapableUpperSlot(_cardVisual) is { } slot && rules.Takes(slot.Pile, _seekIcard);

    /// <summary>
    /// Has no reach to fail, so the answer rests on the rules for the nearest column alone.
    /// </summary>
    public bool IsLowerSlotSnappingInOrder(PatienceFace _cardVisual, PatienceCard _seekIcard) =>
        rules.Takes(GetNerestLowerSlot(_cardVisual.Position).Pile, _seekIcard);
}

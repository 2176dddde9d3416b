using VELTO_KIT.Patience;

namespace Spider;

// The places and faces on the screen. Piles count from 1, and 0 is none.
public sealed partial class GameManager
{
    public PileView? GetTableauByIndex(int number) => Table.PlaceOf(rules.tableaus, number);

    public int GetIndexByTableau(Node place) => PatienceTable.NumberOf(rules.tableaus, place);

    public Vector2 GetTableauPosByIndex(int number) => GetTableauByIndex(number)?.Position ?? default;

    public Vector2 GetTableauLocalPosByIndex(int number) =>
        GetTableauByIndex(number) is { } place ? TableauLocalPosByIndex(place) : default;

    /// <summary>From a pile's place to where its next card would lie.</summary>
    public static Vector2 TableauLocalPosByIndex(PileView place) => place.NextSpot.Position - place.Position;

    public PatienceFace? GetTopMostTableauCard(int number) => Table.TopFaceOf(rules.GetTableauICardListByIndex(number));

    public int GetNerestTableauSnapIndex(Vector2 position) => Table.NearestByX(rules.tableaus, position).Number;

    /// <summary>Takes the stock's next card onto a pile, and gives its rank. Its face waits until the table follows.</summary>
    public CARDS GetTopMostCardFromDeck(Pile taker)
    {
        rules.deck.PassTop(taker);
        return SpiderCard.GetCardEnumByICard(taker.Top);
    }

    public void ResetChildren(PileView place) => Table.Clear(place.Pile);

    public void ClearTableaus() => Array.ForEach(rules.tableaus, Table.Clear);

    public void ClearDeck() => Table.Clear(rules.deck);

    public void ClearEmptyDeck() => Table.Clear(rules.emptyDeck);

    public void FixDeckPos(Action? callback = null) => Centre(rules.deck, cardsToCome: 0, 10 * cardPassSpeed, callback);

    public void MakeARoomToDeck(Action? callback = null) => Centre(rules.deck, SpiderRules.TableauCount, 10 * cardPassSpeed, callback);

    public void FixEmptyDeckPos(Action? callback = null) => Centre(rules.emptyDeck, cardsToCome: 0, 20 * cardPassSpeed, callback);

    public void MakeARoomToEmptyDeck(Action? callback = null) =>
        Centre(rules.emptyDeck, SpiderRules.RunLength, 20 * cardPassSpeed, callback);

    void Centre(Pile pile, int cardsToCome, float seconds, Action? then)
    {
        ((StacksView)Table[pile]).RoomFor = pile.Count + cardsToCome;
        Table.Follow(pile, seconds, then);
    }
}

using VELTO_KIT;

namespace ZandolMatch3;

public sealed class ZI_Deck : Deck
{
    const string LogName = "ZM3Deck";

    /// <summary>The tutorial's deck is stacked, never shuffled and drawn from the top.</summary>
    public bool firsttime;

    public int CardCount => cards.Count;

    public static List<ICard> TutDeck() => [.. Tutorial.Cards()];

    /// <summary>None when the deck has run out.</summary>
    public ZI_Card? GetARandomCard()
    {
        if (CardCount == 0)
            return null;
        if (!firsttime)
            ZM3Console.Out(LogName, "GetARandomCard()");
        var card = cards[firsttime ? 0 : Chance.Range(0, CardCount)];
        cards.Remove(card);
        return (ZI_Card)card;
    }

    public List<ZI_Card> Get4RandomCards()
    {
        ZM3Console.Out(LogName, "Get4RandomCards()");
        return [.. Enumerable.Range(0, 4).Select(_ => GetARandomCard()).OfType<ZI_Card>()];
    }

    /// <summary>Stirs only a part of the deck; it is the draws that are fair.</summary>
    public override void ShuffleCards()
    {
        if (firsttime)
            return;
        for (int index = Chance.Range(0, CardCount); index > 0; index--)
            Swap(index, Chance.Range(0, index));
    }

    protected override List<ICard> Build()
    {
        if (firsttime)
            return TutDeck();
        ZM3Console.Out(LogName, "Build()");
        return [.. from suit in Card.Suits from rank in Enumerable.Range(1, CardValue.King) select ZI_Card.Of(suit, rank)];
    }
}

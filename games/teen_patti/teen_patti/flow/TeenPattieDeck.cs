using VELTO_KIT;

namespace TeenPattie;

public sealed class TeenPattieDeck : Deck
{
    /// <summary>Rearranges the shuffled cards, for a deal that is to be tried out.</summary>
    internal Action<List<ICard>>? Stack { get; set; }

    public override void ShuffleCards()
    {
        base.ShuffleCards();
        Stack?.Invoke(cards);
    }

    protected override List<ICard> Build()
    {
        Log.Info("Building Deck");
        return Card.Pack<TeenPattieCard>();
    }
}

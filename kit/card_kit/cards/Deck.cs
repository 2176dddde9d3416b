namespace VELTO_KIT;

/// <summary>All cards of a table. The same card objects are shuffled and dealt for every game of the match.</summary>
public abstract class Deck : Component
{
    protected List<ICard> cards = [];

    /// <summary>In dealing order.</summary>
    public List<ICard> Cards => cards;

    public void Init() => cards = Build();

    public virtual void ShuffleCards() => Util.Shuffle(cards);

    protected abstract List<ICard> Build();

    protected void Swap(int i1, int i2) => (cards[i1], cards[i2]) = (cards[i2], cards[i1]);
}

using VELTO_KIT;

namespace VavavuZido;

/// <summary>Thirty-two cards, which are only ever cut, so that suits tend to stay together.</summary>
public sealed class VavavuZidoDeck : Deck
{
    public const int CutSize = 9;

    const int Cuts = 5;

    public override void ShuffleCards() => VavavuZidoUtility.ShuffleCards(cards, Cuts, CutSize, Chance.Source);

    protected override List<ICard> Build()
    {
        Log.Info("Building Deck");
        return Card.Pack<VavavuZidoCard>(VavavuZidoCard.LowestValue);
    }
}

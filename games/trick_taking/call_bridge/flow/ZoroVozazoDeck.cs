/*
 * Supplies call bridge with a pack made of ZoroVozazoCard cards.
 */
using VELTO_KIT;

namespace ZoroVozazo;

public sealed class ZoroVozazoDeck : Deck
{
    protected override List<ICard> Build() => Card.Pack<ZoroVozazoCard>();
}

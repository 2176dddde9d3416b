/*
 * Builds the deck from Card.Pack, with SpadesCard as the card type.
 */
using VELTO_KIT;

namespace Spades;

public sealed class SpadesDeck : Deck
{
    protected override List<ICard> Build() => Card.Pack<SpadesCard>();
}

/*
 * Supplies hearts with a pack made of HeartsCard cards.
 */
using VELTO_KIT;

namespace Hearts;

public sealed class HeartsDeck : Deck
{
    protected override List<ICard> Build()
    {
        Log.Info("Building Deck");
        return Card.Pack<HeartsCard>();
    }
}

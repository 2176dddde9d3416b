/*
 * Builds the pack through Card.Pack, with CallBreakCard as its card type.
 */
using VELTO_KIT;

namespace CallBreak;

public sealed class CallBreakDeck : Deck
{
    protected override List<ICard> Build() => Card.Pack<CallBreakCard>();
}

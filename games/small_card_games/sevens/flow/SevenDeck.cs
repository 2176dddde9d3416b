/*
 * Builds the pack through SevenRules.NewPack, sorted by suit and then rank.
 */
using VELTO_KIT;

namespace Sevens;

public sealed class SevenDeck : Deck
{
    protected override List<ICard> Build() => SevenRules.NewPack();
}

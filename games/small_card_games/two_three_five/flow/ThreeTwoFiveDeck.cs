/*
 * Supplies the pack from the rules, which stays unshuffled only if the switches exist and
 * enableShuffle is off.
 */
using VELTO_KIT;

namespace ThreeTwoFive;

public sealed class ThreeTwoFiveDeck : Deck
{
    public override void ShuffleCards()
    {
        if (TTFControlGlobals.backDoor?.enableShuffle != false)
            base.ShuffleCards();
    }

    protected override List<ICard> Build() => ThreeTwoFiveRules.NewPack();
}

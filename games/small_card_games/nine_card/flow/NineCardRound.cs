/*
 * Plays rounds whose sets are compared by NineCardUtil.ValueOf, and lists a seat's played cards.
 */
using VELTO_KIT;

namespace NineCardGame;

public sealed class NineCardRound(NineCardUiManager ui) : ArrangingRound(ui, NineCardUtil.ValueOf)
{
    public List<NineCard> GetCardsFromRoundData(int playerIndex) => [.. currentRoundData.playedCards[playerIndex].Cast<NineCard>()];
}

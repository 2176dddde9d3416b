using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>The person at the bottom, then bots at the right and the left.</summary>
public sealed class ThreeTwoFivePlayerPool : PlayerPool
{
    public required IReadOnlyList<ThreeTwoFiveCardPool> cardPools;
    public required ThreeTwoFiveUIManager uIManager;

    public override void InitAllPlayers() => AddPlayers(cardPools, () => new ThreeTwoFivePlayer(uIManager));
}

using VELTO_KIT;

namespace NineCardGame;

public class NineCardPlayer(NineCardUiManager ui) : ArrangingPlayer(ui)
{
    /// <summary>Before the first set the hand needs the time to show its committed order.</summary>
    const float FirstDelay = .55f, LaterDelay = .01f;

    bool isFirstChaal => myCards.Count == NineCardUtil.HandSize;

    protected override void AskPerson(Action deal) => ui.AskNextSet(deal, isFirstChaal ? FirstDelay : LaterDelay);
}

public sealed class NineCardAIPlayer(NineCardUiManager ui) : NineCardPlayer(ui);

public sealed class NineCardiClientPlayer(NineCardUiManager ui) : NineCardPlayer(ui);

/// <summary>The person at the bottom, then bots at the right and the left.</summary>
public sealed class NineCardPlayerPool(NineCardUiManager ui) : PlayerPool
{
    public int opponentCount = 2;

    public override void InitAllPlayers()
    {
        for (var seat = 0; seat <= opponentCount; seat++)
            AddPlayer(new NineCardPlayer(ui));
    }
}

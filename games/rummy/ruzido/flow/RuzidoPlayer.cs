using VELTO_KIT;

namespace Ruzido;

public class RuzidoPlayer(RuzidoUiManager ui) : ArrangingPlayer(ui)
{
    protected override void AskPerson(Action deal) => ui.AskNextSet(deal);
}

public sealed class RuzidoAIPlayer(RuzidoUiManager ui) : RuzidoPlayer(ui);

public sealed class RuzidoClientPlayer(RuzidoUiManager ui) : RuzidoPlayer(ui);

/// <summary>The person at the bottom, then bots at the right, the top and the left.</summary>
public sealed class RuzidoPlayerPool(RuzidoUiManager ui) : PlayerPool
{
    const int Seats = 4;

    public override void InitAllPlayers()
    {
        for (var seat = 0; seat < Seats; seat++)
            AddPlayer(new RuzidoPlayer(ui));
    }
}

using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>The person, then the dealer.</summary>
public sealed class BlackJackPlayerPool : PlayerPool
{
    public required BlackJackGame Game;

    public override void InitAllPlayers()
    {
        foreach (var (seat, visual) in Game.Visuals.playerVisuals.Index())
            AddPlayer(new BlackJackPlayer(Game, visual), seat == 0 ? PlayerType.CLIENT : PlayerType.AI, visual.Cardpool);
    }
}

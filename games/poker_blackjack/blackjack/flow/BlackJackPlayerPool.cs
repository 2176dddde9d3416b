/*
 * Makes one player for each visual. The game finds them by index, so the visuals must list the
 * person first and the dealer second.
 */
using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>The person, then the dealer.</summary>
public sealed class BlackJackPlayerPool : PlayerPool
{
    public required BlackJackGame Game;

    public override void InitAllPlayers()
    {
        foreach (var visual in Game.Visuals.playerVisuals)
            AddPlayer(new BlackJackPlayer(Game, visual), visual.Cardpool);
    }
}

/*
 * Joins each betting seat to the table visual of the same index as one player.
 */
using VELTO_KIT;

namespace PokerCardGame;

public sealed class PokerPlayerPool : PlayerPool
{
    public const int botCount = HelperMethods.SeatCount - 1;

    public required PokerGame Game;

    public override void InitAllPlayers()
    {
        // The bound is inclusive: botCount is 4, so seats 0 to 4 get five players.
        for (var seat = 0; seat <= botCount; seat++)
        {
            var visual = Game.Table.playerVisuals[seat];
            var player = new PokerPlayer(Game, Game.Betting.Seats[seat], visual);
            AddPlayer(player, visual.m_Cardpool);
        }
    }
}

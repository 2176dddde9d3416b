/*
 * Fills the seats with SpadesPlayer, handing each the same game and screen.
 */
using VELTO_KIT;

namespace Spades;

public sealed class SpadesPlayerPool : TrumpPlayerPool
{
    public required SpadesGame game;
    public required SpadesUIManager uiManager;

    protected override TrumpPlayer NewSeat() => new SpadesPlayer(game, uiManager);
}

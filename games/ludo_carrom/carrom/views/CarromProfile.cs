/*
 * Puts the signed-in player's picture and name on the plate at the start; without them come the
 * default portrait and the plate's own name.
 */
using Tavo.Kit;
using TavoUI;

namespace CARROM;

/// <summary>Puts the signed-in player on the first plate.</summary>
public sealed class CarromProfile(BoardGameProfile plate) : Component
{
    public void SetPlayerPicture() => plate.SetProfile(SignedInPlayer.Picture ?? Portraits.Default);

    public void SetPlayerName() => plate.SetName(SignedInPlayer.Name ?? plate.PlayerName);

    protected override void OnStarted()
    {
        SetPlayerPicture();
        SetPlayerName();
    }
}

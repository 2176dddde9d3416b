using VELTO_KIT;

namespace TeenPattie;

/// <summary>Dims the card that carries it, when its seat has packed.</summary>
public sealed class TeenPattieCardVisual : Component
{
    public bool disabledState => Face.Disabled;

    CardVisual Face => (CardVisual)Node;

    public void SetDisabledCardOverlay(bool toggle) => Face.SetDisabled(toggle);
}

using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>The person's turn: a gold call over the hand and the dashed place for the card. It starts hidden.</summary>
public sealed class TurnSign : Node
{
    public readonly Picture CardPlace = new(CardArt.Slot) { Size = CardVisual.TableSize };
    public readonly Pill Call = new("Your turn", Ramp.Gold) { Size = new(204, 48), Place = Place.Centre.Down(124) };

    public TurnSign()
    {
        Active = false;
        Add(CardPlace);
        Add(Call);
    }

    protected override void OnEnabled() => Call.Pop().OnComplete(() => Call.Pulse());

    protected override void OnDisabled() => Call.KillTweens();
}

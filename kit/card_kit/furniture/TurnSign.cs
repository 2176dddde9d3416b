using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>The person's turn: a gold call over the hand and the dashed place for the card. It starts hidden.</summary>
public sealed class TurnSign : Node
{
    readonly Pill call = new("Your turn", Ramp.Gold) { Size = new(204, 48), Place = Place.Centre.Down(124) };

    public TurnSign()
    {
        Active = false;
        Add(new Picture(CardArt.Slot) { Size = CardVisual.TableSize });
        Add(call);
    }

    protected override void OnEnabled() => call.Pop().OnComplete(() => call.Pulse());

    protected override void OnDisabled() => call.KillTweens();
}

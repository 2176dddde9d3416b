/*
 * Lay builds the trump card on the slot, Reveal lifts and turns it for a moment, and Clear empties
 * the stand and hides it. Trumpcard is set only while a card stands here, and Reveal does nothing
 * without one.
 */
using VELTO_KIT;

namespace VavavuZido;

/// <summary>The wooden stand with the card that names the trump: a two of its suit, or the joker.</summary>
public sealed class TrumpStand : Node
{
    const float RestScale = .55f, ShownScale = 1.25f;
    const float AppearSeconds = .5f, MoveSeconds = .25f, ShownSeconds = 2;

    static readonly Vector2 Rest = new(0, -7), Raised = new(0, 55);

    readonly Node slot = new("Slot") { Position = new(0, 15), Rotation = 5 };

    public TrumpStand()
    {
        Active = false;
        LetsTouchesThrough = true;
        Children =
        [
            new Glow(92, Colour.Hex(0xFFE36A, .4f)),
            slot,
            new Pill("Trump", Ramp.Wood) { Size = new(108, 36), Position = new(0, -46) },
        ];
    }

    public CardVisual? Trumpcard { get; private set; }

    /// <summary>Takes the place of the card that stands here.</summary>
    public void Lay(CardType trump, bool faceUp)
    {
        // Clear also hides the stand, so Active must be set after it.
        Clear();
        Active = true;
        var card = new VavavuZidoCard { CardType = trump, Value = trump == CardType.NONE ? CardValue.Joker : 2 };
        Trumpcard = CardBuilder.instance!.BuildCard(card, slot);
        Trumpcard.SetCardStyle(CardStyle.SIMPLE);
        // This flip takes no time and puts the back up before the card grows in; for an open
        // trump, the flip below then turns the face up in view.
        Trumpcard.Flip(0);
        (Trumpcard.Position, Trumpcard.Scale) = (Rest, Vector2.Zero);
        Trumpcard.Grow(new(RestScale), AppearSeconds);
        if (faceUp)
            Trumpcard.Flip(MoveSeconds);
    }

    public void Reveal()
    {
        if (Trumpcard is not { } card)
            return;

        // A flip turns over whatever side is up, so this counts on a card that was laid face down.
        card.Flip(MoveSeconds);
        Move(Raised, ShownScale);
        // The wait runs from the start of the rise: .25 seconds to move and 2 to be seen, so the
        // card sinks back after 2.25.
        card.After(MoveSeconds + ShownSeconds, () => Move(Rest, RestScale));

        void Move(Vector2 place, float scale)
        {
            card.Slide(place, MoveSeconds);
            card.Grow(new(scale), MoveSeconds);
        }
    }

    public void Clear()
    {
        slot.DestroyChildren();
        Trumpcard = null;
        Active = false;
    }
}

/*
 * Lays out four slots in a row centred on its own position and moves card faces between them and a
 * drag layer. Lift hands a face to the drag layer, enlarged and tilted. PutBack returns it to the
 * slot given by the card's indexInPlayerCardHolder, which must be 0 to 3 by then.
 */
namespace ZandolMatch3;

public enum CardHolderAlignment { LEFT, RIGHT, TOP, BOTTOM, NULL }

/// <summary>The four slots of a hand, round the middle of its parent.</summary>
public sealed class HandHolder : Node
{
    public const int Slots = 4;
    public const float ReturnSeconds = .5f;
    const float HeldWidth = 108, HeldDegrees = 9, LiftSeconds = .12f;

    public HandHolder(float cardWidth, float step)
    {
        // Slots lie at -1.5, -.5, .5 and 1.5 steps. The scale brings a face of width 91 to
        // cardWidth: 109.2 gives 1.2.
        Anchors = [.. Enumerable.Range(0, Slots).Select(slot => Add(new Node($"Slot {slot}")
        {
            Position = new((slot - (Slots - 1) / 2f) * step, 0),
            Scale = new(cardWidth / ZI_CardVisualExtended.Width),
        }))];
        Highlights = [.. Anchors.Select(anchor => anchor.Add(new Picture(TableArt.SlotMark) { Active = false }))];
        foreach (var anchor in Anchors)
            anchor.Add(new Picture(TableArt.EmptySlot));
    }

    public IReadOnlyList<Node> Anchors { get; }

    public IReadOnlyList<Node> Highlights { get; }

    /// <summary>Holds a card while it is dragged, above the whole table.</summary>
    public Node? DragLayer { get; init; }

    public void Align(CardHolderAlignment alignment) => Position = alignment switch
    {
        CardHolderAlignment.LEFT => new(-165, 0),
        CardHolderAlignment.RIGHT => new(165, 0),
        CardHolderAlignment.TOP => new(0, 198),
        CardHolderAlignment.BOTTOM => new(0, -198),
        _ => Vector2.Zero,
    };

    public void Lift(ZI_CardData card)
    {
        var face = card.CardVisual;
        face.SetParent(DragLayer ?? this);
        face.Grow(new(HeldWidth / face.Size.X), LiftSeconds);
        face.Tilt(HeldDegrees, LiftSeconds);
    }

    public void PutBack(ZI_CardData card)
    {
        var (face, anchor) = (card.CardVisual, Anchors[card.indexInPlayerCardHolder]);
        anchor.BringToFront();
        face.SetParent(anchor);
        // Full size is relative to the slot, whose own scale already makes the face cardWidth
        // wide.
        face.Grow(Vector2.One, ReturnSeconds);
        face.Tilt(0, ReturnSeconds);
        face.Slide(Vector2.Zero, ReturnSeconds);
    }
}

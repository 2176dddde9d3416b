using Tavo.Kit;
using VELTO_KIT;

namespace Sevens;

/// <summary>The place of a suit's seven, or of the pile on one side of it, which grows outward with every card.</summary>
public sealed class SuitSpot : Node
{
    public const float CardWidth = 106;

    const float PileStep = 5;

    readonly Picture mark;
    readonly Node pile = new("Pile");
    readonly Picture rim;
    readonly Pressable button = new() { Size = new(CardWidth + 12, CardWidth * 1.4f), Silent = true, Active = false };
    readonly Suit suit;
    readonly int side;

    /// <param name="side">-1 for the cards below the seven, 0 for the seven, 1 for those above.</param>
    public SuitSpot(Suit suit, int side) : base($"{suit} {7 + side} spot")
    {
        (this.suit, this.side) = (suit, side);
        mark = new Picture(SevensArt.Mark(suit, 7 + side, gold: false));
        rim = new Picture(SevensArt.Rim) { Mirrored = side < 0, Active = false };
        Children = [mark, pile, rim, button];
        Sprite.Warm([SevensArt.Mark(suit, 7 + side, gold: true), SevensArt.Rim]);
    }

    /// <summary>Flies a face from wherever it is onto the pile.</summary>
    public void Take(CardVisual face, float seconds)
    {
        // In flight it passes over the other spots.
        BringToFront();
        face.SetParent(pile);
        face.CatchesTouches = false;
        face.Slide(TopOfPile(), seconds);
        face.Tilt(0, seconds);
        face.Grow(CardVisual.ScaleFor(CardWidth), seconds);
    }

    /// <summary>Gold says that the person holds the card that comes next here.</summary>
    public void Invite(Action clicked)
    {
        var isEmpty = pile.Children.Count == 0;
        mark.Sprite = SevensArt.Mark(suit, 7 + side, gold: isEmpty);
        (rim.Active, button.Active) = (!isEmpty, true);
        rim.Position = button.Position = TopOfPile();
        button.Clicked += clicked;
        (isEmpty ? mark : rim).Pop();
    }

    public void EndInvitation()
    {
        mark.Sprite = SevensArt.Mark(suit, 7 + side, gold: false);
        rim.Active = button.Active = false;
        button.RemoveAllListeners();
    }

    Vector2 TopOfPile() => new(side * PileStep * (pile.Children.Count - 1), 0);
}

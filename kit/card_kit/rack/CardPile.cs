using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>A pile to draw from. Only its two top cards are on the screen; the others show as its edge.</summary>
public sealed class CardPile : Node
{
    const float EdgeStep = 2.2f, LitSeconds = .2f;
    const int ThickestEdge = 6, CardsInOneEdge = 5;

    readonly Node glow = new Drawing(PaintGlow) { Size = CardVisual.TableSize, Cached = true, Opacity = 0, Bleed = 20 };
    readonly Node cards = new("Cards");
    int edges;

    public CardPile(string name) : base(name) =>
        Children = [Beneath, glow, new Drawing(PaintEdge) { Size = CardVisual.TableSize }, cards];

    /// <summary>For a card that looks out from under the pile.</summary>
    public Node Beneath { get; } = new("Beneath");

    /// <summary>The gold frame of a pile that may be drawn from.</summary>
    public bool IsLit
    {
        get;
        set
        {
            field = value;
            glow.FadeTo(value ? 1 : 0, LitSeconds);
        }
    }

    /// <summary>Weaves the frame and ornament round a table's piles into its felt.</summary>
    public static void WeaveFrame(Painter painter, Vector2 middle, float width)
    {
        painter.Stroke(Rect.Around(middle, new(width, 280)), 60, Colour.White.WithAlpha(.13f), 3);
        painter.Fade(.05f);
        painter.Draw(Grounds.Rangoli, middle, 256);
    }

    /// <summary>Squares the pile up from these cards, the lowest first. One that is still in the air is left to land.</summary>
    public void Stack(IEnumerable<LooseCard> faces)
    {
        var lying = faces.Where(face => !face.IsFlying).ToList();
        edges = Math.Min(ThickestEdge, Math.Min(lying.Count - 1, 2 + lying.Count / CardsInOneEdge));
        foreach (var (index, face) in lying.Index())
        {
            cards.Add(face);
            face.Active = index >= lying.Count - 2;
            face.Slide(Vector2.Zero, 0);
            face.Grow(Vector2.One, 0);
            face.Tilt(0, 0);
        }
    }

    static void PaintGlow(Painter painter, Rect card)
    {
        // A frame, so that the place of an empty pile stays a hollow.
        var pile = card with { Height = card.Height + 8 };
        painter.Stroke(pile.Grown(9), 20, Ramp.Gold.Light.WithAlpha(.35f), 8);
        painter.Stroke(pile.Grown(2), 14, Ramp.Gold.Light, 10);
        painter.Fill(new Rect(card.X, card.Bottom - 4, card.Width, 12), 0, Ramp.Gold.Light);
    }

    void PaintEdge(Painter painter, Rect card)
    {
        painter.Draw(CardArt.Hollow, card);
        for (var edge = edges; edge > 0; edge--)
            painter.Draw(CardArt.Blank, card.Moved(0, edge * EdgeStep));
    }
}

using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>Shows a hint over and over: copies of cards that glide to their place under a pointing hand, or a place that blinks.</summary>
public sealed class GhostCards : Node
{
    const float GlideSeconds = 2, StockSeconds = 1, GhostOpacity = .94f, FadeShare = .1f, HandSize = 78;

    Node? carrier;
    Spot start;

    public GhostCards() => FillsParent = true;

    /// <summary>Hears a tap or a drag on a copy. Without it, touches go through the copies.</summary>
    public Action? Touched { get; set; }

    public bool IsShowing => Active && Children.Count > 0;

    public static void Warm() => Sprite.Warm([Signs.Hand], new Vector2(HandSize));

    /// <summary>Lays copies over the run from <paramref name="index"/> on, in place of all that was shown.</summary>
    public void Carry(PileView source, int index)
    {
        Clear();
        start = source.SpotOf(index);
        var last = source.SpotOf(source.Pile.TopIndex);
        Add(Frame(start, last));
        carrier = Add(new Node("HintActor") { Children = [Frame(start, last)] });
        for (var at = index; at < source.Pile.Count; at++)
            AddCopy(source.Pile[at], source.SpotOf(at));
        carrier.Add(Hand(GripOf(last)));
    }

    public PatienceFace AddCopy(PatienceCard card, Spot spot)
    {
        var copy = PatienceFace.Build(card, carrier ?? this, spot);
        copy.OnPointerClickEvent = copy.OnBeginDragEvent = Touched;
        return copy;
    }

    /// <summary>Puts the copies as their cards lie.</summary>
    public void LayOutCopies()
    {
        foreach (var copy in FindAll<PatienceFace>())
            copy.Position = copy.Goal.Position;
    }

    /// <summary>What is carried travels to a pile.</summary>
    public void GlideTo(PileView target)
    {
        if (carrier == null)
            return;

        Add(Marked(CardArt.Slot, target.NextSpot)).SendToBack();
        Travel(carrier, target.NextSpot.Position - start.Position, GlideSeconds);
    }

    /// <summary>A card's back travels from the stock to where it would be turned up.</summary>
    public void GlideBack(Spot from, Spot to)
    {
        Clear();
        Add(Frame(from, from));
        Node[] ghost = [Frame(from, from), Marked(CardBuilder.Instance!.BackImage, from), Hand(from.Position)];
        Travel(Add(new Node("HintIndicator") { Children = ghost }), to.Position - from.Position, StockSeconds);
    }

    /// <summary>Asks for a tap on this place.</summary>
    public void Blink(Spot spot)
    {
        Clear();
        Add(Frame(spot, spot)).FadeTo(.15f, StockSeconds / 2).SetLoops(Tween.Forever, LoopType.BackAndForth);
        Add(Hand(spot.Position)).MoveBy(new(-6, 8), StockSeconds / 2).SetLoops(Tween.Forever, LoopType.BackAndForth);
    }

    public void Clear()
    {
        DestroyChildren();
        carrier = null;
    }

    static Picture Marked(Sprite sprite, Spot spot) => new(sprite) { Size = spot.Size, Position = spot.Position };

    static PointingHand Hand(Vector2 target) => new(HandSize) { Position = target };

    /// <summary>Where a hand holds the card: beside its big suit, which stays in sight.</summary>
    static Vector2 GripOf(Spot spot) => spot.Position + new Vector2(.3f, -.3f) * spot.Width;

    static Drawing Frame(Spot first, Spot last) => new(PaintFrame)
    {
        Size = first.Size + new Vector2(0, first.Position.Y - last.Position.Y),
        Position = (first.Position + last.Position) / 2,
    };

    static void PaintFrame(Painter painter, Rect run)
    {
        var radius = run.Width * .1f;
        painter.Stroke(run.Grown(6), radius + 6, Ramp.Gold.Light.WithAlpha(.4f), 5);
        painter.Stroke(run.Grown(2), radius + 2, Ramp.Gold.Light, 5);
    }

    void Travel(Node ghost, Vector2 way, float seconds)
    {
        (ghost.Opacity, ghost.LetsTouchesThrough) = (0, true);
        ghost.Animate(seconds, share =>
        {
            ghost.Position = way * Ease.InOutSine.At(Math.Clamp((share - FadeShare) / (1 - 3 * FadeShare), 0, 1));
            ghost.Opacity = GhostOpacity * MathF.Min(1, MathF.Min(share, 1 - share) / FadeShare);

            // A player who reaches for the suggested card must get that, and not its copy.
            ghost.LetsTouchesThrough = Touched == null || MathF.Abs(ghost.Position.X) < start.Width;
        }).SetEase(Ease.Linear).SetLoops(Tween.Forever);
    }
}

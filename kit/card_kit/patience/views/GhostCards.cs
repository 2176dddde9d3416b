using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>Shows a hint over and over: copies of cards that glide to their place under a pointing hand, or a place that blinks.</summary>
public sealed class GhostCards : Node
{
    const float GlideSeconds = 2, StockSeconds = 1, GhostOpacity = .94f, FadeShare = .1f, HandSize = 78;

    public GhostCards() => FillsParent = true;

    /// <summary>Hears a tap or a drag on a copy. Without it, touches go through the copies.</summary>
    public Action? Touched { get; set; }

    public bool IsShowing => Children.Count > 0;

    /// <summary>The run from <paramref name="index"/> on travels to another pile.</summary>
    public void Glide(PileView source, int index, PileView target)
    {
        Hide();
        var (from, to) = (source.SpotOf(index), target.NextSpot);
        var last = source.SpotOf(source.Pile.TopIndex);
        Add(Frame(from, last));
        Add(Marked(CardArt.Slot, to));

        var carrier = Add(new Node("HintActor") { LetsTouchesThrough = Touched == null });
        carrier.Add(Frame(from, last));
        for (var at = index; at < source.Pile.Count; at++)
        {
            var copy = PatienceFace.Build(source.Pile[at], carrier, source.SpotOf(at));
            copy.OnPointerClickEvent = copy.OnBeginDragEvent = Touched;
        }
        carrier.Add(Hand(last));
        Travel(carrier, to.Position - from.Position, GlideSeconds);
    }

    /// <summary>A card's back travels from the stock to where it would be turned up.</summary>
    public void GlideBack(Spot from, Spot to)
    {
        Hide();
        Add(Frame(from, from));
        Node[] ghost = [Frame(from, from), Marked(CardBuilder.Instance!.BackImage, from), Hand(from)];
        Travel(Add(new Node("HintIndicator") { Children = ghost }), to.Position - from.Position, StockSeconds);
    }

    /// <summary>Asks for a tap on this place.</summary>
    public void Blink(Spot spot)
    {
        Hide();
        Add(Frame(spot, spot)).FadeTo(.15f, StockSeconds / 2).SetLoops(Tween.Forever, LoopType.BackAndForth);
        Add(Hand(spot.Moved(0, spot.Width * .4f))).MoveBy(new(-6, 8), StockSeconds / 2).SetLoops(Tween.Forever, LoopType.BackAndForth);
    }

    public void Hide() => DestroyChildren();

    static Picture Marked(Sprite sprite, Spot spot) => new(sprite) { Size = spot.Size, Position = spot.Position };

    static Picture Hand(Spot spot) =>
        new(Signs.Hand) { Size = new(HandSize), Position = spot.Position + new Vector2(.3f, -.5f) * spot.Width };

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

    static void Travel(Node carrier, Vector2 way, float seconds)
    {
        carrier.Animate(seconds, share =>
        {
            carrier.Position = way * Ease.InOutSine.At(Math.Clamp((share - FadeShare) / (1 - 3 * FadeShare), 0, 1));
            carrier.Opacity = GhostOpacity * MathF.Min(1, MathF.Min(share, 1 - share) / FadeShare);
        }).SetEase(Ease.Linear).SetLoops(Tween.Forever);
    }
}

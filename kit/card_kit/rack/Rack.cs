using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>
/// A hand that is being arranged: groups of cards standing behind a wooden rail, a plate on the rail under each.
/// The node stands on the middle of the cards. <see cref="Lay"/> places them; a game with slots of its own hangs its
/// cards in <see cref="Cards"/> and calls <see cref="Fit"/>.
/// </summary>
public sealed class Rack : Node
{
    /// <summary>How much higher a card stands while it <see cref="CardVisual.IsOffered"/>.</summary>
    public const float Rise = 40;

    const float RailTop = 94, RailHeight = 56, RailMargin = 26, ShortestRail = 420, LitSeconds = .2f;
    const float ArrivalHeight = 200, DroppingWidth = 118;

    readonly Node back = new Drawing(PaintBack), rail = new Drawing(PaintRail);
    readonly Node glow = new Drawing(PaintGlow) { Opacity = 0 };
    readonly Dictionary<CardVisual, float> places = [];
    readonly List<GroupPlate> plates = [];
    Tween? stretch;

    public Rack(RackSteps? steps = null)
    {
        Steps = steps ?? new();
        Place = Place.At(800, 630);
        Plates.Position = new(0, -RailTop - 27);
        Children = [glow, back, Cards, rail, Plates, Held];
        RailSpan = new(0, ShortestRail);
        CardBuilder.WarmFaces(Steps.CardWidth);
    }

    public RackSteps Steps { get; }

    /// <summary>Behind the rail.</summary>
    public Node Cards { get; } = new("Cards");

    /// <summary>On the rail's front; a <see cref="GroupPlate"/> of the game's own may hang here.</summary>
    public Node Plates { get; } = new("Plates");

    /// <summary>Before the rail: for the card that is being dragged.</summary>
    public Node Held { get; } = new("Held");

    public RackLayout Layout { get; private set; } = new([], [], 0);

    /// <summary>A gold light round the rail: the next move is made in the hand.</summary>
    public bool IsLit
    {
        get;
        set
        {
            field = value;
            glow.FadeTo(value ? 1 : 0, LitSeconds);
        }
    }

    /// <summary>The middle of the rail, and its length.</summary>
    Vector2 RailSpan
    {
        get => new(rail.Position.X, rail.Size.X);
        set
        {
            back.Position = rail.Position = glow.Position = new(value.X, -RailTop - RailHeight / 2);
            back.Size = rail.Size = glow.Size = new(value.Y, RailHeight);
        }
    }

    /// <summary>Without its rail the rack holds a fan, or nothing.</summary>
    public void ShowRail(bool shown, float seconds)
    {
        foreach (var part in new[] { back, rail })
        {
            part.KillTweens();
            part.FadeTo(shown ? 1 : 0, seconds);
        }
    }

    /// <summary>Moves the cards to their places. A held one is left where it is, and its place stays open.</summary>
    public void Lay(IEnumerable<IEnumerable<CardVisual>> groups, float seconds = .2f, CardVisual? held = null)
    {
        var row = groups.Select(group => group.ToList()).ToList();
        var faces = row.SelectMany(group => group).ToList();
        Fit(RackLayout.Of(row.Select(group => group.Count), Steps, held == null ? -1 : faces.IndexOf(held)), seconds);

        places.Clear();
        foreach (var (face, x) in faces.Zip(Layout.Cards))
        {
            places[face] = x;
            if (face == held)
                continue;
            face.SetParent(Cards);
            Settle(face, seconds);
        }
    }

    /// <summary>Sends one card of the last layout to its place, raised or not.</summary>
    public void Settle(CardVisual face, float seconds = .12f)
    {
        // Smaller cards still stand in the rail.
        var sunk = (Steps.CardWidth - Layout.CardWidth) * CardArt.Size.Y / CardArt.Size.X / 2;
        face.Slide(new(PlaceOf(face), (face.IsOffered ? Rise : 0) - sunk), seconds);
        face.Grow(CardVisual.ScaleFor(Layout.CardWidth), seconds);
        face.Tilt(0, seconds);
    }

    /// <summary>The x that the last layout gave a card, which may still be on its way there.</summary>
    public float PlaceOf(CardVisual face) => places.GetValueOrDefault(face);

    /// <summary>Takes a card before the rail, a little askew, for a drag.</summary>
    public void Lift(CardVisual face)
    {
        face.SetParent(Held);
        face.Grow(CardVisual.ScaleFor(1.04f * Steps.CardWidth), .1f);
        face.Tilt(-4, .1f);
    }

    /// <summary>A lifted card shrinks, and the pile lights up, while letting go would discard it.</summary>
    public void ShowDrop(CardVisual face, CardPile pile, bool isOver)
    {
        pile.IsLit = isOver;
        if (isOver)
            face.Grow(CardVisual.ScaleFor(DroppingWidth), LitSeconds);
        else
            Lift(face);
    }

    /// <summary>
    /// The card of the row that a lifted one has come to: the last within reach. One that is carried in from a pile
    /// meets the nearest, but only once it is down at the rack, so that a shaky click on the pile splits no group.
    /// </summary>
    /// <param name="reach">As a share of the step.</param>
    public CardVisual? NeighbourOf(CardVisual lifted, float reach)
    {
        // A quick hand may be past the end of the row before it was seen over its last card.
        var x = Math.Clamp(lifted.Position.X, Layout.Cards[0], Layout.Cards[^1]);
        if (places.ContainsKey(lifted))
            return places.Keys.Where(face => face != lifted && Distance(face) < reach * Layout.Step).MaxBy(PlaceOf);
        return lifted.Position.Y < ArrivalHeight ? places.Keys.MinBy(Distance) : null;

        float Distance(CardVisual face) => MathF.Abs(PlaceOf(face) - x);
    }

    /// <summary>Makes the rail as long as the row, and the row's groups the places of the plates.</summary>
    /// <param name="middle">Of a row that stands off centre.</param>
    public void Fit(RackLayout layout, float seconds = .2f, float middle = 0)
    {
        Layout = layout;
        stretch?.Kill();
        var width = MathF.Max(ShortestRail, layout.Width + 2 * RailMargin);
        stretch = this.TweenValue(() => RailSpan, span => RailSpan = span, new(middle, width), seconds);
    }

    /// <summary>One for each group of the layout, from the left; none leaves a group without a plate.</summary>
    public void ShowPlates(IReadOnlyList<GroupTag?> tags)
    {
        while (plates.Count < tags.Count)
            plates.Add(Plates.Add(new GroupPlate()));

        HidePlates();
        foreach (var (plate, tag, group) in plates.Zip(tags, Layout.Groups))
        {
            if (tag != null)
                plate.Show(tag, group.Middle, group.Width);
        }
    }

    public void HidePlates() => plates.ForEach(plate => plate.Hide());

    static void PaintGlow(Painter painter, Rect box) => painter.KeptLong(box, Ramp.Gold, bleed: 22, static (painter, box, gold) =>
    {
        var body = box with { Y = -8, Height = box.Height + 8 };
        painter.Fill(body.Grown(14), 32, gold.Light.WithAlpha(.35f));
        painter.Fill(body.Grown(8), 26, gold.Light);
    });

    static void PaintBack(Painter painter, Rect box) => painter.KeptLong(box, Ramp.Wood, bleed: 20, static (painter, box, wood) =>
    {
        painter.Fill(new Rect(4, 12, box.Width - 8, 62), 26, Palette.Shadow.WithAlpha(.36f));
        painter.Fill(new Rect(-3, -11, box.Width + 6, 40), 20, wood.Deep);
        painter.Fill(new Rect(0, -8, box.Width, 40), 17, wood.Shade);
    });

    static void PaintRail(Painter painter, Rect box) => painter.KeptLong(box, Ramp.Wood, bleed: 4, static (painter, box, wood) =>
    {
        painter.Fill(box.Grown(3), 22, wood.Deep);
        painter.Fill(box, 19, wood.Shade);
        painter.Fill(box with { Height = box.Height - 8 }, 19, Brush.Vertical(wood.Light, wood.Base));
        painter.Line(18, 2, box.Right - 18, 2, wood.Glow.WithAlpha(.8f), 3);
    });
}

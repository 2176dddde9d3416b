using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>
/// The table of the trick games: the person at the bottom, then the right, top and left seat, each with its cards, face,
/// score label and chat bubble, round a cross of played cards. A table of three has no top seat. All lists are in seat order.
/// </summary>
public sealed class TrickTable : Node
{
    const float HandCardWidth = 154;

    // In screen units from the upper left. A hand is turned to the middle, and its played card lies Reach before it.
    static readonly SeatLayout bottom = new(
        Face: new(118, 732), Label: new(262, 832), Bubble: new(96, 92), Hand: new(800, 784), Turn: 0, Reach: 290, Askew: 0);

    static readonly SeatLayout right = new(
        Face: new(1484, 346), Label: new(1484, 502), Bubble: new(-70, 116), Hand: new(1316, 402), Turn: 90, Reach: 376, Askew: -4);

    static readonly SeatLayout top = new(
        Face: new(800, 72), Label: new(1070, 74), Bubble: new(-136, -12), Hand: new(800, 160), Turn: 180, Reach: 146, Askew: 2);

    static readonly SeatLayout left = new(
        Face: new(116, 346), Label: new(116, 502), Bubble: new(70, 116), Hand: new(284, 402), Turn: -90, Reach: 376, Askew: 4);

    public readonly TurnSign TurnSign = new() { Place = Place.At(800, 494) };
    public readonly TableBanner Banner = new() { Place = Place.At(800, 166), Size = new(620, 84) };

    readonly Node furniture = new("Furniture") { FillsParent = true };

    /// <param name="pools">One for each seat. The table places them and sets how their hands are laid out.</param>
    public TrickTable(Felt felt, Action<Painter>? weave, IReadOnlyList<CardPool> pools)
    {
        SeatLayout[] layouts = pools.Count == 3 ? [bottom, right, left] : [bottom, right, top, left];

        FillsParent = true;
        Add(new TableGround(felt, weave));
        Add(furniture);
        Add(TurnSign);
        Add(new CardBuilder { Place = Place.At(Grounds.TableCentre) });

        // The person's cards lie over all others, wherever they are dragged.
        for (var seat = pools.Count - 1; seat >= 0; seat--)
            Arrange(Add(pools[seat]), layouts[seat], isPersons: seat == 0);

        Seats = [.. layouts.Select((layout, seat) => Add(new Node($"Seat {seat}") { Place = Place.At(layout.Face) }))];
        Labels = [.. layouts.Select(layout => Add(new Pill("---") { Place = Place.At(layout.Label) }))];
        Bubbles = [.. layouts.Select(layout => Add(new ChatVisual(layout.Bubble) { Place = Place.At(layout.Face) }))];
        Add(Banner);

        AddComponent(new ProfileLoader
        {
            AvatarPrefab = () => new AvatarUI(radius: 56),
            ProfileSlots = [.. Seats.Zip(layouts, (seat, layout) => new UIProfileSlot(seat, PlateOf(layout)))],
        });
        AddComponent(new CommonCardGameAudioClipDB());
        AddComponent(new ScreenSleepControl());
        CardBuilder.WarmFaces(CardVisual.TableSize.X);
        CardBuilder.WarmFaces(HandCardWidth);
    }

    /// <summary>Where the faces stand; each holds its <see cref="AvatarUI"/> once the scene is loaded.</summary>
    public IReadOnlyList<Node> Seats { get; }

    /// <summary>For what a seat has taken in this game.</summary>
    public IReadOnlyList<Pill> Labels { get; }

    /// <summary>Off for a game that counts nothing during play, or brings labels of its own.</summary>
    public bool ShowsLabels
    {
        init
        {
            foreach (var label in Labels)
                label.Active = value;
        }
    }

    public IReadOnlyList<ChatVisual> Bubbles { get; }

    /// <summary>The game's own things that lie on the felt, under the cards.</summary>
    public IReadOnlyList<Node> Furniture
    {
        init
        {
            foreach (var piece in value)
                furniture.Add(piece);
        }
    }

    static ProfileViewOptions PlateOf(SeatLayout layout) =>
        layout == top ? ProfileViewOptions.SIDE_BY_SIDE : ProfileViewOptions.TOP_DOWN;

    static void Arrange(CardPool pool, SeatLayout layout, bool isPersons)
    {
        pool.Place = Place.At(layout.Hand);
        pool.Rotation = layout.Turn;
        pool.target.Position = new Vector2(0, layout.Reach);
        pool.CardPlayedTilt = layout.Askew;
        pool.cardStyle = CardStyle.DETAILED;
        pool.poolStyle = PoolStyle.ROUNDED;

        // A wide, flat fan that shows every index for the person; a small, round one for a bot.
        (var cardWidth, pool.CardSpacing, pool.m_CurveRadiusMultiplier, pool.m_CurveAngleOffset, pool.m_LocalAngleOffset) =
            isPersons ? (HandCardWidth, 67f, 35.5f, 9.7f, 8.7f) : (64f, 15f, 14f, 25f, 19f);
        pool.CardScaling = CardVisual.ScaleFor(cardWidth);
    }

    readonly record struct SeatLayout(
        Vector2 Face, Vector2 Label, Vector2 Bubble, Vector2 Hand, float Turn, float Reach, float Askew);
}

using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>
/// The table of the games for chips: the person at the lower left, seats 1 and 2 up the right side, 3 and 4 down the left.
/// Each has its cards, face, bet, message and chat bubble. All lists are in seat order.
/// </summary>
public class FiveSeatTable : Node
{
    public const float HandCardWidth = 158, ShownCardWidth = 104;
    const float BotCardWidth = 58, MessageWidth = 330;

    // In screen units from the upper left. A bot's cards lie at Hand, turned to the middle, and are spread at Shown.
    static readonly SeatLayout person = new(
        Face: new(118, 730), Hand: new(800, 648), Turn: 0, Shown: new(800, 648), Bet: new(1106, 640), Message: new(212, 750));

    static readonly SeatLayout upperLeft = new(
        Face: new(205, 180), Hand: new(356, 234), Turn: -124, Shown: new(400, 252), Bet: new(512, 356), Message: new(298, 134));

    static readonly SeatLayout lowerLeft = new(
        Face: new(116, 432), Hand: new(276, 408), Turn: -94, Shown: new(320, 436), Bet: new(514, 452), Message: new(210, 554));

    static readonly SeatLayout[] layouts = [person, lowerLeft.Mirrored, upperLeft.Mirrored, upperLeft, lowerLeft];

    readonly Node furniture = new("Furniture") { FillsParent = true };

    /// <param name="pools">One for each seat. The table places them and sets how their hands are laid out.</param>
    /// <param name="deck">Where dealt cards come from, from the upper left.</param>
    /// <param name="makeSeat">For a game with seats of its own class.</param>
    public FiveSeatTable(
        Felt felt, Action<Painter>? weave, IReadOnlyList<SeatCardPool> pools, Vector2 deck, Func<int, ChipSeat>? makeSeat = null)
    {
        FillsParent = true;
        Add(new TableGround(felt, weave));
        Add(furniture);
        Add(new CardBuilder { Place = Place.At(deck) });
        foreach (var (seat, pool) in pools.Index().Reverse())
            Arrange(Add(pool), layouts[seat], isPersons: seat == 0);

        Bets = [.. layouts.Select(layout => Add(new BetMark { Place = Place.At(layout.Bet) }))];
        Seats = [.. layouts.Select((layout, seat) => Add(new Node($"Seat {seat}") { Place = Place.At(layout.Face) }))];
        Messages = [.. layouts.Select((layout, seat) =>
            Add(new TableSpeech(ToMiddle(seat), 22, MessageWidth) { Place = Place.At(layout.Message) }))];
        Bubbles = [.. layouts.Select((layout, seat) => Add(new ChatVisual(BubbleOffset(seat)) { Place = Place.At(layout.Face) }))];
        Avatars = [.. layouts.Select((_, seat) => makeSeat?.Invoke(seat) ?? new ChipSeat(seat == 0 ? 64 : 56))];

        var unseated = new Queue<ChipSeat>(Avatars);
        AddComponent(new ProfileLoader
        {
            AvatarPrefab = unseated.Dequeue,
            ProfileSlots = [.. Seats.Select(seat => new UIProfileSlot(seat))],
        });
        AddComponent(new CommonCardGameAudioClipDB());
        AddComponent(new ScreenSleepControl());
    }

    /// <summary>Where the faces stand.</summary>
    public IReadOnlyList<Node> Seats { get; }

    /// <summary>They get their pictures and names when the scene is loaded.</summary>
    public IReadOnlyList<ChipSeat> Avatars { get; }

    public IReadOnlyList<BetMark> Bets { get; }

    public IReadOnlyList<TableSpeech> Messages { get; }

    public IReadOnlyList<ChatVisual> Bubbles { get; }

    /// <summary>The game's own things that lie on the felt, under the cards: dealer, pot, meter.</summary>
    public IReadOnlyList<Node> Furniture
    {
        init
        {
            foreach (var piece in value)
                AddFurniture(piece);
        }
    }

    public static bool IsOnRight(int seat) => seat is 1 or 2;

    public T AddFurniture<T>(T piece) where T : Node => furniture.Add(piece);

    static Vector2 ToMiddle(int seat) => IsOnRight(seat) ? -Vector2.UnitX : Vector2.UnitX;

    static Vector2 BubbleOffset(int seat) => seat == 0 ? new(162, 112) : 140 * ToMiddle(seat);

    static void Arrange(SeatCardPool pool, SeatLayout layout, bool isPersons)
    {
        pool.poolStyle = PoolStyle.ROUNDED;
        pool.m_CardCapacity = 3;
        (var cardWidth, pool.CardSpacing, pool.m_CurveRadiusMultiplier, pool.m_CurveAngleOffset) =
            isPersons ? (HandCardWidth, 122f, 9.5f, 6f) : (BotCardWidth, 15f, 6.4f, 9f);
        pool.m_LocalAngleOffset = pool.m_CurveAngleOffset;
        pool.CardScaling = CardVisual.ScaleFor(cardWidth);
        pool.Seat(Place.At(layout.Hand), layout.Turn, isPersons ? null : Place.At(layout.Shown), ShownCardWidth);
    }

    readonly record struct SeatLayout(Vector2 Face, Vector2 Hand, float Turn, Vector2 Shown, Vector2 Bet, Vector2 Message)
    {
        public SeatLayout Mirrored => new(Across(Face), Across(Hand), -Turn, Across(Shown), Across(Bet), Across(Message));

        static Vector2 Across(Vector2 point) => point with { X = Grounds.TableSize.X - point.X };
    }
}

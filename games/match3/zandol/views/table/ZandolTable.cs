/*
 * Lays out the match screen as one tree of nodes and prepares its art before play. The constructor
 * makes the spotlight and the two seats before it lists the children, because the spotlight takes
 * the board and the person's hand takes the drag layer. OnCreated then warms the card art and the
 * nodes that show up later.
 */
using VELTO_KIT;

namespace ZandolMatch3;

/// <summary>The screen of a match: the rival above the board, the person's hand below it.</summary>
public sealed class ZandolTable : Node
{
    const float HandWidth = 96;

    public readonly Picture Ground = new(Skins.Plum, "Ground");
    public readonly ZI_Board Board = new(width: 540) { m_Rows = 5, m_Columns = 6, Place = Place.At(360, 597.5f) };
    public readonly CornerButtons Corners = new();
    public readonly AssistPlate Assist = new();
    public readonly Bubble Caption = new() { Size = new(580, 92), Place = Place.At(360, 254), TailX = null };
    /// <summary>
    /// Scales a full card down to the width of one in the person's hand, so the ghost starts at
    /// that size.
    /// </summary>
    public readonly GhostHint Hint = new() { m_StartScale = new(HandWidth / ZI_CardVisualExtended.Width) };
    public readonly Node Notices = new("Notices");
    public readonly LineSpotlight Spotlight;
    public readonly Seat Person, Rival;

    public ZandolTable()
    {
        FillsParent = true;
        // This one node goes both to the person's hand and into the children below, so dragged
        // cards have a layer that is part of the tree.
        var dragLayer = new Node("Dragged");
        Spotlight = new LineSpotlight(Board);
        Rival = new Seat(new(new(106, 64, 250, 88), Ramp.Navy), new(cardWidth: 54, step: 58), Place.At(491, 108));
        Person = new Seat(new(new(24, 1062, 244, 104), Ramp.Red), new(HandWidth, step: 102) { DragLayer = dragLayer }, Place.At(492, 1144));
        // The seat holds its plate and hand already, so the tray, added after them, has to be sent
        // behind.
        Person.Add(new Picture(TableArt.Tray) { Place = Place.At(492, 1151) }).SendToBack();
        Person.Add(new Picture(TableArt.Rail) { Place = Place.At(492, 1232) });
        Children =
        [
            Ground,
            new CardBuilder { m_CardTemplates = [() => new ZI_CardVisualExtended()] },
            Corners,
            Board,
            Rival,
            Assist,
            Person,
            Caption,
            Hint,
            dragLayer,
            new ZI_Mask(),
            Spotlight,
            Notices,
            new ZI_Msg(),
            new ZI_FakeAiAssistToggle(),
        ];
    }

    protected override void OnCreated()
    {
        TableArt.Warm(ZI_CardVisualExtended.Width, HandWidth, LineSpotlight.LiftedWidth);
        // Warming needs finished nodes, so one of each notice is made here; ZERO has none. They
        // hang under an inactive node and stay unseen.
        Node[] samples =
        [
            new FillingFrame { Fill = 1 },
            .. Enum.GetValues<MatchBonus>().Where(kind => kind != MatchBonus.ZERO).Select(BonusNotice.ForLine),
            BonusNotice.ForExtra(330),
        ];
        Add(new Node("Samples") { Active = false, Children = samples });
        SceneRenderer.Warm([Person, Rival, Assist, Caption, .. samples]);
    }

    /// <summary>All that shows of one player.</summary>
    public sealed class Seat : Node
    {
        /// <summary>
        /// The seat fills its parent, so handPlace is given in the table's coordinates.
        /// </summary>
        public Seat(SeatCard plate, HandHolder hand, Place handPlace)
        {
            (Plate, Hand, FillsParent) = (plate, hand, true);
            Children = [plate, new Node("HandPlace") { Place = handPlace, Children = [hand] }];
        }

        public SeatCard Plate { get; }

        public HandHolder Hand { get; }
    }
}

/*
 * Builds the picture of a board and turns the pointer's moves into swipes of a candy. SetupCamera
 * comes first, with the board already filled: it sets Cell, on which the conversions between cells
 * and units rest, and adds the layers. A press picks the candy and arms the swipe handler, a drag
 * feeds it, and its event goes to the pressed candy. Release disarms the handler and lets the
 * candy go.
 */
using CCLevelData = CandyMatchLevelEditor.CCLevelData;

namespace CandyMatch;

/// <summary>The box with all that lies in it, and the pointer over it.</summary>
sealed class BoardView : Node
{
    const float PopSeconds = .3f;

    /// <summary>
    /// Filled only in SetupCamera. A candy that was not in the queue then has no view, and looking
    /// it up throws.
    /// </summary>
    readonly Dictionary<Candy, CandyView> views = [];
    readonly SwipeHandler swipe = new();
    readonly Board board;
    Candy? pressed;

    public BoardView(Board board)
    {
        this.board = board;
        Ripple = AddComponent(new RippleController());
        swipe.OnSwipe += direction => pressed?.OnSwipe(direction);
    }

    public RippleController Ripple { get; }

    public float Cell { get; private set; }

    public int Rows => board.Height;

    protected override Gestures TakenGestures => Gestures.Press | Gestures.Drag;

    protected override PointerCursor Cursor => board.GameState == GameStateType.MOVE ? PointerCursor.Hand : PointerCursor.Arrow;

    /// <summary>Has the pictures of a level's board made before it shows.</summary>
    public static void Warm(CCLevelData level)
    {
        // Worked out from the level, as no view need exist yet. SetupCamera calls this too, so a
        // board that was not warmed ahead still gets its pictures.
        float cell = CameraScalar.CellOf(level.COL, level.ROW);
        Sprite.Warm([SweetBox.PictureOf(level)]);
        CandyArt.Warm(cell);
        FlashLooks.Warm(cell);
    }

    /// <summary>Builds the picture of a board that is set up.</summary>
    public void SetupCamera(CCLevelData level)
    {
        CameraScalar.Reposition(this, board.Width - 1, board.Height - 1);
        // Taken from Size after Reposition, and before the nodes below are built, since they rely
        // on it.
        Cell = Size.X / board.Width;
        Warm(level);

        Add(new SweetBox(level, board, this));
        // Added before the candies so that its light lies under them; tiles and the other effects
        // come after and lie above.
        var light = Add(new FlashLayer(this));
        foreach (var candy in board.CandyQueue)
            views[candy] = Add(new CandyView(candy, this));
        Add(new TileLayer(board, this));
        Add(new BoardEffects(board.Events, this, light));

        // Lifts the moved candy to the highest index among the candies, so that it passes over its
        // partner.
        board.Events.Swapped += candy => views[candy].Index = views.Values.Max(view => view.Index);
        board.Events.SpecialMade += candy => Swell(candy, 1.5f);
        board.Events.BonusMade += candy => Swell(candy, 2);
        board.Events.BoosterApplied += (candy, _) => Swell(candy, 1.5f);
    }

    public CandyView ViewOf(Candy candy) => views[candy];

    /// <summary>Of a place in cells, in this node's units.</summary>
    public Vector2 PositionOf(Vector2 place) => (place + new Vector2(.5f)) * Cell - Size / 2;

    /// <summary>The middle of a cell for a painter as large as the board.</summary>
    public Vector2 PointOf(Tile tile) => new Vector2(tile.column + .5f, Rows - tile.row - .5f) * Cell;

    protected override void OnPress(PointerEvent pointer)
    {
        var place = PlaceOf(pointer);
        // Comes before the new press, so that an earlier swipe cannot stay armed when the candy
        // refuses or the cell is empty.
        swipe.SwipeReset();
        // The whole part is the cell: (3.7, 2.2) is column 3, row 2.
        pressed = board.GetCandy((int)place.X, (int)place.Y);
        if (pressed?.Press() == true)
            swipe.SwipeStart(place);
    }

    protected override void OnDrag(PointerEvent pointer) => swipe.Follow(PlaceOf(pointer));

    protected override void OnRelease(PointerEvent pointer)
    {
        swipe.SwipeReset();
        pressed?.AnimationPlay(AnimationType.UNPRESSED);
        pressed = null;
    }

    /// <summary>
    /// Moves the origin from the middle to the lower left corner and counts in cells: on 9 columns
    /// the middle is 4.5.
    /// </summary>
    Vector2 PlaceOf(PointerEvent pointer) => (pointer.In(this) + Size / 2) / Cell;

    void Swell(Candy candy, float scale)
    {
        // Jumps to the larger size at once; only the way back to 1 is animated.
        views[candy].Scale = new(scale);
        views[candy].ScaleTo(1, PopSeconds);
    }
}

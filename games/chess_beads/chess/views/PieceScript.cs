using static ChessGame.Data;

namespace ChessGame;

/// <summary>
/// One chessman. A press chooses him; he can also be carried to a target. The node is on his square at once and only his figure
/// travels, so that a man on his way never catches a touch that is meant for another square.
/// </summary>
public sealed class PieceScript : Pressable
{
    public const float Grid = 72, LiftedGrid = 78, TrayGrid = 52;

    /// <summary>From the middle of a square to a man's foot.</summary>
    public static readonly Vector2 Stand = new(0, 10 - dxy / 2);

    const float LiftHeight = 6, LiftGrowth = LiftedGrid / Grid - 1, LiftsPerSecond = 10, HoverLift = .5f, DropSeconds = .12f;

    public bool isWhite;
    public char piece = ' ';

    /// <summary>The square on which he started, and the one on which he stands.</summary>
    public int id, index;

    /// <summary>His place in the order of captures.</summary>
    public int cutIndex;

    readonly Node figure = new("Figure");
    readonly Picture shadow = new(ChessArt.Shadow) { Size = new(58, 11), Position = Stand + new Vector2(3, 1) };
    readonly Picture man = new() { Size = ChessArt.ManSize(Grid), Pivot = ChessArt.Foot, Position = Stand };
    Tween? glide;
    float lift;
    bool isCarried;

    public PieceScript(int square)
    {
        id = index = square;
        Position = squarePositions[square];
        Size = new(dxy);
        Silent = true;
        figure.Add(shadow);
        figure.Add(man);
        Children = [figure];

        Touch.Pressed += _ => SelectThis();
        Touch.DragBegan += _ => TakeUp();
        Touch.Dragged += Carry;
        Touch.DragEnded += PutDown;
    }

    /// <summary>False once he is captured.</summary>
    public bool isActive
    {
        get => !LetsTouchesThrough;
        set => LetsTouchesThrough = !value;
    }

    /// <summary>How long his last move takes: one who was carried is all but there.</summary>
    public float GlideSeconds { get; private set; }

    public bool CanBePicked => TakesTouches && isActive && isWhite == isWhiteTurn;

    protected override PointerCursor Cursor => CanBePicked || Target != null ? PointerCursor.Hand : PointerCursor.Arrow;

    bool IsChosen => selected == this && frames is [{ index: >= 0 }, ..];

    /// <summary>The mark under him, if the chosen man can capture him.</summary>
    FrameScript? Target => Methods.TargetOn(index);

    /// <summary>For the promotion dialog's entries, by their order.</summary>
    public static void PromotePawn(int promotePiece) => Methods.OnPromotePawn(promotePiece switch
    {
        1 => 'R',
        2 => 'N',
        3 => 'B',
        _ => 'Q',
    });

    public void SelectThis()
    {
        if (!TakesTouches || !isActive || IsChosen)
            return;

        if (CanBePicked)
            Methods.SelectedSquare(this);
        else
            Target?.SelectThis();
    }

    public void Become(char letter)
    {
        (piece, isWhite, Name) = (letter, char.IsUpper(letter), $"{letter}");
        man.Sprite = ChessArt.Man(letter);
    }

    public void GoTo(int square, Action? arrived)
    {
        index = square;
        GlideSeconds = isCarried ? DropSeconds : moveTime;
        if (!isCarried)
            figure.PunchScale(.08f, moveTime);
        Glide(squarePositions[square], GlideSeconds).OnComplete(arrived);
    }

    /// <summary>To a place in a tray, where the men stand in the order of their capture.</summary>
    public void FlyTo(Vector2 foot)
    {
        const float shrunk = TrayGrid / Grid;
        Glide(foot - Stand * shrunk, moveTime);
        Index = cutIndex;
        figure.ScaleTo(shrunk, moveTime);
    }

    protected override void OnFrame()
    {
        float wanted = IsChosen ? 1 : IsHovered && CanBePicked ? HoverLift : 0;
        lift = lift.Towards(wanted, LiftsPerSecond * Clock.Delta);
        man.Scale = new(1 + LiftGrowth * lift);
        man.Position = Stand + new Vector2(0, LiftHeight * lift);
    }

    Tween Glide(Vector2 place, float seconds)
    {
        isCarried = false;
        glide?.Kill();
        figure.Position += Position - place;
        Position = place;
        BringToFront();
        return glide = figure.MoveTo(Vector2.Zero, seconds).SetEase(seconds < moveTime ? Ease.OutQuad : Ease.InOutCubic);
    }

    void TakeUp()
    {
        isCarried = IsChosen;
        if (!isCarried)
            return;

        glide?.Kill();
        BringToFront();
    }

    void Carry(PointerEvent pointer)
    {
        if (!isCarried)
            return;

        var (first, last) = (squarePositions[56] - new Vector2(dxy / 2), squarePositions[7] + new Vector2(dxy / 2));
        figure.Position = Vector2.Clamp(pointer.In(Parent!), first, last) - Position;
    }

    /// <summary>A king who is put on a distant rook of his own castles with him.</summary>
    int MeantBy(int square)
    {
        bool castles = piece is 'K' or 'k' && square / 8 == index / 8 && Math.Abs(square - index) > 2
            && Methods.GetPieceScript(square, active: true)?.piece == (isWhite ? 'R' : 'r');
        return castles ? index + 2 * Math.Sign(square - index) : square;
    }

    void PutDown(PointerEvent pointer)
    {
        if (isCarried && !GameInput.WasInterrupted && Methods.SquareAt(pointer.In(Parent!)) is >= 0 and var square)
            Methods.TargetOn(MeantBy(square))?.SelectThis();

        // Still in hand: no move has come of it.
        if (isCarried)
            Glide(Position, DropSeconds);
    }
}

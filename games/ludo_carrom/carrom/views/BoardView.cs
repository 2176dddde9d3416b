namespace CARROM;

/// <summary>The board and what lies on it. Its own units are the match's.</summary>
public sealed class BoardView : Picture
{
    public readonly Striker Striker = new();

    readonly Node m_MidPos = new("Pieces");
    readonly List<PawnView> pawns = [];

    public BoardView() : base(BoardArt.Board) => Children = [new Drawing(PaintShadows), m_MidPos, Striker];

    public void Show(CarromMatch match)
    {
        Striker.Body = match.Striker;
        pawns.AddRange(match.mAllPawns.Select(pawn => new PawnView(pawn)));

        // From the top down, so that the lips of the formation lie under their neighbours.
        foreach (var view in pawns.OrderByDescending(view => view.Position.Y))
            m_MidPos.Add(view);
    }

    public PawnView ViewOf(Pawn pawn) => pawns[pawn.mId];

    /// <summary>All of them before any piece, or one would darken its neighbour.</summary>
    void PaintShadows(Painter painter)
    {
        foreach (var view in pawns)
        {
            if (!view.IsFallen)
                painter.Draw(CarromArt.Shadow, view.Position with { Y = -view.Position.Y }, Measures.PawnWidth);
        }
    }
}

/*
 * Suggests gestures for the state the game is in. SensibleMoves tries the frame's buttons first,
 * then an open promotion dialog, then a move from Plan. Plan searches when Data.totalMove differs
 * from the turn it last planned for, and otherwise returns the move it has kept.
 */
using ChessGame.Computer;
using ChessLogicProtocol;

namespace ChessGame;

/// <summary>Tells a program that plays the game where to touch. It looks ahead a little: men that only wander would never mate.</summary>
sealed class ChessPlayable(GameManger manager) : Component, IPlayable
{
    static readonly Strength Modest = new(Elo: 0, Careless: 0, Depth: 4, Positions: 4_000, Blur: 80);

    /// <summary>
    /// Keys of the positions planned from so far; each search receives them.
    /// </summary>
    readonly List<ulong> earlier = [];
    (int Turn, Move? Move) plan = (-1, null);

    public int Progress => Data.totalMove;

    public int RoundsFinished => manager.GamesEnded;

    public bool BackKeyLeaves => !Data.isGamePlaying;

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (manager.frame.WaysToPlay is { } buttons)
            return buttons.Select(Gesture.Tap);
        if (manager.m_GameScene.m_PromoteDialog is { IsOpen: true } dialog)
            return [Gesture.Tap(dialog.m_PromotePieces[0])];
        if (!Data.TakesTouches || Plan() is not { } move)
            return [];

        var (from, to) = (PlaceOf(move.From), PlaceOf(move.To));
        // By taps a move takes two calls: the first taps the piece, and once that is selected with
        // targets showing, the next taps the destination.
        bool isChosen = Data.selectedSquare == Squares.Name(move.From) && Methods.Targets.Any();
        return [Gesture.Tap(isChosen ? to : from), Gesture.Drag(from, to)];
    }

    Move? Plan()
    {
        if (plan.Turn != Data.totalMove && Notation.Read(ChessBoard.Instance.GetBoardFEN()) is { } position)
        {
            earlier.Add(position.Key);
            plan = (Data.totalMove, new Search(Modest, Chance.Source.Next(), earlier, CancellationToken.None).Choose(position));
        }
        return plan.Move;
    }

    Vector2 PlaceOf(int square) => manager.m_GameScene.LocalToDesign(Data.squarePositions[Methods.Index(Squares.Name(square))]);
}

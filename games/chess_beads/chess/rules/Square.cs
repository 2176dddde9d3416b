namespace ChessLogicProtocol;

/// <summary>Row 0 is rank 8, column 0 is file a; <paramref name="position"/> is its name, "a8".</summary>
public readonly record struct Square(int row, int col, string position, bool invalid = false);

public enum PieceType { WHITE_PIECE, BLACK_PIECE, EMPTY, KING }

public enum King { WHITE_KING, BLACK_KING, NONE }

/// <summary>The eight ways across the board, with rank 8 at the top; then the two kinds of line.</summary>
public enum Direction { Top, Right, Bottom, Left, LeftTop, RightTop, RightBottom, LeftBottom, Rook, Bishop, None }

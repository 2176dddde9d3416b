namespace ChessGame.Computer;

enum Kind : byte { None, Pawn, Knight, Bishop, Rook, Queen, King }

/// <summary>Castling is the king's move of two squares.</summary>
readonly record struct Move(byte From, byte To, Kind Piece, Kind Promotion = Kind.None)
{
    /// <summary>More than any position has.</summary>
    public const int Most = 256;

    public bool IsCastling => Piece == Kind.King && Math.Abs(To - From) == 2;
}

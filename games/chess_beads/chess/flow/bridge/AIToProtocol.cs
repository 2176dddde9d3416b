using ChessLogicProtocol;

namespace ChessGame;

public enum GameResultAI { WHITE_WIN, BLACK_WIN, DRAW, NONE }

/// <summary>A reply as a move that the rules can read. Any pawn's capture also counts as <paramref name="isPromote"/>.</summary>
public readonly record struct MoveAi(string move, bool isPromote = false, char promotePiece = ' ', GameResultAI result = GameResultAI.NONE)
{
    public bool gameover => result != GameResultAI.NONE;
}

/// <summary>Reads the computer's replies: a bare result, or a list of moves whose last is its own.</summary>
public static class AIToProtocol
{
    /// <summary>More moves than any game has.</summary>
    public const int AlwaysNew = int.MaxValue;

    /// <summary>In the order of <see cref="GameResult"/>.</summary>
    static readonly string[] gameOver = ["1-0", "1/2-1/2", "0-1"];

    /// <summary>How many half-moves a reply lists; for a bare result -1, -2 or -3.</summary>
    public static int CountPgnMove(string pgn)
    {
        string[] tokens = pgn.Split(' ');
        if (tokens.Any(gameOver.Contains))
            return tokens.Length == 1 ? -1 - Array.IndexOf(gameOver, pgn) : AlwaysNew;

        // A number stands before each pair of moves.
        int moves = tokens.Length - (tokens.Length - 1) / 3 - 1;
        return (moves == 1 && Data.isAiUseingFEN) || tokens is [_, "...", _] ? AlwaysNew : moves;
    }

    public static MoveAi GetAIMove(string AiStr)
    {
        string[] tokens = AiStr.Split(' ');
        string move = tokens[^1];
        var result = GameResultAI.NONE;
        if (tokens.Length >= 4 && move.Contains('-') && !Pieces.castling.Contains(WithoutMark(move)))
        {
            result = move switch { "1-0" => GameResultAI.WHITE_WIN, "0-1" => GameResultAI.BLACK_WIN, _ => GameResultAI.DRAW };
            move = tokens[^2] == "" ? tokens[^3] : tokens[^2];
        }

        move = WithoutMark(move);
        if (move is not [>= 'a' and <= 'z', _, .., var last])
            return new MoveAi(move, result: result);

        return new MoveAi(char.IsAsciiLetterUpper(last) ? $"{move[..^1].TrimEnd('=')}={last}" : move, isPromote: true, last, result);
    }

    /// <summary>From a square of the screen to the computer's, which count from a1.</summary>
    public static int ToAiIndex(int protocolIndex)
    {
        var (row, column) = Math.DivRem(protocolIndex, 8);
        return Data.IsBottomWhite ? column + 8 * (7 - row) : 7 - column + 8 * row;
    }

    static string WithoutMark(string move) => move.TrimEnd('+', '#');
}

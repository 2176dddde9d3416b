namespace TrickyPuzzle;

enum Arithmetics { NONE, PLUS, MINUS, DIVISION, MULTIPLICATION, EQUAL }

/// <summary>A picture and the number that it stands for in its puzzle, or a plain number.</summary>
/// <param name="sprite">The picture's name; empty for a plain number.</param>
sealed record PuzzleElementData(string sprite, int value)
{
    public bool showText => sprite == "";
}

/// <summary>An element and the sign after it.</summary>
readonly record struct PuzzleElemRelation(PuzzleElementData puzzleElemData, Arithmetics relatedSign);

/// <summary>From left to right. The line that asks ends with its equal sign.</summary>
sealed record PuzzleLine(IReadOnlyList<PuzzleElemRelation> puzzleElems)
{
    public bool Asks => puzzleElems[^1].relatedSign == Arithmetics.EQUAL;

    /// <summary>Whether a product or a quotient follows a sum or a difference, so that reckoning from left to right goes wrong.</summary>
    public bool TurnsOnPrecedence => puzzleElems
        .SkipWhile(relation => relation.relatedSign is not (Arithmetics.PLUS or Arithmetics.MINUS))
        .Any(relation => relation.relatedSign is Arithmetics.MULTIPLICATION or Arithmetics.DIVISION);
}

sealed record Puzzle(IReadOnlyList<PuzzleLine> puzzleLines, float answer);

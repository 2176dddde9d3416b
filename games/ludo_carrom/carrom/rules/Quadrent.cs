namespace CARROM;

/// <summary>One of six zones in which the computer looks for a target: left, middle and right, the upper before the lower.</summary>
public sealed class Quadrent(int id, Vector2 startPos, Vector2 endPos)
{
    public readonly int ID = id;

    /// <summary>What the computer may aim at here, and the other pieces.</summary>
    public readonly List<Pawn> myPawnList = [], opponentPawnList = [];

    /// <summary>The zone with the most is played.</summary>
    public float traffic = -1;

    public bool IsUpper => ID % 2 == 0;

    public bool IsMiddle => ID is 2 or 3;

    public bool Contains(Vector2 point) => point.X >= startPos.X && point.X <= endPos.X && point.Y >= startPos.Y && point.Y <= endPos.Y;

    /// <summary>The zone's own corner; a middle zone takes the one on the piece's side.</summary>
    public PotType PotFor(Pawn pawn) => (IsMiddle ? pawn.At.X > 0 : ID > 3)
        ? IsUpper ? PotType.RIGHT_TOP : PotType.RIGHT_BOT
        : IsUpper ? PotType.LEFT_TOP : PotType.LEFT_BOT;
}

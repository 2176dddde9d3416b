namespace Ludo;

/// <summary>One square of the track or of a home column.</summary>
sealed partial class LudoPoint(int index, bool isStar)
{
    public readonly int mIndex = index;

    /// <summary>Nobody is captured here.</summary>
    public readonly bool isStarPoint = isStar;

    /// <summary>In the order of their arrival.</summary>
    public readonly List<LudoPawn> pawns = [];

    public void AddPawn(LudoPawn pawn)
    {
        pawns.Add(pawn);
        pawn.SetSafePoint(isStarPoint);
    }

    public void RemovePawn(LudoPawn pawn) => pawns.Remove(pawn);

    /// <summary>Whom a pawn that has just arrived captures. Two that stood here before protect each other.</summary>
    public LudoPawn? GetKillPawn(LudoPawn mover) =>
        pawns.Count == 2 && !isStarPoint ? pawns.Find(pawn => pawn.mColorType != mover.mColorType) : null;
}

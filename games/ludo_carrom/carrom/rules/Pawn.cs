namespace CARROM;

/// <summary>One of the nineteen pieces. It knows its way to each pocket.</summary>
public sealed class Pawn() : Puck(Measures.PawnRadius, Measures.PawnMass)
{
    readonly List<float> mPotAngles = [];
    IReadOnlyList<Vector2> mAllPots = [];

    public int mId { get; private set; }

    public PawnType mCurrentType { get; private set; }

    public void ConvertTo(PawnType type, int id) => (mCurrentType, mId) = (type, id);

    public void RegisterBoardManager(IReadOnlyList<Vector2> pots)
    {
        mAllPots = pots;
        UpdatePotAngles();
    }

    public void UpdatePotAngles()
    {
        mPotAngles.Clear();
        foreach (var pot in mAllPots)
        {
            var way = pot - At;
            float degrees = float.RadiansToDegrees(MathF.Atan2(MathF.Abs(way.Y), way.X));
            mPotAngles.Add(pot.Y < 0 ? 360 - degrees : degrees);
        }
    }

    /// <summary>Degrees anticlockwise from the right, as of the last time the board stood still.</summary>
    public float GetPotAngle(PotType pot) => mPotAngles[(int)pot];

    public float GetPotDistance(PotType pot) => Vector2.Distance(At, mAllPots[(int)pot]);
}

namespace CARROM;

/// <summary>One side of a match: player 0 strikes from the bottom, player 1 from the top.</summary>
public sealed partial class CarromPlayer(CarromMatch match, PawnType colour)
{
    public readonly PawnType mMyType = colour;

    /// <summary>The pieces of this colour on the board.</summary>
    public int mPawnLeft = CarromMatch.TOTAL_PAWN_COUNT_PER_COLOR;

    /// <summary>A player's id and score.</summary>
    public static event Action<int, int>? OnScoreUpdate;

    public int mPlayerID { get; private set; } = -1;

    public bool mIsAI { get; private set; }

    public float mStrikerStartPositionY { get; private set; }

    public bool mIsRedCovered { get; private set; }

    public int score { get; private set; }

    public static void ForgetListeners() => OnScoreUpdate = null;

    public void InitializePlayer(int id, bool isAI)
    {
        (score, mPlayerID, mIsAI) = (0, id, isAI);
        mStrikerStartPositionY = id == 0 ? -Measures.BaselineY : Measures.BaselineY;
        FigureQuads();
    }

    public void OnRedCovered(int id) => mIsRedCovered |= id == mPlayerID;

    /// <summary>A point for each piece of this colour in a pocket, whoever sent it there, and one for the cover.</summary>
    public void UpdateScore()
    {
        score = CarromMatch.TOTAL_PAWN_COUNT_PER_COLOR - mPawnLeft + (mIsRedCovered ? 1 : 0);
        OnScoreUpdate?.Invoke(mPlayerID, score);
    }
}

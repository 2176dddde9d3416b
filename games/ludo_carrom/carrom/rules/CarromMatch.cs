namespace CARROM;

/// <summary>A whole match without a scene: the table, what lies on it and whose turn it is.</summary>
public sealed partial class CarromMatch
{
    public const int TOTAL_PAWN_COUNT_PER_COLOR = 9, RED_PAWN_ID = 16;
    public const float MIN_HALT_VELOCITY = .0001f;

    /// <summary>The distances between middles below which two pucks count as overlapping.</summary>
    const float mStrikerTouchThreshold = (Measures.StrikerWidth + Measures.PawnWidth) / 2 * .9f;
    const float mPawnTouchThreshold = Measures.PawnWidth * .95f;

    const float mAbsStrikeBoundary = Measures.HalfBaseline, SearchStep = 5;

    /// <summary>The formation's columns stand this many widths of a piece apart.</summary>
    const float ColumnStep = .8509035f;

    public readonly DiscTable Table = new(Measures.HalfField);
    public readonly Puck Striker = new(Measures.StrikerWidth / 2, Measures.StrikerMass) { InPlay = false };
    public readonly List<Pawn> mAllPawns = [];
    public readonly CarromPlayer[] m_AllPlayers;

    /// <summary>The range of the computer's strength.</summary>
    public int m_MinStrikeStrength = 350, m_MaxStrikeStrength = 700;

    public RedCoverType mRedCoverStatus;

    readonly List<Pawn> mLastTurnPots = [];
    readonly List<Vector2> mAllPawnPosList = [];

    /// <summary>The player who has just struck strikes again.</summary>
    bool mIsValidPot;

    public CarromMatch(CarromGameType type)
    {
        Table.Discs.Add(Striker);
        MakeBoard();
        m_AllPlayers = [new(this, PawnType.WHITE), new(this, PawnType.BLACK)];
        m_AllPlayers[0].InitializePlayer(0, isAI: false);
        m_AllPlayers[1].InitializePlayer(1, isAI: type == CarromGameType.VS_AI);
    }

    /// <summary>A puck has fallen into the pocket at that place.</summary>
    public event Action<Puck, Vector2>? Fell;

    /// <summary>A piece has come back from a pocket.</summary>
    public event Action<Pawn>? Returned;

    public int mCurrentPlayerID { get; private set; } = -1;

    public bool mIsGameOver { get; private set; }

    public CarromPlayer Current => m_AllPlayers[mCurrentPlayerID];

    /// <summary>This turn was earned by the strike before it.</summary>
    public bool IsExtraStrike { get; private set; }

    /// <summary>Pieces leave no room anywhere on this turn's baseline.</summary>
    public bool IsBaselineBlocked { get; private set; }

    /// <summary>On a blocked baseline every spot is allowed, or the match could not go on.</summary>
    public bool IsStrikerSpotValid => IsBaselineBlocked || !IsCollidingAt(Striker.At);

    public bool IsAtRest
    {
        get
        {
            float motion = Striker.GetVelocityMagnitude();
            foreach (var pawn in mAllPawns)
                motion += pawn.GetVelocityMagnitude();
            return motion < MIN_HALT_VELOCITY;
        }
    }

    /// <summary>Passes the turn on, unless it was earned again, and lays the striker as near the baseline's middle as is free.</summary>
    public void TakeTurn()
    {
        if (!mIsValidPot)
            mCurrentPlayerID = NextPlayerID;
        (IsExtraStrike, mIsValidPot) = (mIsValidPot, false);
        mLastTurnPots.Clear();
        Striker.PutAt(SearchForValidStrikerPosition(Current.mStrikerStartPositionY, out bool found));
        IsBaselineBlocked = !found;
    }

    /// <summary>One physics step; what is over a pocket after it falls in.</summary>
    public void Step()
    {
        Table.Step();
        foreach (var pot in Measures.Pots)
        {
            foreach (var pawn in mAllPawns)
            {
                if (IsOver(pawn, pot))
                    Pot(pawn, pot);
            }
            if (IsOver(Striker, pot))
                PotStriker(pot);
        }

        static bool IsOver(Disc disc, Vector2 pot) => disc.InPlay && Vector2.Distance(disc.At, pot) <= Measures.PotReach;
    }

    public void Pot(Pawn pawn, Vector2 potPos)
    {
        mLastTurnPots.Add(pawn);
        pawn.Fall();
        Fell?.Invoke(pawn, potPos);
    }

    public void PotStriker(Vector2 potPos)
    {
        Striker.Fall();
        Fell?.Invoke(Striker, potPos);
    }

    /// <summary>The free spot nearest to the preferred one, else to the middle of the limits. Without one, the baseline's middle.</summary>
    public Vector2 SearchForValidStrikerPosition(
        float startPosY, out bool isValidPosFound, float? leftBoundary = null, float? rightBoundary = null, float? prefX = null)
    {
        float left = Math.Clamp(leftBoundary ?? -mAbsStrikeBoundary, -mAbsStrikeBoundary, mAbsStrikeBoundary);
        float right = Math.Clamp(rightBoundary ?? mAbsStrikeBoundary, -mAbsStrikeBoundary, mAbsStrikeBoundary);

        // Not Math.Clamp: the computer's limits may cross.
        float start = prefX is not { } wanted ? (left + right) / 2 : wanted < left ? left : MathF.Min(wanted, right);

        isValidPosFound = true;
        for (float offset = 0; offset < mAbsStrikeBoundary; offset += SearchStep)
        {
            if (start + offset <= right && !IsCollidingAt(new(start + offset, startPosY)))
                return new(start + offset, startPosY);
            if (start - offset >= left && !IsCollidingAt(new(start - offset, startPosY)))
                return new(start - offset, startPosY);
        }

        isValidPosFound = false;
        return new(0, startPosY);
    }

    /// <param name="touchThreshold">0 asks for the striker's.</param>
    public bool IsCollidingAt(Vector2 position, float touchThreshold = 0)
    {
        float threshold = touchThreshold == 0 ? mStrikerTouchThreshold : touchThreshold;
        foreach (var pawn in mAllPawns)
        {
            if (pawn.IsPhysicsEnabled() && Vector2.Distance(pawn.At, position) < threshold)
                return true;
        }
        return false;
    }

    public Pawn? GetPawnViaId(int id)
    {
        var pawn = mAllPawns.Find(pawn => pawn.mId == id);
        if (pawn == null)
            Log.Error($"cant find pawn id :: {id}");
        return pawn;
    }

    /// <summary>Five columns, from the outer pair inwards and each from the bottom up.</summary>
    void MakeBoard()
    {
        const int Middle = 2;
        var colour = PawnType.WHITE;
        for (int column = 0; column <= Middle; column++)
        {
            for (int row = 0; row <= column + 2; row++)
            {
                var place = new Vector2((Middle - column) * ColumnStep, row - 1 - column / 2f) * Measures.PawnWidth;
                Lay(column == Middle && row == Middle ? PawnType.RED : colour, place);
                if (column != Middle)
                    Lay(colour, place with { X = -place.X });
                if (row >= column)
                    colour = colour == PawnType.WHITE ? PawnType.BLACK : PawnType.WHITE;
            }
        }
    }

    void Lay(PawnType type, Vector2 place)
    {
        var pawn = new Pawn();
        pawn.PutAt(place);
        pawn.ConvertTo(type, mAllPawns.Count);
        pawn.RegisterBoardManager(Measures.Pots);
        mAllPawnPosList.Add(place);
        mAllPawns.Add(pawn);
        Table.Discs.Add(pawn);
    }
}

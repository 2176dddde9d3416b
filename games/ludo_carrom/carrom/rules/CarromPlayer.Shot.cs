namespace CARROM;

public readonly record struct Shot(Vector2 Direction, float Strength, Vector2 StrikerPos);

// The computer's choice. It simulates nothing: it aims just behind a piece, on the line from a pocket, and not quite exactly.
public sealed partial class CarromPlayer
{
    const float mHighestDistance = Measures.BoardSize * 1.3f, StrikerRadius = Measures.StrikerWidth / 2;
    const float MiddleZoneShare = .35f, OpponentWeight = 3;
    const int Attempts = 10;

    /// <summary>With no more targets than this, the red piece alone does not make a zone attractive.</summary>
    const int FewTargets = 4;

    readonly List<Quadrent> mQuadList = [];

    /// <summary>The rows part just in front of the player's baseline.</summary>
    public void FigureQuads()
    {
        const float half = Measures.HalfField;
        float split = mStrikerStartPositionY - MathF.CopySign(.7f * Measures.StrikerWidth, mStrikerStartPositionY);
        float[] edges = [-half, -MiddleZoneShare * half, MiddleZoneShare * half, half];

        mQuadList.Clear();
        foreach (var (left, right) in edges.Zip(edges[1..]))
        {
            mQuadList.Add(new(mQuadList.Count, new(left, split), new(right, half)));
            mQuadList.Add(new(mQuadList.Count, new(left, -half), new(right, split)));
        }
    }

    public Shot GetShot(Random chance)
    {
        int targets = SortIntoQuads();
        var quad = ChooseQuad(targets);

        // The last piece of its own may not fall before the red one.
        bool redFirst = targets == 2 && match.mRedCoverStatus == RedCoverType.NOT_COVERED;

        // A corner behind the baseline is reached off the far side, as if from the other baseline.
        bool mirrored = !quad.IsMiddle && quad.IsUpper == (mPlayerID == 1);
        float aimY = mirrored ? -mStrikerStartPositionY : mStrikerStartPositionY;

        float? left = null, right = null;
        for (int attempt = 1; ; attempt++)
        {
            var pawn = redFirst ? match.mAllPawns[CarromMatch.RED_PAWN_ID] : chance.Pick(quad.myPawnList);
            var pot = quad.PotFor(pawn);
            Log.Info($"Chosen pawn ID: {pawn.mId}");
            Log.Info($"pot angle :: {pawn.GetPotAngle(pot)} name {pot}");
            if (pot is PotType.LEFT_TOP or PotType.LEFT_BOT)
                left = pawn.At.X + StrikerRadius;
            else
                right = pawn.At.X - StrikerRadius;

            var hit = GetHitPoint(pawn.At, pawn.GetPotAngle(pot), StrikerRadius, chance);
            float inLine = CrossingX(pawn.At, hit, aimY);
            var spot = match.SearchForValidStrikerPosition(mStrikerStartPositionY, out bool found, left, right, inLine);
            if (found || attempt == Attempts)
                return new(Vector2.Normalize(hit - spot), GetStrength(spot, hit, pawn, pot), spot);
        }
    }

    public int GetQuadIndexByPosition(Vector2 position) => Math.Max(0, mQuadList.FindIndex(quad => quad.Contains(position)));

    /// <summary>The nearer the piece is to the zone's pocket, the more.</summary>
    public float GetTrafficValueByQuad(int quadIndex, Pawn pawn) =>
        mQuadList.ElementAtOrDefault(quadIndex) is { } quad ? 1 / pawn.GetPotDistance(quad.PotFor(pawn)) : 0;

    /// <summary>Behind the piece as the pocket sees it.</summary>
    public static Vector2 GetHitPoint(Vector2 pawnPos, float potAngle, float offset, Random chance) =>
        pawnPos - new Vector2(float.CosPi(potAngle / 180), float.SinPi(potAngle / 180)) * (chance.Range(.75f, .9f) * offset);

    public float GetStrength(Vector2 strikerPos, Vector2 shotPoint, Pawn chosenPawn, PotType pot)
    {
        float way = chosenPawn.GetPotDistance(pot) + Vector2.Distance(strikerPos, shotPoint);
        return float.Lerp(match.m_MinStrikeStrength, match.m_MaxStrikeStrength, MathF.Min(1, way / mHighestDistance));
    }

    /// <summary>Where the line through two points reaches a height; infinitely far out when it is level.</summary>
    static float CrossingX(Vector2 from, Vector2 through, float y)
    {
        float x = through.X + (y - through.Y) * (through.X - from.X) / (through.Y - from.Y);
        return float.IsNaN(x) ? through.X : x;
    }

    /// <summary>Answers how many pieces may be aimed at.</summary>
    int SortIntoQuads()
    {
        foreach (var quad in mQuadList)
        {
            quad.myPawnList.Clear();
            quad.opponentPawnList.Clear();
        }

        foreach (var pawn in match.mAllPawns.Where(pawn => !pawn.mIsPot))
        {
            var quad = mQuadList[GetQuadIndexByPosition(pawn.At)];
            bool isTarget = pawn.mCurrentType == mMyType || pawn.mCurrentType == PawnType.RED;
            (isTarget ? quad.myPawnList : quad.opponentPawnList).Add(pawn);
        }
        return mQuadList.Sum(quad => quad.myPawnList.Count);
    }

    /// <summary>The last piece of each list speaks for it.</summary>
    Quadrent ChooseQuad(int targets)
    {
        foreach (var quad in mQuadList)
        {
            bool onlyRed = targets <= FewTargets && quad.myPawnList is [{ mCurrentType: PawnType.RED }];
            quad.traffic = (onlyRed ? 0 : TrafficOf(quad, quad.myPawnList)) + OpponentWeight * TrafficOf(quad, quad.opponentPawnList);
        }
        return mQuadList.Where(quad => quad.myPawnList.Count > 0).OrderBy(quad => quad.traffic).Last();

        float TrafficOf(Quadrent quad, List<Pawn> pawns) => pawns is [.., var last] ? GetTrafficValueByQuad(quad.ID, last) : 0;
    }
}

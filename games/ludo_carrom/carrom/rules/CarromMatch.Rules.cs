using static CARROM.RedCoverType;

namespace CARROM;

// What follows from a strike once the board is at rest.
public sealed partial class CarromMatch
{
    int NextPlayerID => (mCurrentPlayerID + 1) % m_AllPlayers.Length;

    CarromPlayer Opponent => m_AllPlayers[NextPlayerID];

    /// <summary>Returns what must come back, counts the scores and settles who strikes next.</summary>
    public StrikeOutcome OnStrikeEnd()
    {
        Striker.DisablePhysics();
        foreach (var pawn in mAllPawns)
            pawn.UpdatePotAngles();
        UpdateAlivePawnCountForPlayers();

        bool ownPotted = mLastTurnPots.Exists(pawn => pawn.mCurrentType == Current.mMyType);
        bool redPotted = mLastTurnPots.Exists(pawn => pawn.mCurrentType == PawnType.RED);
        bool lastPiece = Current.mPawnLeft == 0 || Opponent.mPawnLeft == 0;

        // No colour may be cleared before the red piece has fallen.
        bool foul = Striker.mIsPot || (lastPiece && mRedCoverStatus == NOT_COVERED);
        (mRedCoverStatus, var news) = mRedCoverStatus switch
        {
            NOT_COVERED when redPotted && !foul => (PENDING, RedNews.Potted),
            PENDING when ownPotted && !foul => (COVERED, RedNews.Covered),
            PENDING => (NOT_COVERED, lastPiece ? RedNews.None : RedNews.CoverFailed),
            var unchanged => (unchanged, RedNews.None),
        };

        if (news == RedNews.Covered)
            Current.OnRedCovered(mCurrentPlayerID);
        if (foul)
            Penalise();
        else if (news == RedNews.CoverFailed)
            CommitFoul(PawnType.RED, 0);

        mIsGameOver = lastPiece && !foul;
        mIsValidPot = !foul && (ownPotted || news == RedNews.Potted);
        UpdateAlivePawnCountForPlayers();
        foreach (var player in m_AllPlayers)
            player.UpdateScore();
        return new(news, foul, mIsGameOver ? Winner().mPlayerID : null);
    }

    /// <summary>Returns pocketed pieces of a colour, and before them the red piece unless it is covered.</summary>
    public void CommitFoul(PawnType pawnType, int totalCount)
    {
        if (mRedCoverStatus != COVERED && mAllPawns[RED_PAWN_ID].mIsPot)
            Ressurect(RED_PAWN_ID);
        foreach (var pawn in mAllPawns.Where(pawn => pawn.mIsPot && pawn.mCurrentType == pawnType).Take(totalCount))
            Ressurect(pawn.mId);
    }

    /// <summary>Onto the middle if it is free, else onto the first free place of the formation, counting down from there.</summary>
    public void Ressurect(int id)
    {
        int free = mAllPawnPosList.FindLastIndex(RED_PAWN_ID, place => !IsCollidingAt(place, mPawnTouchThreshold));
        var pawn = mAllPawns[id];
        pawn.LeavePot();
        pawn.EnablePhysics();
        pawn.PutAt(free < 0 ? Vector2.Zero : mAllPawnPosList[free]);
        pawn.UpdatePotAngles();
        Returned?.Invoke(pawn);
    }

    /// <summary>The next turn places it.</summary>
    public void RessurectStriker() => Striker.LeavePot();

    public void UpdateAlivePawnCountForPlayers()
    {
        foreach (var player in m_AllPlayers)
            player.mPawnLeft = mAllPawns.Count(pawn => !pawn.mIsPot && pawn.mCurrentType == player.mMyType);
    }

    void Penalise()
    {
        if (Opponent.mPawnLeft == 0)
            CommitFoul(Opponent.mMyType, 1);

        bool clearedTooEarly = mRedCoverStatus == NOT_COVERED && Current.mPawnLeft == 0;
        CommitFoul(Current.mMyType, clearedTooEarly ? 2 : 1);
        if (Striker.mIsPot)
            RessurectStriker();
    }

    /// <summary>Whose colour is gone. When one strike clears both, the striker's side needs the red piece to win.</summary>
    CarromPlayer Winner() => Current.mPawnLeft == 0 && (Opponent.mPawnLeft > 0 || Current.mIsRedCovered) ? Current : Opponent;
}

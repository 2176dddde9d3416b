using static Ludo.LudoPlayer;

namespace Ludo;

sealed partial class LudoPawn
{
    /// <summary>In the yard, on its way, or arrived.</summary>
    public enum PawnStatus { DEATH, RUN, HOME }

    /// <summary>Steps from the start point to the goal.</summary>
    public const int moveLimit = 56;

    public readonly LudoPlayer mPlayer;
    public readonly int startPointIndex, homePointIndex;

    /// <summary>The first track point that it never reaches: there it turns into its home column.</summary>
    public readonly int endPointIndex;

    public LudoPawn(LudoPlayer player)
    {
        mPlayer = player;
        (startPointIndex, endPointIndex, homePointIndex) = (player.startPoint, player.endPoint + 1, player.homePoint);
        pointIndex = startPointIndex;
        SetColorType(player.mColorTpye);
    }

    public ColorType mColorType { get; private set; }

    public PawnStatus mStatus { get; private set; }

    /// <summary>In the yard, that of its start point.</summary>
    public int pointIndex { get; private set; }

    public int totalMoveCounter { get; private set; }

    public int DueMoveCount => moveLimit - totalMoveCounter;

    public bool isSafePoint { get; private set; }

    /// <summary>It has come to rest in its home column.</summary>
    public bool IsSafeArea { get; private set; }

    public ColorType GetColorType() => mColorType;

    public void SetColorType(ColorType colour) => mColorType = colour;

    public PawnStatus GetPawnStatus() => mStatus;

    public void SetPawnStatus(PawnStatus status) => mStatus = status;

    public int GetRemainingMove() => DueMoveCount;

    public int GetCurrentPointIndex() => pointIndex;

    public bool IsSafePoint() => isSafePoint;

    public void SetSafePoint(bool isSafe) => isSafePoint = isSafe;

    /// <summary>It takes a six to leave the yard, and the exact number to reach the goal.</summary>
    public bool CanMove(int diceNumber) =>
        DueMoveCount >= diceNumber && (mStatus == PawnStatus.RUN || (mStatus == PawnStatus.DEATH && diceNumber == 6));

    public void Step()
    {
        int next = pointIndex + 1;
        pointIndex = next == endPointIndex ? homePointIndex : next == LudoBoard.lastPointIndex ? 0 : next;
        if (++totalMoveCounter == moveLimit)
            mStatus = PawnStatus.HOME;
    }

    /// <summary>True the first time that it rests in its home column.</summary>
    public bool ClaimSafeArea()
    {
        bool isNew = !IsSafeArea && mStatus == PawnStatus.RUN && DueMoveCount < LudoBoard.HomeColumn;
        IsSafeArea |= isNew;
        return isNew;
    }

    public void ReturnToYard() => (mStatus, pointIndex, totalMoveCounter, IsSafeArea) = (PawnStatus.DEATH, startPointIndex, 0, false);
}

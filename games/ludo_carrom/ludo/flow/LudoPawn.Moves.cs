using Tavo.Kit;
using TavoUI;
using static Ludo.LudoAudioManager;

namespace Ludo;

// A pawn on the screen: its steps, and its walk back to the yard.
sealed partial class LudoPawn
{
    const float m_PawnMoveSpeed = .15f, HopHeight = 22, WalkBackSeconds = .75f, StepScale = 1.8f;

    LudoBoardManager board = null!;
    Vector2 initPosition;
    int stepsLeft, backPointIndex;
    float backStepSeconds;
    Action? BackMoveCallBack;

    public BoardPawn View { get; private set; } = null!;

    public bool inputActive => View.IsOffered;

    public static Sprite GetColorSprite(LudoPlayer.ColorType colour) => Pieces.Pawn(LudoPlayer.ColourOf(colour));

    public void Init(LudoBoardManager manager, BoardPawn view)
    {
        (board, View, initPosition) = (manager, view, view.Position);
        view.OnPicked = () => board.PawnInput(this);
        Sprite.Warm([GetColorSprite(mColorType)], StepScale * view.FigureSize);
    }

    public void SetLayer(int layerNo) => View.Layer = layerNo;

    public void SetInputActive(bool isActive)
    {
        View.IsOffered = isActive;
        if (isActive)
            View.Resize(1, .1f);
        else
            board.PawnPointPositionUpdate(pointIndex);
    }

    /// <param name="steps">None to go from the yard to the start point.</param>
    public void Move(int steps)
    {
        stepsLeft = steps;
        SetLayer(BoardPawn.MovingLayer);
        if (steps > 0)
        {
            MoveAnimation();
            return;
        }

        LudoAudioManager.instance?.AudioPlay(Clips.pawn_move);
        View.Hop(board.GetPointPosition(pointIndex), HopHeight, m_PawnMoveSpeed, MoveAnimationEnd);
    }

    /// <summary>Walks back along the track from where it was captured, in the same time however far that is.</summary>
    public void Kill(int capturedAt, Action backInYard)
    {
        int steps = (capturedAt - startPointIndex + LudoBoard.lastPointIndex) % LudoBoard.lastPointIndex;
        (backPointIndex, backStepSeconds, BackMoveCallBack) = (capturedAt, WalkBackSeconds / Math.Max(1, steps), backInYard);
        SetLayer(BoardPawn.MovingLayer);
        View.Resize(1, .1f);
        BackMove();
    }

    void MoveAnimation()
    {
        Step();
        var square = board.GetPointPosition(pointIndex);
        LudoAudioManager.instance?.AudioPlay(Clips.pawn_move);
        View.Swell(StepScale, upSeconds: .03f, downSeconds: .28f);
        View.Hop(square, HopHeight, m_PawnMoveSpeed, () =>
        {
            board.UpdateMoveEffect(square);
            if (--stepsLeft > 0)
                MoveAnimation();
            else
                MoveAnimationEnd();
        });
    }

    void MoveAnimationEnd()
    {
        View.Land();
        board.PawnMoveEnd(pointIndex, this);
    }

    void BackMove()
    {
        if (backPointIndex == startPointIndex)
        {
            View.Hop(initPosition, HopHeight, m_PawnMoveSpeed, BackMoveEnd);
            return;
        }

        backPointIndex = (backPointIndex + LudoBoard.lastPointIndex - 1) % LudoBoard.lastPointIndex;
        View.Hop(board.GetPointPosition(backPointIndex), height: 0, backStepSeconds, BackMove);
    }

    void BackMoveEnd()
    {
        SetLayer(0);
        View.Land();
        BackMoveCallBack?.Invoke();
    }
}

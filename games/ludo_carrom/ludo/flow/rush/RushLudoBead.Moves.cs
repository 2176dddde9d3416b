/*
 * Plays a rush bead's move on the board, one hop at a time, and keeps the match's record in step
 * with the picture. BeadMove lifts the bead, Move calls itself from the end of each hop, and the
 * last call lands it. With no capture the turn ends after a pause; with one, the captured bead
 * first walks back through BackMove, and its arrival ends the capturer's turn.
 */
using TavoUI;
using static Ludo.LudoAudioManager;

namespace Ludo;

// A bead on the screen: its steps, a capture, and the walk back to its start point.
sealed partial class RushLudoBead
{
    const float StepSeconds = .2f, BackStepSeconds = .05f, HopHeight = 24;

    public BoardPawn View { get; private set; } = null!;

    RushLudoGameManager GameManager => Player.GameManager;

    /// <summary>
    /// Follows currentPoint: before a move it is the point being left, afterwards the one reached.
    /// </summary>
    RushLudoPoint Point => GameManager.Match.Ring[currentPoint];

    public void SetInit(BoardPawn view)
    {
        View = view;
        view.OnPicked = () => Player.Pick(this);
        Point.Arrange();
    }

    public void SetLayer(int layerNo) => View.Layer = layerNo;

    public void SetActiveButton(bool isActive)
    {
        View.IsOffered = isActive;
        if (isActive)
            View.Resize(1, .2f);
        else
            Point.Arrange();
    }

    public void BeadMove(int diceNumber)
    {
        // Lifted before Arrange, so that the beads left behind are laid out without it, and before
        // Move changes currentPoint.
        GameManager.Match.Lift(this);
        Point.Arrange();
        Rise();
        Move(diceNumber);
    }

    public void NextPlayer() => Player.NextPlayerTurn();

    /// <summary>It has captured a bead.</summary>
    public void KillBead()
    {
        GameManager.ScoreSort();
        GameManager.Table.Tell(Player.Plate, $"{GameManager.Table.Who(Player.Plate)} captured a pawn!", "A capture gives another roll");
        Sound(Clips.pawn_kill);
        // Draws 0, 1 or 2: 1 winks, 0 laughs, and 2 shows nothing, so two captures in three get an
        // emotion.
        if (GameManager.gameType == RushLudoGameManager.GameType.Online && Player.AI && Chance.Range(0, 3) is < 2 and var mood)
            GameManager.ChatSystem.ShowEmojiByAI(mood == 1 ? EmojiType.Wink : EmojiType.Laugh, Player.playerNo);
    }

    /// <summary>It has been captured. The game goes on when it is back on its start point.</summary>
    public void DeathBead(Action isBack)
    {
        GameManager.gameBoard.Soul.Play(LudoLayout.RushPoint(currentPoint), View.Colour);
        Sound(Clips.pawn_return);
        Rise();
        BackMove(isBack);
    }

    static void Sound(Clips clip) => RushLudoAudioManager.instance?.AudioPlay(clip);

    /// <summary>
    /// Move(2) hops, calls Move(1), hops again, and Move(0) lands.
    /// </summary>
    void Move(int stepsLeft)
    {
        Sound(Clips.pawn_move);
        if (stepsLeft > 0)
        {
            currentPoint = PointAfter(1);
            View.Hop(LudoLayout.RushPoint(currentPoint), HopHeight, StepSeconds, () => Move(stepsLeft - 1));
            return;
        }

        var captured = GameManager.Match.Land(this, currentPoint);
        ComeToRest();
        if (captured == null)
        {
            EndTurn();
            return;
        }

        // This bead's own EndTurn is handed over, so the next turn cannot start while the captured
        // bead is still walking.
        captured.DeathBead(isBack: EndTurn);
        KillBead();
    }

    /// <summary>
    /// Goes back point by point and returns to the match's record only at the start point; a bead
    /// already there makes no hop.
    /// </summary>
    void BackMove(Action isBack)
    {
        if (currentPoint != Player.startPoint)
        {
            currentPoint = PointAfter(-1);
            View.Hop(LudoLayout.RushPoint(currentPoint), height: 0, BackStepSeconds, () => BackMove(isBack));
            return;
        }

        GameManager.Match.SendBack(this);
        ComeToRest();
        isBack();
    }

    void Rise()
    {
        SetLayer(BoardPawn.MovingLayer);
        View.Resize(1, .1f);
    }

    void ComeToRest()
    {
        SetLayer(0);
        View.Land();
        Point.Arrange();
        // A captured bead comes to rest here too; only the first seat's beads make the sound.
        if (isSave && Player.playerNo == 0)
            Sound(Clips.pawn_safe);
    }

    void EndTurn() => GameManager.After(RushLudoPlayer.PauseSeconds, NextPlayer);
}

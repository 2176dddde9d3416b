using Tavo.Kit;
using static ThreeBeads.TBPlayerType;

namespace ThreeBeads;

/// <summary>What must be set up in a fixed order when the scene starts.</summary>
public interface ILifeCycleCallBack
{
    void OnStart();
}

/// <summary>Owns the turn: who begins, who moves next, and who has won.</summary>
public sealed class TBGameManager : Singleton<TBGameManager>
{
    /// <summary>How long the winning line is seen before the end panel takes the board's place.</summary>
    const float WinSeconds = 1;

    public required TBBoardManager board;
    public required TBUIManager screens;
    public required TBInputManager input;
    public required TBAIManager computer;

    public SoundClip TurnAudioClip = SoundClip.Load("games/chess_beads/three_beads/sounds/three_beads.sound", "slide");
    public SoundClip LineAudioClip = SoundClip.Load("games/chess_beads/three_beads/sounds/three_beads.sound", "line");
    public SoundClip WinAudioClip = Sounds.MatchWon, LoseAudioClip = Sounds.MatchLost;

    TBPlayerType m_PlayerTurn;

    public static TBGameManager? instance => Instance;

    public TBPlayerType CurrentTurn => m_PlayerTurn;

    public bool isPlayerTurn => m_PlayerTurn == Player;

    public bool isEnemyTurn => m_PlayerTurn == Enemy;

    public bool IsComputersTurn => computer.isAIactive && isEnemyTurn;

    /// <summary>Since the scene was loaded.</summary>
    public int MovesMade { get; private set; }

    /// <summary>Begins a game, with a side drawn by chance.</summary>
    public void CheckTurn()
    {
        m_PlayerTurn = Chance.Range(0, 2) == 1 ? Enemy : Player;
        BeginTurn();
    }

    /// <summary>Moves a bead of the side to move one step, if that way is open.</summary>
    public bool TryMove(Point from, SwipeDirection direction)
    {
        if (!from.Holds(m_PlayerTurn) || !from.IsOpen(direction))
            return false;

        MovesMade++;
        input.isInteractive = false;
        screens.StopBlinking();
        board.ClearBeadHighlights();
        PlayTurnAudio();
        from.AssignedBead!.MoveTo(from.GetPointOnDir(direction)!, board.BeadMovingDuration).OnComplete(OnFinishingMoveAnyBead);
        return true;
    }

    public void OnFinishingMoveAnyBead()
    {
        Sounds.PieceDown.Play();
        if (CheckForGameOver())
        {
            OnGameOver();
            return;
        }

        ChangeTurn();
        BeginTurn();
    }

    /// <summary>For the side that has just moved.</summary>
    public bool CheckForGameOver() => board.Grid.WinningLine(m_PlayerTurn) != null;

    public void OnGameOver()
    {
        Log.Info($"Game Over-> Winner is: {m_PlayerTurn}");
        board.Celebrate(board.Grid.WinningLine(m_PlayerTurn)!);
        screens.ShowWinningLine();
        screens.OnMatchEndEvent(m_PlayerTurn);
        LineAudioClip.Play();
        After(WinSeconds, () => screens.OnGameOver(m_PlayerTurn));
    }

    public void ChangeTurn() => m_PlayerTurn = isPlayerTurn ? Enemy : Player;

    public void PlayTurnAudio() => TurnAudioClip.Play();

    public void PlayWinAudio() => WinAudioClip.Play();

    public void PlayLoseAudio() => LoseAudioClip.Play();

    public void Vibrate() => VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM);

    protected override void OnStarted()
    {
        // The beads first: a restart goes straight into a game.
        ILifeCycleCallBack[] LifeCycleCallBacks = [board, screens];
        foreach (var part in LifeCycleCallBacks)
            part.OnStart();
    }

    void BeginTurn()
    {
        board.CheckBeadsToHighLight(m_PlayerTurn);
        screens.OnChangeTurn();
        input.isInteractive = !IsComputersTurn;
        if (IsComputersTurn)
            computer.MakeTurn();
    }
}

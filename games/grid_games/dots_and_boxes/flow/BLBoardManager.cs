using Tavo.Kit;

namespace BoxLine;

/// <summary>The board in play. Every line, a person's or the computer's, goes through <see cref="DrawLine"/>.</summary>
sealed partial class BLBoardManager : Singleton<BLBoardManager>
{
    public required BLGridSystem GridSystem;
    public required BLBoardView view;
    public required BLPlayerManager players;
    public required BLAIManager computer;

    public bool matchStarted;

    /// <summary>The ends of the side that is being drawn.</summary>
    readonly BLDot?[] NearestDots = new BLDot?[2];

    public static BLBoardManager? instance => Instance;

    public BLGrid Grid { get; private set; } = BLGrid.Empty;

    public BLBox[,] Boxes => Grid.Boxes;

    public IReadOnlyList<BLDot> Dots => Grid.Dots;

    public int LinesDrawn { get; private set; }

    public bool HasPersonDrawn { get; private set; }

    /// <summary>Whether a person can draw now.</summary>
    public bool AwaitsLine => matchStarted && !players.IsComputersTurn && !GameInput.IsCovered;

    /// <summary>What is drawn now, and the boxes that it wins, are of this colour.</summary>
    PlayerColour LineColour => players.GetBoxColor();

    public void SetUpGrid(int row, int column)
    {
        GridSystem = GridSystem with { Row = row, Column = column };
        Grid = new BLGrid(row, column, computer.AssignToBoxGroup) { BoxCompleted = OnBoxCompleted };
        view.LayOut(Grid, GridSystem);
        view.WarmUp(players.Player1BoxColor);
        view.WarmUp(players.Player2BoxColor);
    }

    public BLBox? GetBox(BLLocation location) => Grid.GetBox(location);

    /// <summary>Draws a side for the player whose turn it is. A side that is drawn already changes nothing.</summary>
    public void DrawLine(BLBox box, Direction dir)
    {
        box.DotsOnDir(NearestDots, dir);
        if (NearestDots is not [{ } from, { } to])
            return;

        LinesDrawn++;
        HasPersonDrawn |= !players.IsComputersTurn;
        BLUIManager.instance?.StopThinking();
        box.BookADirection(dir, out bool completed);

        bool growsBackwards = swipeDirection is BLSwipeDirection.Left or BLSwipeDirection.Down;
        view.SpawnLine(box, dir, players.GetLastTurnSprite(), players.GetFinalTurnSprite(), growsBackwards);
        view.PulseEndDots(from, to, LineColour);
        BLAudioManager.instance?.Play(players.isPlayerTurn ? BLSoundType.PlayerLineSpawn : BLSoundType.EnemyLineSpawn);
        if (completed)
        {
            BLAudioManager.instance?.Play(players.isPlayerTurn ? BLSoundType.PlayerBoxFillUp : BLSoundType.EnemyBoxFillUp);
            VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MINIMAL);
        }
        players.ChangeTurn(completed);
    }

    /// <summary>Comes while the line is being booked, so the turn is still the winner's.</summary>
    void OnBoxCompleted(BLBox box)
    {
        view.ChangeBoxSprite(box.rectTransform, LineColour);
        players.UpdateScore();
    }
}

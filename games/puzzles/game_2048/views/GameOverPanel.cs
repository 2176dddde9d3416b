/*
 * Shows the result of a finished game with buttons to leave or restart. The constructor lays out
 * the stall once; Present opens the panel, fills in the figures and lifts the board, while a copy
 * of the highest tile on the panel follows the real one.
 */
using Tavo.Kit;

namespace Two048;

/// <summary>The end of a game. The board rises under the veil, and its highest tile stays lit.</summary>
sealed class GameOverPanel : Panel
{
    const float RisenBoardY = 368, CountSeconds = .6f;

    public readonly Button BackButton = new(Signs.Back, Ramp.Blue) { Name = "Leave", Box = new(40, 330, 112, 100), Radius = 22, Lip = 10 };
    public readonly Button RestartButton = new("Restart", Ramp.Green, Signs.Restart)
    {
        Box = new(168, 330, 416, 100),
        TextSize = 36,
        RestartsGame = true,
    };

    readonly FigureRow score = new(Pieces.Star, "Score") { Box = new(40, 142, 544, 78) };
    readonly FigureRow best = new(Pieces.Trophy, "Highscore") { Box = new(40, 230, 544, 78) };

    public GameOverPanel() : base(PanelClip.Sink)
    {
        (Silent, IgnoresStrokes) = (true, true);
        Veil.Darkness = .55f;
        Body.Add(new Stall("Game Over", Ramp.Purple)
        {
            Box = new(48, 742, 624, 476),
            Children = [score, best, BackButton, RestartButton],
        });
    }

    public void Present(GridBoard board, Cell highest, int points, int bestPoints, bool isRecord)
    {
        Open();
        score.Figure.CountUp(0, points, CountSeconds);
        best.Figure.Text = Numbers.Grouped(bestPoints);
        // The mark waits until the score has finished counting up.
        if (isRecord)
            best.MarkAsNew(delay: CountSeconds);

        var tile = board[highest];
        // The real tile belongs to the board under the veil, so a copy with the same value and
        // size is added to the panel itself.
        var lit = Add(new GridBox { mCurrentValue = tile.mCurrentValue, Size = tile.Size });
        lit.DesignPosition = tile.DesignPosition;
        // The copy is no child of the board, so it must take over the tile's place on each update
        // of the rise.
        board.MoveAnchoredYTo(-RisenBoardY, OpenSeconds).SetEase(Ease.OutCubic).OnUpdate(_ => lit.DesignPosition = tile.DesignPosition);
    }
}

/*
 * Draws the board from pooled pieces: grid lines, signs and the strike, placed by a BoardGrid that
 * is measured from the strikes' layer. A placed sign ends the running input offer. A win takes the
 * lines away, strikes through the marks and, when the stroke is over, hands the same cells to
 * LiftWinningLine. The words of the finish window are chosen here too, by the leader of the scores
 * or the player of the current turn.
 */
namespace TicTacToe;

// The grid, the pieces and the strike through a winning line.
sealed partial class TTTUIManager
{
    const float LineLength = 700, ElementScale = .9f, CellsPerPiece = 1.5f, SoundDelay = .1f;

    public required Node boardBgParent;

    /// <summary>The strikes' layer, by which the board is measured.</summary>
    public required Node winMarkParent;

    public required TTTPool<TTTBoardLine> boardBgVisuals;
    public required TTTPool<TTTGamePiece> gamePieceVisuals;
    public required TTTPool<TTTSkrikePiece> winMarkVisuals;
    public required TTTFinishWindow gameNotifier;

    public Colour circleStrkColor = Colour.Hex(0xFF4A88), crossStrkColor = Colour.Hex(0xFF4A88);

    /// <summary>
    /// Measured anew on each call with the fields rows and columns, so LayOutInput must have set
    /// them before anything is placed.
    /// </summary>
    public BoardGrid CalculateDimension() => new(winMarkParent.Size, rows, columns);

    public void CreateBoardElements(int rows, int columns)
    {
        var grid = CalculateDimension();
        // One pass lays a level and an upright line through a shared crossing: 3 rows give passes
        // 1 and 2, four lines in all. The number of uprights follows rows, so the board is taken
        // to be square.
        for (int line = 1; line < rows; line++)
        {
            var crossing = grid.FromLowerLeft(columns - line, rows - line);
            var level = boardBgVisuals.Take();
            level.Initiate(crossing with { X = 0 }, LineLength, 0);
            level.SendToBack();
            boardBgVisuals.Take().Initiate(crossing with { Y = 0 }, LineLength, 90);
        }
    }

    public void ClearBoardBG(bool reverse) => boardBgVisuals.Clear(reverse ? line => line.Reverse() : line => line.ResetScaleX());

    public void OnGamePiecePlaced(int row, int column, SYMBOLS symbol, GAMEPLAY_MODE mode)
    {
        TTTSoundFx.instance?.InvokedPlay(sounds => sounds.PlayPieceHit(), SoundDelay);
        aiThinkingParent.Active = false;
        inputManager.WithdrawOffer();
        CreateNewGamePieceVisual(row, column, symbol);
    }

    public void CreateNewGamePieceVisual(int row, int column, SYMBOLS symbol)
    {
        var grid = CalculateDimension();
        var piece = gamePieceVisuals.Take(ElementScale);
        // PieceAt and LiftWinningLine find a piece by its cell, so a piece reused from the pool
        // must get its new one here.
        piece.Cell = new(row, column);
        piece.Initiate(symbol, grid.CellSize / CellsPerPiece, grid.CentreOf(piece.Cell));
    }

    public void ClearGamePieces() => gamePieceVisuals.Clear(piece => piece.ResetFill());

    public void OnMarkWin(Cell[] marks, int goalLength, int playerIndex)
    {
        TTTSoundFx.instance?.InvokedPlay(sounds => sounds.PlayMatch(), SoundDelay);
        ResetTurnIndicator();
        ClearBoardBG(reverse: true);
        CreateWinMarkElements(marks, goalLength, isCircle: playerIndex == 1);
    }

    public void CreateWinMarkElements(Cell[] marks, int goalLength, bool isCircle)
    {
        var grid = CalculateDimension();
        // Needs at least one mark, with the line's two ends first and last, since they alone give
        // the stroke's centre and angle.
        Vector2 first = grid.CentreOf(marks[0]), last = grid.CentreOf(marks[^1]);
        float degrees = float.RadiansToDegrees(MathF.Atan2(last.Y - first.Y, last.X - first.X));
        bool isDiagonal = marks[0].Row != marks[^1].Row && marks[0].Column != marks[^1].Column;
        // With cells of 200 by 200 and a goal of 3, a straight strike is 600 long and a diagonal
        // one about 849. An upright line uses the cell's width too.
        float length = goalLength * (isDiagonal ? grid.CellSize.Length() : grid.CellSize.X);

        var colour = isCircle ? circleStrkColor : crossStrkColor;
        var strike = winMarkVisuals.Take(ElementScale);
        // The callback comes after the stroke and a pause of twice its time, .9 seconds in all
        // when tweenTime is .3.
        strike.Initiate((first + last) / 2, length, degrees, colour, () => LiftWinningLine(marks));

        // Each sign jumps as the strike passes it.
        foreach (var (index, mark) in marks.Index())
            PieceAt(mark)?.Pop(.16f).SetDelay(strike.tweenTime * index / (marks.Length + 1));
    }

    public void ClearWinMarks() => winMarkVisuals.Clear(strike => strike.ResetFill());

    public void InitGameFinishMessage(NotifyData data, Action? callback)
    {
        switch (data.final ? RoundResult.LeaderOf(data.playerScores) : data.currTrnPIdx)
        {
            case RoundResult.Nobody:
                ShowGameFinishWindow(data.drawSprt, data.drawTxt, Colour.White, callback);
                break;
            case 0:
                ShowGameFinishWindow(data.winSprt, data.winTxt, TTTArt.crossPSColor, callback);
                break;
            case 1:
                ShowGameFinishWindow(data.loseSprt, data.looseTxt, TTTArt.circlePSColor, callback);
                break;
        }
    }

    public void ShowGameFinishWindow(Sprite? emoji, string message, Colour colour, Action? callback) =>
        gameNotifier.Show(emoji, message, colour, callback);

    /// <summary>A plain picture; with a pool, its last one is used again.</summary>
    public static Picture CreateElement(
        Node parent, float scale, bool isLocal, Vector2 position, Vector2 size, Picture image, Colour colour, Stack<Picture>? pool)
    {
        const string Prefix = "_initialParent";
        var element = pool is { Count: > 0 } ? pool.Pop() : new Picture();
        // A picture from the pool that already bears the prefix keeps its name; only one without
        // it is named, by the number of children the parent has at that moment.
        if (!element.Name.Contains(Prefix))
            element.Name = Prefix + parent.Children.Count;
        if (element.Parent != parent)
            parent.Add(element);

        element.Scale = new(scale);
        element.Size = size;
        element.Sprite = image.Sprite;
        element.Tint = colour.WithAlpha(1);
        // Placed after the parent is set, because a local position is read against the parent.
        if (isLocal)
            element.Position = position;
        else
            element.WorldPosition = position;
        return element;
    }

    /// <summary>
    /// Null when no live piece holds the cell, which OnChangeTurn takes as a free square.
    /// </summary>
    TTTGamePiece? PieceAt(Cell cell) => gamePieceVisuals.Live.Find(piece => piece.Cell == cell);
}

/*
 * Runs a match as a chain of delayed steps around Play. GameStart resets the match and opens a
 * round; after a pause Play either decides the round or passes the turn and asks for a move, and
 * each move schedules Play again. Choices and taps come in through the events of uiManager, and
 * changes go out through the events here. After a decided round nothing moves until a button asks
 * for the next round or a new game. The steps share the board, the turn index and the scores, so a
 * restart has to cancel pending ones first.
 */
using TavoUI;

namespace TicTacToe;

/// <summary>The course of a match: rounds, turns and scores. It draws nothing and announces every change.</summary>
sealed class TTTGameManager : Component
{
    const float StepSeconds = .5f, WinSeconds = 1.5f;

    static readonly Colour CircleIndicator = Colour.Hex(0x465767), CrossIndicator = Colour.Hex(0x9C5368);

    public int rows = 3, columns = 3;
    public int goalLength = 3;
    public int maxRound = 3;
    public int mode3X3Depth = 5;
    public bool randomizeInitialTurn = false;
    public required TTTUIManager uiManager;
    public required TTTAnalytics analytics;

    /// <summary>
    /// Goes on changing during the match, so round events carry a copy of it.
    /// </summary>
    readonly int[] playerScores = [0, 0];
    /// <summary>
    /// Raised before it is used, so -1 makes the first round number 0.
    /// </summary>
    int _currentRound = -1;

    /// <summary>Who is to move, or moved last. A round is opened by the other one: after a win, by the loser.</summary>
    int _currentPlayerTurnIndex = 1;

    /// <summary>
    /// A taken cell holds the index of its player, 0 or 1, not a symbol.
    /// </summary>
    int[,] _board = new int[0, 0];
    TTTPlayer[] players = [];
    int _decisionDepth = 4;
    GAMEPLAY_MODE _gamePlayMode = GAMEPLAY_MODE.MOODLESS;
    SYMBOLS _player01Symble = SYMBOLS.NOT_ANYTHING;
    int _currentRoundWinnerIndex = RoundResult.Nobody;
    Routine? decider;
    BOARD_MODE boardMode = BOARD_MODE.MOODLESS_OR_SOMETHIN;

    /// <summary>With rows and columns.</summary>
    public event Action<int, int, GAMEPLAY_MODE>? OnGameStartObservers;

    public event Action? OnGameEndObservers;

    /// <summary>With row and column.</summary>
    public event Action<int, int, SYMBOLS, GAMEPLAY_MODE>? OnGamePiecePlaceObservers;

    public event Action<RoundOpening>? OnRoundStartObservers;

    public event Action<RoundResult>? OnRoundEndObservers;

    /// <summary>With the last piece, before the result has been looked at.</summary>
    public event Action<RoundResult>? OnRoundDecidedObservers;

    /// <summary>With the player to move.</summary>
    public event Action<int, GAMEPLAY_MODE>? OnTurnChangeObservers;

    /// <summary>With the winning cells, their number and the winner.</summary>
    public event Action<Cell[], int, int>? OnMarkWinObserver;

    /// <summary>
    /// True only from the moment a person is asked for a move until that move is made or the match
    /// restarts.
    /// </summary>
    public bool _canTakeClientMove { get; private set; }

    public IEnumerable<Cell> FreeCells =>
        TTTUtility.Cells(rows, columns).Where(cell => TTTUtility.IsFree(_board, rows, columns, cell));

    public void Init()
    {
        ClearObservers();
        uiManager.onClientMoveObservers += OnClientMove;
        uiManager.onGameplayMoveSelectObservers += OnChooseGamePlayMode;
        uiManager.onGameplayButtonsSelectedObservers += OnChooseGameplayButton;
        uiManager.onOnDebugClickedObserver += OnDebug;
        uiManager.onSelectBoardModeObservers += OnChooseBoardMode;
        uiManager.onSelectPlayerSymbleObservers += OnChoosePlayerSymble;

        // The screens hear of a round first; a match that they start at once must still reach the reports.
        uiManager.Init(this, rows, columns, maxRound);
        analytics.Init(this);
        InitializeBoard();
        uiManager.StartWithoutMenu();
    }

    /// <summary>
    /// Subscriptions to these events made before Init are lost, so listeners have to attach after
    /// this call.
    /// </summary>
    public void ClearObservers()
    {
        OnGameStartObservers = null;
        OnGameEndObservers = null;
        OnGamePiecePlaceObservers = null;
        OnRoundStartObservers = null;
        OnRoundEndObservers = null;
        OnRoundDecidedObservers = null;
        OnTurnChangeObservers = null;
    }

    public void GameStart()
    {
        // Otherwise a Play or RoundEnd still waiting from the old match would run in the new one.
        CancelPendingSteps();
        OnGameStartObservers?.Invoke(rows, columns, _gamePlayMode);
        ResetRound();
        ResetTurn();
        ResetBoard();
        ResetPlayersScore();
        ProceedToNextRound();
    }

    public void ProceedToNextRound()
    {
        // With maxRound 3, rounds 0, 1 and 2 are played; the next call reaches 3 and ends the
        // match.
        if (++_currentRound < maxRound)
            RoundStart();
        else
            GameEnd();
    }

    public void RoundStart()
    {
        // The screens answer within this call with the first player's symbol for the round.
        OnRoundStartObservers?.Invoke(new(_currentRound, maxRound, [.. playerScores], goalLength, _gamePlayMode, boardMode));
        InitializePlayers();
        // Play swaps the turn before it asks, so this draws the player who does not open: a 0 lets
        // player 1 begin.
        if (randomizeInitialTurn)
            _currentPlayerTurnIndex = Chance.Range(0, 2);
        After(StepSeconds, Play);
    }

    public void InitializePlayers()
    {
        // New players each round also bring back firstAIDecision, which makes the computer's first
        // move random again.
        players = [new(Chance.Source), new(Chance.Source)];
        if (_gamePlayMode is not (GAMEPLAY_MODE.PVP_MODE or GAMEPLAY_MODE.PVCOM_MODE))
            return;

        var opponent = _gamePlayMode == GAMEPLAY_MODE.PVP_MODE ? PLAYER_TYPE.CLIENT : PLAYER_TYPE.BOT;
        players[0].Init(PLAYER_TYPE.CLIENT, _player01Symble, 0, _decisionDepth, goalLength);
        players[1].Init(opponent, _player01Symble.Other(), 1, _decisionDepth, goalLength);
    }

    /// <summary>The step after every move and at the start of a round: it ends the round or passes the turn on.</summary>
    public void Play()
    {
        StopDecider();
        var marks = new Cell[goalLength];
        // Looked for before the room on the board: a ninth piece that completes a line wins and is
        // no draw. The turn has not been swapped yet, so MarkWin still names the player who moved
        // last.
        if (TTTUtility.FindWinner(_board, rows, columns, goalLength, marks) is { } winner)
        {
            // Raised before Decide, whose result copies the scores.
            playerScores[winner]++;
            MarkWin(marks);
            Decide(winner, WinSeconds);
        }
        else if (!IsBoardHasRoom())
        {
            Decide(RoundResult.Nobody, StepSeconds);
        }
        else
        {
            SwapTurn();
            AskForMove(players[_currentPlayerTurnIndex]);
        }
    }

    public void RoundEnd() => OnRoundEndObservers?.Invoke(CurrentResult());

    public void GameEnd() => OnGameEndObservers?.Invoke();

    public void TurnChanged(int playerIndex) => OnTurnChangeObservers?.Invoke(playerIndex, _gamePlayMode);

    public void MarkWin(Cell[] marks) => OnMarkWinObserver?.Invoke(marks, goalLength, _currentPlayerTurnIndex);

    public void PlaceGamePiece(int row, int column, SYMBOLS symbol) =>
        OnGamePiecePlaceObservers?.Invoke(row, column, symbol, _gamePlayMode);

    public void InitializeBoard() => ResetBoard();

    public void ResetBoard() => _board = TTTUtility.NewBoard(rows, columns);

    public void ResetPlayersScore() => Array.Clear(playerScores);

    public void ResetRound() => _currentRound = -1;

    /// <summary>
    /// The first swap turns 1 into 0, so player 0 opens the match.
    /// </summary>
    public void ResetTurn() => _currentPlayerTurnIndex = 1;

    public void SwapTurn()
    {
        _currentPlayerTurnIndex = 1 - _currentPlayerTurnIndex;
        TurnChanged(_currentPlayerTurnIndex);
    }

    public bool IsBoardHasRoom() => TTTUtility.IsBoardHasRoom(_board, rows, columns);

    protected override void OnStarted() => Init();

    static void OnDebug() { }

    void Decide(int winner, float secondsToEnd)
    {
        // Stored first because CurrentResult reads it, both now and when RoundEnd runs after the
        // pause.
        _currentRoundWinnerIndex = winner;
        OnRoundDecidedObservers?.Invoke(CurrentResult());
        After(secondsToEnd, RoundEnd);
    }

    RoundResult CurrentResult()
    {
        SYMBOLS[] symbols = [.. players.Select(player => player.GetPlayerSymbol())];
        return new(_currentRound, maxRound, _currentRoundWinnerIndex, [.. playerScores], _gamePlayMode, symbols, boardMode);
    }

    void OnChooseGamePlayMode(GAMEPLAY_MODE mode) => _gamePlayMode = mode;

    void OnChoosePlayerSymble(SYMBOLS symbol)
    {
        // Kept even when nothing is chosen; only the header's colours need a real symbol.
        _player01Symble = symbol;
        if (symbol == SYMBOLS.NOT_ANYTHING || BoardGameHeader.Instance is not { } header)
            return;

        bool isCross = symbol == SYMBOLS.CROSS;
        header.PlayerProfile.SetIndicatorColor(isCross ? CrossIndicator : CircleIndicator, true);
        header.OpponentProfile.SetIndicatorColor(isCross ? CircleIndicator : CrossIndicator, true);
    }

    /// <summary>
    /// This choice also starts the match, so the mode of play has to be chosen before it.
    /// </summary>
    void OnChooseBoardMode(BOARD_MODE mode)
    {
        boardMode = mode;
        if (mode == BOARD_MODE.BOARD_3X3)
        {
            rows = columns = goalLength = 3;
            _decisionDepth = mode3X3Depth;
        }
        else
        {
            TTTConsole.Error("No board was chosen");
        }
        GameStart();
    }

    void OnChooseGameplayButton(GAMEPLAY_BUTTONS button)
    {
        // RoundStart leaves the board alone. Without this the next round's first Play would find
        // the old line and score it again.
        ResetBoard();
        if (button == GAMEPLAY_BUTTONS.PLAY_AGAIN)
            GameStart();
        else if (button == GAMEPLAY_BUTTONS.NEXT)
            ProceedToNextRound();
    }

    void AskForMove(TTTPlayer player)
    {
        if (player.GetPlayerType() == PLAYER_TYPE.CLIENT)
            _canTakeClientMove = true;
        else
            decider = StartRoutine(player.Decide(_board, rows, columns, OnBotMove));
    }

    void OnClientMove(int row, int column)
    {
        // A tap on a taken cell changes nothing and leaves the turn open for another try.
        if (!_canTakeClientMove || !TTTUtility.IsMoveValid(_board, row, column))
            return;

        // Closed at once, since Play comes only half a second later and a second tap in between
        // would place another piece.
        _canTakeClientMove = false;
        MakeMove(row, column);
    }

    void OnBotMove(int[] move)
    {
        MakeMove(move[0], move[1]);
        // The move arrives from inside the routine, as its last step, so it is made before the
        // routine is stopped and forgotten.
        StopDecider();
    }

    void MakeMove(int row, int column)
    {
        _board[row, column] = _currentPlayerTurnIndex;
        PlaceGamePiece(row, column, players[_currentPlayerTurnIndex].GetPlayerSymbol());
        After(StepSeconds, Play);
    }

    void StopDecider()
    {
        decider?.Stop();
        decider = null;
    }

    void CancelPendingSteps()
    {
        CancelCalls();
        StopDecider();
        // Without this a tap in the pause before the first turn would place a piece in the new
        // round.
        _canTakeClientMove = false;
    }
}

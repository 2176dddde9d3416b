using TavoUI;

namespace Connect4;

/// <summary>One match as it is played: it owns the turn, places the chosen pieces and waits until they have landed.</summary>
sealed class C4Game() : C4Rules(Chance.Source)
{
    public required C4Sides sides;

    /// <summary>Against the computer; otherwise two people share the device.</summary>
    public required bool pvcom;

    public required BoardGameHeader header;
    public required C4BoardVisual boardVisual;
    public required C4TurnSign m_yourTurn;

    /// <summary>The ends of a match as index 0 sees them. Each hears who made the last move.</summary>
    public Action<int>? OnGameWin, OnGameLost, OnGameDraw;

    /// <summary>Takes a column chosen on the device. None unless a person is waited for.</summary>
    public Action<int>? inputAction;

    C4Player[] players = [];

    /// <summary>The index of the player whose turn it is. It changes when a piece has landed, not when it is placed.</summary>
    public int round { get; private set; }

    public bool AwaitsColumn => inputAction != null;

    /// <summary>Once the match has ended. A four is always made by the player whose turn it still is.</summary>
    public MatchOutcome Outcome => new(status == C4Status.Tie ? null : round, pvcom);

    public void Init()
    {
        players = [new(this, PlayerType.CLIENT, 0), new(this, pvcom ? PlayerType.BOT : PlayerType.CLIENT, 1)];
        IntroducePlayers();

        ClearBoard();
        board.Log(null, markIt: false);
        boardVisual.Init(sides);

        // As if index 1 had just moved, so that index 0 opens.
        round = 1;
        ProceedToNextRound();
    }

    public void RestartGame()
    {
        C4ThinkingText.instance?.Init();
        Init();
    }

    public int GetRound() => round;

    public C4Player? GetPlayerByIndex(int playerIndex) => players.ElementAtOrDefault(playerIndex);

    public void ProceedToNextRound()
    {
        if (gameFinish)
            return;

        round = SwitchRound(round);
        header.ProfileOf(round).SetBorderColor(BoardGameProfile.ToMove);
        header.ProfileOf(SwitchRound(round)).SetBorderColor(BoardGameProfile.Waiting);
        if (!pvcom)
            m_yourTurn.ShowTurnOf(sides.ColourOf(round));
        else if (round == 0)
            m_yourTurn.ShowYourTurn();
        else
            m_yourTurn.ShowComputersTurn();

        players[round].Decide(ProceedToNextRound);
    }

    /// <summary>A column that comes during a drop, in the computer's turn or after the end is lost.</summary>
    public void PlayAction(int column) => inputAction?.Invoke(column);

    public void GenerateComputerDecision(Action finishCallback)
    {
        if (!gameFinish)
            C4ThinkingText.instance?.Think(() => Place(ChooseColumn(), finishCallback, failAction: null));
    }

    /// <param name="finishCallback">Runs when the piece has landed, unless it made a four.</param>
    /// <param name="failAction">Runs at once when the column is full.</param>
    public void Place(int column, Action finishCallback, Action? failAction)
    {
        if (gameFinish)
            return;

        if (!board.Place(column))
        {
            Log.Info("Invalid move!");
            C4InputManager.instance?.Refuse();
            failAction?.Invoke();
            return;
        }

        UpdateStatus();
        boardVisual.UpdateVisual(board.GetBoard(), rows, columns);
        boardVisual.SyncVisual(finishCallback, null, markWining: false);
    }

    public void UpdateStatus()
    {
        status = Judge();
        switch (status)
        {
            case C4Status.PlayerHasFour:
                MarkWin();
                Finish("You have won!", OnGameWin);
                break;
            case C4Status.OpponentHasFour:
                MarkWin();
                Finish("You have lost!", OnGameLost);
                break;
            case C4Status.Tie:
                header.ShowTurn(null);
                Finish("Tie!", OnGameDraw);
                break;
        }
        Log.Info($"{round} You have won! 2: {board.Score(round)}");
    }

    /// <summary>Drops the winning piece with nothing to follow it, so that the turn never passes on.</summary>
    public void MarkWin()
    {
        board.Log(winning_array, markIt: true);
        boardVisual.UpdateVisual(board.GetBoard(), rows, columns);
        boardVisual.SyncVisual(null, winning_array, markWining: true);
    }

    void IntroducePlayers()
    {
        if (pvcom)
            header.SeatComputer("COMPUTER");
        else
            header.SeatTwoPeople("PLAYER 1", "PLAYER 2");

        header.PlayerProfile.Piece = sides.playerSymSprt;
        header.OpponentProfile.Piece = sides.opponentSymSprt;
    }

    void Finish(string logLine, Action<int>? handler)
    {
        Log.Info(logLine);
        m_yourTurn.Hide();
        handler?.Invoke(round);
        C4Analytics.MatchComplete(Outcome);
    }
}

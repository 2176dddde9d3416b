/*
 * Leads the screens through the start of a series, a round and a turn. OnGameStart stores the
 * board's size and the opening symbol, OnRoundStart wipes the last result, draws the board and
 * hands out the symbols, and OnChangeTurn marks who is to move and offers input unless that is the
 * computer. Taps on cells come back through OnClientMove and go on to the observers. SymbolOf
 * rests on roundSymbol, so a round must have started before a turn is offered.
 */
using TavoUI;
using UserProfile;

namespace TicTacToe;

// The start of a series and of a round, and whose turn it is.
sealed partial class TTTUIManager
{
    public required TTTSeriesPlate seriesPlate;
    public required TTTTurnSign turnIndicator;
    public required Node aiThinkingParent;

    string goal = "";

    /// <summary>The first player's symbol in the running round; the config already holds the next round's.</summary>
    SYMBOLS roundSymbol;

    public void OnGameStart(int rows, int columns, GAMEPLAY_MODE mode)
    {
        // From the second series on, the end panel may still cover the board or be about to.
        if (gameInitialize)
            TakeBackEnd();
        gameInitialize = true;
        // Has to be read before OnRoundStart moves the config on to the other symbol; PlayAgain
        // and OnRestartGame put it back from here.
        openingSymbol = currGameConfig.player1Symble;
        LayOutInput(rows, columns);
        if (mode == GAMEPLAY_MODE.PVCOM_MODE)
            ProfileManager.Instance?.GetProfile(ProfileType.RANDOM_PROFILE, ShowOpponent);
    }

    /// <summary>The last round's end has told of the series already.</summary>
    public void OnGameEnd() { }

    public void OnRoundStart(RoundOpening round)
    {
        ShowScores(round.Scores);
        // Rounds count from 0, so round 0 of 3 reads "Match 1/3".
        seriesPlate.roundStatusText.Text = $"Match {round.Round + 1}/{round.MaxRound}";
        seriesPlate.ShowRound(round.Round, round.MaxRound);
        goal = round.GoalLength >= 4 ? $"Match {round.GoalLength} pieces." : "Three in a line wins";

        ClearResult();
        ClearGamePieces();
        ClearBoardBG(reverse: false);
        CreateBoardElements(rows, columns);
        ResetTurnIndicator();
        UpdateTurnVisual(RoundResult.Nobody, round.Mode);

        // If the config holds CROSS, this round is played with CROSS and CIRCLE is left for the
        // next. The calls to SymbolOf below need roundSymbol to be set first.
        roundSymbol = currGameConfig.player1Symble;
        currGameConfig.player1Symble = roundSymbol.Other();
        header.PlayerProfile.Piece = TTTArt.SignOf(SymbolOf(0));
        header.OpponentProfile.Piece = TTTArt.SignOf(SymbolOf(1));
        turnIndicator.ShowSymbols(roundSymbol);
        onSelectPlayerSymbleObservers?.Invoke(roundSymbol);
    }

    public void OnChangeTurn(int playerIndex, GAMEPLAY_MODE mode)
    {
        turnIndicator.Appear();
        UpdateTurnVisual(playerIndex, mode);
        if (!IsComputer(playerIndex, mode))
            inputManager.Offer(SymbolOf(playerIndex), cell => PieceAt(cell) == null);
    }

    public void UpdateTurnVisual(int playerIndex, GAMEPLAY_MODE mode)
    {
        header.PlayerProfile.SetBorderColor(playerIndex == 0 ? BoardGameProfile.ToMove : BoardGameProfile.Waiting);
        header.OpponentProfile.SetBorderColor(playerIndex == 1 ? BoardGameProfile.ToMove : BoardGameProfile.Waiting);
        bool isComputer = IsComputer(playerIndex, mode);
        // For Nobody the title is null, and ShowTurn then leaves out this line as well.
        turnIndicator.ShowTurn(playerIndex, TurnTitle(playerIndex, mode), isComputer ? goal : $"Tap a free square. {goal}");
        if (isComputer)
            aiThinkingParent.PopIn();
        else
            aiThinkingParent.Active = false;
    }

    /// <summary>The sign is away until somebody is to move.</summary>
    public void ResetTurnIndicator() => turnIndicator.Leave();

    public void OnClientMove(int row, int column)
    {
        // A taken cell is refused visibly only while a person may move. The move is reported in
        // either case, so the observers decide whether it counts.
        if (inputManager.IsOffering && PieceAt(new(row, column)) is { } taken)
        {
            taken.Refuse();
            TTTSoundFx.instance?.PlayRefusal();
        }
        onClientMoveObservers?.Invoke(row, column);
    }

    static bool IsComputer(int playerIndex, GAMEPLAY_MODE mode) => playerIndex == 1 && mode == GAMEPLAY_MODE.PVCOM_MODE;

    string? TurnTitle(int playerIndex, GAMEPLAY_MODE mode) => (playerIndex, mode) switch
    {
        (RoundResult.Nobody, _) => null,
        (0, GAMEPLAY_MODE.PVCOM_MODE) => "Your turn",
        _ => $"{header.ProfileOf(playerIndex).PlayerName}'s turn",
    };

    /// <summary>
    /// Any index other than 0 gets the second player's symbol.
    /// </summary>
    SYMBOLS SymbolOf(int playerIndex) => playerIndex == 0 ? roundSymbol : roundSymbol.Other();

    void LayOutInput(int rows, int columns)
    {
        (this.rows, this.columns) = (rows, columns);
        inputManager.Init(rows, columns);
        inputManager.OnInputObservers += OnClientMove;
    }

    void ShowOpponent(PlayerProfile? profile)
    {
        // Without a profile the opponent keeps the name that ChooseMode gave him.
        if (profile == null)
            return;

        header.OpponentProfile.SetProfile(profile.Photo, isDefault: false);
        header.OpponentProfile.SetName(profile.Name);
    }

    void ShowScores(int[] scores)
    {
        header.PlayerProfile.SetScore($"{scores[0]}");
        header.OpponentProfile.SetScore($"{scores[1]}");
    }
}

/*
 * Shows how a round ends and then how the series does. OnRoundEnd puts up the message, the plate
 * and the sound, and lifts a pair of signs after a draw; a winning line is lifted by the strike's
 * callback instead. A round that is not the last waits for the next button. The last one goes on
 * to ClearStage, which sends the lifted pieces away, and then to ShowSeriesResult, which slides in
 * the leader's sign, or both signs, and opens the end panel. The lifted pieces pass between these
 * steps in markAnimPieces.
 */
using TavoUI;

namespace TicTacToe;

// The end of a round and of the series. Places are in world units.
sealed partial class TTTUIManager
{
    /// <summary>A lifted sign measures this with its round ends, so that two of them stand apart.</summary>
    public const float LiftedSize = 150, LiftedScale = 2;

    const float LiftSeconds = .3f, SlideSeconds = .5f;

    /// <summary>How long the last round's result, and then that of the series, stands before the next thing happens.</summary>
    const float RoundResultSeconds = 1, SeriesResultSeconds = 1.4f;

    /// <summary>Far enough to either side to be out of sight.</summary>
    const float Wings = 4;

    const float LeavingHeight = .8f, SeriesHeight = 1.3f;

    static readonly Vector2 WinnerPlace = new(0, 1), LeftDrawPlace = new(-1.1f, .6f), RightDrawPlace = new(1.1f, .6f);

    public required TTTResultSign messengerText;

    /// <summary>Shines behind the sign that has won.</summary>
    public required Node winnerLight;

    /// <summary>
    /// Filled by Lift and read by ClearStage, so a lift has to come before the stage is cleared.
    /// </summary>
    List<TTTGamePiece> markAnimPieces = [];

    public void OnRoundEnd(RoundResult round)
    {
        ShowScores(round.Scores);
        ResetTurnIndicator();
        UpdateTurnVisual(RoundResult.Nobody, round.Mode);
        messengerText.Show(RoundMessage(round), Mood(round.Winner, round.Mode));

        if (round.Winner == RoundResult.Nobody)
        {
            seriesPlate.ShowDraw(round.Round);
            TTTSoundFx.instance?.InvokedPlay(sounds => sounds.PlayDraw(), SoundDelay);
            ClearBoardBG(reverse: true);
            LiftDrawnPair();
        }
        else
        {
            // Only a win of the computer counts as lost; between two people either winner gets the
            // light and the petals.
            bool isLost = IsComputer(round.Winner, round.Mode);
            seriesPlate.ShowWinner(round.Round, header.ProfileOf(round.Winner).Picture);
            TTTSoundFx.instance?.InvokedPlay(isLost ? sounds => sounds.PlayLose() : sounds => sounds.PlayWin(), SoundDelay);
            if (!isLost)
                Celebrate(WinnerPlace);
        }

        if (round.IsLast)
            After(RoundResultSeconds, () => ClearStage(round));
        else
            ShowNextButton();
    }

    /// <summary>
    /// The computer's arms must stand first, since (0, _) and (1, _) would match those rounds as
    /// well.
    /// </summary>
    static string RoundMessage(RoundResult round) => (round.Winner, round.Mode) switch
    {
        (0, GAMEPLAY_MODE.PVCOM_MODE) => "You Win!",
        (1, GAMEPLAY_MODE.PVCOM_MODE) => "You Lose!",
        (0, _) => "Player 1 Wins!",
        (1, _) => "Player 2 Wins!",
        _ => "Draw!",
    };

    static string SeriesMessage(RoundResult round) => (round.Leader, round.Mode) switch
    {
        (0, GAMEPLAY_MODE.PVCOM_MODE) => "Series Win!",
        (1, GAMEPLAY_MODE.PVCOM_MODE) => "Series Lost!",
        (0, _) => "Player 1\nWon The Series!",
        (1, _) => "Player 2\nWon The Series!",
        _ => "Series Draw!",
    };

    static Ramp Mood(int winner, GAMEPLAY_MODE mode) =>
        winner == RoundResult.Nobody ? Ramp.Blue : IsComputer(winner, mode) ? Ramp.Purple : Ramp.Gold;

    static void SlideIn(TTTGamePiece piece, float x)
    {
        // The piece may still be fading or moving from the round's end, and a tween left running
        // would work against the new slide.
        piece.KillTweens();
        piece.ResetFade();
        piece.Span(LiftedSize);
        piece.Scale = new(LiftedScale);
        // Starts 4 units to the right of its place: for x = -1 it begins at 3 and slides left to
        // -1, at a height of 1.3 throughout.
        piece.WorldPosition = new(x + Wings, SeriesHeight);
        piece.MoveWorldXTo(x, SlideSeconds);
    }

    void LiftWinningLine(Cell[] marks)
    {
        TTTSoundFx.instance?.PlayStrikeDone();
        // All marked pieces go to one place, so the line folds into a single sign.
        Lift([.. gamePieceVisuals.Live.Where(piece => marks.Contains(piece.Cell)).Select(piece => (piece, WinnerPlace))]);
        ClearWinMarks();
    }

    /// <summary>The second player's oldest piece and the first player's newest.</summary>
    void LiftDrawnPair()
    {
        // Must be found before the reversal, which changes Live itself. With X1, O1, X2, O2 placed
        // in turn and the first player on X, this finds O1, and the search in the reversed list
        // then finds X2.
        var oldest = FirstPiece(SymbolOf(1));
        gamePieceVisuals.Live.Reverse();
        Lift([(oldest, LeftDrawPlace), (FirstPiece(SymbolOf(0)), RightDrawPlace)]);
    }

    /// <summary>All other pieces fade.</summary>
    void Lift(List<(TTTGamePiece Piece, Vector2 Place)> lifted)
    {
        markAnimPieces = lifted.ConvertAll(one => one.Piece);
        foreach (var (piece, place) in lifted)
        {
            piece.BringToFront();
            piece.Span(LiftedSize);
            piece.MoveWorldTo(place, LiftSeconds);
            piece.ScaleTo(LiftedScale, LiftSeconds);
        }
        foreach (var piece in gamePieceVisuals.Live.Except(markAnimPieces))
            piece.FadeOut();

        // Three shadows on one spot would add up to a blot.
        foreach (var (covered, _) in lifted.SkipLast(1).Where(one => one.Place == lifted[^1].Place))
            covered.FadeTo(0, 0).SetDelay(LiftSeconds);
    }

    void Celebrate(Vector2 place)
    {
        // The world place is set first, because the petals start from the local Position that
        // results from it.
        winnerLight.WorldPosition = place;
        winnerLight.PopIn();
        Petals.Burst(winMarkParent, winnerLight.Position, count: 18, scale: 3);
    }

    void ShowNextButton()
    {
        // Shrunk to nothing before it turns active, or it would stand at its old size during the
        // half second of delay.
        gamePlayUiBtnNext.Scale = Vector2.Zero;
        gamePlayUiBtnNext.Active = true;
        gamePlayUiBtnNext.ScaleTo(1, .2f).SetEase(Ease.OutBack).SetDelay(.5f);
    }

    /// <summary>The last round's pieces leave to the left; then the series is told.</summary>
    void ClearStage(RoundResult round)
    {
        winnerLight.ScaleTo(0, LiftSeconds);
        // All slides take equally long, so the end of the last one stands for all. With nothing
        // lifted this stays null and the series result is not reached.
        Tween? leaving = null;
        foreach (var (index, piece) in markAnimPieces.Index())
        {
            // In a drawn series two pieces go to 0 - 2 - 4 = -6 and 1 - 2 - 4 = -5 and so stay
            // apart; with a leader each goes to -4.
            float x = round.Leader == RoundResult.Nobody ? index - markAnimPieces.Count - Wings : -Wings;
            leaving = piece.MoveWorldTo(new(x, LeavingHeight), SlideSeconds).SetEase(Ease.Linear);
        }
        leaving?.OnComplete(() => ShowSeriesResult(round));
    }

    void ShowSeriesResult(RoundResult round)
    {
        int leader = round.Leader;
        var outcome = TTTAnalytics.OutcomeOf(leader, round.Mode);
        messengerText.Show(SeriesMessage(round), Mood(leader, round.Mode));
        gameOver.Line = $"The series ends {round.Scores.Max()} to {round.Scores.Min()}";
        gameOver.WasClose = round.Scores.Max() - round.Scores.Min() <= 1;

        if (leader == RoundResult.Nobody)
        {
            var cross = FirstPiece(SYMBOLS.CROSS);
            SlideIn(cross, -1);
            // Looks for the circle from the found cross onwards: in O, X, O it takes the third
            // piece. First throws if no circle follows.
            SlideIn(gamePieceVisuals.Live.SkipWhile(piece => piece != cross).First(piece => piece.sym == SYMBOLS.CIRCLE), 1);
            EndWith(outcome, sounds => sounds.PlayDraw());
        }
        else if (IsComputer(leader, round.Mode))
        {
            // The leader of the series need not have won the last round, so his sign is sought
            // among all live pieces, faded ones included, by the symbol listed for him in this
            // round.
            SlideIn(FirstPiece(round.Symbols[leader]), 0);
            EndWith(outcome, sounds => sounds.PlaySeriesLose());
        }
        else
        {
            SlideIn(FirstPiece(round.Symbols[leader]), 0);
            After(SlideSeconds, () => Celebrate(new(0, SeriesHeight)));
            EndWith(outcome, sounds => sounds.PlaySeriesWin());
        }
        TTTAnalytics.Count("game_end", _matchId, outcome.Points);
    }

    /// <summary>The board makes way for the end panel: cream under a veil would turn grey.</summary>
    void EndWith(MatchOutcome outcome, Action<TTTSoundFx> sound)
    {
        gameOver.ShowMenu(outcome, SeriesResultSeconds);
        TTTSoundFx.instance?.InvokedPlay(sound, SeriesResultSeconds);
        gamePlayUi.FadeTo(0, gameOver.m_fadeTime).SetDelay(SeriesResultSeconds);
    }

    /// <summary>Brings the board back from under the end panel, or keeps it from leaving.</summary>
    void TakeBackEnd()
    {
        gameOver.HideAllMenu();
        // This also drops the fade that EndWith has set to begin after 1.4 seconds; otherwise the
        // board would vanish during the new series.
        gamePlayUi.KillTweens();
        gamePlayUi.FadeTo(1, gameOver.m_fadeTime);
    }

    void ClearResult()
    {
        // A delayed ClearStage or Celebrate belongs to the result being cleared and must not run
        // into the new round.
        CancelCalls();
        messengerText.Active = false;
        winnerLight.Active = false;
    }

    /// <summary>
    /// Throws when no live piece bears the symbol, so it is only for rounds in which that symbol
    /// was placed.
    /// </summary>
    TTTGamePiece FirstPiece(SYMBOLS symbol) => gamePieceVisuals.Live.First(piece => piece.sym == symbol);
}

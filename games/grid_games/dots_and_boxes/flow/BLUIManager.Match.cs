/*
 * Runs the visible and reported side of a match, with the frame supplying the header, table and
 * end panel. StartGame prepares these and draws lots for the first turn, after which the player
 * manager calls ToggleScoreScale when the turn passes and UpdateScore for each box won. OnGameOver
 * packs the winner and the kind of match into a MatchOutcome, which then serves the report, the
 * end menu and the sound alike.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using TavoUI;
using UserProfile;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace BoxLine;

// What is shown and reported from the start of a match to its end.
sealed partial class BLUIManager
{
    const string StatisticsName = "dot_and_box";

    BoardGameProfile Player1Profile => frame.Header.PlayerProfile;

    BoardGameProfile Player2Profile => frame.Header.OpponentProfile;

    /// <summary>Shows whose turn it is.</summary>
    public void ToggleScoreScale()
    {
        Player1Profile.SetBorderColor(players.isPlayerTurn ? BoardGameProfile.ToMove : Colour.White);
        Player2Profile.SetBorderColor(players.isEnemyTurn ? BoardGameProfile.ToMove : Colour.White);

        var colour = players.GetBoxColor();
        var mover = players.isPlayerTurn ? Player1Profile : Player2Profile;
        // Between two people the sign uses the mover's name from the header; against the computer
        // it speaks to the person, as "Your Turn" or "Opponent Turn".
        string whose = !computer.isActive ? $"{mover.PlayerName}'s Turn" : players.isPlayerTurn ? "Your Turn" : "Opponent Turn";
        // An opening line by the computer does not set HasPersonDrawn, so the person still gets
        // the tapping hint on the first turn of their own.
        bool isFirstLine = !board.HasPersonDrawn && !players.IsComputersTurn;
        string hint = isFirstLine ? "Tap between two dots to draw a line" : "The fourth side wins the box";
        turnSign.Show(players.isPlayerTurn, whose, colour, computer.isActive ? hint : $"{colour} draws. {hint}");
    }

    public void StartThinking(float delay) => ThinkingText.ShowAfter(delay);

    public void StopThinking() => ThinkingText.Hide();

    public void UpdateScore(int score, bool isPlayerScore) => (isPlayerScore ? Player1Profile : Player2Profile).SetScore($"{score}");

    public void OnGameOver(BLPlayerType winner)
    {
        // A draw is passed as null, so that it cannot be taken for either player's number.
        var outcome = new MatchOutcome(winner == BLPlayerType.None ? null : (int)winner, computer.isActive);
        outcome.Report();
        MatchStats.End(StatisticsName, _matchId, outcome.Points);
        Log.Info($"game_end {_matchId}");
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM);

        board.matchStarted = false;
        turnSign.Active = false;
        // In a draw no side has boxes to put in the spotlight.
        if (winner != BLPlayerType.None)
            board.view.ShowBoxesOf(players.ColourOf(winner), frame.EndPanel.Spotlight);
        ShowResult(outcome);
    }

    void StartGame()
    {
        MatchStats.Start(StatisticsName, _matchId, mode: "P2C");
        Log.Info($"game_start {_matchId}");

        frame.ShowTable();
        IntroducePlayers();
        // Comes before ToggleScoreScale, which shows the turn that is decided here. It may already
        // wake the computer, but the computer's first line waits for a delay, by which time
        // matchStarted is set.
        players.RandomizePlayerTurn();
        ToggleScoreScale();
        board.matchStarted = true;
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, -1);
    }

    void IntroducePlayers()
    {
        Player1Profile.Piece = BLArt.Token(players.Player1BoxColor);
        Player2Profile.Piece = BLArt.Token(players.Player2BoxColor);
        if (!computer.isActive)
            frame.Header.SeatTwoPeople();

        // The answer may come later or be null. The robot's name is used only against the
        // computer, so the name of a second person stays.
        ProfileManager.Instance?.GetProfile(ProfileType.ROBOT_PROFILE, profile =>
        {
            if (profile == null)
                return;

            Player2Profile.SetProfile(profile.Photo);
            if (computer.isActive)
                Player2Profile.SetName(profile.Name);
        });
    }

    void ShowResult(MatchOutcome outcome)
    {
        int most = Math.Max(players.PlayerScore, players.EnemyScore);
        int fewest = Math.Min(players.PlayerScore, players.EnemyScore);
        frame.EndPanel.Line = most == fewest ? $"{most} boxes each" : $"{most} boxes to {fewest}";
        // Close means less than double: 7 to 4 is close (7 < 8), 8 to 4 is not. At 9 to 0 the test
        // is 9 < 0, so a clean sweep is never close.
        frame.EndPanel.WasClose = most < 2 * fewest;
        frame.EndPanel.ShowMenu(outcome);

        outcome.Result.Sound().Play();
    }
}

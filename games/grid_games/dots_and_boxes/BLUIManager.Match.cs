/*
 * Carries one match from its opening to its result on the screen, and reports both ends to the
 * statistics and analytics services. StartGame shows the table, seats the players, draws lots for
 * the turn and opens the board. During play the player manager calls back here to refresh the turn
 * marks and the scores. OnGameOver closes the board and hands over to ShowResult, which chooses
 * the end menu from the winner and from whether the computer plays.
 */
using QV;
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

    /// <summary>A result that is reported as a level stays off the leaderboard.</summary>
    const int RankedMatch = -1, FriendlyMatch = 0;

    BoardGameProfile Player1Profile => header.PlayerProfile;

    BoardGameProfile Player2Profile => header.OpponentProfile;

    /// <summary>Shows whose turn it is.</summary>
    public void ToggleScoreScale()
    {
        Player1Profile.SetBorderColor(players.isPlayerTurn ? BoardGameProfile.ToMove : Colour.White);
        Player2Profile.SetBorderColor(players.isEnemyTurn ? BoardGameProfile.ToMove : Colour.White);

        var colour = players.GetBoxColor();
        // Against the computer the hint leaves out the colour; between two people it names the
        // colour that is to draw.
        string hint = computer.isActive ? "The fourth side wins the box" : $"{colour} draws. The fourth side wins the box";
        turnSign.Show(players.isPlayerTurn, colour, hint);
    }

    public void StartThinking(float delay) => ThinkingText.ShowAfter(delay);

    public void StopThinking() => ThinkingText.Hide();

    public void UpdateScore(int score, bool isPlayerScore) => (isPlayerScore ? Player1Profile : Player2Profile).SetScore($"{score}");

    public void OnGameOver(BLPlayerType winner)
    {
        // Seen from the first player: 1 for a win, -1 for a loss, 0 for a draw, also when the
        // second side is a person.
        int result = winner switch
        {
            BLPlayerType.Player => 1,
            BLPlayerType.Enemy => -1,
            _ => 0,
        };
        SystemAnalyticsHandler.OnGameComplete(result, GameModes.GMODE_1P, computer.isActive ? RankedMatch : FriendlyMatch);
        StatsController.GetInstance()?.Count("game_end", result, "", "", StatisticsName, "", _matchId, true);
        Log.Info($"game_end {_matchId}");
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM);

        // Cleared before the result appears, because the last line is still being booked at this
        // moment and the board must not await another.
        board.matchStarted = false;
        turnSign.Active = false;
        ShowResult(winner);
    }

    void StartGame()
    {
        StatsController.GetInstance()?.Count("game_start", 1, "P2C", "lobby", StatisticsName, "", _matchId, true);
        Log.Info($"game_start {_matchId}");

        ShowMatch(true);
        IntroducePlayers();
        // The lots must fall before ToggleScoreScale, which reads the turn to colour the borders
        // and word the sign.
        players.RandomizePlayerTurn();
        ToggleScoreScale();
        board.matchStarted = true;
        board.view.Pop(.03f);
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, RankedMatch);
    }

    void ShowMatch(bool shown)
    {
        HomeScreen.Active = !shown;
        m_GamePlay.Active = shown;
        header.PartsSetActive(shown);
    }

    void IntroducePlayers()
    {
        Player1Profile.Piece = BLArt.Token(players.Player1BoxColor);
        Player2Profile.Piece = BLArt.Token(players.Player2BoxColor);
        // The answer arrives through a callback and may be null; the second player then keeps the
        // name and picture already shown.
        ProfileManager.Instance?.GetProfile(ProfileType.ROBOT_PROFILE, profile =>
        {
            if (profile == null)
                return;

            Player2Profile.SetProfile(profile.Photo);
            Player2Profile.SetName(profile.Name);
        });
    }

    void ShowResult(BLPlayerType winner)
    {
        int most = Math.Max(players.PlayerScore, players.EnemyScore);
        int fewest = Math.Min(players.PlayerScore, players.EnemyScore);
        endPanel.Line = most == fewest ? $"{most} boxes each" : $"{most} boxes to {fewest}";
        // Close means that the winner has less than twice the loser's boxes: 5 to 3 is close (5 <
        // 6), 6 to 3 is not (6 < 6 fails). A draw of at least one box each also counts.
        endPanel.WasClose = most < 2 * fewest;

        if (winner == BLPlayerType.None)
        {
            AudioManager.instance?.PlayAudioClip(Sounds.MatchDrawn);
            endPanel.ShowDrawMenu();
            return;
        }

        // A draw has returned by now, so there is a winner whose boxes can be shown, even if the
        // computer won.
        board.ShowBoxesOf(winner, endPanel.Spotlight);
        if (winner == BLPlayerType.Enemy && computer.isActive)
        {
            AudioManager.instance?.PlayAudioClip(Sounds.MatchLost);
            endPanel.ShowLoseMenu();
            return;
        }

        // Between two people somebody at this screen has won.
        endPanel.Winner = computer.isActive ? null : header.ProfileOf((int)winner);
        AudioManager.instance?.PlayAudioClip(Sounds.MatchWon);
        endPanel.ShowWinMenu();
    }
}

/*
 * Runs the timed passages from title to play and from play to the end screen, as routines that
 * pause at each yielded Wait. PMGameManager starts them and passes in the callback that unlocks
 * play. The routines don't wait for the tweens themselves: the pauses are matched to the tweens by
 * hand, so a change to one length calls for a look at the other.
 */
using Tavo.Kit;

namespace PolygonMarge;

/// <summary>Leads from the title into play, and from play to the end screen.</summary>
sealed class PMUIManager : Singleton<PMUIManager>
{
    /// <summary>Where the score and the cards come to stand: from the top edge, and in world units from the middle.</summary>
    const float ScoreBGInGamePos = -80, CardParentHeight = -1.65f;

    public required Node HomeScreen, GameTitle, GamePlayScreen, GameOverTextParent;
    public required LevelHeader header;
    public required Label InGameScoreText;
    public required LessonPill lesson;
    public required PMBoardView Board;
    public required PMCardStand CardParent;
    public required PMEndScreen GameEndScreen;
    public required Node TransitionImage;

    /// <summary>The height at which the title comes to rest.</summary>
    public required Node firstCell;

    public static PMUIManager? instance => Instance;

    Node ScoreBG => header.Plate;

    public void RunStartingAnimation(Action ended) => StartRoutine(StartingAnimation(ended));

    public void ShowScore(int score)
    {
        InGameScoreText.Text = Numbers.Grouped(score);
        InGameScoreText.Pop(.14f);
    }

    public void ShowEnd(int score, int highScore, bool isRecord) => StartRoutine(Ending(score, highScore, isRecord));

    public void ShowSettings() => GameShell.ShowSettings();

    /// <summary>
    /// Reloading the scene builds new managers and a new board, so nothing is reset by hand. The
    /// high score outlasts it in Preferences.
    /// </summary>
    public void Retry() => GameShell.ReloadScene();

    public void GoToLobby() => GameShell.CloseGame();

    public void GoToGamePlayScreen()
    {
        HomeScreen.Active = false;
        GamePlayScreen.Active = Board.Active = true;
    }

    protected override void OnStarted()
    {
        header.OnSettings = ShowSettings;
        GameEndScreen.RetryButton.Clicked += Retry;
        GameEndScreen.MenuButton.Clicked += GoToLobby;
        // The header, which takes the key during play, is gone at the end.
        BackKey.Register(GameEndScreen, BackRank.Scene, GameShell.AskToExit);
    }

    /// <summary>
    /// Calls `ended` after 1 + .3 + .3 + .4 = 2 seconds. Until then the game keeps input locked, so
    /// a path that left out the call would leave it locked for good.
    /// </summary>
    IEnumerable<Wait> StartingAnimation(Action ended)
    {
        GameTitle.FadeTo(1, .5f);
        GameTitle.MoveWorldYTo(firstCell.WorldPosition.Y, 1);
        GameTitle.ScaleTo(.7f, 1);
        yield return Wait.Seconds(1);

        // The two steps take .1 + .2 = .3 seconds, the length of the wait that follows, so the
        // title has shrunk away before its screen is switched off.
        GameTitle.Sequence().Append(GameTitle.ScaleTo(1, .1f)).Append(GameTitle.ScaleTo(0, .2f));
        yield return Wait.Seconds(.3f);

        GoToGamePlayScreen();
        Board.Appear();
        yield return Wait.Seconds(.3f);

        // The cards and the score plate move in together. The pause after them is .1 seconds
        // shorter than their moves, so play opens just before they come to rest.
        CardParent.MoveWorldYTo(CardParentHeight, .5f);
        ScoreBG.MoveAnchoredYTo(ScoreBGInGamePos, .5f);
        yield return Wait.Seconds(.4f);

        lesson.PopIn();
        ended();
    }

    /// <summary>
    /// The end screen is shown 2 seconds after the last card: one for the text, one for the fade.
    /// </summary>
    IEnumerable<Wait> Ending(int score, int highScore, bool isRecord)
    {
        GameOverTextParent.Active = true;
        GameOverTextParent.FadeTo(1, .25f);
        yield return Wait.Seconds(1);

        TransitionImage.FadeTo(1, 1);
        yield return Wait.Seconds(1);

        // Switched only now that the transition is opaque, so the exchange isn't seen. CardParent
        // is named separately because it isn't a child of GamePlayScreen.
        GameOverTextParent.Active = GamePlayScreen.Active = Board.Active = CardParent.Active = false;
        GameEndScreen.Show(score, highScore, isRecord);
        TransitionImage.FadeTo(0, 1);
        if (isRecord)
            Sounds.MatchWon.Play();
    }
}

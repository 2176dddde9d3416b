/*
 * Announces the end of a game and starts the next one after a pause. NineCardUiManager connects
 * OnCurrentGameEnd to a win and OnDrawGame to a draw; each shows its panel and sets
 * mScoreCardTickerDelay, which ends in OnScoreBoardShowEnd and the callback it was given. A second
 * ticker drives the countdown text of a win. Both move only through OnFrame, so without it the
 * next game would not begin.
 */
using Tavo.Kit;

namespace NineCardGame;

/// <summary>The end of a game: the winner's wreath and the countdown to the next, or the word of a draw. It blocks nothing.</summary>
public sealed class NineCardScoreCardUI : Node
{
    /// <summary>Of the portrait that the wreath fits unscaled.</summary>
    const float CrownedSize = 120;

    // In seconds.
    public float m_DrawPanelAppearenceTime = 1;
    /// <summary>
    /// Seconds until the next game. The countdown uses the whole part: 4.5 would count from 4 and
    /// leave the panel up half a second after 0.
    /// </summary>
    public float m_ScorePanelApprenceTime = 4;

    /// <summary>
    /// By seat, the person first.
    /// </summary>
    readonly IReadOnlyList<AvatarUI> seats;
    readonly Ticker mScoreCardTickerDelay = new(), mGameOverPanelTicker = new();
    readonly Confetti confetti = new() { Active = false };
    readonly Lettering title = new("", Ramp.Red, 92) { DropsIn = true, Size = new(900, 130), Place = Place.Top.Up(178) };
    readonly Portrait face = new(null, 150) { Place = Place.Top.Up(24) };
    readonly WinnerLight light = new(330) { Place = Place.Top.Up(24) };
    readonly Label mGameOverText = new("", TextStyle.OnCream(32, FontWeight.ExtraBold)) { Box = new(30, 76, 440, 104), Wrap = true };
    readonly Node m_GameOverPanel;

    /// <summary>
    /// Takes the winner's position, while the crown inside it takes the scale.
    /// </summary>
    readonly Node m_WinGO = new("Win marker");

    readonly Node crown = new("Crown")
    {
        Children = [new Wreath(57, 22), new Picture(Signs.Crown) { Size = new(78), Rotation = 4, Position = new(0, 76) }],
    };

    readonly Banner m_DrawGO = new("Draw", Ramp.Blue, "The pot stays on the table") { Size = new(600, 124), Place = Place.At(800, 420) };

    int mTimeLeftToRestart;

    public NineCardScoreCardUI(IReadOnlyList<AvatarUI> seats)
    {
        this.seats = seats;
        m_WinGO.Add(crown);
        m_GameOverPanel = new Node("Game over")
        {
            Size = new(500, 216),
            Place = Place.At(800, 610),
            Children = [light, new Paper { FillsParent = true }, mGameOverText, face, title],
        };

        (FillsParent, LetsTouchesThrough) = (true, true);
        Children = [confetti, m_WinGO, m_GameOverPanel, m_DrawGO];
        // Needs the panels above to be assigned, as it switches them off until a game ends.
        HideScoreBoard();
    }

    public void OnCurrentGameEnd(int winnerIndex, Action done)
    {
        var (winner, isPerson) = (seats[winnerIndex], winnerIndex == 0);
        VibrationSystem.Instance?.Vibrate(VibrationSystem.DurationType.MEDIUM_SHORT);
        if (isPerson)
            CommonCardGameAudioClipDB.Play(clips => clips.MATCH_WIN);

        m_WinGO.DesignPosition = winner.AvatarImage.DesignPosition;
        // A portrait of 120 gives scale 1, and one of 60 gives 0.5.
        crown.Scale = winner.AvatarImage.Size / CrownedSize;
        m_WinGO.PopIn();
        Petals.Burst(this, m_WinGO.Position, count: 12);

        title.Text = isPerson ? WinnerPaper.YouWin : $"{winner.AvatarName.Text} wins";
        (title.Ramp, face.Sprite) = (isPerson ? Ramp.Red : Ramp.Purple, winner.AvatarImage.Sprite);
        // Light and confetti are for the person's own win. Both are set each time, so a bot's win
        // clears what an earlier one left on.
        light.Active = confetti.Active = isPerson;
        m_GameOverPanel.PopIn();

        CountDownFrom((int)m_ScorePanelApprenceTime);
        mScoreCardTickerDelay.RunAfter(m_ScorePanelApprenceTime, () => OnScoreBoardShowEnd(done));
    }

    /// <summary>
    /// Shorter than a win and without a countdown, so only the one ticker is set.
    /// </summary>
    public void OnDrawGame(Action done)
    {
        m_DrawGO.PopIn();
        mScoreCardTickerDelay.RunAfter(m_DrawPanelAppearenceTime, () => OnScoreBoardShowEnd(done));
    }

    /// <summary>
    /// Hides the panels before done, so that the next game starts on a clear table.
    /// </summary>
    public void OnScoreBoardShowEnd(Action done)
    {
        HideScoreBoard();
        done();
    }

    /// <summary>
    /// The light is a child of the game over panel and goes with it; the confetti is not, so it is
    /// switched off by itself.
    /// </summary>
    public void HideScoreBoard() => m_GameOverPanel.Active = m_WinGO.Active = m_DrawGO.Active = confetti.Active = false;

    public void UpdateGameOverCountDown() => mGameOverText.Text = $"Starting new game in\n{mTimeLeftToRestart}";

    protected override void OnStarted() => SceneRenderer.Warm(m_GameOverPanel, m_WinGO, m_DrawGO);

    protected override void OnFrame()
    {
        mScoreCardTickerDelay.Advance();
        mGameOverPanelTicker.Advance();
    }

    /// <summary>
    /// Shows the number, then sets the ticker for the next lower one a second later. From 4 it
    /// shows 4 at once, then 3, 2, 1 and 0, where the chain stops.
    /// </summary>
    void CountDownFrom(int seconds)
    {
        mTimeLeftToRestart = seconds;
        UpdateGameOverCountDown();
        if (seconds > 0)
            mGameOverPanelTicker.RunAfter(1, () => CountDownFrom(seconds - 1));
    }
}

namespace Tavo.Kit;

/// <summary>
/// The end of a game for tables that rank and report by themselves: the winner's paper under confetti, or the purple
/// stall, with the game's own lines above the two ways on. It sounds, and reports nothing.
/// </summary>
public sealed class OutcomeBoard : Node
{
    const float WonTop = 104, LostTop = 144, FootHeight = 146;

    readonly Node lines;
    readonly WinnerPaper paper;
    readonly Stall stall;
    readonly Rays dusk = new(480) { Colour = Ramp.Purple.Glow.WithAlpha(.22f), DegreesPerSecond = 5 };
    readonly Confetti confetti = new();
    readonly Panel won, lost;

    /// <param name="lines">Stands on the paper, and gives it its size.</param>
    /// <param name="x">Of the paper, from the middle of the screen.</param>
    public OutcomeBoard(Node lines, Action playAgain, Action menu, float x = 0, float scale = 1, string again = ResultButtons.PlayAgain)
    {
        this.lines = lines;
        var (width, height) = (lines.Size.X, lines.Size.Y + FootHeight);
        paper = new WinnerPaper(new(width, WonTop + height)) { Place = Place.Centre.Right(x).Down(140 * scale) };
        paper.Title.Size = paper.Title.Size with { X = width };
        stall = new Stall("", Ramp.Purple) { Size = new(width, LostTop + height), Place = dusk.Place = Place.Centre.Right(x) };
        paper.Scale = stall.Scale = new(scale);
        paper.Add(new ResultButtons(width, playAgain, menu, again));
        stall.Add(new ResultButtons(width, playAgain, menu, again));
        foreach (var (rays, turn) in paper.Light.FindAll<Rays>().Zip([20f, -20f]))
            rays.DegreesPerSecond = turn;

        FillsParent = true;
        won = Add(new Panel(PanelClip.Pop, "Win") { Silent = true, Content = [confetti, paper] });
        lost = Add(new Panel(PanelClip.Sink, "Lose") { Silent = true, Content = [dusk, stall] });
    }

    /// <summary>For a game that plays the sounds of its end itself.</summary>
    public bool Silent { get; init; }

    /// <summary>What the end of a match says at every table.</summary>
    public static string TitleOf(bool isWon) => isWon ? WinnerPaper.YouWin : "Good try!";

    /// <param name="face">The person's, for the wreath.</param>
    public void Open(bool isWon, string title, Sprite? face)
    {
        Fill(isWon, title, face);
        (isWon ? won : lost).Open();
        if (!Silent)
            CommonCardGameAudioClipDB.Play(clips => isWon ? clips.MATCH_WIN : clips.LOSE_MATCH);
    }

    /// <summary>For a game that knows its end a moment before it shows it: paints ahead all that <see cref="Open"/> will show.</summary>
    public void Prepare(bool isWon, string title, Sprite? face)
    {
        Fill(isWon, title, face);
        SceneRenderer.Warm(isWon ? won : lost);
    }

    public void Hide()
    {
        won.Hide();
        lost.Hide();
    }

    public void StopConfetti() => confetti.Stop();

    protected override void OnStarted() => SceneRenderer.Warm(won, lost);

    void Fill(bool isWon, string title, Sprite? face)
    {
        (paper.Title.Text, stall.Title, paper.Portrait.Sprite) = (title, title, face);
        (isWon ? paper : (Node)stall).Add(lines).Place = Place.Top.Down((isWon ? WonTop : LostTop) + lines.Size.Y / 2);
    }
}

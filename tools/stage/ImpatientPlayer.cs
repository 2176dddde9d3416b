namespace Tavo.Stage;

/// <summary>
/// Plays whatever game is open like a person who can't wait and has a person's hand: mostly the game's sensible moves, and
/// between them clicks, drags and keys on anything at all, but never on the way out. It gives up a match once at most, or no
/// long one would ever end.
/// </summary>
public sealed class ImpatientPlayer(Driver driver, int seed = 1)
{
    const float PatienceSeconds = 10, LongestPause = .5f, SensibleShare = .8f;

    /// <summary>Without progress, in game time: it stands still behind the windows that a stray tap opens.</summary>
    const float StallSeconds = 60;

    /// <summary>The same in real time, for a window that never closes.</summary>
    const float StuckSeconds = 300;

    /// <summary>The longest time between the two halves of a double click, and how many clicks there are to one.</summary>
    const float DoubleClickSeconds = .2f;
    const int ClicksToADouble = 6;

    /// <summary>A change of scene, with its fades, is over in far less.</summary>
    const float SceneChangeSeconds = 5;

    const float LongestRoundSeconds = 3600;

    static readonly Key[] SomeKeys = [Key.Escape, Key.Left, Key.Right, Key.Up, Key.Down];

    // Apart from the game's own chance, so that a stray tap does not change the deal.
    readonly Random whim = new(seed);
    IPlayable? game;
    bool hasRestarted;
    int progressSeen, roundsSeen;
    float lastProgress = Clock.RealTime, lastGameProgress = Clock.Time, lastSeen = Clock.RealTime;

    public int Touches { get; private set; }

    /// <summary>Counted across restarts of the game's scene.</summary>
    public int RoundsFinished { get; private set; }

    public bool IsStalled => Fault != null;

    /// <summary>Why the game can't be played on; null while it can.</summary>
    public string? Fault =>
        game == null && Clock.RealTime - lastSeen > SceneChangeSeconds ? $"The scene {SceneManager.ActiveScene?.Path} has no IPlayable"
        : Clock.Time - lastGameProgress > StallSeconds || Clock.RealTime - lastProgress > StuckSeconds
            ? "The game has stalled: a minute of touches brought no progress"
        : null;

    /// <summary>Plays until the time is over, the game stalls or an error is logged.</summary>
    public void Play(float seconds, Action? afterEachTouch = null)
    {
        float end = Clock.RealTime + seconds;
        while (Clock.RealTime < end && !IsStalled && driver.Errors.Count == 0)
        {
            // A dialog that a stray tap has opened is seldom closed by another.
            if (Clock.RealTime - lastProgress > PatienceSeconds && whim.Next(10) == 0)
                Press(Key.Escape);
            else if (whim.NextSingle() > SensibleShare || !TrySensibleMove())
                Fidget();
            afterEachTouch?.Invoke();
            Pause(whim.Range(0, LongestPause));
        }
    }

    /// <summary>Makes sensible moves only, waiting for each, until <paramref name="done"/> holds.</summary>
    public void PlayCalmly(Func<bool> done)
    {
        Watch();
        NoteProgress();
        while (!done())
        {
            if (Fault is { } fault)
                throw new TimeoutException(fault);

            // A dialog of the shell is no part of the game, which offers no move to close it.
            TrySensibleMove(calmly: true);
            if (Clock.RealTime - lastProgress > PatienceSeconds && GameInput.IsCovered && whim.Next(10) == 0)
                Press(Key.Escape);
            Pause(.2f);
        }
    }

    /// <summary>Plays calmly until one more round has ended; fails when an hour of play brings no ending.</summary>
    public void FinishRound()
    {
        var (rounds, end) = (RoundsFinished, Clock.RealTime + LongestRoundSeconds);
        PlayCalmly(() => RoundsFinished > rounds || Clock.RealTime > end);
        if (RoundsFinished == rounds)
            throw new TimeoutException("The game does not end: an hour of sensible moves finished no round");
    }

    bool TrySensibleMove(bool calmly = false)
    {
        Watch();
        if (game?.SensibleMoves().ToList() is not [_, ..] moves)
            return false;

        var move = whim.Pick(moves);
        if (calmly)
            driver.WaitOutDoubleClick(move.From);
        return TryPerform(move, mayPlayAgain: RoundsFinished > 0, calmly);
    }

    void Fidget()
    {
        var tappable = HitTest.Tappable().Where(one => !one.LeavesGame).ToList();
        var place = tappable.Count > 0 && whim.Next(3) > 0 ? Screen.ToDesign(whim.Pick(tappable).Point) : Anywhere();
        switch (whim.Next(20))
        {
            case 0:
                Press(whim.Pick(SomeKeys));
                break;
            case < 6:
                TryPerform(Gesture.Drag(place, Anywhere()));
                break;
            default:
                TryPerform(Gesture.Tap(place));
                break;
        }
    }

    void Press(Key key)
    {
        if (key != Key.Escape || GameInput.IsCovered || SceneManager.Find<IPlayable>() is not { BackKeyLeaves: true })
            driver.Key(key);
    }

    bool TryPerform(Gesture gesture, bool mayPlayAgain = false, bool calmly = false)
    {
        var point = Screen.FromDesign(gesture.From);
        if (HitTest.At(point) is { } hit)
        {
            var touched = new Tappable(hit, point);

            // Only the game's own buttons offer to play again; a move may also land on a dialog that lies over the board.
            bool playsAgain = mayPlayAgain && SceneManager.ActiveScene is { } scene && hit.IsWithin(scene.Root);
            bool givesUp = touched.RestartsGame && !playsAgain;
            if (touched.LeavesGame || (givesUp && hasRestarted))
                return false;
            hasRestarted |= givesUp;
        }
        Touches++;
        driver.Perform(calmly ? gesture : gesture.Human(whim));
        if (!calmly && gesture.From == gesture.To && whim.Next(ClicksToADouble) == 0)
        {
            driver.Wait(whim.Range(0, DoubleClickSeconds));
            TryPerform(gesture, mayPlayAgain);
        }
        return true;
    }

    void Pause(float seconds)
    {
        driver.Wait(seconds);
        Watch();
    }

    void Watch()
    {
        if (game != null)
        {
            if (game.Progress != progressSeen || game.RoundsFinished != roundsSeen)
                NoteProgress();
            RoundsFinished += game.RoundsFinished - roundsSeen;
        }
        if (game is not SceneObject { IsAlive: true })
            game = SceneManager.Find<IPlayable>();
        if (game != null)
            lastSeen = Clock.RealTime;
        (progressSeen, roundsSeen) = (game?.Progress ?? 0, game?.RoundsFinished ?? 0);
    }

    void NoteProgress() => (lastProgress, lastGameProgress) = (Clock.RealTime, Clock.Time);

    Vector2 Anywhere() => Screen.ToDesign(Screen.Size * new Vector2(whim.NextSingle(), whim.NextSingle()));
}

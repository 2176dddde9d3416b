using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>What the patience games do alike: their managers and buttons, the steps taken card by card, and ending once.</summary>
public abstract class PatienceGame(PatienceScreen screen) : Singleton<PatienceGame>, IPlayable
{
    bool isWinKept;

    // In seconds. Every multiplier that a game puts on them makes its motion longer.
    public float flipSpeed = .25f;
    public float cardPassSpeed = .25f;

    public abstract PatienceInput inputManager { get; }

    public abstract PatienceHints hintManager { get; }

    public abstract PatienceUndo undoManager { get; }

    public abstract PatienceHud uiManager { get; }

    public abstract PatienceSettings settingsManager { get; }

    public abstract PatienceSounds soundManager { get; }

    public PatienceScreen Screen => screen;

    public PatienceTable Table => screen.Table;

    public bool HasEnded { get; private set; }

    public int Progress { get; private set; }

    public int RoundsFinished => HasEnded ? 1 : 0;

    /// <summary>The cards that <see cref="PassOneByOne"/> has sent so far; 0 while it rests.</summary>
    protected int PassCounter { get; private set; }

    /// <summary>The pile to which it has just sent one.</summary>
    protected Pile? PassTarget { get; private set; }

    /// <summary>The number of the pile that <see cref="RevealTops"/> has come to; 0 while it rests.</summary>
    protected int RevealCounter { get; private set; }

    /// <summary>Why the game is lost, if it is.</summary>
    protected abstract string? LossReason { get; }

    /// <summary>Clears the table and deals.</summary>
    public abstract void CreateGame();

    /// <summary>Does all that follows a move by itself, and ends with <see cref="Rest"/>.</summary>
    public abstract void Settle();

    /// <summary>The end of every chain: the player may act again.</summary>
    public virtual void Rest()
    {
        hintManager.GenerateHint();
        Progress++;
        inputManager.GrantPlayable();
    }

    public abstract bool IsGameWin();

    /// <summary>Also writes the reason on the panel.</summary>
    public bool IsGameLost()
    {
        if (LossReason is not { } reason)
            return false;

        screen.Panels.UpdateGameOverMessage(reason);
        return true;
    }

    public void UpdateGameWin(Action? ongameWin = null, Action? callback = null)
    {
        if (!HasEnded && IsGameWin())
        {
            KeepWin(uiManager.GetScoreValue());
            End(isWon: true);
            settingsManager.UpdateGameComplete();
            screen.Panels.PrepareWin();
            soundManager.PlayDealSound();
            Table.Parade(screen.Felt, ShowWin);
            ongameWin?.Invoke();
        }
        callback?.Invoke();
    }

    public void UpdateGamelost(Action? ongameLost = null, Action? callback = null)
    {
        if (!HasEnded && IsGameLost())
        {
            End(isWon: false);
            settingsManager.GameLost();
            settingsManager.UpdateGameOver();
            soundManager.PlayGameLose();
            screen.Panels.ShowGameOver();
            ongameLost?.Invoke();
        }
        callback?.Invoke();
    }

    public void ReloadScene() => GameShell.ReloadScene();

    public void LoadMainScene() => GameShell.CloseGame();

    public void GoBackToMainMenu() => LoadMainScene();

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (screen.Panels.WayOn is { } button)
            return [Gesture.Tap(button)];
        return inputManager.IsFree ? MovesOnTheTable() : [];
    }

    /// <summary>Moves that lead towards an end, never round in a circle.</summary>
    protected abstract IEnumerable<Gesture> MovesOnTheTable();

    /// <summary>Once for each game that is won or lost, when the clock has stopped.</summary>
    protected abstract void OnEnded(bool isWon);

    /// <summary>Once for each game that is won, when its record is stored. Its last cards may still be on their way.</summary>
    protected virtual void OnWinKept() { }

    /// <summary>Stops the clock and stores the win, as soon as nothing can take it back.</summary>
    /// <param name="score">What it will be when all cards have landed.</param>
    protected void KeepWin(int score)
    {
        if (isWinKept)
            return;

        isWinKept = true;
        uiManager.StopClock();
        settingsManager.GameWon();
        settingsManager.HighScore(score);
        settingsManager.LowestMoveTaken(uiManager.moveValue);
        settingsManager.LeastTimeTaken(uiManager.GetCurrentPlayTime());
        OnWinKept();
    }

    protected override void OnStarted()
    {
        screen.Undo.Clicked += undoManager.ExecuteUndo;
        screen.Hint.Clicked += hintManager.StartHintAnimation;
        screen.Scores.Clicked += settingsManager.UpdateScoreBoard;
        screen.Scores.Clicked += settingsManager.ShowScoreBoard;
        CreateGame();
    }

    protected override void OnFrame()
    {
        uiManager.UpdateClock();
        screen.Undo.Interactable = undoManager.Steps > 0;
    }

    /// <summary>Takes all cards away, and with them whatever waits for their motions.</summary>
    protected void CleanUpSystem()
    {
        Table.Clear();
        (HasEnded, isWinKept, PassCounter, PassTarget, RevealCounter, screen.Line.Opacity) = (false, false, 0, null, 0, 1);
    }

    protected void CreateManagers()
    {
        uiManager.Init();
        hintManager.Init();
        inputManager.Init();
        undoManager.CreateMan();
        screen.Panels.CreateMan();
        settingsManager.PreSyncData();
    }

    /// <summary>Lays a new card on a pile, with a face that answers the pointer.</summary>
    protected PatienceFace BuildCard(PatienceCard card, Pile pile)
    {
        pile.Add(card);
        var face = Table.BuildFace(card);
        inputManager.Listen(face);
        return face;
    }

    /// <summary>Moves top cards from pile to pile, one every <paramref name="gap"/> seconds, without waiting for the last.</summary>
    protected void PassOneByOne(IReadOnlyList<(Pile From, Pile To)> passes, float gap, float flight, Action? then)
    {
        if (PassCounter == passes.Count)
        {
            (PassCounter, PassTarget) = (0, null);
            then?.Invoke();
            return;
        }

        var (from, to) = passes[PassCounter++];
        PassTarget = to;
        soundManager.PlaySingleCardPassSound();
        from.PassTop(to);
        Table.Follow(flight);
        Table.FaceOf(to[^1]).Animate(gap, static _ => { }).OnComplete(() => PassOneByOne(passes, gap, flight, then));
    }

    /// <summary>Turns up the piles' top cards one after the other, and tells <paramref name="turned"/> of each.</summary>
    protected void RevealTops(Pile[] piles, Action<Pile>? turned, Action? then)
    {
        var covered = Array.Find(piles, pile => pile.Top is { FaceUp: false });
        RevealCounter = covered?.Number ?? 0;
        if (covered == null)
            then?.Invoke();
        else
            RevealTop(covered, turned, () => RevealTops(piles, turned, then));
    }

    protected void RevealTop(Pile pile, Action<Pile>? turned, Action? then)
    {
        if (pile.Top is { FaceUp: false } card)
        {
            card.FaceUp = true;
            turned?.Invoke(pile);
        }
        Table.ShowSides(flipSpeed, then);
    }

    void End(bool isWon)
    {
        HasEnded = true;
        inputManager.ProhibitPlayable();
        hintManager.ResetHintAnimation();
        uiManager.StopClock();
        settingsManager.HighScore(uiManager.GetScoreValue());
        OnEnded(isWon);
    }

    void ShowWin()
    {
        soundManager.PlayGameWin();

        // The lettering of the win stands where the score line was.
        screen.Line.FadeTo(0, .2f);
        screen.Panels.ShowWin();
    }
}

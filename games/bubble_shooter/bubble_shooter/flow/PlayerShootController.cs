/*
 * Runs the shots of a level as a cycle. GameStarted draws the colours and makes two shots,
 * ShootBubble sends the current one off with Grid.OnShotEnded as its ending, and
 * onBubbleRePosition later brings CurrentbubbleReposition, which ends the level or moves the
 * waiting shot up. Resume opens the launcher again once that move is complete. The flags
 * readyForShoot and canSwap keep the steps apart, and the bubbles shown must stay in step with the
 * colours held in Colors.
 */
namespace BubbleShooter;

/// <summary>The launcher: it holds two shots, swaps them, fires one and brings the next.</summary>
sealed partial class PlayerShootController(PlayScreen play) : Singleton<PlayerShootController>
{
    const float MoveSeconds = .5f, SwapDip = -.6f;

    /// <summary>The shots of a level until its record has said how many there are.</summary>
    const int BallCount = 30;

    /// <summary>True blocks swapping.</summary>
    bool canSwap = true;

    /// <summary>
    /// On from GameStarted until the shots are destroyed. While it is off, OnFrame only clears the
    /// aim line, so nothing can be fired.
    /// </summary>
    bool _isGameOn;
    /// <summary>
    /// The current shot is null from firing until the waiting one takes its place, which stops a
    /// second release from firing.
    /// </summary>
    ShootBubbleScript? CurrentThrowingBubble, NextThrowingBubble;

    public event Action? onBubbleFire;

    /// <summary>
    /// Made on first use and then kept, so the grid need not exist yet when the launcher is
    /// constructed.
    /// </summary>
    public ShotColors Colors => field ??= new ShotColors(Grid.Field, Chance.Source);

    public int ShotsFired { get; private set; }

    public bool IsGameOn => _isGameOn;

    /// <summary>A shot rests in the launcher, and nothing else is under way.</summary>
    public bool IsReady => _isGameOn && State.readyForShoot;

    static Database State => Database.Shared;

    static GameManager Game => GameManager.Instance!;

    static BubbleGrid Grid => BubbleGrid.Instance!;

    static bool IsArmed => State.shootBubbleType != ShootBubbleType.NORMAL;

    /// <summary>For as long as a panel asks something.</summary>
    public void Pause()
    {
        (State.readyForShoot, canSwap) = (false, true);
        ResetTutorial();
    }

    public void Resume()
    {
        // Both flags are set before ShowShots, which works out canSwap from readyForShoot. The
        // other way round, swapping would stay blocked.
        State.readyForShoot = State.isShotingDone = true;
        ShowShots();
    }

    /// <summary>Shows the shot as the kind that it is now. A bomb or a fire ball can't be swapped.</summary>
    public void ShowShots()
    {
        // A normal shot that is ready gives false, which allows the swap. A bomb, a fire ball or a
        // launcher that is not ready gives true.
        canSwap = IsArmed || !State.readyForShoot;
        play.SwapButton.Active = !IsArmed;
        CurrentThrowingBubble?.SetBubbleColor(Colors.Current, State.shootBubbleType);
        // With one shot left there is nothing to follow it, so the waiting bubble is hidden
        // although it exists.
        NextThrowingBubble?.Active = !IsArmed && State.currentLevelBubbleCounter > 1;
    }

    public void DestroyShootBubblesAtEndOfLevel()
    {
        _isGameOn = false;
        ResetTutorial();
        play.Launcher.ShowsArrow = false;
        play.Shots.DestroyChildren();
        CurrentThrowingBubble = NextThrowingBubble = null;
    }

    protected override void OnStarted()
    {
        Game.onBubbleRePosition += CurrentbubbleReposition;
        Game.onSwapBubble += SwapBubble;
        Game.onGameStart += GameStarted;
        Game.onGameOver += GameOver;
        // This has to be attached before BubbleUIManager raises onPlay in its own OnStarted, or
        // the shot count is not set here.
        BubbleUIManager.Instance!.onPlay += StartLevel;
        AimLine.GenerateDots();
    }

    void StartLevel() => State.currentLevelBubbleCounter = BallCount;

    void GameOver() => DestroyShootBubblesAtEndOfLevel();

    void GameStarted()
    {
        _isGameOn = true;
        // On a grid without colours the draw has already ended the level as won, and the
        // onGameOver event has turned _isGameOn off again.
        if (!DrawNextColor())
            return;

        SetFirstTwoBubble();
        play.Launcher.ShowsArrow = true;
        Resume();
    }

    void SetFirstTwoBubble()
    {
        CurrentThrowingBubble = GenerateThrowBubble(Colors.Current, ShotPath.Muzzle, ShootBubbleScript.LoadedSize);
        NextThrowingBubble = GenerateThrowBubble(Colors.Next, PlayScreen.NextBubblePosition, ShootBubbleScript.WaitingSize);
    }

    void ShootBubble()
    {
        // Taking the shot into a local variable lets the field be emptied before the flight
        // starts.
        if (State.currentLevelBubbleCounter <= 0 || CurrentThrowingBubble is not { } shot)
            return;

        if (State.shootBubbleType == ShootBubbleType.FIRE)
            BubbleGrid.Vibrate();
        (CurrentThrowingBubble, canSwap) = (null, true);
        ShotsFired++;
        AudioManager.Instance!.Play_BubbleShootAudio();
        play.Launcher.Recoil();
        shot.StartMoving(new ShotFlight(Grid.Field, Path.ProgressFireBubble(), Colors.Current), Grid.OnShotEnded);
        onBubbleFire?.Invoke();
    }

    void CurrentbubbleReposition()
    {
        // With no shots left, an empty list of colours in the grid means a win and any remaining
        // colour a loss.
        if (State.currentLevelBubbleCounter <= 0)
        {
            Game.GameOver(Grid.Field.StoreExistingColors() == 0 ? GameManager.WinLoseStatus.Win : GameManager.WinLoseStatus.Lose);
            return;
        }
        if (!DrawNextColor())
            return;

        // The waiting bubble was made along with the current one or at the last reposition, so it
        // exists here. ShowShots may have hidden it, hence the next line.
        CurrentThrowingBubble = NextThrowingBubble!;
        CurrentThrowingBubble.Active = true;
        NextThrowingBubble = GenerateThrowBubble(Colors.Next, PlayScreen.NextBubblePosition, ShootBubbleScript.WaitingSize);
        ShowShots();
        // Firing and swapping come back only when the bubble has arrived at the muzzle.
        CurrentThrowingBubble.Travel(ShotPath.Muzzle, ShootBubbleScript.LoadedSize, MoveSeconds).OnComplete(() =>
        {
            Grid.isCompleteShoot = true;
            Resume();
        });
    }

    void SwapBubble()
    {
        // Here canSwap being true refuses the swap, and fewer than two shots leave nothing to
        // trade.
        if (!IsReady || canSwap || State.currentLevelBubbleCounter < 2)
            return;

        AudioManager.Instance!.Play_SwaAudio();
        (canSwap, State.readyForShoot, State.isShotingDone) = (true, false, false);
        // Colours and bubbles are exchanged together. If only one were, the shot would fly with a
        // colour other than the one shown.
        Colors.Swap();
        (CurrentThrowingBubble, NextThrowingBubble) = (NextThrowingBubble, CurrentThrowingBubble);
        NextThrowingBubble!.Travel(PlayScreen.NextBubblePosition, ShootBubbleScript.WaitingSize, MoveSeconds);
        // Both moves take equally long, so one Resume at the end of this one serves for both.
        CurrentThrowingBubble!.Travel(ShotPath.Muzzle, ShootBubbleScript.LoadedSize, MoveSeconds, SwapDip).OnComplete(Resume);
    }

    /// <summary>False, and the level is won, when the grid has no colour left.</summary>
    bool DrawNextColor()
    {
        if (Colors.Advance())
            return true;

        Game.GameOver(GameManager.WinLoseStatus.Win);
        return false;
    }

    ShootBubbleScript GenerateThrowBubble(BubbleColor color, Vector2 position, float size)
    {
        var bubble = play.Shots.Add(new ShootBubbleScript { Position = position, Size = new(size) });
        // Every shot starts out normal. ShowShots gives the current one the look of a bomb or fire
        // ball when one is armed.
        bubble.SetBubbleColor(color, ShootBubbleType.NORMAL);
        bubble.PopIn();
        return bubble;
    }
}

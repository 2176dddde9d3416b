using VELTO_KIT;

namespace TeenPattie;

/// <summary>One hand's betting, circuit after circuit, and then the way through the showdown to the next hand.</summary>
public sealed class TeenPattieRound : Round
{
    public required TeenPattieUIManager teenPattieUIManager;
    public required TeenPattieGame teenPattieGame;
    public required TeenPattieGameController teenPattieGameController;
    public TeenPattieCallSystem teenPattieCallSystem = null!;

    List<IPlayerCall> playerCalls = [];

    /// <summary>From the end of a hand until the second circuit of the next: it tells a later deal from the first.</summary>
    public bool NewRoundState { get; set; }

    public override void StartRound()
    {
        playerCalls = teenPattieGame.playersCall;
        StartCircuit();
    }

    public void NewRound()
    {
        NewRoundState = false;
        StartCircuit();
    }

    public void FinishRound()
    {
        NewRoundState = true;
        teenPattieUIManager.DisablePlayerCardSeenText();
        teenPattieUIManager.ResetingAvatars();
        teenPattieUIManager.Gifts.TipButtonState(false);
        teenPattieGame.FinishMatch(() => StartRoutine(teenPattieGameController.Timer(teenPattieGame.RestartGame)));
    }

    /// <summary>The next hand after a countdown, without boots.</summary>
    public IEnumerable<Wait> RestartingNewMatch()
    {
        yield return Wait.For(teenPattieGameController.Countdown());
        teenPattieGame.RestartGame();
    }

    public int GetTotalCallValues() => playerCalls.Sum(seat => seat.Call);

    protected override void OnRoundInitialized() => Log.Info("Round Initialized");

    protected override int GetWinnerPlayerIndex() => teenPattieGame.GetWinnerIndex();

    void StartCircuit() => teenPattieCallSystem.StartCallIteration(playerCalls, 0, NewRound);
}

/*
 * Keeps the score of one level: the coins, the cars that have parked and whether it is won. A
 * press on a car's start calls ResetLevel for a fresh attempt, the release calls DriveAllCar, and
 * each arrival comes back through CarReachedDestination until the count matches the total taken in
 * InitLevel. The win then locks the cars and turns ResetLevel into a no-op, so no new attempt can
 * begin on the finished lot.
 */
using Tavo.Kit;
using TavoKit.MatchID;

namespace ParkMaster;

/// <summary>Leads one level through any number of attempts to its win.</summary>
sealed partial class GameController : Singleton<GameController>
{
    const string CoinKey = "ParkMasterm_TotalCoin";

    static readonly PerRun<string> matchId = new(() => "");

    public required UIManager screens;
    public required Space3 space;
    public required LotView view;
    public required Node3 levelContainer;
    public required Node3 allBaseContainer, allCarContainer, allCoinContainer, allWallContainer, allBoxContainer, allRoadBlockerContainer;
    public LotCamera? mainCamera;
    public IReadOnlyList<Node> levelDoneVfx = [];

    public SoundClip coinCollectClip = Sounds.Coin, destinationReachedClip = ParkSounds.Parked, levelCompleteClip = Sounds.MatchWon;
    public SoundClip carCollisionClip = ParkSounds.Crash, confettiClip = ParkSounds.Confetti;

    public int m_TotalCoin, m_CarReachedDestinationCounter, m_TotalDestinationCount;

    public static GameController? instance => Instance;

    public static string MatchId => matchId.Value;

    public int Coin
    {
        // The upper limit leaves room for one more, so that Coin++ on a full total reaches
        // int.MaxValue instead of overflowing.
        get => m_TotalCoin = Math.Clamp(Preferences.GetInt(CoinKey, 0), 0, int.MaxValue - 1);
        set
        {
            Preferences.SetInt(CoinKey, m_TotalCoin = Math.Max(0, value));
            screens.UpdateCoinText(m_TotalCoin);
        }
    }

    public bool IsWon { get; private set; }

    public int DrivesStarted { get; private set; }

    public IEnumerable<CarPack> Cars => allCarContainer.Children.OfType<CarPack>();

    public void ResetLevel(bool _ignoreCards)
    {
        if (IsWon)
            return;

        m_CarReachedDestinationCounter = 0;
        foreach (var coin in allCoinContainer.FindAll<Coin>())
            coin.Reset();
        // Left out when DriveAllCar calls, because the cars have just set off and a reset would
        // kill their drives.
        foreach (var pack in _ignoreCards ? [] : Cars)
            pack.Reset();
        foreach (var box in allBoxContainer.FindAll<Box>())
            box.Init();
        foreach (var trigger in allRoadBlockerContainer.FindAll<RoadBlockerTrigger>())
            trigger.Reset();
        screens.undoButton.Hint.Active = false;
    }

    public void DriveAllCar(CarPack _except)
    {
        // The caller has already started its own car. Cars with too short a route stay where they
        // are, as DriveCar returns at once.
        foreach (var pack in Cars.Where(pack => pack != _except))
            pack.DriveCar();
        ResetLevel(true);
        DrivesStarted++;
        if (Cars.Any(pack => pack.IsDriving))
            ParkSounds.DriveOff.Play();
    }

    public void CarReachedDestination(CarPack _carPack)
    {
        VFXSpawner.instance?.Spawn(VFXType.DESTINATIN_EFFECT, _carPack.destination.WorldPosition - Vector3.UnitY * .5f, Colour.White);
        PlayDestinationReached();
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MEDIUM);
        // Tested for equality after counting, so the win runs once: of two cars the first gives 1
        // and returns, the second gives 2 and goes on.
        if (++m_CarReachedDestinationCounter != m_TotalDestinationCount)
            return;

        IsWon = true;
        KeepWin();
        foreach (var celebration in levelDoneVfx)
            celebration.Active = true;
        PlayLevelComplete();
        LockAllInputs();
        screens.ShowComplete();
    }

    /// <summary>
    /// Adds to the field instead of setting it, so it is meant for one call per built lot; a second
    /// would double the total and put the win out of reach.
    /// </summary>
    public void CalculateTotalDestinationCount() =>
        m_TotalDestinationCount += Cars.Count(pack => pack.Carries(Tag.CAR) && pack.CarType == CarType.DESTINATION_TYPE);

    public void LockAllInputs()
    {
        foreach (var pack in Cars)
            pack.lockInput = true;
    }

    /// <summary>The view shakes in the camera's place, which would have all still things drawn anew in each frame.</summary>
    public void ShakeCamera()
    {
        if (mainCamera == null)
            return;
        // Two cars that crash into each other both call this, so a shake still running is ended
        // before the next begins.
        view.KillTweens();
        view.Shake(new Vector2(0, .4f * mainCamera.Up.Y * mainCamera.ScaleAt(Vector3.Zero)), seconds: 1, shakesPerSecond: 10);
    }

    public void PlayCoinCollected() => coinCollectClip.Play();

    public void PlayDestinationReached() => destinationReachedClip.Play();

    public void PlayCarCollision() => carCollisionClip.Play();

    public void PlayLevelComplete()
    {
        levelCompleteClip.Play();
        confettiClip.Play();
    }

    protected override void OnStarted()
    {
        matchId.Value = MatchIdGeneration.GenerateMatchIdWithGameName("-PARK_MASTER-");
        Pointer.MultiTouch = false;
        // Reads the stored total, brings it into range and shows it.
        Coin = Coin;
        InitLevel();
    }

    protected override void OnFrame()
    {
        // A frame of 0 seconds would divide by zero; one of .02 shows 50.
        if (screens.fpsText.IsActiveInScene && Clock.RealDelta > 0)
            screens.fpsText.Text = $"FPS: {MathF.Round(1 / Clock.RealDelta)}";
    }
}

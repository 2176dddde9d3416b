using Tavo.Kit;
using TavoKit.Analytics;
using TavoKit.MatchID;
using static TavoKit.Analytics.AnalyticsEventsExtras.GameModes;

namespace BeadSort;

/// <summary>Starts the first level, passes the news between levels and screens, hands out beads, and sounds and reports.</summary>
sealed class GameManager : Singleton<GameManager>
{
    const string StatisticsName = "bead_sort";

    /// <summary>Beads come by the dozen; heard all at once they would be one bang.</summary>
    const float ShortestSoundGap = .035f;

    static readonly PerRun<string> matchId = new(() => "");

    public readonly List<Bead> sphereBeads = [], capsuleBeads = [], squareBeads = [], coinBeads = [], torusBeads = [];

    /// <summary>Its children are the beads that the head holds.</summary>
    public required Node3 beadSucker;

    public required LevelManager levelManager;
    public UiManager? uiManager;

    /// <summary>A little brighter than usual, as among pale dishes.</summary>
    public Colour ambientColor = new(.235f, .245f, .275f);

    public SoundClip buttonSfx = Sounds.Button, levelClearClip = Sounds.MatchWon;
    public SoundClip beadSuckedClip = Clip("sucked"), beadDropClip = Clip("drop"), confettiClip = Clip("confetti"), holderFullClip = Clip("full");

    /// <summary>From 0. While a level loads it is still that of the level before.</summary>
    public int currentLevelNumbr;

    /// <summary>How many beads this level has taken from its pool.</summary>
    public int count;

    Lighting lightingBefore;
    float lastSucked = float.MinValue, lastDrop = float.MinValue;

    public static GameManager instance => Instance!;

    public event Action<BeadType>? onBeadSelectionChange;

    public event Action? onLevelLoaded, onLevelComplete;

    /// <summary>By the index of their shape.</summary>
    public IReadOnlyList<List<Bead>> Pools => field ??= [sphereBeads, capsuleBeads, squareBeads, coinBeads, torusBeads];

    public void LoadLevel() => levelManager.LoadLevel();

    public void OnLevelLoaded(int levelNumber)
    {
        currentLevelNumbr = levelNumber;
        onLevelLoaded?.Invoke();
    }

    public void OnLevelComplete()
    {
        count = 0;
        onLevelComplete?.Invoke();
    }

    public void OnBeadSelectionChange(BeadType bType) => onBeadSelectionChange?.Invoke(bType);

    public void SetSliderValue(float value) => uiManager?.SetSliderValue(value);

    public Bead? GetBeadToUse(List<Bead> listToUse)
    {
        if (count < listToUse.Count - 1)
            return listToUse[count++];
        Log.Error("Pool Overflow");
        return null;
    }

    /// <summary>Stops the suction and puts what the head holds back into its pool.</summary>
    public void EmptySucker()
    {
        MyGameManager.Instance!.SuckerActivated = false;
        foreach (var bead in beadSucker.FindAll<Bead>(includeInactive: true))
            bead.ReturnToPool();
    }

    public void ButtonSfx() => buttonSfx.Play();

    public void PlayBeadSuckedClip() => PlaySparingly(beadSuckedClip, .3f, ref lastSucked);

    public void PlayBeadDropClip() => PlaySparingly(beadDropClip, .2f, ref lastDrop);

    public void PlayHolderFullClip() => holderFullClip.Play();

    public void PlayConfettiClip() => confettiClip.Play();

    public void PlayLevelClearClip() => levelClearClip.Play();

    public void MatchStart(int level)
    {
        SystemAnalyticsHandler.OnGameStarted(GMODE_1P, level);
        MatchStats.Start(StatisticsName, matchId.Value, count: level);
        Log.Info($"game_start {matchId.Value}");
    }

    public void MatchComplete(int level)
    {
        SystemAnalyticsHandler.OnGameComplete(1, GMODE_1P, level);
        MatchStats.End(StatisticsName, matchId.Value, 1);
        Log.Info($"game_end {matchId.Value}");
    }

    public void ResetLightingSettings() => levelManager.view.Lighting = lightingBefore;

    protected override void OnCreated()
    {
        Clock.FrameRate = Clock.MaxFrameRate;
        lightingBefore = levelManager.view.Lighting;
        levelManager.view.Lighting = lightingBefore with { Ambient = ambientColor };
    }

    protected override void OnStarted()
    {
        matchId.Value = MatchIdGeneration.GenerateMatchIdWithGameName("-BEAD_SORT-");
        LoadLevel();
    }

    static SoundClip Clip(string name) => SoundClip.Load("games/puzzles/bead_sort/sounds/beads.sound", name);

    static void PlaySparingly(SoundClip clip, float volume, ref float lastPlayed)
    {
        if (Clock.Time - lastPlayed < ShortestSoundGap)
            return;
        lastPlayed = Clock.Time;
        clip.Play(volume);
    }
}

/*
 * Runs the table from the start panel to the first deal, and collects the boots again between
 * hands. OnGameControllerInitialized hands the seats to the game and the UI, then waits for the
 * panel's answer; SitDown gives out chips and, after a refill if one is needed, StartFirstHand
 * runs Timer. The base initialisation is held back as Timer's callback, so it runs only once every
 * seat in pList has paid into myGame.totalBidAmountInARound, the pot.
 */
using VELTO_KIT;

namespace TeenPattie;

/// <summary>The visit to the table, which has no end: the start panel, the person's chips, and the boots before each hand.</summary>
public sealed class TeenPattieGameController : GameController
{
    const float BeforeBootsSeconds = .2f, BootSeconds = .5f, BootFlightSeconds = .6f;

    public required TeenPattieUIManager uiManager;

    List<TeenPattiePlayer> pList = [];

    TeenPattieGame myGame => (TeenPattieGame)m_Game;

    /// <summary>
    /// Builds a new list on each call, and throws if a seat is not a TeenPattiePlayer.
    /// </summary>
    public List<TeenPattiePlayer> GetPlayerList() => [.. players.Cast<TeenPattiePlayer>()];

    public List<Player> GetPlayers() => players;

    /// <summary>Collects the boots under a countdown. The callback runs when all have paid, before the countdown's end.</summary>
    public IEnumerable<Wait> Timer(Action callback)
    {
        uiManager.ShowDealerTitleOnUI(TeenPattieGame.NoSeat, "Collecting Boot Money");
        yield return Wait.Seconds(BeforeBootsSeconds);
        // Started beside this routine, not waited for. Five seats take 5 × 0.5 = 2.5 s, so the
        // callback comes about 2.7 s after the start, while the countdown ends at 0.2 + 1 + 2 =
        // 3.2 s. A longer BootSeconds can turn that order round.
        StartRoutine(TakingBootMoney(callback, 0));
        yield return Wait.Seconds(1);
        yield return Wait.For(Countdown());
    }

    public IEnumerable<Wait> Countdown()
    {
        for (var left = 2; left >= 0; left--)
        {
            uiManager.ShowDealerTitleOnUI(TeenPattieGame.NoSeat, $"Starting Game in {left}s");
            if (left > 0)
                yield return Wait.Seconds(1);
        }
    }

    public IEnumerable<Wait> TakingBootMoney(Action? callback, float delay)
    {
        var boot = myGame.bootLimit;
        foreach (var seat in pList)
        {
            seat.JoinHand();
            myGame.totalBidAmountInARound += boot;
            seat.PlayerChips -= boot;
            if (seat.IsPerson)
                uiManager.UpdateClientPlayerAmountInUI(hasAmount: true);

            yield return Wait.Seconds(BootSeconds);
            uiManager.AnimatePlayerChaal(TeenPattieCardAnimate.BootChip, seat.indexInPlayerPool);
            // The sum is read now, before the next seat pays, so each delayed update shows the pot
            // as this seat left it: from an empty pot and a boot of 10, that is 10, 20, 30.
            StartRoutine(uiManager.UpdateBoardAmount(myGame.totalBidAmountInARound, BootFlightSeconds));
        }
        yield return Wait.For(Pauses.Before(callback, delay));
    }

    public void StartAgain(Action callback)
    {
        uiManager.UpdateClientPlayerAmountInUI(hasAmount: true);
        callback();
    }

    public IEnumerable<Wait> DelayedAction(Action action, float delay) => Pauses.Before(action, delay);

    protected override void OnGameControllerInitialized()
    {
        pList = GetPlayerList();
        myGame.RegisterPlayers(pList);
        uiManager.RegisterPlayers(pList);
        uiManager.UpdateConfirmPanel();
        myGame.CallSystem_Index = Chance.Range(0, players.Count);
        PromptPreviousGameDataLoaded(_ => SitDown());
    }

    /// <summary>The start panel. No hand is ever resumed, so its answer is always no.</summary>
    protected override void PromptPreviousGameDataLoaded(Action<bool> answer) => uiManager.ResumeWindow(answer);

    protected override void SetExtraData()
    {
        var record = (TeenPattieGameData)mGameData;
        record.AllPlayerWinCountInLastGame = pList.ToDictionary(seat => seat.indexInPlayerPool, seat => seat.winCount);
        if (ProfileLoader.instance is not { } profiles)
            return;

        for (var seat = 0; seat < pList.Count; seat++)
        {
            // TryAdd keeps a picture or name that is already recorded, whereas the win counts
            // above are replaced on each call.
            record.AllPlayerAvatarIndices.TryAdd(seat, profiles.GetPictureIndexInAllAvatars(seat));
            record.AllPlayerAvatarNames.TryAdd(seat, profiles.GetNameByIndex(seat));
        }
    }

    protected override bool ProceedToNextGame() => true;

    protected override bool IsMatchDecided() => false;

    protected override void FinalScoreCalculation() => throw new NotImplementedException("A teen patti match has no end");

    void SitDown()
    {
        var stored = TeenPattieUIManager.TotalCoin;
        // A stored zero means a fresh stake, but a debt is kept: -200 stays -200. The chips must
        // be given out before NeedsRefill, which reads them.
        uiManager.InitializedPlayerChipsAmount(stored != 0 ? stored : TeenPattieGame.playerCoins);
        if (uiManager.NeedsRefill)
            uiManager.EnableRewardPanel(StartFirstHand, TeenPattieUIManager.RefillAtStart);
        else
            StartFirstHand();
    }

    void StartFirstHand() => StartRoutine(Timer(base.OnGameControllerInitialized));
}

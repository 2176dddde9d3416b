/*
 * Puts chips back into play when the person is broke or no bot can pay. For the person, an earned
 * reward or a missing video leads to ReinitializeClientCoroutine; for the bots,
 * ReInitializeTableCoroutine fills their stacks. Both finish in StartOver, which forgets the
 * dealer and schedules the next attempt at a hand.
 */
using Tavo.Kit;
using TavoKit.AdsSystem;
using TavoKit.Utility;

namespace PokerCardGame;

// New chips for a person who has none, and for a table whose bots have none.
public sealed partial class PokerGame
{
    /// <summary>
    /// After a refill the next hand is set up 1.5 + 8 = 9.5 seconds later, and after a new table
    /// 1.5 + 6 = 7.5.
    /// </summary>
    const float ReinitializeSeconds = 1.5f, AfterRefillSeconds = 8, AfterNewTableSeconds = 6;

    public void ShowRefillChipsPanel() => m_getMoreChipsPanel.ShowPanel();

    public void HideGetMoreChips() => m_getMoreChipsPanel.HidePanel();

    /// <summary>Nobody is left without chips because no video is ready.</summary>
    public void ShowRewardVideo()
    {
        // If TryVideo answers true, the refill waits for UserEarnedReward; if false, the chips
        // come without a video.
        if (Person.CanPlayThisRound() || m_getMoreChipsPanel.TryVideo(UserEarnedReward))
            return;

        ToastNotification.Instance?.Show(AdManager.NoVideo);
        ReInitializeClient();
    }

    public void UserEarnedReward() => ReInitializeClient();

    public void RewardedVideoAdResult(bool complete)
    {
        if (complete)
            ReInitializeClient();
        else
            ExitGame();
    }

    public void ExitGame() => GameShell.CloseGame();

    public void ReInitializeClient() => StartRoutine(ReinitializeClientCoroutine());

    public void ReinitializeWholeTable() => StartRoutine(ReInitializeTableCoroutine());

    /// <summary>The next hand's button is the person's.</summary>
    public void ReinitializeVariables() => Betting.DealerIndex = Betting.NoDealer;

    IEnumerable<Wait> ReinitializeClientCoroutine()
    {
        // A second call finds the stack filled and ends here, so it cannot schedule another hand.
        if (Person.CanPlayThisRound())
            yield break;

        Notify("Reinitializing Table for you");
        Person.ReinitializePlayer();
        HideGetMoreChips();
        yield return Wait.Seconds(ReinitializeSeconds);
        StartOver(AfterRefillSeconds);
    }

    IEnumerable<Wait> ReInitializeTableCoroutine()
    {
        yield return Wait.Seconds(ReinitializeSeconds);
        Notify("Reinitializing Table");
        users[1..].ForEach(bot => bot.ReinitializePlayer());
        StartOver(AfterNewTableSeconds);
    }

    /// <summary>
    /// Gives a full stack to the bots that have no chips and leaves the others as they are.
    /// </summary>
    void RefillBots()
    {
        foreach (var bot in users[1..].Where(bot => !bot.CanPlayThisRound()))
            bot.ReinitializePlayer();
    }

    void StartOver(float seconds)
    {
        ReinitializeVariables();
        After(seconds, InitializeNewGameCards);
    }
}

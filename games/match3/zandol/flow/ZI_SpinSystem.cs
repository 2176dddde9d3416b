/*
 * Takes the prize wheel from click to payout and keeps count, lock and prize in Preferences, so
 * that they outlast a restart. After a spin, Stopped stores the prize and the new count, and a
 * second later OfferPrize passes the prize to the collector, whose callback adds the chips.
 * OnFrame shows the time left and resets the count when the lock has run out. While engage is set,
 * both click handlers return at once. CurrentState isn't stored; Store works it out again from the
 * count.
 */
using System.Globalization;

namespace ZandolMatch3;

public enum SpinState { USER_CAN_SPIN, USER_MUST_WATCH_AD }

/// <summary>The prize wheel: a few free spins, then a lock of some hours, during which each video buys one more.</summary>
public sealed class ZI_SpinSystem : Singleton<ZI_SpinSystem>
{
    const string CounterKey = "m_SpinCounter", ClockingKey = "m_keepClocking", EscapeKey = "<EscapeTime>";
    const string PrizeKey = "ZandolGold_UnclaimedPrize";
    const float LeastDegrees = 600, MostDegrees = 2000, SpinSeconds = 2, PayAfterSeconds = 1;

    public required WheelPanel panel;
    public required ZI_ChipSystem chips;
    public required IReadOnlyList<int> chartValues;
    public float rotationOffset;
    public bool clockWiseCount = true;
    public int haursToUnnlock = 24;
    public int maxSpin = 2;

    public static ZI_SpinSystem? instance => Instance;

    /// <summary>Spins since the last unlock.</summary>
    public int SpinCounter { get => Math.Max(0, Preferences.GetInt(CounterKey)); set => Preferences.SetInt(CounterKey, value); }

    /// <summary>1 while the lock runs.</summary>
    public int KeepClocking { get => Preferences.GetInt(ClockingKey); set => Preferences.SetInt(ClockingKey, value); }

    /// <summary>The end of the lock, in UTC. A text that can't be read counts as now.</summary>
    public DateTime EscapeTime
    {
        get => DateTime.TryParseExact(
            Preferences.GetString(EscapeKey), "O", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var end)
            ? end
            : Clock.UtcNow;
        set => Preferences.SetString(EscapeKey, value.ToString("O", CultureInfo.InvariantCulture));
    }

    public SpinState CurrentState { get; set => panel.IsLocked = (field = value) == SpinState.USER_MUST_WATCH_AD; }

    /// <summary>Stored with the spin that won it, so that leaving before it is collected loses nothing; else 0.</summary>
    int UnclaimedPrize
    {
        // A stored number that isn't on the wheel reads as 0, so a prize is dropped if chartValues
        // no longer holds it.
        get => Preferences.GetInt(PrizeKey) is var prize && chartValues.Contains(prize) ? prize : 0;
        set => Preferences.SetInt(PrizeKey, value);
    }

    /// <summary>A spin or a video is under way.</summary>
    bool engage { get; set => panel.IsBusy = field = value; }

    public static void ShowRewardAd(Action<RewardAdStatus>? ondone) => RewardAd.Show(ondone);

    public void Init(bool active)
    {
        if (active)
            panel.Open();
        else
            panel.Close();
    }

    public void OnSpinButtonClick()
    {
        if (engage)
            return;
        engage = true;
        // Between 600 and 2000 degrees is about 1.7 to 5.6 full turns.
        panel.Wheel.SpinTo(Chance.Range(LeastDegrees, MostDegrees), SpinSeconds, Stopped);
    }

    public void OnWatchAdButtonClick()
    {
        if (engage)
            return;
        engage = true;
        ShowRewardAd(status =>
        {
            engage = false;
            // A watched video changes the state alone. Count and lock stay as they are, so the
            // spin that it buys ends in the locked state again.
            if (RewardAd.Announce(status, "Watch Ad Successful!"))
                CurrentState = SpinState.USER_CAN_SPIN;
        });
    }

    protected override void OnStarted()
    {
        panel.SpinButton.Clicked += OnSpinButtonClick;
        panel.WatchAdButton.Clicked += OnWatchAdButtonClick;

        // Spins used up without a running lock would never come back.
        Store(SpinCounter, clocking: SpinCounter >= maxSpin ? 1 : 0, EscapeTime);
        if (UnclaimedPrize > 0 && !ZI_GameManager.TavoMode)
            OfferPrize();
    }

    protected override void OnFrame()
    {
        if (KeepClocking != 1)
            return;
        var left = EscapeTime - Clock.UtcNow;
        if (left > TimeSpan.Zero)
            panel.ShowWait(left.Hours, left.Minutes);
        else
            Store(spins: 0, clocking: 0, Clock.UtcNow);
    }

    void Stopped(float degrees)
    {
        UnclaimedPrize = chartValues[WheelRules.SegmentAt(degrees, chartValues.Count, rotationOffset, clockWiseCount)];
        int spins = SpinCounter + 1;
        // With maxSpin at 2 the second spin starts the lock. A third one, bought with a video,
        // brings the count to 3: the running lock keeps its end instead of starting anew, and
        // Store locks the wheel again because 3 >= 2.
        if (spins == maxSpin)
            Store(spins, clocking: 1, Clock.UtcNow.AddHours(haursToUnnlock));
        else
            Store(spins, KeepClocking, EscapeTime);
        After(PayAfterSeconds, () =>
        {
            // Held until now, so that no second spin can overwrite the stored prize during the
            // pause.
            engage = false;
            Init(active: false);
            OfferPrize();
        });
    }

    /// <summary>
    /// Without a collector nothing happens here and the prize stays stored; OnStarted offers it
    /// again at the next start, except in TavoMode.
    /// </summary>
    void OfferPrize() => ZI_CoinCollector.instance?.CollectCoin(UnclaimedPrize, _ =>
    {
        // The chips come before the reset, since UnclaimedPrize reads 0 afterwards. For the same
        // reason a repeated callback would add nothing.
        chips.Add(UnclaimedPrize);
        UnclaimedPrize = 0;
    });

    void Store(int spins, int clocking, DateTime lockEnd)
    {
        (SpinCounter, KeepClocking, EscapeTime) = (spins, clocking, lockEnd);
        CurrentState = spins >= maxSpin ? SpinState.USER_MUST_WATCH_AD : SpinState.USER_CAN_SPIN;
    }
}

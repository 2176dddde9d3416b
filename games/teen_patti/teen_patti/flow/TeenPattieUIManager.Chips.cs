using Tavo.Kit;
using TavoKit.GameManagementSystem;
using TavoKit.Utility;

namespace TeenPattie;

// The person's account, the payout and the refill.
public sealed partial class TeenPattieUIManager
{
    public const string ChipsKey = "ClientPlayer";
    public const int RefillAtStart = 1;

    /// <summary>Far from where sums overflow, whatever the file says.</summary>
    const int MostChips = 999_999_999;

    const int SmallestStep = 10, StepsOfCountDown = 10;
    const float StepSeconds = .05f, ToastSeconds = .5f;

    /// <summary>The person's part of a pot that is decided: stored already, but not yet among the chips.</summary>
    int winningsToCome;

    int defaultValue = RefillAtStart;
    Action? _mHoldAction;
    Routine? countDown;

    /// <summary>The person's chips as they are stored. Tips and gifts may have taken them below zero.</summary>
    public static int TotalCoin => Math.Clamp(
        DataManager.Instance?.GetInt(ChipsKey, TeenPattieGame.playerCoins) ?? TeenPattieGame.playerCoins, -MostChips, MostChips);

    /// <summary>The number under the person's name, which trails the true count while it runs down.</summary>
    public int ShownChips { get; private set; }

    /// <summary>The chips would not outlast the highest bet.</summary>
    public bool NeedsRefill => Person.PlayerChips <= TeenPattieGame.CHAAL_LIMIT;

    public void InitializedPlayerChipsAmount(int amount)
    {
        playerList.ForEach(seat => seat.PlayerChips = amount);
        ShowChips(amount, amount < 1 ? "------" : null);
        UpdateInfoPanel();
    }

    /// <summary>Takes the price of a tip or a gift, whether or not the person has it.</summary>
    public void UpdatePlayerAmountOnGift(int amount)
    {
        Person.PlayerChips -= amount;
        UpdateClientPlayerAmountInUI(hasAmount: true);
    }

    /// <summary>Stores the person's chips and shows them.</summary>
    /// <param name="hasAmount">The count runs down to the new number, in ten steps where they are not too small.</param>
    public void UpdateClientPlayerAmountInUI(bool hasAmount)
    {
        StoreChips();
        countDown?.Stop();
        if (hasAmount)
            countDown = StartRoutine(CountDownTo(Person.PlayerChips));
        else
            ShowChips(Person.PlayerChips, Person.PlayerChips < 1 ? "0" : null);
    }

    /// <summary>Stores what the person will get of the pot.</summary>
    public void KeepWinnings(int amount, int[] winners)
    {
        if (!winners.Contains(PersonsSeat))
            return;

        winningsToCome = amount / winners.Length;
        StoreChips();
    }

    /// <summary>Pays the pot out. Two winners get half each, and an odd chip is lost.</summary>
    public void WinnigMoney(int amount, int pIndex, int anotherWinner, bool hasSecondWinner)
    {
        int[] winners = hasSecondWinner ? [pIndex, anotherWinner] : [pIndex];
        winningsToCome = 0;
        foreach (var winner in winners)
        {
            playerList[winner].PlayerChips += amount / winners.Length;
            Table.ShowWinnings(winner, amount / winners.Length);
        }

        if (winners.Contains(PersonsSeat))
            UpdateClientPlayerAmountInUI(hasAmount: false);
        teenPattieGame.totalBidAmountInARound = 0;
        StartRoutine(UpdateBoardAmount(0, 0));
        RoundsFinished++;
    }

    /// <param name="share">Of the heap.</param>
    public void AnimateWinnerAmount(int pIndex, Action? callback, float share = 1) =>
        Table.WinnerMovers[0].StartMoving(Table.Seats[pIndex], callback, share);

    /// <summary>Sweeps what the first winner has left.</summary>
    public void AnimateWinnerAmountSecond(int pIndex, Action? callback) =>
        Table.WinnerMovers[1].StartMoving(Table.Seats[pIndex], callback);

    /// <param name="default_"><see cref="RefillAtStart"/>, or any other number within a turn, whose end the callback then is.</param>
    public void EnableRewardPanel(Action? callback, int default_)
    {
        defaultValue = default_;
        _mHoldAction = callback ?? _mHoldAction;
        RewardPanel.ShowPanel();
    }

    public void YesAd()
    {
        if (_mHoldAction is not { } held)
            return;

        if (defaultValue == RefillAtStart)
            ReWatchAd(held);
        else
            WatchAd(held);
    }

    public void NoAd()
    {
        RewardPanel.HidePanel();
        GameShell.CloseGame();
    }

    public void WatchAd(Action callback) => ReWatchAd(() => AskPerson(callback));

    /// <summary>Without a video to show, the chips are given all the same.</summary>
    public void ReWatchAd(Action callback)
    {
        if (RewardPanel.TryVideo(Refill, closed: () => Toast("Reward Video Closed ")))
            return;

        Toast("Reward Video Not Available ");
        Refill();

        void Refill()
        {
            Person.PlayerChips += TeenPattieGame.playerCoins;
            UpdateClientPlayerAmountInUI(hasAmount: false);
            Table.ShowWinnings(PersonsSeat, TeenPattieGame.playerCoins);
            _mHoldAction = null;
            RewardPanel.HidePanel();
            callback();
        }
    }

    static void Toast(string text) => ToastNotification.Instance?.Show(text, autoHide: true, ToastSeconds);

    IEnumerable<Wait> CountDownTo(int chips)
    {
        var step = Math.Max(SmallestStep, (ShownChips - chips) / StepsOfCountDown);
        yield return Wait.Frame;
        while (ShownChips - step > chips)
        {
            ShowChips(ShownChips - step);
            yield return Wait.Seconds(StepSeconds);
        }
        ShowChips(chips);
    }

    void StoreChips() => DataManager.Instance?.SetInt(ChipsKey, Person.PlayerChips + winningsToCome);

    void ShowChips(int chips, string? text = null)
    {
        ShownChips = chips;
        AvatarOf(PersonsSeat).ScoreText.Text = Gifts.Purse.Text = text ?? Numbers.Grouped(chips);
    }
}

/*
 * Shows the start screen with the bodies, and after a win counts the coins towards the next one.
 * ShowLevelCompletePanel stores the new balance first and only then, after a delay, lets CountUp
 * play it on the screen. A rewarded ad adds a second count through GiveReward and CountBonus; a
 * failed or cancelled ad ends in EndOffer. The flag isProgressing blocks the cards and the next
 * button while a count runs.
 */
using TavoKit.AdsSystem;
using TavoKit.Utility;
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>The one panel of the bodies: the start screen, and after a win the count of its coins towards the next body.</summary>
sealed class UILevelComplete(ShopView view) : Singleton<UILevelComplete>
{
    const float LevelStepSeconds = .015f, BonusStepSeconds = .005f, ToastSeconds = .5f;

    public readonly ShopData shopData = ShopData.Shared;
    public int rewardedCoinAmount = 100;

    /// <summary>While coins are being counted, the cards and the next button do nothing.</summary>
    public bool isProgressing;

    int nextUnlockableCharacter, progress;
    bool isAdAvalailable, isRewardEarned, shouldDoCancelStuffs, doneCanceling;
    Routine? progressRoutine;

    public bool IsShown => view.Active;

    /// <summary>
    /// Zero or less means that there is nothing left to unlock.
    /// </summary>
    bool HasBodyToUnlock => nextUnlockableCharacter > 0;

    /// <summary>
    /// Meaningful only while HasBodyToUnlock holds, as it uses the index of the next body.
    /// </summary>
    int Price => ShopData.bodyReferences[nextUnlockableCharacter].Price;

    /// <summary>
    /// The cast keeps the fraction: 30 of 120 gives .25, where integer division would give 0.
    /// </summary>
    float Share => (float)progress / Price;

    CharHolderUI NextCard => view.Strip.charHolderUIs[nextUnlockableCharacter];

    public void ShowLevelCompletePanel(float delay)
    {
        // An absent AdManager gives null, which counts as no ad. With no body left to unlock, no
        // ad is asked for.
        isAdAvalailable = HasBodyToUnlock && AdManager.Instance?.LoadRewardedAd() == true;
        SaveLoad.SetIsReplaying(false);
        // Stored before the count is shown, so leaving during the animation loses no coins.
        Keep(Game.totalCoinAmount + Game.collectedCoinAmountFromLevel);
        if (HasBodyToUnlock)
            view.Strip.MoveToCharacterButton(nextUnlockableCharacter, delay: 1);
        else
            view.Strip.MoveToCharacterButton(shopData.currentSelectedBody, delay: 0);
        // Real time, so a slowed clock does not hold the panel back.
        After(delay, ShowProgressData, realTime: true);
    }

    public void HideLevelComplete() => view.Hide();

    public void OnCharacterSelect(int charIndex)
    {
        shopData.SelectBody(charIndex);
        shopData.Save();
        Game.player?.bodyManager.SetupPlayerBody();
        view.ShowSelected(charIndex);
        view.Strip.MoveToCharacterButton(charIndex, delay: 0);
    }

    public void OnGetMoreCoin()
    {
        // Stops a count still at its end, which would otherwise offer the next button while the ad
        // runs.
        progressRoutine?.Stop();
        view.nextLevelButton.Withdraw();
        Audio.PlayButtonAudio();
        if (!AdManager.TryVideo(GiveReward))
            AdNotAvailable();
    }

    protected override void OnStarted()
    {
        AdManager.Instance?.OnRewardedAdClosed += OnAdClosed;
        AdManager.Instance?.OnRewardedAdFailedToShow += OnAdFailed;
        view.startGameButton.Clicked += Screens.OnClickStartGame;
        view.nextLevelButton.Clicked += Screens.OnClickNextLevel;
        view.getMoreCoinButton.Clicked += OnGetMoreCoin;
        view.getMoreCoinButton.Text = $"Get {rewardedCoinAmount} coins!";
        Audio.tickAudioSrc.Pitch = 2;

        // The strip and the start screen read the selection and the unlocked bodies, so the data
        // is loaded first.
        shopData.Load();
        SetUpStrip();
        // In the lesson, or when play has already begun, the panel stays out of the way.
        if (Game.isFirst || Game.gameStarted)
            return;
        view.ShowStart();
        view.Strip.MoveToCharacterButton(shopData.currentSelectedBody, delay: 0);
    }

    /// <summary>
    /// The ad's closing only sets a flag; the buttons are changed here, in the panel's own frame,
    /// and just once.
    /// </summary>
    protected override void OnFrame()
    {
        if (!shouldDoCancelStuffs || doneCanceling)
            return;
        doneCanceling = true;
        view.getMoreCoinButton.Withdraw();
        EndOffer("Ad closed");
    }

    protected override void OnDestroyed()
    {
        // An event keeps its subscribers, so without this the AdManager would go on calling a
        // panel that is gone.
        AdManager.Instance?.OnRewardedAdClosed -= OnAdClosed;
        AdManager.Instance?.OnRewardedAdFailedToShow -= OnAdFailed;
    }

    void SetUpStrip()
    {
        nextUnlockableCharacter = shopData.GetNextUnlockableCharacterIndex();
        view.HasProgress = HasBodyToUnlock;
        if (HasBodyToUnlock)
            ShowProgress(Game.totalCoinAmount);
        foreach (var (card, body) in view.Strip.charHolderUIs.Zip(shopData.bodyData))
        {
            card.InitializeCharacterUI(card.index == nextUnlockableCharacter ? Share : 0, body.isSelected, body.isUnlocked);
            card.Clicked += () => OnCardClick(card);
        }
        view.ShowSelected(shopData.currentSelectedBody);
    }

    void OnCardClick(CharHolderUI card)
    {
        if (isProgressing)
            return;
        card.AnswerTap();
        // A locked card answers the tap and makes a sound but is not selected.
        if (!card.isUnlocked)
        {
            Audio.PlayButtonAudio();
            return;
        }
        Audio.PlayClickAudio();
        OnCharacterSelect(card.index);
    }

    void ShowProgress(int coins)
    {
        // Capped at the price: 150 coins towards a price of 100 show as 100.
        progress = Math.Min(coins, Price);
        view.ShowProgress(progress, Price);
    }

    void ShowProgressData()
    {
        view.ShowWon(offersAd: isAdAvalailable);
        if (HasBodyToUnlock)
            progressRoutine = StartRoutine(CountUp(LevelStepSeconds));
        else
            view.nextLevelButton.Offer();
    }

    IEnumerable<Wait> CountUp(float stepSeconds)
    {
        isProgressing = true;
        view.nextLevelButton.Withdraw();
        view.getMoreCoinButton.Withdraw();
        // Starts from the old balance, before the next line replaces it with the one Keep has
        // stored. In the other order the count would start where it should end.
        ShowProgress(Game.totalCoinAmount);
        Game.totalCoinAmount = SaveLoad.GetCoinAmount();
        view.ShowCollected(Game.collectedCoinAmountFromLevel);
        yield return Wait.RealSeconds(.4f);

        // From 40 with 25 won and a price of 100, it counts to 65. From 90 it stops at 100 after
        // ten steps, and Unlock clears the remaining 15.
        int targetValue = Math.Min(progress + Game.collectedCoinAmountFromLevel, Price);
        // The due time grows by whole steps whatever the frame takes, so a frame of .045 seconds
        // makes up about three steps of .015.
        for (float due = Clock.RealTime; progress < targetValue; due += stepSeconds)
        {
            // Steps may be shorter than frames.
            while (Clock.RealTime < due)
                yield return Wait.Frame;
            ShowProgress(progress + 1);
            NextCard.ProgressUnlock(Share);
            view.ShowCollected(--Game.collectedCoinAmountFromLevel);
            if (progress % 2 == 0)
                Audio.PlayTickAudio();
        }

        if (progress == Price)
            Unlock();
        // More coins are offered only while the body is still out of reach, and a second ahead of
        // the next button.
        if (isAdAvalailable && progress < Price)
        {
            view.getMoreCoinButton.Offer();
            yield return Wait.Seconds(1);
        }
        view.OfferNext();
        isProgressing = false;
    }

    /// <summary>Stores a balance, or the body that it buys, before it is counted up on the screen.</summary>
    void Keep(int coins)
    {
        // A balance that reaches the price goes to UnlockBody instead of being stored as coins
        // here.
        if (HasBodyToUnlock && coins >= Price)
            shopData.UnlockBody(nextUnlockableCharacter);
        else
            SaveLoad.SetCoinAmount(coins);
        shopData.Save();
    }

    void Unlock()
    {
        // The price is paid, so both counts start again from nothing.
        Game.totalCoinAmount = Game.collectedCoinAmountFromLevel = 0;
        view.ShowCollected(0);
        NextCard.ProgressUnlock(1);
        Audio.PlayUnlockAudio();
    }

    void GiveReward()
    {
        // The ad may outlast the scene, and then there is no panel left to count on.
        if (!IsAlive)
            return;
        (isRewardEarned, isAdAvalailable) = (true, false);
        // The reward takes the place of the level's coins, so CountUp can play it like a win. By
        // now totalCoinAmount is the stored balance: 65 becomes 165.
        Game.collectedCoinAmountFromLevel = rewardedCoinAmount;
        Keep(Game.totalCoinAmount + rewardedCoinAmount);
        progressRoutine = StartRoutine(CountBonus());
    }

    /// <summary>The reward comes while the ad still covers the panel.</summary>
    IEnumerable<Wait> CountBonus()
    {
        isProgressing = true;
        view.getMoreCoinButton.Withdraw();
        // Waits until the ad is gone, as the count would otherwise run unseen.
        yield return Wait.Until(() => !GameInput.IsCovered);
        view.ThrowBonus();
        Audio.PlayUnlockAudio();
        yield return Wait.For(CountUp(BonusStepSeconds));
    }

    /// <summary>
    /// A close after the reward changes nothing; only one without it asks OnFrame to end the offer.
    /// </summary>
    void OnAdClosed(object? sender, EventArgs e) => shouldDoCancelStuffs = !isRewardEarned;

    void OnAdFailed(object? sender, AdError error) => AdNotAvailable();

    void AdNotAvailable()
    {
        view.getMoreCoinButton.Text = "No ad available :-(";
        EndOffer("No Ad available");
    }

    /// <summary>
    /// Whatever ended the offer, the player must be able to go on, so the block is lifted and the
    /// next button shown.
    /// </summary>
    void EndOffer(string toast)
    {
        ToastNotification.Instance?.Show(toast, autoHide: true, ToastSeconds);
        isProgressing = false;
        view.OfferNext();
    }
}

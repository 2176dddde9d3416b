/*
 * Keeps the bar and booster buttons in step with the shared state, and turns presses on them into
 * changes of that state. ListenToBar connects the events once the grid, launcher and screens
 * exist. Score events fill the bar and light its stars, while booster presses pass through Select,
 * which arms or disarms and then redraws. The offer of more shots pauses the launcher, plays a
 * video and reports the outcome to the game manager.
 */
using Tavo.Kit;
using TavoKit.AdsSystem;
using TavoKit.Utility;

namespace BubbleShooter;

// During play: score, stars, shots left, the boosters and the offer of more shots.
sealed partial class BubbleUIManager
{
    const float CounterFadeSeconds = .5f, GiftSeconds = .5f;
    const string HowToEarnBomb = "Drop 8 bubbles with one shot to earn a bomb";
    const string HowToEarnFire = "Pop 8 times in a row to earn a fire ball";

    /// <summary>The ends of the score bar.</summary>
    float _minXpositionforStar, _maxXpositionforStar;

    public void ShowLauncher()
    {
        play.SwapButton.RotateSwapButton();
        play.Counter.FadeTo(1, CounterFadeSeconds);
        SetBubbleCounterText();
        // The lesson appears on the first level only, which has index 0.
        if (State.currentLevel == 0)
            play.Lesson.PopIn();
    }

    public void SetBubbleCounterText() => play.Counter.Shots = State.currentLevelBubbleCounter;

    public void PowerCanvasSetActive(bool isActive) => play.Boosters.IsUsable = isActive;

    /// <summary>Brings counts, ticks and the fire ball's meter in line with the state of play.</summary>
    public void ShowBoosters()
    {
        bool isFire = State.shootBubbleType == ShootBubbleType.FIRE;
        play.Boosters.SetBombCountImage(State._bombCount, buttonPressed: State.shootBubbleType == ShootBubbleType.BOMB);
        play.Boosters.SetFireCountImage(State._fireBallCount, buttonPressed: isFire);
        // The meter is full one pop short of the streak, and stays full while a fire ball is
        // armed. The float in the divisor prevents integer division, which would show 0 until the
        // end.
        play.Boosters.SetFireFillImage(isFire ? 1 : State._popbubbleSequence / (BubbleCell.StreakForFireBall - 1f));
        play.Boosters.SetLongShotImage(!State.shortRay);
    }

    public void Show_GetBombORFire(string bomb_fireText, ShootBubbleType type)
    {
        // A gift that arrives outside play shows no message.
        if (Game.gameStatus != GameManager.GameStatus.Playing)
            return;

        Sound.Play_GotBomb_Fire(type == ShootBubbleType.BOMB);
        // An earlier gift's timer would otherwise close this message too soon.
        CancelCalls(Hide_GetBombORFire_Invoke);
        panels.Gift.Open(bomb_fireText, type, opened: () => After(GiftSeconds, Hide_GetBombORFire_Invoke));
    }

    public void Show_10ShotsLeft() => panels.m_ShotsLeftText.Show();

    public void Show_10ShotsAdded() => panels.m_ExtraShotsAddedText.Show();

    public void ShowHide_ExtraBubbleButton(bool value) => play.Boosters.OffersShots = value;

    void ListenToBar()
    {
        // One score change drives both the bar and the number.
        Grid.Field.Score.ScoreChanged += SetScoreValue;
        Grid.Field.Score.ScoreChanged += SetCurrentLevelScoreText;
        Grid.Field.Score.StarReached += SetActivatedStar;
        Launcher.onBubbleFire += play.Lesson.Dismiss;
        // The swap button and the launcher itself do the same thing when pressed.
        play.SwapButton.Clicked += ButtonPressed_SwapBubble;
        play.Launcher.Clicked += ButtonPressed_SwapBubble;

        var boosters = play.Boosters;
        boosters.Bomb.Clicked += ButtonPressed_SelectBomb;
        boosters.Fire.Clicked += ButtonPressed_SelectFire;
        boosters.AimLine.Clicked += ButtonPressed_ShortRay;
        boosters.ExtraShots.Clicked += ButtonPressed_Extrabubble;

        panels.Offer.Buttons.Main.Clicked += ButtonPressed_WatchRewardVideo;
        // The close button and the back key share one handler, so both resume the launcher.
        panels.Offer.Stall.AddCloseButton(ButtonPressed_ExtraBubbleBack);
        BackKey.Register(panels.Offer, BackRank.Dialog, ButtonPressed_ExtraBubbleBack);
    }

    /// <summary>The bar takes its stars' places as shares of its length.</summary>
    void GetPositionValue() => (_minXpositionforStar, _maxXpositionforStar) = (0, 1);

    void SetLevelStars_Position() => play.Plate.Bar.PlaceStars(State.GetStars_RectXPositions(_minXpositionforStar, _maxXpositionforStar));

    void SetStartsToInActive() => (play.Plate.Score, play.Plate.Bar.Value, play.Plate.Bar.Stars) = (0, 0, 0);

    void SetScoreValue() => play.Plate.Bar.FillTo(State.RemapScoreToFill(Grid.Field.Score.currentLevelScore));

    void SetCurrentLevelScoreText() => play.Plate.Score = Grid.Field.Score.currentLevelScore;

    void SetActivatedStar(int value)
    {
        play.Plate.Bar.Stars = value;
        // Stars count from 1 and their sounds from 0: the second star plays sound 1.
        Sound.Play_StarAudio(value - 1);
    }

    void Hide_GetBombORFire_Invoke() => panels.Gift.Close();

    void ButtonPressed_SwapBubble() => Game.SwapBubble();

    void ButtonPressed_SelectBomb() => Select(ShootBubbleType.BOMB, State._bombCount, play.Boosters.Bomb, HowToEarnBomb);

    void ButtonPressed_SelectFire() => Select(ShootBubbleType.FIRE, State._fireBallCount, play.Boosters.Fire, HowToEarnFire);

    /// <summary>Arms a booster in place of any other, or disarms it.</summary>
    void Select(ShootBubbleType booster, int held, BoosterButton button, string howToEarn)
    {
        // Nothing can be armed while the launcher is not ready.
        if (!Launcher.IsReady)
            return;

        // With none held, the button refuses and a toast tells how to earn one.
        if (held < 1)
        {
            button.Refuse();
            Toast(howToEarn);
            return;
        }

        // Compared before the type is overwritten. With a bomb armed, pressing fire arms fire,
        // while pressing bomb again returns to NORMAL. The held count does not change here.
        bool arms = State.shootBubbleType != booster;
        State.shootBubbleType = arms ? booster : ShootBubbleType.NORMAL;
        if (arms)
            Sound.Play_SelectBomb_Fireball(booster == ShootBubbleType.BOMB);
        else
            Sound.Play_ButtonPressAudio();
        Launcher.ShowShots();
        ShowBoosters();
    }

    void ButtonPressed_ShortRay()
    {
        // The exclusive or flips the aim line during play and leaves it as it was otherwise.
        State.shortRay ^= Launcher.IsGameOn;
        ShowBoosters();
    }

    void ButtonPressed_Extrabubble()
    {
        if (!Launcher.IsReady)
            return;

        // Paused before the offer opens; backing out of it resumes play.
        Launcher.Pause();
        AdManager.Instance?.LoadRewardedAd();
        panels.Offer.Open();
    }

    void ButtonPressed_WatchRewardVideo() => panels.Offer.PlayVideo(UserEarnedReward, UserClosedReward);

    void UserEarnedReward()
    {
        // The video answers later, when this component may already be gone.
        if (!IsAlive)
            return;

        // The game manager hears of the reward before the offer closes, and the message about
        // added shots waits for the closing.
        Game.OnRewardVideoShowComplete(true);
        panels.Offer.Close(Show_10ShotsAdded);
    }

    void UserClosedReward()
    {
        if (IsAlive)
            Game.OnRewardVideoShowComplete(false);
    }

    void ButtonPressed_ExtraBubbleBack()
    {
        // A second press while no offer is open must not resume the launcher.
        if (panels.Offer.IsOpen)
            panels.Offer.Close(Launcher.Resume);
    }

    static void Toast(string text) => ToastNotification.Instance?.Show(text);
}

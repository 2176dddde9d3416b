namespace CandyMatch;

// The boosters, and what a video buys.
sealed partial class GameManager
{
    const int FullStock = 3, ExtraMoves = 5;

    /// <summary>The levels to be won before each booster opens, in the order of <see cref="BoosterButtonType"/>.</summary>
    static readonly int[] OpensAfter = [10, 50, 30, 20];

    BoosterButton[] Boosters => UiManager.GamePlayUI.m_BoosterButtons;

    BoosterShop Shop => UiManager.GamePlayUI.m_BoosterShopMenu;

    /// <summary>Arms a booster, or offers more of one that has run out. Both only while the player has the turn.</summary>
    public void PressBooster(BoosterButton button)
    {
        if (Board.GameState != GameStateType.MOVE)
            return;

        CandyMatchAudioManager.Play(Clip.OPEN_POPUP);
        if (button.BoosterAmount > 0)
        {
            SetBooster(button);
            return;
        }

        GamePlayPause(true);
        Shop.Open(button);
    }

    public void CloseBoosterShop()
    {
        Shop.Offer.Hide();
        CandyMatchAudioManager.Play(Clip.CLOSE_POPUP);
        GamePlayPause(false);
    }

    public void SetExtraBooster(BoosterButtonType type) => Shop.Offer.PlayVideo(() =>
    {
        var button = Boosters[(int)type];
        button.IsShopActive = false;
        Stock(button, FullStock);
        CloseBoosterShop();
    });

    public void SetExtraMove()
    {
        if (Tally.MoveCounter > 0)
            return;

        UiManager.GameOverUI.m_OutOfMovesMenu.PlayVideo(() =>
        {
            UiManager.MenuStateUpdate(MenuState.GAME_PLAY);
            Board.GrantMoves(ExtraMoves);
        });
    }

    static void Stock(BoosterButton button, int count) => CandyMatchData.SetData($"{button.ButtonType}", button.BoosterAmount = count);

    void BoosterButtonUnlock()
    {
        foreach (var button in Boosters)
        {
            button.BoosterAmount = CandyMatchData.GetData($"{button.ButtonType}", FullStock);
            button.IsUnlock = LastUnlockLevel >= OpensAfter[(int)button.ButtonType];
        }
    }

    /// <summary>A timed level counts no moves, so a free swap would be thrown away in it.</summary>
    void BoosterButtonActive(bool isActive)
    {
        foreach (var button in Boosters)
            button.IsEnabled = isActive && !(Tally.IsTimed && button.ButtonType == BoosterButtonType.SWITCH);
    }

    /// <summary>It is spent now, not when it is applied.</summary>
    void SetBooster(BoosterButton button)
    {
        UiManager.ButtonSound();
        BoosterButtonActive(false);
        if (button.ButtonType == BoosterButtonType.SWITCH)
            Tally.IsDecreaseMove = false;
        else
            Board.TBooster = Enum.Parse<BoosterType>($"{button.ButtonType}");

        UiManager.GamePlayUI.BoosterBackgroundShow(button);
        Stock(button, button.BoosterAmount - 1);
        button.IsUnlock = button.BoosterAmount > 0 || button.IsShopActive;
    }

    void GamePlayPause(bool isPause) => Board.GameState = isPause ? GameStateType.MENU_UI : GameStateType.MOVE;
}

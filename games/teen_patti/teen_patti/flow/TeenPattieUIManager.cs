using Tavo.Kit;
using TavoKit.AdsSystem;
using TavoKit.SceneManagementSystem;
using VELTO_KIT;

namespace TeenPattie;

/// <summary>
/// The table's manager. It plays out every turn and tells the views what to show; what a turn costs is asked of
/// <see cref="Betting"/>. This part holds the limits, the stake and the ways out.
/// </summary>
public sealed partial class TeenPattieUIManager : Component
{
    public const string MY_TAG_NAME = "teenpattie_ui_manager";

    const int PersonsSeat = 0;

    public required TeenPattieTable Table;
    public required TableCorners Corners;
    public required TeenPattieBidSystem bidPanel;
    public required TeenPattieGiftManager Gifts;
    public required TeenPattieConfirmationPanel StartPanel;
    public required LimitsPanel InfoPanel;
    public required SideShowQuestion SideShowPanel;
    public required RefillPanel RewardPanel;
    public required RulesPanel RulePanel;

    public TeenPattieGame teenPattieGame = null!;
    public TeenPattieRound teenPattieRound = null!;
    public TeenPattieCallSystem teenPattieCallSystem = null!;

    public List<TeenPattiePlayer> playerList { get; private set; } = [];

    TeenPattiePlayer Person => playerList[PersonsSeat];

    /// <summary>With two seats left, a side show is the show that ends the hand.</summary>
    bool IsDownToTwo => teenPattieGame.TotalActivePlayer() < 3;

    public void RegisterPlayers(List<TeenPattiePlayer> list) => playerList = list;

    public void UpdateConfirmPanel() => WriteLimits(StartPanel.Limits);

    public void UpdateInfoPanel() => WriteLimits(InfoPanel.Limits);

    public void SetInfoLimit(Label label, int amount) => label.Text = "$" + Numbers.Grouped(amount);

    /// <summary>The nearest seat before this one that has not packed.</summary>
    public int WishedPlayerIndex(int currentIndex)
    {
        for (var back = 1; back < playerList.Count; back++)
        {
            var seat = (currentIndex - back + playerList.Count) % playerList.Count;
            if (!playerList[seat].IsPacked)
                return seat;
        }

        Log.Error("Kuch toh Garbar haii in RequestedPlayerIndex");
        return TeenPattieGame.NoSeat;
    }

    /// <summary>Opens a seat's turn, and calls back when it is over. A show ends the hand instead.</summary>
    public void ExposeBid(int pIndex, Action callback, bool isTvmatch, bool hasWaitTime)
    {
        Progress++;
        if (playerList[pIndex].IsPerson)
            OpenPersonsTurn(callback);
        else
            OpenBotsTurn(pIndex, callback, isSteady: isTvmatch && !hasWaitTime);
    }

    public void PassTheCall(int pIndex, Action callback)
    {
        playerList[pIndex].IsPacked = true;
        callback();
    }

    public void DisablePlayerTurn(int pIndex, Action callback)
    {
        HideAvatarLoad(pIndex);
        PassTheCall(pIndex, callback);
    }

    public void ResumeWindow(Action<bool> callback) => StartRoutine(ShowStartPanel(callback));

    public void DisplayPanel(Action<bool> callback) => ResumeWindow(callback + (_ => bidPanel.ShowPanel()));

    public void QuitGame()
    {
        if (ConfirmationPanel.instance != null)
        {
            TableDialogs.AskToExit("teen patti");
            return;
        }

        Log.Error("The exit question cannot be shown");
        GameShell.CloseGame();
    }

    public void ShowExitWindow() => ConfirmationPanel.instance?.AskToExit(GoBackToMainMenu, "card", "Teen Patti");

    /// <summary>Leads back to the start panel of a new table.</summary>
    public void GoBackToMainMenu()
    {
        BackButtonPressHandler.CustomAction = null;
        TavoKit.Older.SceneLoader.instance?.ReloadCurrentGameScene();
    }

    public void ShowSettings() => TableDialogs.ShowSettings(RulePanel);

    public void OnClickInfoBtn() => InfoPanel.ShowPanel();

    public void OnClickOkeyBtn() => InfoPanel.Close();

    protected override void OnStarted()
    {
        BackButtonPressHandler.CustomAction = QuitGame;
        Corners.BackButton.Clicked += QuitGame;
        Corners.SettingsButton.Clicked += ShowSettings;
        Table.InfoButton.Clicked += OnClickInfoBtn;
        Table.SeeCardsButton.Clicked += FlipPlayerCards;
        InfoPanel.OkayButton.Clicked += OnClickOkeyBtn;
        SideShowPanel.AcceptButton.Clicked += SideShowAccept;
        SideShowPanel.RejectButton.Clicked += SideShowReject;
        RewardPanel.YesButton.Clicked += YesAd;
        RewardPanel.NoButton.Clicked += NoAd;
        AddListeners();

        EnableNameHolder();
        DisablePlayerCardSeenText();
        DisableAllAIPLayerBidText();
        ResetingAvatars();
        ShowChips(TotalCoin);
        AdManager.Instance?.LoadRewardedAd();
    }

    /// <summary>Not behind the loading overlay, which would wait for the panel's pictures and hide its entrance.</summary>
    IEnumerable<Wait> ShowStartPanel(Action<bool> callback)
    {
        SceneRenderer.Warm(StartPanel);
        while (SceneLoader.Instance is { IsBusy: true })
            yield return Wait.Frame;
        StartPanel.ShowConfirmationPanel(() => callback(false), "Okay", "CLASSIC");
    }

    void WriteLimits(LimitsList limits)
    {
        bidPanel.SetCurrentChaal(teenPattieGame.bootLimit);
        SetInfoLimit(limits.BootAmount, teenPattieGame.bootLimit);
        SetInfoLimit(limits.ChaalLimit, TeenPattieGame.CHAAL_LIMIT);
        SetInfoLimit(limits.PotLimit, TeenPattieGame.POT_LIMIT);
    }

    Betting BettingOf(int pIndex)
    {
        var (seat, before) = (playerList[pIndex], playerList[WishedPlayerIndex(pIndex)]);
        return new Betting(bidPanel.playerBid, seat.IsBlind, before.CountsAsBlind, seat.IsPerson);
    }

    /// <summary>Every bet comes through here: it sets the stake, feeds the pot and ends the seat's thinking.</summary>
    void PlaceBet(int pIndex, int amount)
    {
        var seat = playerList[pIndex];
        seat.Call = amount;
        bidPanel.SetCurrentChaal(amount);
        teenPattieGame.totalBidAmountInARound += amount;

        // A bot plays with the house's chips.
        if (seat.IsPerson)
        {
            seat.PlayerChips -= amount;
            UpdateClientPlayerAmountInUI(hasAmount: true);
        }

        HideAvatarLoad(pIndex);
        AnimatePlayerChaal($"{amount}", pIndex);
        ShowAplyerBidOnUI(pIndex);
        StartRoutine(UpdateBoardAmount(teenPattieGame.totalBidAmountInARound, 0));
    }

    void Pack(int pIndex)
    {
        playerList[pIndex].IsPacked = true;
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        HideAvatarLoad(pIndex);
        PackedAvatar(pIndex);
    }
}

/*
 * Extends the arranging table and decides when the person's next set is played. With auto-deal on,
 * a set asked for too early waits in autoDealQue until the settling time that OnCommitted starts
 * has run out.
 */
using VELTO_KIT;

namespace Ruzido;

/// <summary>What ruzido adds to the arranging table: Best sort, the choice of view and the score card.</summary>
public sealed class RuzidoUiManager : ArrangingUI
{
    /// <summary>The time that the hand gets to show its committed order before the first set leaves it.</summary>
    const float SettleSeconds = .45f;

    public required Button ViewBtn;
    public required RuzidoScoreCardUI ScoreCard;

    Action? onBestSort, autoDealQue;
    bool isSettled;

    public static RuzidoUiManager? instance => SceneManager.Find<RuzidoUiManager>();

    /// <summary>
    /// isSettled must fall back to false for each hand, or the next one's first set would leave
    /// without the wait.
    /// </summary>
    public override void BringCardsToUI()
    {
        (ViewBtn.Interactable, isSettled) = (false, false);
        ChangeView(CardViewOptions.SPLIT);
        base.BringCardsToUI();
    }

    public void ShowBestSortButton(Action _onBestSortClick) => (onBestSort, Controls.BestSortBtn.Active) = (_onBestSortClick, true);

    public void ShowGameNumber(int number) => Table.Corners.Line = $"Game {number}";

    public void ShowTotals(Dictionary<int, int> totals)
    {
        foreach (var (seat, total) in totals)
            ProfileLoader.instance?.UpdateScore(seat, total);
    }

    public void AskNextSet(Action _onDealBtnClick)
    {
        if (!IsAutoDealOn())
            WaitForDealButton(_onDealBtnClick);
        else if (isSettled)
            _onDealBtnClick();
        else
            autoDealQue = _onDealBtnClick;
    }

    public void ShowScoreCardAfterAllRound(Dictionary<int, int> _scoreCard, Action _callback)
    {
        // The rows are filled at once but shown after the delay. When the match is over, the
        // callback has therefore run before the card appears.
        ScoreCard.LoadScoreCard(_scoreCard, RuzidoUtil.IsMatchOver(_scoreCard), _callback);
        After(SCOREBOARD_SHOW_DELAY, () =>
        {
            RoundsFinished++;
            ScoreCard.ShowScoreCard();
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The handler is added once and reads onBestSort at the click, so it runs the action of
        // the current game.
        Controls.BestSortBtn.Clicked += () => Rearrange(onBestSort);
    }

    protected override void BeginArranging()
    {
        base.BeginArranging();
        ViewBtn.Interactable = true;
    }

    protected override void OnCommitted() => After(SettleSeconds, ExecuteAutoDealQue);

    /// <summary>
    /// The queue is emptied and isSettled set before the deal runs, so a further request made from
    /// inside it is played at once and not wiped.
    /// </summary>
    void ExecuteAutoDealQue()
    {
        (var deal, autoDealQue, isSettled) = (autoDealQue, null, true);
        deal?.Invoke();
    }
}

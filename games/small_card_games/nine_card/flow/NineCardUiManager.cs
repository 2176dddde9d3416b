using Tavo.Kit;
using VELTO_KIT;

namespace NineCardGame;

/// <summary>What nine card adds to the arranging table: Deal and auto deal, the bulbs, and the news of a game's end.</summary>
public sealed class NineCardUiManager : ArrangingUI
{
    public required NineCardBulbController Bulbs;
    public required NineCardScoreCardUI ScoreCard;

    readonly Ticker autoDealTicker = new();

    /// <summary>With the winner's seat, and the way on to the next game, which only the score card takes.</summary>
    public event Action<int, Action>? OnWin;

    public event Action<Action>? OnDraw;

    public static NineCardUiManager? instance => SceneManager.Find<NineCardUiManager>();

    public void BeginGame()
    {
        Table.Corners.Line = $"Game {RoundsFinished + 1}";
        Bulbs.ClearAll();
    }

    public void ShowRound(int round, int rounds) => Table.Corners.Line = $"Round {round} of {rounds}";

    /// <summary>A set that auto deal has taken on goes out, even if the switch is then turned off.</summary>
    public void AskNextSet(Action onDealBtnClick, float delayDuration)
    {
        if (IsAutoDealOn())
            autoDealTicker.RunAfter(delayDuration, onDealBtnClick);
        else
            WaitForDealButton(onDealBtnClick);
    }

    /// <param name="scoreCard">The rounds won, by seat.</param>
    public void EndCurrentGame(Dictionary<int, int> scoreCard, Action done)
    {
        var winner = NineCardUtil.WinnerOfGame(scoreCard);
        Controls.HideDealRow();
        After(SCOREBOARD_SHOW_DELAY, () =>
        {
            RoundsFinished++;
            Bulbs.ClearAll();
            if (winner == NineCardUtil.Nobody)
                OnDraw?.Invoke(done);
            else
                OnWin?.Invoke(winner, done);
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnWin += ScoreCard.OnCurrentGameEnd;
        OnDraw += ScoreCard.OnDrawGame;
    }

    protected override void OnFrame() => autoDealTicker.Advance();

    protected override void OnCommitted() => Controls.ShowDealRow();

    protected override void OnCardsGathered(int winner) => Bulbs.UpdateBulb(winner);
}

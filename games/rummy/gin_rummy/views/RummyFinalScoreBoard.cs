using Tavo.Kit;

namespace Rummy;

/// <summary>The end of the match: won or lost, both totals, and the ways on.</summary>
public sealed class RummyFinalScoreBoard : Node
{
    const float Width = 640;

    /// <summary>The result that is shown; 1 is a win.</summary>
    public int status = RummyGameManager.Undecided;

    /// <summary>The person and the bot.</summary>
    public IReadOnlyList<AvatarUI> Seats = [];

    readonly StandingRow[] rows = [new(Width - 72), new(Width - 72)];
    readonly OutcomeBoard board;

    public RummyFinalScoreBoard()
    {
        FillsParent = true;
        var standings = new Node("Standings") { Size = new(Width, rows.Length * StandingRow.Step), Children = rows };
        board = Add(new OutcomeBoard(standings, LoadCurrentGameScene, LoadMainMenu));
    }

    /// <summary>In the order of the tables of four: person, top, left, right. The bot's total comes as the left one.</summary>
    public void SetScores(int _cs, int _ts, int _ls, int _rs) => (rows[0].Score.Text, rows[1].Score.Text) = ($"{_cs}", $"{_ls}");

    public void SetTitle(int _status)
    {
        status = _status;
        var isWon = status == 1;
        foreach (var (seat, row) in rows.Index())
        {
            var place = (seat == 0) == isWon ? 1 : 2;
            row.Place = Place.Top.Down(37 + (place - 1) * StandingRow.Step);
            row.Show(place, seat == 0 ? "You" : Seats[seat].AvatarName.Text, Seats[seat].AvatarImage.Sprite, gold: seat == 0);
            row.CountUp();
        }
        board.Open(isWon, OutcomeBoard.TitleOf(isWon), Seats[0].AvatarImage.Sprite);
        VibrationSystem.Instance?.Vibrate(VibrationSystem.DurationType.MEDIUM);
    }

    public void LoadCurrentGameScene() => Leave(GameShell.ReloadScene);

    public void LoadMainMenu() => Leave(GameShell.CloseGame);

    void Leave(Action step)
    {
        board.StopConfetti();
        if (status == 1 && RateUs.Instance is { } rateUs)
            rateUs.ShowRateUSPopup(step);
        else
            step();
    }
}

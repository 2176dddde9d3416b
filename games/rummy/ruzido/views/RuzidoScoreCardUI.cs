/*
 * Ranks the seats by their totals and shows them in a panel with a button for the next game, or on
 * the board that ends the match. LoadScoreCard comes first: it fills the rows and, at the end of
 * the match, sets isMatchWon, by which ShowScoreCard chooses between the two. The panel and the
 * board are given the same standings node.
 */
using Tavo.Kit;

namespace Ruzido;

/// <summary>The four totals, the best first: after a game over the button for the next, at the end as the match won or lost.</summary>
public sealed class RuzidoScoreCardUI : Node
{
    const float Width = 640, RowWidth = Width - 72, GoalHeight = 44, FootHeight = 146;

    public readonly Button okayBtn = new("Continue", Ramp.Green) { Size = new(320, 80), Place = Place.Bottom.Up(88) };

    readonly IReadOnlyList<AvatarUI> seats;
    readonly StandingRow[] cards;
    readonly Node standings;
    readonly Panel ContentHolder = new();
    readonly OutcomeBoard outcome;

    /// <summary>None while the match goes on.</summary>
    bool? isMatchWon;

    public RuzidoScoreCardUI(IReadOnlyList<AvatarUI> seats)
    {
        this.seats = seats;
        cards = [.. seats.Select((_, row) => new StandingRow(RowWidth) { Place = Place.Top.Down(37 + row * StandingRow.Step) })];
        standings = new Node("Standings") { Size = new(Width, cards.Length * StandingRow.Step), Children = cards };
        standings.Place = Place.Top.Down(Stall.ContentTop + standings.Size.Y / 2);

        var foot = Stall.ContentTop + standings.Size.Y;
        var goal = new Label($"{RuzidoUtil.HAZAR_VALUE} points win the match", TextStyle.Caption(23)) { Place = Place.Top.Down(foot + 16) };
        // The height grows with the number of seats; below the rows come 44 for the goal line and
        // 146 for the button.
        ContentHolder.Body.Add(new Stall("Score", Ramp.Blue)
        {
            Size = new(Width, foot + GoalHeight + FootHeight),
            Children = [standings, goal, okayBtn],
        });

        FillsParent = true;
        Children = [ContentHolder, outcome = new OutcomeBoard(standings, NewGame, GoToLobby, scale: .85f)];
    }

    /// <param name="done">Runs at once when the match is over, and otherwise on the okay button.</param>
    public void LoadScoreCard(Dictionary<int, int> totals, bool isGameOver, Action done)
    {
        // The sort is stable, so equal totals keep the order of the dictionary. With 200, 300, 200
        // and 380 for seats 0 to 3 the rows show seats 3, 1, 0, 2, and the two equal seats still
        // get places 3 and 4.
        var ranking = totals.Keys.OrderByDescending(seat => totals[seat]).ToList();
        foreach (var (row, seat) in ranking.Index())
        {
            cards[row].Show(row + 1, seats[seat].AvatarName.Text, seats[seat].AvatarImage.Sprite, gold: seat == 0);
            cards[row].Score.Text = $"{totals[seat]}";
        }

        if (!isGameOver)
        {
            ShowOkayButton(done);
            return;
        }

        // It is set before done runs, and nothing here sets it back to null; NewGame reloads the
        // scene instead.
        isMatchWon = RuzidoUtil.HasPersonWon(totals);
        VibrationSystem.Instance?.Vibrate(VibrationSystem.DurationType.MEDIUM);
        done();
    }

    public void ShowScoreCard()
    {
        if (isMatchWon is { } isWon)
            outcome.Open(isWon, OutcomeBoard.TitleOf(isWon), seats[0].AvatarImage.Sprite);
        else
            ContentHolder.Open();
        Array.ForEach(cards, card => card.CountUp());
    }

    public void HideScoreCard()
    {
        ContentHolder.Close();
        outcome.StopConfetti();
    }

    public void GoToLobby() => GameShell.CloseGame();

    protected override void OnStarted() => SceneRenderer.Warm(ContentHolder);

    void ShowOkayButton(Action next)
    {
        okayBtn.Clicked += Answer;

        // The handler takes itself off again, as every game adds a new one. Otherwise the press
        // after the third game would also run the continuations of the first two.
        void Answer()
        {
            okayBtn.Clicked -= Answer;
            HideScoreCard();
            next();
        }
    }

    void NewGame()
    {
        GameShell.ReloadScene();
        HideScoreCard();
    }
}

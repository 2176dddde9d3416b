/*
 * Shows the result of a match between two seats: two ranked rows above a verdict or a prize, in an
 * outcome board with two buttons. The constructor builds the nodes once and Show only fills them.
 * Show needs exactly two seats, the higher score first, since it has two rows and compares the
 * first two entries.
 */
using Tavo.Kit;

namespace ZandolMatch3;

public sealed record ScoreCardData(Sprite? avaterImg, string name, int score);

/// <summary>The end of a match: the two seats in their order, on the winner's paper or under the purple roof.</summary>
public sealed class ScoreCard : Node
{
    const float Width = 600, Margin = 36, VerdictHeight = 60;

    public Action? OnPlayAgain, OnMenu;

    readonly StandingRow[] rows = [new(Width - 2 * Margin), new(Width - 2 * Margin)];
    /// <summary>
    /// Shares its place with the winnings pill, so Show never has both active: a prize above 0
    /// brings the pill, exactly 0 the verdict.
    /// </summary>
    readonly Label verdict = new("", TextStyle.Caption(26)) { Place = Place.Bottom.Up(VerdictHeight / 2) };
    readonly Pill winnings = new("", Ramp.Peacock) { Icon = Signs.Chip, Size = new(160, 48), Place = Place.Bottom.Up(VerdictHeight / 2) };
    readonly OutcomeBoard board;

    public ScoreCard()
    {
        FillsParent = true;
        foreach (var (index, row) in rows.Index())
            row.Place = Place.Top.Down(index * StandingRow.Step + row.Size.Y / 2);
        var lines = new Node("Standings")
        {
            Size = new(Width, rows.Length * StandingRow.Step + VerdictHeight),
            Children = [.. rows, verdict, winnings],
        };
        // The lambdas read the fields at the press, so handlers may be set after construction.
        board = Add(new OutcomeBoard(lines, () => OnPlayAgain?.Invoke(), () => OnMenu?.Invoke(), scale: 1.06f));
    }

    public bool IsShown { get; private set; }

    /// <param name="prize">The chips to tell of; 0 for none.</param>
    public void Show(IReadOnlyList<ScoreCardData> ranked, bool isWon, int prize)
    {
        IsShown = true;
        foreach (var (index, seat) in ranked.Index())
        {
            rows[index].Show(index + 1, seat.name, seat.avaterImg, gold: index == 0);
            rows[index].Score.Text = $"{seat.score}";
            rows[index].CountUp();
        }
        // Scores of 120 and 95 give 25, told as "Ahead" or "Behind" by isWon. The order of the
        // seats keeps it from going negative.
        int lead = ranked[0].score - ranked[1].score;
        verdict.Text = lead == 0 ? "Level on points: the tie is yours" : $"{(isWon ? "Ahead" : "Behind")} by {lead} points";
        winnings.Text = $"+{prize}";
        (winnings.Active, verdict.Active) = (prize > 0, prize == 0);
        board.Open(isWon, isWon ? WinnerPaper.YouWin : "You lose", ranked[0].avaterImg);
    }
}

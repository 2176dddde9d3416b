/*
 * Builds the end board hidden, then fills and opens it once the seats are ranked. The constructor
 * sets up the outcome panel and the empty sheet of hands; Open writes who takes the pot, sizes the
 * sheet to the number of seats and adds one IndianRummyFinalScoreBoard for each. The order of
 * ranked is taken as given, so the caller must sort it.
 */
using Tavo.Kit;

namespace IndianRummy;

/// <summary>The end board: won or lost at the left, and beside it every hand open, the lowest score first.</summary>
public sealed class IndianRummyGameOverMenu : Node
{
    const float OutcomeWidth = 560, OutcomeScale = .72f, RowStep = 144, RowsTop = 62, Margin = 24;

    public readonly List<IndianRummyFinalScoreBoard> playerBoards = [];

    readonly Label verdict = new("", TextStyle.OnCream(36, FontWeight.ExtraBold)) { Box = new(30, 0, OutcomeWidth - 60, 44) };
    readonly Pill chips = new("", Ramp.Peacock) { Size = new(190, 72), Icon = Signs.Coin, Place = Place.Top.Down(100) };
    readonly Paper hands = new() { Place = Place.Centre.Right(222).Down(12) };
    readonly OutcomeBoard outcome;

    public IndianRummyGameOverMenu(Action playAgain, Action mainMenu, Action cancel)
    {
        (FillsParent, Active) = (true, false);
        var lines = new Node("Pot") { Size = new(OutcomeWidth, 156), Children = [verdict, chips] };
        outcome = new OutcomeBoard(lines, playAgain, mainMenu, x: -562, OutcomeScale);
        hands.Add(new Label("Score", TextStyle.Caption(21)) { Place = Place.TopRight.Left(102).Down(40) });
        hands.Add(new Label("All hands", TextStyle.Caption(21)) { Place = Place.TopLeft.Right(96).Down(40) });
        hands.Add(new Button(Signs.Close, Ramp.Red, side: 64)
        {
            Name = "Close",
            Place = Place.TopRight.Left(30).Up(6),
            RestartsGame = true,
            OnClick = cancel,
        });
        Children = [outcome, hands];
    }

    /// <param name="ranked">The winner first.</param>
    public void Open(List<IndianRummyPlayer> ranked, int pot)
    {
        Active = true;
        var isWon = !ranked[0].AI;
        verdict.Text = isWon ? "The pot is yours" : $"{ranked[0].playerName} takes the pot";
        chips.Text = isWon ? $"+{pot}" : $"{pot}";
        // ranked must hold a seat that is not AI, because Find would otherwise give null and
        // reading profilePic would throw.
        outcome.Open(isWon, isWon ? "You Win" : "You Lost", ranked.Find(seat => !seat.AI)!.profilePic);

        hands.Size = new(IndianRummyFinalScoreBoard.Width + 2 * Margin, RowsTop + ranked.Count * RowStep + Margin);
        foreach (var (index, seat) in ranked.Index())
        {
            // The first middle is 62 + 0 + 68 = 130 and the next 274, which leaves 8 between rows
            // that are 136 high.
            var middle = RowsTop + index * RowStep + IndianRummyFinalScoreBoard.Height / 2;
            playerBoards.Add(hands.Add(new IndianRummyFinalScoreBoard { Place = Place.Top.Down(middle) }));
            // The index finds the board just added only if playerBoards was empty when Open began.
            playerBoards[index].ShowScore(seat, place: index + 1);
        }
        hands.Scale = new(.1f);
        hands.ScaleTo(1, .3f).SetEase(Ease.OutBack);
    }
}

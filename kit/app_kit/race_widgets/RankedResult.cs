using Tavo.Kit;

namespace TavoUI;

/// <summary>One line of a <see cref="RankedResult"/>.</summary>
/// <param name="Name">What the game calls the seat, such as its colour; it stands beside the name on the seat's plate.</param>
public sealed record Standing(SeatPlate Seat, string Name = "", int? Score = null);

/// <summary>The end of a match for two to four: all seats in their order. The sound is the game's to play.</summary>
public sealed class RankedResult : Node
{
    const float Width = 640, RowWidth = Width - 72, FootHeight = 146, WinRowsTop = 104, LoseRowsTop = 346, FaceSize = 150;

    public Action? OnPlayAgain, OnMenu;

    readonly Panel win = new(PanelClip.Pop, "Win") { Silent = true };
    readonly Panel lose = new(PanelClip.Sink, "Lose") { Silent = true };

    public RankedResult()
    {
        FillsParent = true;
        Children = [win, lose];
        win.Veil.Darkness = .78f;
    }

    public bool IsShown => win.Active || lose.Active;

    /// <summary>Whether the winner is celebrated, as the player is, or anyone among people who pass the device.</summary>
    public bool Celebrates => win.Active;

    public IReadOnlyList<Standing> Standings { get; private set; } = [];

    /// <summary>Stands over the scores, if there are any.</summary>
    public string ScoreCaption { get; init; } = "";

    /// <param name="wasClose">Whether the player, if beaten into second place, was near to winning.</param>
    public void Show(IReadOnlyList<Standing> standings, RaceTable table, bool wasClose = true)
    {
        (Standings, table.Hint.Active) = (standings, false);
        int ownRow = table.PassesDevice ? 0 : standings.ToList().FindIndex(standing => standing.Seat == table.Seats[0]);
        string winner = table.Who(standings[0].Seat);
        float rowsTop = RowsTop(ownRow == 0);
        var size = PaperSize(ownRow == 0, standings.Count);
        var paper = ownRow == 0 ? WinPaper(size, winner) : LosePaper(size, winner, wasClose && ownRow == 1);

        paper.Add(new Label(ScoreCaption, TextStyle.Caption(19)) { Place = Place.At(Width - 82, rowsTop - 16) });
        foreach (var (index, standing) in standings.Index())
            paper.Add(Row(index, standing, gold: index == ownRow)).Place = Place.Top.Down(rowsTop + 37 + index * StandingRow.Step);
        paper.Add(new ResultButtons(Width, () => OnPlayAgain?.Invoke(), () => OnMenu?.Invoke()));

        var (panel, other) = ownRow == 0 ? (win, lose) : (lose, win);
        other.Hide();
        panel.Body.DestroyChildren();
        if (ownRow == 0)
            panel.Body.Add(new Confetti());
        panel.Body.Add(paper);
        panel.Open();
    }

    /// <summary>Has both papers for so many seats painted while the match is played.</summary>
    public void Warm(int seats)
    {
        var won = win.Body.Add(new WinnerPaper(PaperSize(celebrates: true, seats)));
        lose.Body.Add(LosePaper(PaperSize(celebrates: false, seats), winner: "", wasClose: false));
        won.Title.Warm();
        SceneRenderer.Warm(win, lose);
        Sprite.Warm(Emotions.Cry, new Vector2(FaceSize));
    }

    static Node LosePaper(Vector2 size, string winner, bool wasClose)
    {
        var face = Place.Top.Down(122 + FaceSize / 2);
        return new Stall(wasClose ? "So close!" : "Good try!", Ramp.Purple)
        {
            Size = size,
            Children =
            [
                new FaceGlow(FaceSize * .62f) { Place = face },
                new SpriteAnimation(Emotions.Cry, Emotions.FramesPerSecond) { Size = new(FaceSize), Place = face },
                new Label($"{winner} wins this game", TextStyle.OnCream(29, FontWeight.ExtraBold)) { Box = new(40, 272, Width - 80, 44) },
            ],
        };
    }

    static StandingRow Row(int index, Standing standing, bool gold)
    {
        var (seat, name) = (standing.Seat, standing.Name.Trim());
        bool goesByIt = name.Equals(seat.PlayerName, StringComparison.OrdinalIgnoreCase);
        float pawnX = RowWidth - (standing.Score == null ? 44 : 112);
        var row = new StandingRow(RowWidth);
        row.Show(index + 1, goesByIt ? name : seat.PlayerName, seat.Picture, gold);
        row.Add(new Picture(Pieces.Pawn(seat.Colour)) { Size = new(56), Place = Place.At(pawnX, 35) });
        row.Add(new Label(goesByIt ? "" : name, gold ? TextStyle.OnGold(19) : TextStyle.Caption(19))
        {
            Pivot = new(1, .5f),
            Place = Place.At(pawnX - 32, 37),
        });
        row.Score.Text = $"{standing.Score}";
        row.CountUp();
        return row;
    }

    float RowsTop(bool celebrates) => celebrates ? WinRowsTop + (ScoreCaption == "" ? 0 : 14) : LoseRowsTop;

    Vector2 PaperSize(bool celebrates, int seats) => new(Width, RowsTop(celebrates) + seats * StandingRow.Step + FootHeight);

    Node WinPaper(Vector2 size, string winner)
    {
        var paper = new WinnerPaper(size) { Place = Place.Centre.Down(150) };
        paper.Portrait.Sprite = Standings[0].Seat.Picture;
        paper.Title.Text = winner == "You" ? WinnerPaper.YouWin : $"{winner} wins!";
        return paper;
    }
}

/*
 * Lays out the paper that ends a match, in a tall form or in a low one that leaves room for the
 * board. Build chooses between Win, with the standings of both players, and NoWin, which defeat
 * and draw share; then it adds the buttons and, for the low form, moves the paper to the screen's
 * foot. The size properties follow boardInSight, so both forms run through the same code.
 */
using Tavo.Kit;

namespace TavoUI;

/// <summary>Builds the end panel's paper for one result, with the players as the header shows them now.</summary>
sealed class ResultMenu(BoardGameGameOver end, bool boardInSight, string line)
{
    const float Width = 640;

    /// <summary>How far above the screen's foot the paper ends when the board stays in sight.</summary>
    const float Foot = 54;

    /// <summary>
    /// Null when no header exists; names and pictures then fall back to fixed words and the
    /// signed-in player's picture.
    /// </summary>
    readonly BoardGameHeader? header = BoardGameHeader.Instance;

    /// <summary>Has the paper of each result and the frames of its face painted while the match is played.</summary>
    public void Warm()
    {
        // Goes through the same Build and the same size properties as the menu that is shown
        // later, so a size changed there is warmed too.
        SceneRenderer.WarmSamples(end, [.. Enum.GetValues<BoardGameResult>().Select(Build)]);
        Sprite.Warm(Emotions.Laugh, new Vector2(LaughSize));
        Sprite.Warm(Emotions.Cry, new Vector2(FaceSize));
    }

    public Node Build(BoardGameResult result)
    {
        var paper = result switch
        {
            BoardGameResult.Win => Win(),
            BoardGameResult.Lose => NoWin(LoseTitle, Ramp.Purple, Emotions.Cry, $"{OpponentName} wins this game"),
            _ => NoWin("It's a draw", Ramp.Blue, [Emotions.Neutral], "Nobody wins this game"),
        };
        paper.Add(new ResultButtons(Width, end.PlayAgain, end.GoBackMenu));
        // The place is that of the paper's middle, hence half its height: a winner's paper of 272
        // goes 54 + 136 = 190 up, and its lower edge stays 54 above the foot.
        if (boardInSight)
            paper.Place = Place.Bottom.Up(Foot + paper.Size.Y / 2);
        return paper;
    }

    float PortraitRadius => boardInSight ? 67 : 92;

    float LaughSize => PortraitRadius * .92f;

    float FaceSize => boardInSight ? 132 : 200;

    string LoseTitle => end.WasClose ? "So close!" : "Good try!";

    string OpponentName => header?.OpponentProfile.PlayerName ?? "Your opponent";

    Node Win()
    {
        var winner = end.Winner ?? header?.PlayerProfile;
        // False sorts before true, so the winner takes the first row, which is the gold one. The
        // low form has no rows.
        var standings = boardInSight || header == null
            ? []
            : new[] { header.PlayerProfile, header.OpponentProfile }.OrderBy(player => player != winner).ToArray();

        float lineY = boardInSight ? 106 : 112;
        // In the tall form the rows start at 112 + 34 = 146 below a line of text, or at 112 - 8 =
        // 104 when the line is empty and needs no room.
        float rowsTop = lineY + (line.Length > 0 ? 34 : -8);
        float height = boardInSight ? 272 : rowsTop + standings.Length * StandingRow.Step + 146;
        var paper = new WinnerPaper(new(Width, height), PortraitRadius) { Place = Place.Centre.Down(130) };

        paper.Portrait.Sprite = winner?.Picture ?? SignedInPlayer.Picture;
        // A winner still called "You" leaves the title as it is, since "You wins!" would be wrong.
        if (end.Winner is { PlayerName: not "You" and var name })
            paper.Title.Text = $"{name} wins!";
        paper.Portrait.Add(Emoji(Emotions.Laugh, LaughSize, Place.BottomRight.Left(10).Up(26)));
        paper.Add(Text(line.Length == 0 && boardInSight ? "Well played" : line, TextStyle.OnCream(26), lineY));

        foreach (var (index, player) in standings.Index())
        {
            var row = paper.Add(new StandingRow(Width - 72) { Place = Place.Top.Down(rowsTop + 37 + index * StandingRow.Step) });
            row.Show(index + 1, player.PlayerName, player.Picture, gold: index == 0);
            row.Score.Text = player.Score;
            row.ShowPieces(player.Winnings);
            row.CountUp();
        }
        return paper;
    }

    Stall NoWin(string title, Ramp roof, IReadOnlyList<Sprite> emotion, string outcome)
    {
        // Text and height hang on the face: at 132 the outcome stands at 272 and the paper is 484
        // high, or 448 without a line; at 200 these are 340, 552 and 516.
        float outcomeY = 140 + FaceSize;
        float height = outcomeY + (line.Length > 0 ? 212 : 176);
        var facePlace = Place.Top.Down(122 + FaceSize / 2);

        return new Stall(title, roof)
        {
            Size = new(Width, height),
            Children =
            [
                new FaceGlow(FaceSize * .62f) { Place = facePlace },
                Emoji(emotion, FaceSize, facePlace),
                Text(outcome, TextStyle.OnCream(29, FontWeight.ExtraBold), outcomeY),
                Text(line, TextStyle.SecondOnCream(22), outcomeY + 37),
            ],
        };
    }

    static SpriteAnimation Emoji(IReadOnlyList<Sprite> frames, float size, Place place) =>
        new(frames, Emotions.FramesPerSecond) { Size = new(size), Place = place };

    static Label Text(string text, TextStyle style, float y) =>
        new(text, style) { Size = new(Width - 80, 42), Place = Place.Top.Down(y) };
}

using System.Globalization;
using Tavo.Kit;
using TavoKit.Analytics;

/// <summary>The end of a match at a card table: won or lost, the standings, and the ways on.</summary>
public sealed class BasicFinalScoreBoard : Node
{
    const float Width = 640, FootHeight = 146, FootnoteHeight = 34;
    const float WinRowsTop = 104, LoseRowsTop = 196, LandscapeWinScale = .88f;
    const float CloseShare = .2f;

    /// <summary>The lines that stand for the two teams: the person's with the top seat, the right seat's with the left.</summary>
    const int OwnTeam = 0, OtherTeam = 3;

    const int TopLine = 1;

    static readonly string[] plainNames = ["You", "Top", "Left", "Right"];

    /// <summary>Person, top, left, right.</summary>
    public readonly Label[] scores;

    /// <summary>The result last shown; 1 is a win.</summary>
    public int status = -1;

    /// <summary>Ranks the smallest score first, as in hearts.</summary>
    public bool LowestWins;

    /// <summary>Of two bots with equal scores, the later seat stands first.</summary>
    public bool LastSeatWinsTies;

    /// <summary>How the scores are written; by default with the digits that they have.</summary>
    public string? ScoreFormat;

    /// <summary>The seats that the lines show, from the person to the right; by default the profile loader's.</summary>
    public IReadOnlyList<AvatarUI>? Seats;

    /// <summary>For each line of the scores (person, top, left, right) the seat, counted from the person to the right.</summary>
    readonly int[] seatOfLine;

    readonly int seatCount;
    readonly bool ofTeams;
    readonly StandingRow[] lines = [.. plainNames.Select(_ => new StandingRow(Width - 72))];
    readonly float[] points = new float[4];
    readonly Node standings = new("Standings") { Pivot = new(.5f, 1) };
    readonly WinnerPaper winPaper;
    readonly Stall loseStall;
    readonly Label outcome = new("", TextStyle.OnCream(29, FontWeight.ExtraBold)) { Box = new(40, 136, Width - 80, 44) };
    readonly Rays win_glow1, win_glow2, lose_glow;
    readonly Confetti winEffect = new();
    readonly Panel win, lose;

    /// <param name="teams">Partners sit across from each other and share a row, with the score that both were given.</param>
    /// <param name="seats">With three, the top seat's score is neither shown nor ranked.</param>
    /// <param name="footnote">A line under the standings, for scores that don't explain themselves.</param>
    public BasicFinalScoreBoard(bool teams = false, int seats = 4, string? footnote = null)
    {
        (ofTeams, seatCount) = (teams, seats);
        seatOfLine = [0, 2, seats - 1, 1];
        float rowsHeight = (teams ? 2 : seats) * StandingRow.Step;
        standings.Size = new(Width, rowsHeight + (footnote == null ? 0 : FootnoteHeight));
        if (footnote != null)
            standings.Add(new Label(footnote, TextStyle.Caption(22)) { Box = new(40, rowsHeight - 2, Width - 80, FootnoteHeight) });
        winPaper = new(new(Width, WinRowsTop + standings.Size.Y + FootHeight));
        loseStall = new("", Ramp.Purple) { Size = new(Width, LoseRowsTop + standings.Size.Y + FootHeight) };
        lines[PartnerOf(OwnTeam)].Active = lines[PartnerOf(OtherTeam)].Active = !teams;
        lines[TopLine].Active &= seats == 4;

        FillsParent = true;
        Active = false;
        scores = [.. lines.Select(line => standings.Add(line).Score)];
        var rays = winPaper.Light.FindAll<Rays>();
        (win_glow1, win_glow2) = (rays[0], rays[1]);
        lose_glow = new Rays(560) { Colour = Ramp.Purple.Glow.WithAlpha(.22f) };

        winPaper.Add(standings);
        winPaper.Add(new ResultButtons(Width, LoadCurrentGameScene, LoadMainMenu));
        loseStall.Add(outcome);
        loseStall.Add(new ResultButtons(Width, LoadCurrentGameScene, LoadMainMenu));
        win = Add(new Panel(PanelClip.Pop, "Win") { Silent = true, Content = [winEffect, winPaper] });
        lose = Add(new Panel(PanelClip.Sink, "Lose") { Silent = true, Content = [lose_glow, loseStall] });
    }

    bool IsWon => status != 0;

    /// <summary>Shows the end of a match that is booked already: lost for 0, won for any other status.</summary>
    public void SetTitle(int _status)
    {
        CommonCardGameAudioClipDB.Play(clips => _status != 0 ? clips.MATCH_WIN : clips.LOSE_MATCH);
        SystemAnalyticsHandler.OnLeadComplete();
        Show(_status);
        VibrationSystem.Instance?.Vibrate(VibrationSystem.DurationType.MEDIUM);
    }

    public void SetTitle(bool won) => SetTitle(won ? 1 : 0);

    /// <summary>The board alone, without sound or report.</summary>
    public void Show(int _status)
    {
        status = _status;
        StopGlows();
        if (IsWon)
        {
            Turn(win_glow1, 5, .25f);
            Turn(win_glow2, -5, .25f);
        }
        else
        {
            Turn(lose_glow, 5, 1);
        }
        OpenBoard();
    }

    public void SetScores(float _cs, float _ts, float _ls, float _rs)
    {
        foreach (var (line, score) in new[] { _cs, _ts, _ls, _rs }.Index())
        {
            points[line] = score;
            scores[line].Text = score.ToString(ScoreFormat, CultureInfo.InvariantCulture);
        }
        Rank();
    }

    /// <summary>Paints both ends ahead, with the faces that sit at the table now.</summary>
    public void Warm()
    {
        Arrange(loseStall, LoseRowsTop);
        winPaper.Title.Warm(winPaper.Scale.X);
        SceneRenderer.Warm(win, lose);
    }

    public void LoadCurrentGameScene() => Leave(GameShell.ReloadScene);

    public void LoadMainMenu() => Leave(GameShell.CloseGame);

    protected override void OnDisabled() => StopGlows();

    static Place RowPlace(int row) => Place.Top.Down(37 + row * StandingRow.Step);

    static int PartnerOf(int team) => team == OwnTeam ? 1 : 2;

    static void Turn(Rays glow, float degrees, float seconds)
    {
        glow.DegreesPerSecond = glow.Rotation = 0;
        glow.RotateTo(degrees, seconds).SetEase(Ease.Linear).SetLoops(Tween.Forever, LoopType.Incremental);
    }

    void StopGlows()
    {
        foreach (var glow in new[] { win_glow1, win_glow2, lose_glow })
            glow.KillTweens();
    }

    void Arrange(Node paper, float rowsTop)
    {
        float scale = Screen.IsLandscape ? LandscapeWinScale : 1;
        winPaper.Scale = new(scale);
        winPaper.Place = Place.Centre.Down(156 * scale);
        paper.Add(standings).Place = Place.Top.Down(rowsTop);
        Rank();
    }

    void OpenBoard()
    {
        Arrange(IsWon ? winPaper : loseStall, IsWon ? WinRowsTop : LoseRowsTop);
        foreach (var line in lines)
            line.CountUp();

        var (shown, other) = IsWon ? (win, lose) : (lose, win);
        other.Hide();
        Active = true;
        shown.Open();
    }

    void Rank()
    {
        winPaper.Portrait.Sprite = PictureOf(0);
        if (ofTeams)
            RankTeams();
        else
            RankSeats();
    }

    void RankTeams()
    {
        int[] ranked = IsWon ? [OwnTeam, OtherTeam] : [OtherTeam, OwnTeam];
        foreach (var (row, team) in ranked.Index())
        {
            lines[team].Place = RowPlace(row);
            lines[team].Show(row + 1, team == OwnTeam ? "Your team" : "Opponents", PictureOf(team), gold: team == OwnTeam);
            lines[team].ShowPartner(PictureOf(PartnerOf(team)), team == OwnTeam ? Ramp.Red : Ramp.Navy);
        }
        loseStall.Title = LossTitle(points[OtherTeam]);
        outcome.Text = $"{NameOf(OtherTeam)} and {NameOf(PartnerOf(OtherTeam))} win this match";
    }

    /// <summary>Equal scores share their place; the person stands among them where the result says, first or last.</summary>
    void RankSeats()
    {
        var ranked = Enumerable.Range(0, lines.Length)
            .Where(line => lines[line].Active)
            .OrderBy(line => LowestWins ? points[line] : -points[line])
            .ThenBy(line => line == 0 && !IsWon)
            .ThenBy(line => LastSeatWinsTies ? (seatCount - seatOfLine[line]) % seatCount : seatOfLine[line])
            .ToList();

        foreach (var (row, line) in ranked.Index())
        {
            int shared = ranked.FindIndex(other => points[other] == points[line]);
            bool lostTheTie = shared == 0 && line == 0 && !IsWon;
            int place = lostTheTie ? row : shared;
            lines[line].Place = RowPlace(row);
            lines[line].Show(place + 1, NameOf(line), PictureOf(line), gold: line == 0);
        }
        loseStall.Title = LossTitle(points[ranked[0]]);
        outcome.Text = ranked[0] == 0 ? "Better luck next time" : $"{NameOf(ranked[0])} wins this match";
    }

    /// <summary>Every game counts on its own scale, so the gap is held against the largest number on the board.</summary>
    string LossTitle(float winner) => Math.Abs(points[0] - winner) <= CloseShare * points.Max(Math.Abs) ? "So close!" : "Good try!";

    AvatarUI? SeatOf(int line) =>
        (Seats ?? ProfileLoader.Instance?.allAvatarUIs) is { } seats && seats.Count == seatCount ? seats[seatOfLine[line]] : null;

    string NameOf(int line) => line > 0 && SeatOf(line)?.AvatarName.Text is { Length: > 0 } name ? name : plainNames[line];

    Sprite? PictureOf(int line) => (line == 0 ? SignedInPlayer.Picture : null) ?? SeatOf(line)?.AvatarImage.Sprite;

    void Leave(Action step)
    {
        if (status == 1 && RateUs.Instance is { } rateUs)
            rateUs.ShowRateUSPopup(GoOn);
        else
            GoOn();

        void GoOn()
        {
            winEffect.Stop();
            step();
        }
    }
}

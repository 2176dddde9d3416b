/*
 * Shows the running score of two teams, with a row for each finished game above a bar of totals.
 * The constructor builds the fixed parts, and SetSeats later copies faces and names into the
 * portraits and labels that Head has stored by seat. AddEntry takes one finished game at a time,
 * oldest first, and puts its row on top. The totals are not summed here: they are read from the
 * newest result, which already carries them. Show and Close bracket one viewing, with an optional
 * callback at its end.
 */
using Tavo.Kit;
using VELTO_KIT;
using static Spades.SpadesScoreboardItem;

namespace Spades;

/// <summary>The match so far, team against team: a row for each finished game, the newest on top, and the totals.</summary>
public sealed class SpadesScoreBoard : TablePanel
{
    /// <summary>
    /// Three rows of 120 with two gaps of 8 make RowsHeight 376, so the rows end at 624, 8 above
    /// the totals.
    /// </summary>
    const float Margin = 36, HeadTop = 130, RowsTop = 248, RowGap = 8, RowsHeight = 3 * Height + 2 * RowGap, TotalsTop = 632;
    const float TotalZoom = 1.5f, ShortestThumb = 44;

    /// <summary>
    /// Indexed by team, 0 being the person's.
    /// </summary>
    static readonly (string Name, Ramp Ramp)[] teams = [("Your team", Ramp.Red), ("Opponents", Ramp.Navy)];

    /// <summary>
    /// There are as many notes as rows in sight, so each has a slot of its own until a game takes
    /// it.
    /// </summary>
    static readonly string[] scoringNotes =
    [
        "A team that makes its bid gets 10 points for each trick of it. One that misses it loses as much.",
        "A nil that takes no trick earns 100 points, a blind nil 200. One trick, and the team loses as much.",
        "Tricks over the bid are bags. Ten are free; the eleventh costs 10 points.",
    ];

    public readonly Button ContinueButton = new("Continue", Ramp.Green) { Box = new(440, 736, 320, 76) };
    /// <summary>
    /// Made before the constructor body runs, which places them in the totals bar and writes their
    /// first text.
    /// </summary>
    public readonly Label m_Team1TotalScoreText = Total(0), m_Team2TotalScoreText = Total(1);

    readonly Column m_ContentHolder = new("Rows") { Gap = RowGap };
    readonly ScrollView m_ScrollRect;
    /// <summary>
    /// Both arrays are indexed by seat and filled by Head, so both heads must be built before
    /// SetSeats runs.
    /// </summary>
    readonly Portrait[] faces = new Portrait[TrumpPlay.Seats];
    readonly Label[] names = new Label[TrumpPlay.Seats];

    // They stand in the places of the games still to come.
    readonly Node[] notes = [.. scoringNotes.Select(Note)];

    /// <summary>
    /// Null when the board was opened only for a look.
    /// </summary>
    Action? OncloseAction;

    public SpadesScoreBoard() : base(new Stall("Score", Ramp.Blue) { Size = new(1200, 850), Place = Place.Centre.Down(8) })
    {
        m_ScrollRect = new ScrollView { Box = new(Margin, RowsTop, Width, RowsHeight), Content = m_ContentHolder, ShowsThumb = false };
        Node[] parts =
        [
            new Picture(SpadesArt.Emblem) { Size = new(88), Place = Place.At(Margin + 50, HeadTop + 52) },
            new Label("First to", TextStyle.Caption(20)) { Place = Place.At(Margin + 142, HeadTop + 36) },
            new Label($"{SpadesRules.WinningTotal}", TextStyle.OnCream(36, FontWeight.ExtraBold))
            {
                Place = Place.At(Margin + 142, HeadTop + 68),
            },
            Head(0),
            Head(1),
            .. notes,
            m_ScrollRect,
            new Drawing(PaintThumb) { Box = new(Margin + Width + 12, RowsTop, 12, RowsHeight) },
            Totals(),
            ContinueButton,
        ];
        foreach (var part in parts)
            Stall.Add(part);

        ContinueButton.Clicked += Close;
        AddCloseButton(Close);
        // The defaults are zeros, so the bar reads 0 points and 0 bags before the first game.
        ShowTotals(default, default);
    }

    /// <summary>The newest first.</summary>
    public IEnumerable<SpadesScoreboardItem> Rows => m_ContentHolder.Children.Cast<SpadesScoreboardItem>();

    /// <summary>Copies the faces and names of the table, in seat order.</summary>
    public void SetSeats(IReadOnlyList<AvatarUI> seats)
    {
        foreach (var (seat, avatar) in seats.Index())
            (faces[seat].Sprite, names[seat].Text) = (avatar.AvatarImage.Sprite, avatar.AvatarName.Text);
    }

    public void AddEntry(GameData result, SpadesTally[] team1, SpadesTally[] team2)
    {
        // Counted before the row is added, hence the one more: the first game finds no rows and
        // gets number 1.
        var games = m_ContentHolder.Children.Count + 1;
        var row = m_ContentHolder.Add(new SpadesScoreboardItem(games));
        // Moves the new row to the top.
        row.Index = 0;
        row.Setup(result, team1, team2);
        // One game hides the first note, two games hide two, and from the third on they are all
        // gone.
        foreach (var note in notes.Take(games))
            note.Active = false;

        UpdateTotalScore(result);
        // The rows are laid out before the scroll position is set, so that the position takes the
        // new row into account.
        m_ContentHolder.Arrange();
        m_ScrollRect.VerticalPosition = 1;
    }

    public void UpdateTotalScore(GameData result) => ShowTotals(result.TotalOf(0), result.TotalOf(1));

    public void Show(Action? onClose)
    {
        // Replaces the callback of the last viewing, even with null, so an old one cannot run
        // again.
        OncloseAction = onClose;
        Present();
        m_ScrollRect.VerticalPosition = 1;
    }

    public void Close()
    {
        // Without this check, closing a board that is not open would run the callback again.
        if (!IsOpen)
            return;
        // The board is closed first, so the callback may open another panel or this one.
        base.Close();
        OncloseAction?.Invoke();
    }

    /// <summary>
    /// Scaled by 1.5, the width of 108 becomes 162, that of the cream field behind a team's points
    /// in the rows.
    /// </summary>
    static Label Total(int team) => new("", TextStyle.OnGold(15) with { LineHeight = 1.02f })
    {
        Rich = true,
        Wrap = true,
        Size = new(108, 56),
        Scale = new(TotalZoom),
        Place = Place.At(TeamLeft(team) + ColumnX(TeamColumn), 42),
    };

    static Pill Badge(int team) => new(teams[team].Name, teams[team].Ramp) { Place = Place.At(TeamLeft(team) + 138, 42) };

    static PaperRow Note(string text, int place) => new()
    {
        Box = new(Margin, RowsTop + place * (Height + RowGap), Width, Height),
        Children = [new Label(text, TextStyle.Caption(22)) { Size = new(Width - 60, Height) }],
    };

    /// <summary>In sight for as long as there is something to scroll to.</summary>
    void PaintThumb(Painter painter, Rect track)
    {
        var hidden = m_ScrollRect.Range.Y;
        if (hidden <= 0)
            return;

        // The thumb is to the track as the visible height is to the whole. Five games take 5 * 120
        // + 4 * 8 = 632, of which 256 is hidden, so the thumb is 376 * 376 / 632, about 224 long.
        var length = MathF.Max(ShortestThumb, track.Height * RowsHeight / (RowsHeight + hidden));
        // Only the track left over by the thumb is travelled: of 152 in that example, halfway down
        // gives 76.
        var top = (track.Height - length) * Math.Clamp(m_ScrollRect.Offset.Y / hidden, 0, 1);
        painter.Fill(track, 6, Colour.Hex(0xE9C793));
        painter.Fill(track with { Y = top, Height = length }, 6, Ramp.Wood.Base);
    }

    Slab Head(int team)
    {
        var (name, ramp) = teams[team];
        var head = new Slab(ramp) { Radius = 22, Lip = 7, HasHighlight = false };
        head.Box = new(Margin + TeamLeft(team), HeadTop, TeamWidth, 108);
        head.Add(new Label(name, TextStyle.Outlined(26, ramp)) { Place = Place.At(ColumnX(TeamColumn) - 4, 50) });
        // Team 0 gets seats 0 and 2, team 1 seats 1 and 3. The column follows the place within the
        // team, while the arrays are filled by seat.
        foreach (var (column, seat) in new[] { team, SpadesRules.PartnerOf(team) }.Index())
        {
            var place = Place.At(ColumnX(column), 38);
            faces[seat] = head.Add(new Portrait(diameter: 62) { Place = place });
            names[seat] = head.Add(new Label("", TextStyle.Outlined(21, ramp)) { Size = new(124, 30), Place = place.Down(46) });
        }
        return head;
    }

    Slab Totals() => new(Ramp.Gold)
    {
        Box = new(Margin, TotalsTop, Width, 92),
        Radius = 22,
        Lip = 7,
        HasHighlight = false,
        Children =
        [
            new Label("Total", TextStyle.OnGold(30)) { Place = Place.At(68, 42) },
            Badge(0),
            m_Team1TotalScoreText,
            Badge(1),
            m_Team2TotalScoreText,
        ],
    };

    void ShowTotals((int Points, int Bags) team1, (int Points, int Bags) team2)
    {
        // The size tags need the labels to be Rich, as Total makes them.
        foreach (var (label, (points, bags)) in new[] { (m_Team1TotalScoreText, team1), (m_Team2TotalScoreText, team2) })
            label.Text = $"<b><size=25>{points}</size></b>\nBAG <size=15>{bags}</size>";
    }
}

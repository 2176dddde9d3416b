/*
 * Lays out one finished game as a row and owns the column positions that SpadesScoreBoard uses for
 * its heads and totals, so a change to TeamLeft or ColumnX moves both together. The constructor
 * makes empty labels, and Setup fills them from the result and the tallies. Labels are kept by
 * team and place within it, while the result is keyed by seat, and Setup translates between the
 * two. Draw paints only the background.
 */
using VELTO_KIT;

namespace Spades;

/// <summary>One finished game on the board: bid, tricks and points of each seat and each team.</summary>
public sealed class SpadesScoreboardItem : PaperRow
{
    /// <summary>
    /// The width is the 200 before the teams, two teams of 448 and the 12 between them.
    /// </summary>
    public const float Width = 1108, Height = 120, TeamWidth = 448;

    /// <summary>The third of a team's columns, after those of its two seats.</summary>
    public const int TeamColumn = 2;

    const float BidLine = 24, MadeLine = 57, PointsLine = 94;

    // The sizes in the points' markup are small for this board, so their label is enlarged as a whole.
    const float PointsZoom = 1.32f;

    /// <summary>Seats 0, 2, 1, 3.</summary>
    public readonly Label[] m_IndividualBidFields, m_IndividualMadeFields, m_IndividualPointsFields;

    /// <summary>
    /// Indexed by team.
    /// </summary>
    public readonly Label[] m_TeamBidFields, m_TeamMadeFields, m_TeamPointsFields;

    public SpadesScoreboardItem(int number)
    {
        Size = new(Width, Height);
        Add(new Label("Game", TextStyle.Caption(20)) { Place = Place.At(52, 46) });
        Add(new Label($"{number}", TextStyle.OnCream(30, FontWeight.ExtraBold)) { Size = new(60, 40), Place = Place.At(52, 73) });
        foreach (var (caption, line) in new[] { ("Bid", BidLine), ("Made", MadeLine), ("Points", PointsLine) })
            Add(new Label(caption, TextStyle.Caption(21)) { Align = TextAlign.Right, Box = new(100, line - 15, 80, 30) });

        m_IndividualBidFields = SeatFields(BidLine);
        m_IndividualMadeFields = SeatFields(MadeLine);
        m_IndividualPointsFields = SeatFields(PointsLine);
        m_TeamBidFields = TeamFields(BidLine + 2);
        m_TeamMadeFields = TeamFields(MadeLine);
        m_TeamPointsFields = TeamFields(PointsLine - 2);
        // The width is divided by the zoom, so that after scaling the label is 150 wide, within
        // the field of 162 behind it.
        foreach (var points in m_TeamPointsFields)
            (points.Rich, points.Scale, points.Size) = (true, new(PointsZoom), new(150 / PointsZoom, 36));
    }

    /// <summary>Where a team's columns begin, from the row's left end.</summary>
    public static float TeamLeft(int team) => 200 + team * (TeamWidth + 12);

    /// <summary>The middle of one of a team's three columns, from where they begin.</summary>
    public static float ColumnX(int column) => column switch { 0 => 70, 1 => 206, _ => 360 };

    /// <summary>
    /// Each array holds the team's lower seat first, as MatesOf gives them.
    /// </summary>
    public void Setup(GameData result, SpadesTally[] team1, SpadesTally[] team2)
    {
        foreach (var (team, mates) in new[] { team1, team2 }.Index())
        {
            foreach (var (mate, tally) in mates.Index())
            {
                // Fields run team by team but seats alternate: the first mate of team 1 is field 2
                // and seat 1, the second is field 3 and seat 3.
                var field = 2 * team + mate;
                var ownPoints = result.scoreOfAllPlayers[team + 2 * mate];
                PopulateBid(tally, field);
                PopulateMade(tally, field);
                // Score stores a seat's own points as zero or a lost nil, such as -100, so what is
                // written here is negative. A nil that is made shows only in the team's points.
                m_IndividualPointsFields[field].Text = ownPoints == 0 ? "" : $"{ownPoints}";
                m_IndividualPointsFields[field].Colour = Palette.Negative;
            }

            // This game alone, with nils and any charge for bags already in the points.
            var (points, bags) = result.GameOf(team);
            m_TeamBidFields[team].Text = $"{mates.Sum(mate => mate.Call)}";
            m_TeamMadeFields[team].Text = $"{mates.Sum(mate => mate.winCount)}";
            m_TeamPointsFields[team].Text = $"<b><size=25>{points} </size></b><size=15><color=#80562a>BAG {bags}</color></size>";
            m_TeamPointsFields[team].Colour = points < 0 ? Palette.Negative : Palette.TextOnCream;
        }
    }

    /// <summary>
    /// The painter uses nothing but the box, the radius and constants, so whatever differs between
    /// games must be a label.
    /// </summary>
    protected override void Draw(Painter painter) => painter.Kept(Area, Radius, bleed: 1, static (painter, box, radius) =>
    {
        painter.PaperRow(box, gold: false, radius);
        painter.Fill(Shape.Flower(52, 61, 42, petals: 12, depth: .1f), Colour.Hex(0xFFF8E8), Colour.Hex(0xC99E66), 3);
        foreach (var y in new[] { 40, 73 })
            painter.Fill(new Rect(112, y, Width - 124, 2), Colour.Hex(0xEFD2A2));
        // Each field is 162 wide and centred on the team's column, so it runs from 279 to 441 of
        // the team's 448.
        for (var team = 0; team < SpadesRules.Teams; team++)
            painter.Fill(new Rect(TeamLeft(team) + ColumnX(TeamColumn) - 81, 8, 162, 106), 16, Ramp.Cream.Light);
    });

    void PopulateBid(SpadesTally seat, int field)
    {
        var label = m_IndividualBidFields[field];
        label.Text = !seat.IsNil ? $"{seat.Call}" : seat.BlindNilBid ? "Blind Nil" : "Nil";
        // The style is not set back for an ordinary bid, which works because AddEntry makes a new
        // row for each game.
        if (seat.IsNil)
            label.Style = new TextStyle(22, Ramp.Purple.Shade, FontWeight.ExtraBold);
    }

    void PopulateMade(SpadesTally seat, int field) => m_IndividualMadeFields[field].Text = $"{seat.winCount}";

    /// <summary>
    /// Field 3 gives team 1 and column 1, so its middle lies at 660 + 206 = 866.
    /// </summary>
    Label[] SeatFields(float line) => [.. Enumerable.Range(0, 4).Select(field => Field(field / 2, field % 2, line, FontWeight.Bold))];

    Label[] TeamFields(float line) => [.. Enumerable.Range(0, 2).Select(team => Field(team, TeamColumn, line, FontWeight.ExtraBold))];

    Label Field(int team, int column, float line, FontWeight weight) => Add(new Label("", TextStyle.OnCream(25, weight))
    {
        Size = new(124, 36),
        Place = Place.At(TeamLeft(team) + ColumnX(column), line),
    });
}

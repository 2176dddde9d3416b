/*
 * Presents one leaderboard at a time, which is either awaited, filled or replaced by a notice.
 * Reset chooses the layout, clears the old entries and puts up placeholders; Show then fills that
 * layout, so a Reset has to come before each Show. Whether the podium is active, as Reset left it,
 * decides if the first three entries go to the steps or to ordinary rows.
 */
using IdentityAndSocial;
using Tavo.Kit;

namespace NewProfileMenu;

/// <summary>A leaderboard on paper. In the hall of fame the first three stand on steps above it.</summary>
public sealed class LeaderboardView : Node
{
    /// <summary>
    /// PodiumBase is both the foot of the steps and the top edge of the paper below them; without a
    /// podium the paper reaches up to HighestTop.
    /// </summary>
    const float PodiumBase = 654, HighestTop = 334, Bottom = 1138, RowsTop = 56, RowsBottom = 26;
    const float ListPadding = 3, LeastGap = 7;

    /// <summary>
    /// Grows to the longest list shown so far and never shrinks. Rows past the end of a shorter
    /// board stay hidden, because Reset has emptied them.
    /// </summary>
    readonly List<LbPlayerInfoView> lbPlayerInfos = [];
    readonly PodiumStep[] steps =
    [
        new(1, height: 144, diameter: 136) { Place = Place.At(360, PodiumBase) },
        new(2, height: 114, diameter: 120) { Place = Place.At(154, PodiumBase) },
        new(3, height: 90, diameter: 112) { Place = Place.At(566, PodiumBase) },
    ];
    readonly Label expiry = new("", TextStyle.Caption(19)) { Pivot = new(0, .5f), Place = Place.At(34, 36) };
    readonly Column rows = new() { Padding = new Insets(0, ListPadding) };
    readonly ScrollView list;
    readonly PageNotice leaderboardNotFoundImage = new(onPaper: true) { Active = false };
    readonly EmptyRow[] awaitedRows = [.. Enumerable.Range(0, 9).Select(_ => new EmptyRow(LeaderboardRow.Height))];
    readonly PageNotice invitation;
    readonly Node podium, headings;
    readonly Paper paper;

    public LeaderboardView()
    {
        FillsParent = true;
        // LogInButton can be used here because property initializers run before the constructor's
        // body.
        invitation = new PageNotice(onPaper: true, button: LogInButton) { Active = false };
        invitation.Say("Where do you stand?", "Log in to take your place on this leaderboard. Your results so far come with you.");
        leaderboardNotFoundImage.Say("No leaderboard", "There is nothing to show right now. Try again in a while.");

        var light = Place.At(360, PodiumBase - 220);
        podium = Add(new Node("Podium")
        {
            FillsParent = true,
            Children =
            [
                new Glow(330, Colour.Hex(0xC9FFF4, .5f)) { Place = light },
                new Rays(330) { Place = light, Colour = Colour.Hex(0xD6FFF6, .26f), DegreesPerSecond = 4 },
                .. Enumerable.Reverse(steps),
            ],
        });
        headings = new Node("Headings")
        {
            FillsParent = true,
            Children = [expiry, new Label("Wins", TextStyle.Caption(19)) { Pivot = new(1, .5f), Place = Place.At(622, 36) }],
        };
        foreach (var row in awaitedRows)
            rows.Add(row);
        list = new ScrollView { Content = rows };
        paper = Add(new Paper { Children = [headings, list, leaderboardNotFoundImage, invitation] });
    }

    public Button LogInButton { get; } = new("Log In", Ramp.Blue, Signs.Profile) { Name = "Get ranked", Size = new(300, 80) };

    /// <summary>The time until the board is reset; none for one that never is.</summary>
    string? leaderboardExpires { set => expiry.Text = value == null ? "All time" : "Expires in  " + value; }

    /// <summary>Empties the board, for one that is on its way.</summary>
    public void Reset(bool withPodium)
    {
        // Emptying the views also voids their pending downloads, so a picture for the last board
        // can't land on the next one.
        foreach (var view in lbPlayerInfos.Concat(steps))
            view.Reset();
        leaderboardNotFoundImage.Active = invitation.Active = false;
        headings.Active = list.Active = true;
        leaderboardExpires = "- - -";

        float top = withPodium ? PodiumBase : HighestTop;
        podium.Active = withPodium;
        paper.Box = new(24, top, 672, Bottom - top);
        list.Box = new(14, RowsTop, 644, Bottom - top - RowsTop - RowsBottom);
        // Depends on the list's height, so it must follow the line that sets the box: 402 with the
        // podium, 722 without.
        rows.Gap = ScrollView.GapThatCuts(list.Size.Y - ListPadding, LeaderboardRow.Height, LeastGap);
        list.VerticalPosition = 1;
        // Five placeholders stand in the short list under the podium, all nine in the tall one.
        foreach (var (index, row) in awaitedRows.Index())
            row.Active = !withPodium || index < 5;
    }

    public void ShowNotFound() => ShowInstead(leaderboardNotFoundImage);

    public void ShowInvitation() => ShowInstead(invitation);

    /// <param name="downloader">Runs the downloads of the pictures.</param>
    public void Show(LeaderBoardResult board, string ownId, SceneObject downloader)
    {
        leaderboardExpires = board.NextReset is { } reset ? TimeUntil(reset) : null;
        foreach (var row in awaitedRows)
            row.Active = false;
        // With the podium, entries 0 to 2 take the steps and entry 3 gets row 0; without it, entry
        // 3 gets row 3.
        int onSteps = podium.Active ? steps.Length : 0;
        foreach (var (index, entry) in board.Entries.Index())
        {
            var view = index < onSteps ? steps[index] : Row(index - onSteps);
            view.Show(entry, entry.AccountId == ownId, downloader);
        }

        list.VerticalPosition = 1;
        // Brings the player's own row near the middle of the tall list: its distance from the top,
        // less half the visible height. On a board with a podium the list stays at its top.
        if (!podium.Active && lbPlayerInfos.Find(row => row.IsOwn) is { } own)
            list.Offset = new(0, WholeRows(-own.AnchoredPosition.Y - list.Size.Y / 2));
    }

    /// <summary>
    /// Each unit is used only from 2 upwards, so no singular is needed: 47 hours reads "47 hours",
    /// 90 minutes reads "90 minutes", and 90 seconds or a moment already past reads "a moment".
    /// </summary>
    static string TimeUntil(DateTime moment) => (moment.ToUniversalTime() - Clock.UtcNow) switch
    {
        { TotalDays: >= 2 } left => $"{left.Days} days",
        { TotalHours: >= 2 } left => $"{(int)left.TotalHours} hours",
        { TotalMinutes: >= 2 } left => $"{(int)left.TotalMinutes} minutes",
        _ => "a moment",
    };

    void ShowInstead(PageNotice notice)
    {
        // Has to come first, since Reset hides both notices and turns the headings and the list
        // back on. The podium stays, with its steps emptied.
        Reset(withPodium: true);
        headings.Active = list.Active = false;
        notice.Active = true;
    }

    /// <summary>
    /// Makes at most one row per call, so the index may not exceed the present count. Show keeps to
    /// this by going through the entries in order.
    /// </summary>
    LbPlayerInfoView Row(int index)
    {
        if (index == lbPlayerInfos.Count)
            lbPlayerInfos.Add(rows.Add(new LeaderboardRow()));
        return lbPlayerInfos[index];
    }

    /// <summary>
    /// Rounds to the nearest whole number of rows, gap included, so that scrolling doesn't cut a
    /// row at the top edge. With a gap of 8 a step is 82, and a length of 200 becomes 164.
    /// </summary>
    float WholeRows(float length)
    {
        float step = LeaderboardRow.Height + rows.Gap;
        return MathF.Round(length / step) * step;
    }
}

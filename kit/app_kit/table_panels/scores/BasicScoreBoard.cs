/*
 * Builds one column of numbered placeholder lines and, over the same area, a scrolling column of
 * real lines that starts empty. SetScoreinUI appends a real line and ClearScoreItems removes them;
 * both end in FollowRows, which makes the placeholders match. Heads, names and totals are separate
 * parts that share the lines' column arithmetic through InColumn, so they stay aligned with the
 * scores. Totals are not summed here: the caller passes them to SetTotalScores as text.
 * ScoreBtnCallback is what opens the board, so scores and faces are normally set before it.
 */
using Tavo.Kit;

/// <summary>The match so far: a line for each finished game, and the totals. Its columns are person, top, left, right.</summary>
public sealed class BasicScoreBoard : TablePanel
{
    const float Margin = 36, RowsTop = 252, RowsHeight = 320, TotalsTop = 580;

    public Func<BasicScoreHandler> ScorePrefab;

    public readonly Button ScoreBtn = new("Continue", Ramp.Green) { Box = new(220, 674, 320, 80) };
    public readonly Label[] TotalScores;
    public readonly ScrollView m_ScrollRect;
    public readonly AvatarUI ClientAvatar, TopPlayerAvatar, LeftPlayerAvatar, RightPlayerAvatar;

    readonly Column rows = new("Rows");
    readonly Node ScorerTextzHolder = new("Names") { FillsParent = true };
    readonly Node ScorerAvatarHolder = new("Avatars") { FillsParent = true, Active = false };
    readonly Label[] plainNames;
    readonly int seats;

    // Games still to come wait in the empty places.
    readonly Column unplayed = new("Unplayed") { Pivot = new(.5f, 1), Place = Place.Top.Down(RowsTop) };

    /// <param name="seats">With three, whatever is given for the top seat is not shown.</param>
    /// <param name="gameWord">What the table calls one deal.</param>
    public BasicScoreBoard(int seats = 4, int rowsInSight = 5, string gameWord = "Game")
        : base(new Stall("Score", Ramp.Blue) { Size = new(760, 796), Place = Place.Centre.Down(4) })
    {
        this.seats = seats;
        // Must be set before the placeholders are made below, which call it too. The height
        // divides the view evenly: 320 / 5 gives lines of 64. A factory assigned later affects
        // only lines appended after that.
        ScorePrefab = () => new BasicScoreHandler(seats, RowsHeight / rowsInSight, gameWord);
        TotalScores = [.. Enumerable.Range(0, 4).Select(Total)];
        (ClientAvatar, TopPlayerAvatar, LeftPlayerAvatar, RightPlayerAvatar) = (Head(0), Head(1), Head(2), Head(3));
        plainNames = [.. new[] { "You", "Top", "Left", "Right" }.Select(PlainName)];
        foreach (var head in Heads)
            ScorerAvatarHolder.Add(head);
        for (int game = 1; game <= rowsInSight; game++)
            unplayed.Add(ScorePrefab()).Number = game;

        m_ScrollRect = new ScrollView
        {
            Box = new(Margin, RowsTop, BasicScoreHandler.Width, RowsHeight),
            Content = rows,
        };
        var totals = new PaperRow
        {
            Gold = true,
            Radius = 20,
            Box = new(Margin, TotalsTop, BasicScoreHandler.Width, 76),
            Children = [new Label("Total", TextStyle.OnGold(22)) { Pivot = new(0, .5f), Place = Place.At(18, 35) }, .. TotalScores],
        };
        foreach (var part in new[] { ScorerTextzHolder, ScorerAvatarHolder, unplayed, m_ScrollRect, totals, ScoreBtn })
            Stall.Add(part);
        // Closing clicks the Continue button, so it runs the same pending callback.
        AddCloseButton(ScoreBtn.Click).Silent = true;
    }

    /// <summary>What the roof says.</summary>
    public string Heading
    {
        get => Stall.Title;
        set => Stall.Title = value;
    }

    public IEnumerable<BasicScoreHandler> Rows => rows.Children.Cast<BasicScoreHandler>();

    AvatarUI[] Heads => [ClientAvatar, TopPlayerAvatar, LeftPlayerAvatar, RightPlayerAvatar];

    /// <summary>Appends a line and scrolls to it.</summary>
    public void SetScoreinUI(string _cs, string _ts, string _ls, string _rs)
    {
        var row = rows.Add(ScorePrefab());
        // Read after the add, so the first line gets 1.
        row.Number = rows.Children.Count;
        row.SetScores(_cs, _ts, _ls, _rs);
        FollowRows();
    }

    public void SetTotalScores(string _cs, string _ts, string _ls, string _rs)
    {
        foreach (var (label, total) in TotalScores.Zip([_cs, _ts, _ls, _rs]))
            label.Text = total;
    }

    public void ClearScoreItems()
    {
        rows.DestroyChildren();
        FollowRows();
    }

    /// <summary>Opens the board. Its button runs the callback once, which is to hide the board and go on.</summary>
    public void ScoreBtnCallback(Action _callback)
    {
        // Drops a callback left from an earlier opening that was never clicked, which would
        // otherwise run as well.
        ScoreBtn.RemoveAllListeners();
        ScoreBtn.Clicked += () =>
        {
            // First, since the callback may open the board anew.
            ScoreBtn.RemoveAllListeners();
            _callback();
        };

        // Fills in a face only when none is set, so a picture given through SetPlayerAvatars is
        // kept.
        ClientAvatar.AvatarImage.Sprite ??= ProfileLoader.Instance?.allAvatarUIs.FirstOrDefault()?.AvatarImage.Sprite;
        Present();
        m_ScrollRect.VerticalPosition = 1;
    }

    public void HidePanel() => Close();

    public void HandleEvent() => Hide();

    /// <summary>Mind the order: person, right, top, left. Without a picture for the person, the board keeps its own.</summary>
    public void SetPlayerAvatars(Sprite? _cImg, Sprite? _rImg, Sprite? _tImg, Sprite? _lImg)
    {
        ScorerTextzHolder.Active = false;
        ScorerAvatarHolder.Active = true;
        // The given picture serves only as a signal and a fallback: the signed-in player's own
        // picture wins over it. The other three seats are overwritten even with null.
        if (_cImg != null)
            ClientAvatar.AvatarImage.Sprite = SignedInPlayer.Picture ?? _cImg;
        RightPlayerAvatar.AvatarImage.Sprite = _rImg;
        TopPlayerAvatar.AvatarImage.Sprite = _tImg;
        LeftPlayerAvatar.AvatarImage.Sprite = _lImg;
    }

    /// <summary>Copies the labels' texts, in the order person, right, top, left.</summary>
    public void SetPlayerNames(Label? _cName, Label _rName, Label? _tName, Label _lName)
    {
        // Reorders the parameters into column order, person, top, left, right, which the zip with
        // Heads and plainNames relies on.
        string[] names = [_cName?.Text ?? "You", _tName?.Text ?? "", _lName.Text, _rName.Text];
        foreach (var (head, plain, name) in Heads.Zip(plainNames, names))
            head.AvatarName.Text = plain.Text = name;
    }

    /// <summary>
    /// Left is 0 because the totals row already starts at the margin; heads and names lie in
    /// full-width holders and add it themselves.
    /// </summary>
    Label Total(int column) => InColumn(column, new Label("0", TextStyle.OnGold(31)) { Size = new(132, 48) }, left: 0, y: 35);

    AvatarUI Head(int column)
    {
        var head = InColumn(column, new AvatarUI(39) { IsOnPaper = true }, Margin, y: 170);
        head.HideScorePanel();
        head.Loader.StarImage.Size = new(38);
        return head;
    }

    Label PlainName(string name, int column) =>
        ScorerTextzHolder.Add(InColumn(column, new Label(name, TextStyle.OnCream(26)) { Size = new(132, 40) }, Margin, y: 200));

    /// <summary>
    /// With three seats a column is (688 - 112) / 3 = 192 wide, so person, left and right centre on
    /// 208, 400 and 592 plus the left offset. The top seat's part is still created, but inactive,
    /// so the arrays keep four entries.
    /// </summary>
    T InColumn<T>(int column, T part, float left, float y) where T : Node
    {
        part.Place = Place.At(left + BasicScoreHandler.ColumnX(column, seats), y);
        part.Active = BasicScoreHandler.HasColumn(column, seats);
        return part;
    }

    void FollowRows()
    {
        // Placeholders under real lines turn transparent: after two of five games, the first two
        // vanish and 3 to 5 remain.
        foreach (var (index, place) in unplayed.Children.Index())
            place.Opacity = index < rows.Children.Count ? 0 : 1;

        bool isLong = rows.Children.Count > unplayed.Children.Count;
        // A list that fits needs gap 0 to lie exactly over the placeholders. Reading the first
        // child is safe only because isLong implies at least one line.
        rows.Gap = isLong ? ScrollView.GapThatCuts(RowsHeight, rows.Children[0].Size.Y, least: 0) : 0;
        rows.Arrange();
        m_ScrollRect.VerticalPosition = 0;
    }
}

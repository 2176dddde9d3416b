using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>
/// A table that keeps its scores on the shared boards.
/// Their four values are those of the person and the top, left and right seats: seats 0, 2, 3, 1.
/// At a table of three the left seat is seat 2, and the top value counts for nothing.
/// </summary>
public abstract class ScoredTableUI(string? exitName) : TrickTableUI(exitName)
{
    public required BasicScoreBoard ScoreBoard;
    public required BasicFinalScoreBoard FinalScoreBoard;

    /// <summary>Whether the star goes to the lowest total, not to the highest.</summary>
    protected virtual bool LowestLeads => false;

    /// <summary>The board that ends each game.</summary>
    protected virtual TablePanel GameBoard => ScoreBoard;

    bool HasTopSeat => AvatarPos.Count == 4;

    /// <summary>Adds a game's row.</summary>
    public void SetPlayersScore(float cs, float ts, float ls, float rs) =>
        ScoreBoard.SetScoreinUI(Written(cs), Written(ts), Written(ls), Written(rs));

    /// <summary>Writes the totals on the board and under the names, and gives a star to every seat that leads.</summary>
    public void SetPlayersTotalScore(float cs, float ts, float ls, float rs)
    {
        float[] totals = HasTopSeat ? [cs, rs, ts, ls] : [cs, rs, ls];
        var best = LowestLeads ? totals.Min() : totals.Max();
        foreach (var (seat, total) in totals.Index())
        {
            AvatarOf(seat).ScoreText.Text = Written(total);
            ShowStar(seat, total == best);
        }
        ScoreBoard.SetTotalScores(Written(cs), Written(ts), Written(ls), Written(rs));
    }

    /// <summary>Adds a game's row and writes the totals, both given in seat order.</summary>
    public void ShowScoredGame(float[] scores, float[] totals)
    {
        SetPlayersScore(scores[0], scores[2], scores[^1], scores[1]);
        SetPlayersTotalScore(totals[0], totals[2], totals[^1], totals[1]);
    }

    public void HideAllTopScorerIndications()
    {
        for (var seat = 0; seat < AvatarPos.Count; seat++)
            ShowStar(seat, false);
    }

    /// <summary>Shows the board at the end of a game, and calls back when the person closes it.</summary>
    public void ShowPlayersScore(Action callback)
    {
        RoundsFinished++;
        OpenScoreBoard(callback);
    }

    /// <summary>A look at the board during play. It never takes the place of the board that ends a game.</summary>
    public virtual void ShowScoreOfPlayers()
    {
        if (!ScoreBoard.IsOpen)
            OpenScoreBoard(closed: null);
    }

    public void HidePlayerScore(bool del)
    {
        ScoreBoard.HidePanel();
        if (del)
            ScoreBoard.ClearScoreItems();
    }

    /// <param name="totals">In seat order.</param>
    public void ShowFinalScores(float[] totals, bool won)
    {
        SetScoreInScoreBoard(totals[0], totals[2], totals[^1], totals[1]);
        ShowScoreBoard(won);
    }

    public void SetScoreInScoreBoard(float cs, float ts, float ls, float rs) => FinalScoreBoard.SetScores(cs, ts, ls, rs);

    public void ShowScoreBoard(bool status) => FinalScoreBoard.SetTitle(status ? 1 : 0);

    public void HideSCoreBoard() => FinalScoreBoard.Active = false;

    protected override void OnStarted()
    {
        base.OnStarted();
        Corners.ScoreButton.Clicked += ShowScoreOfPlayers;
        Corners.ScoreButton.Active = true;
    }

    protected override bool LeadsOn(Node node) =>
        node == ScoreBoard.ScoreBtn || node.IsWithin(FinalScoreBoard) || base.LeadsOn(node);

    /// <summary>The star looks to the middle of the table, and at the top away from the name plate.</summary>
    protected virtual bool IsStarOnLeft(int seat) => seat > 0 && seat < AvatarPos.Count - 1;

    /// <summary>A score as the boards and the name plates show it.</summary>
    protected virtual string Written(float score) => $"{score}";

    /// <summary>Starts the boards of a match: the seats' faces and names at the top, and every total at nothing.</summary>
    protected void PrepareBoards()
    {
        var (person, right, top, left) = (AvatarOf(0), AvatarOf(1), HasTopSeat ? AvatarOf(2) : null, AvatarOf(AvatarPos.Count - 1));
        ScoreBoard.SetPlayerAvatars(
            person.AvatarImage.Sprite, right.AvatarImage.Sprite, top?.AvatarImage.Sprite, left.AvatarImage.Sprite);
        ScoreBoard.SetPlayerNames(null, right.AvatarName, top?.AvatarName, left.AvatarName);
        SetPlayersTotalScore(0, 0, 0, 0);
        HideAllTopScorerIndications();
        GameBoard.Warm();
        FinalScoreBoard.Warm();
    }

    /// <summary>At the table, and on the board, which covers the table when the totals change.</summary>
    void ShowStar(int seat, bool leads)
    {
        var head = seat switch
        {
            0 => ScoreBoard.ClientAvatar,
            1 => ScoreBoard.RightPlayerAvatar,
            2 when HasTopSeat => ScoreBoard.TopPlayerAvatar,
            _ => ScoreBoard.LeftPlayerAvatar,
        };
        head.Loader.ShowTopScorerIndication(leads, isOnRight: false);
        AvatarOf(seat).Loader.ShowTopScorerIndication(leads, IsStarOnLeft(seat));
    }

    void OpenScoreBoard(Action? closed)
    {
        ScoreBoard.ScoreBtnCallback(() =>
        {
            ScoreBoard.HidePanel();
            closed?.Invoke();
        });

        // The board opens at its first row, and the latest game is its last.
        After(ScoreBoard.OpenSeconds, () => ScoreBoard.m_ScrollRect.GlideTo(ScoreBoard.m_ScrollRect.Range));
    }
}

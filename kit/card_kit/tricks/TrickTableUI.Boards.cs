namespace VELTO_KIT;

// The score boards. Their four values are those of the person and the top, left and right seats: seats 0, 2, 3, 1.
public abstract partial class TrickTableUI
{
    public required BasicScoreBoard ScoreBoard;
    public required BasicFinalScoreBoard FinalScoreBoard;

    /// <summary>Whether the star goes to the lowest total, not to the highest.</summary>
    protected virtual bool LowestLeads => false;

    /// <summary>Adds a game's row.</summary>
    public void SetPlayersScore(float cs, float ts, float ls, float rs) =>
        ScoreBoard.SetScoreinUI($"{cs}", $"{ts}", $"{ls}", $"{rs}");

    /// <summary>Writes the totals on the board and under the names, and gives a star to every seat that leads.</summary>
    public void SetPlayersTotalScore(float cs, float ts, float ls, float rs)
    {
        HideAllTopScorerIndications();
        float[] totals = [cs, rs, ts, ls];
        var best = LowestLeads ? totals.Min() : totals.Max();
        foreach (var (seat, total) in totals.Index())
        {
            AvatarOf(seat).ScoreText.Text = $"{total}";
            if (total == best)
                AvatarOf(seat).Loader.ShowTopScorerIndication(true, isOnRight: seat >= 2);
        }
        ScoreBoard.SetTotalScores($"{cs}", $"{ts}", $"{ls}", $"{rs}");
    }

    public void HideAllTopScorerIndications()
    {
        for (var seat = 0; seat < AvatarPos.Count; seat++)
            AvatarOf(seat).Loader.ShowTopScorerIndication(false, false);
    }

    /// <summary>Shows the board at the end of a game, and calls back when the person closes it.</summary>
    public void ShowPlayersScore(Action callback)
    {
        RoundsFinished++;
        ScoreBoard.ScoreBtnCallback(() =>
        {
            ScoreBoard.HidePanel();
            callback();
        });

        // The board opens at its first row, and the game that has just ended is its last.
        After(ScoreBoard.OpenSeconds, () => ScoreBoard.m_ScrollRect.GlideTo(ScoreBoard.m_ScrollRect.Range));
    }

    /// <summary>A look at the board during play. It never takes the place of the board that ends a game.</summary>
    public void ShowScoreOfPlayers()
    {
        if (!ScoreBoard.IsOpen)
            ScoreBoard.ScoreBtnCallback(ScoreBoard.HidePanel);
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
        SetScoreInScoreBoard(totals[0], totals[2], totals[3], totals[1]);
        ShowScoreBoard(won);
    }

    public void SetScoreInScoreBoard(float cs, float ts, float ls, float rs) => FinalScoreBoard.SetScores(cs, ts, ls, rs);

    public void ShowScoreBoard(bool status) => FinalScoreBoard.SetTitle(status ? 1 : 0);

    public void HideSCoreBoard() => FinalScoreBoard.Active = false;

    /// <summary>Starts the boards of a match: the seats' faces and names at the top, and every total at nothing.</summary>
    protected void PrepareBoards()
    {
        var (person, right, top, left) = (AvatarOf(0), AvatarOf(1), AvatarOf(2), AvatarOf(3));
        ScoreBoard.SetPlayerAvatars(
            person.AvatarImage.Sprite, right.AvatarImage.Sprite, top.AvatarImage.Sprite, left.AvatarImage.Sprite);
        ScoreBoard.SetPlayerNames(null, right.AvatarName, top.AvatarName, left.AvatarName);
        SetPlayersTotalScore(0, 0, 0, 0);
        HideAllTopScorerIndications();
    }
}

using Tavo.Kit;

namespace TavoUI;

/// <summary>
/// The end of a board game: won, lost or drawn. With a <see cref="Board"/> it stands low and keeps that board in sight.
/// The sound of the result is the game's to play.
/// </summary>
public sealed class BoardGameGameOver : SingletonNode<BoardGameGameOver>
{
    const float BoardTop = 44, BoardHeight = 680, RiseSeconds = .35f, LeaveSeconds = .2f;

    public float m_scaleTime = .3f;
    public float m_fadeTime = .3f;

    /// <summary>While it is set, "Play again" runs it in place of the reload of the game's scene.</summary>
    public Action? OnPlayAgainClicked;

    /// <summary>Never raised: "Menu" always closes the game.</summary>
    public Action? OnMenuClicked;

    readonly Veil background = new() { Active = false };
    readonly Node menus = new("Menus") { FillsParent = true };
    (Vector2 Position, Vector2 Scale)? boardAtRest;
    Tween? boardMotion;

    public BoardGameGameOver()
    {
        Order = -1;
        FillsParent = true;
        Children = [background, Spotlight, menus];
    }

    /// <summary>The board to keep in sight. Its size must take in all of it.</summary>
    public Node? Board { get; set; }

    /// <summary>Lies over the veil with the board's size and pose, for what won. <see cref="HideAllMenu"/> empties it.</summary>
    public Node Spotlight { get; } = new("Spotlight") { LetsTouchesThrough = true };

    /// <summary>One line on how it ended: "Four in a row".</summary>
    public string Line { get; set; } = "";

    /// <summary>A game that knows the margin turns it off for a clear defeat, which is not "So close!".</summary>
    public bool WasClose { get; set; } = true;

    /// <summary>Whom the win menu names when two people have played; none means "You win!". Hiding the menus forgets it.</summary>
    public BoardGameProfile? Winner { get; set; }

    /// <summary>The menu that is up, if any.</summary>
    public BoardGameResult? Shown { get; private set; }

    /// <summary>The menu that fits, after <paramref name="delay"/> seconds.</summary>
    public void ShowMenu(MatchOutcome outcome, float delay = 0)
    {
        Winner = outcome is { AgainstComputer: false, Winner: { } side } ? BoardGameHeader.Instance?.ProfileOf(side) : null;
        if (delay > 0)
            ShowAfter(delay, outcome.Result);
        else
            Show(outcome.Result);
    }

    public void ShowWinMenu() => Show(BoardGameResult.Win);

    public void ShowLoseMenu() => Show(BoardGameResult.Lose);

    public void ShowDrawMenu() => Show(BoardGameResult.Draw);

    public void ShowWinMenu(float time) => ShowAfter(time, BoardGameResult.Win);

    public void ShowLoseMenu(float time) => ShowAfter(time, BoardGameResult.Lose);

    public void ShowDrawMenu(float time) => ShowAfter(time, BoardGameResult.Draw);

    /// <summary>Also forgets the menus that were asked for with a delay: they belong to the game that is over.</summary>
    public void HideAllMenu()
    {
        CancelCalls();
        Shown = null;
        Winner = null;

        background.KillTweens();
        background.FadeTo(0, LeaveSeconds).OnComplete(() => background.Active = false);
        foreach (var part in menus.Children.Concat(Spotlight.Children))
        {
            part.Interactive = false;
            part.FadeTo(0, LeaveSeconds).OnComplete(() => part.Destroy());
        }
        LowerBoard();
    }

    public void PlayAgain()
    {
        HideAllMenu();
        if (OnPlayAgainClicked != null)
            OnPlayAgainClicked();
        else
            GameShell.ReloadScene();
    }

    public void GoBackMenu()
    {
        HideAllMenu();
        GameShell.CloseGame();
    }

    // The line is not known yet, but the paper needs its room.
    protected override void OnStarted() => new ResultMenu(this, boardInSight: Board != null, line: "...").Warm();

    protected override void OnLateFrame()
    {
        if (Board is not { } board)
            return;

        Spotlight.Active = board.IsActiveInScene;
        (Spotlight.Size, Spotlight.Pivot, Spotlight.Scale) = (board.Size, board.Pivot, board.Scale);
        Spotlight.DesignPosition = board.DesignPosition;
    }

    void ShowAfter(float seconds, BoardGameResult result)
    {
        CancelCalls(result.ToString());
        After(seconds, () => Show(result), result.ToString());
    }

    void Show(BoardGameResult result)
    {
        Shown = result;
        bool boardInSight = Board is { IsActiveInScene: true };
        if (boardInSight)
            RaiseBoard(Board!);

        background.KillTweens();
        background.Darkness = boardInSight ? .55f : .7f;
        background.Opacity = 0;
        background.Active = true;
        background.FadeTo(1, m_fadeTime);

        menus.DestroyChildren();
        var menu = new ResultMenu(this, boardInSight, Line).Build(result);
        if (result == BoardGameResult.Win)
            menus.Add(new Confetti());
        menus.Add(menu).PopIn(m_scaleTime);
    }

    void RaiseBoard(Node board)
    {
        var rest = boardAtRest ??= (board.DesignPosition, board.Scale);
        var scale = rest.Scale * MathF.Min(1, BoardHeight / (board.Size.Y * rest.Scale.Y));
        float pivotY = Screen.Size.Y / 2 - BoardTop - (1 - board.Pivot.Y) * board.Size.Y * scale.Y;
        MoveBoard(board, rest.Position with { Y = pivotY }, scale, headerOpacity: 0, RiseSeconds);
    }

    void LowerBoard()
    {
        if (Board is { } board && boardAtRest is { } rest)
            MoveBoard(board, rest.Position, rest.Scale, headerOpacity: 1, LeaveSeconds).OnComplete(() => boardAtRest = null);
    }

    Tween MoveBoard(Node board, Vector2 position, Vector2 scale, float headerOpacity, float seconds)
    {
        boardMotion?.Kill();
        var motion = this.Sequence().Append(board.MoveDesignTo(position, seconds)).Join(board.ScaleTo(scale, seconds));
        if (BoardGameHeader.Instance is { } header)
            motion.Join(header.FadeTo(headerOpacity, seconds / 2));
        return boardMotion = motion;
    }
}

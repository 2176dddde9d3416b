using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>What the patience games do alike: the buttons round the table, the statistics, and ending once.</summary>
public abstract class PatienceGame(PatienceScreen screen) : Component, IPlayable
{
    public PatienceScreen Screen => screen;

    public PatienceTable Table => screen.Table;

    public bool HasEnded { get; private set; }

    public int Progress { get; private set; }

    public int RoundsFinished => HasEnded ? 1 : 0;

    public abstract PatienceInput Input { get; }

    public abstract PatienceHud Hud { get; }

    public abstract PatienceStatistics Statistics { get; }

    protected abstract PatienceSounds Sounds { get; }

    protected abstract bool CanUndo { get; }

    public abstract void CreateGame();

    public void ReloadScene() => LevelShell.ReloadScene();

    public void LoadMainScene() => LevelShell.CloseGame();

    public void ShowScoreBoard()
    {
        if (Input.IsFree)
            screen.Panels.scoreBoardPanel.Show(Statistics.playerData);
    }

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (screen.Panels.WayOn is { } button)
            return [Gesture.Tap(button)];
        return Input.IsFree ? MovesOnTheTable() : [];
    }

    /// <summary>Moves that lead towards an end, never round in a circle.</summary>
    protected abstract IEnumerable<Gesture> MovesOnTheTable();

    protected override void OnStarted()
    {
        screen.Scores.Clicked += ShowScoreBoard;
        CreateGame();
    }

    protected override void OnFrame()
    {
        Hud.UpdateClock();
        screen.Undo.Interactable = CanUndo;
    }

    /// <summary>Counts the deal, and gives its cards their faces.</summary>
    protected void Begin()
    {
        Statistics.PreSyncData();
        Statistics.GamePlayed();
        Hud.Init();
        foreach (var face in Table.BuildFaces())
            Input.Listen(face);
    }

    /// <summary>The table is at rest, and the player may act again.</summary>
    protected void HandOver()
    {
        Progress++;
        Input.GrantPlayable();
    }

    protected void Win(params string[] notes)
    {
        End();
        Sounds.PlayGameWin();
        Statistics.GameWon();
        Statistics.LowestMoveTaken(Hud.moveValue);
        Statistics.LeastTimeTaken(Hud.GetCurrentPlayTime());

        // The lettering of the win stands where the score line was.
        screen.Line.FadeTo(0, .2f);
        screen.Panels.ShowWin(Figures, notes);
    }

    protected void Lose(string reason)
    {
        End();
        Sounds.PlayGameLose();
        Statistics.GameLost();
        screen.Panels.ShowGameOver(Figures, reason);
    }

    GameFigures Figures => new(Hud.GetScoreValue(), Hud.GetCurrentPlayTime(), Hud.moveValue);

    void End()
    {
        HasEnded = true;
        Input.ProhibitPlayable();
        Hud.StopClock();
        Table.Ghosts.Hide();
        Statistics.HighScore(Hud.GetScoreValue());
    }
}

using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>How a game stood at its end.</summary>
public readonly record struct GameFigures(int Score, float Seconds, int Moves);

/// <summary>The four panels over a patience: rules, statistics, won and lost. The last two offer only a new game or the menu.</summary>
public class PatiencePanels : Node
{
    const float Width = 620, Margin = 36, NoteHeight = 40, NoteFoot = 6;

    public readonly RulesPanel rulesPanel;
    public readonly StatisticsPanel scoreBoardPanel = new() { Zoom = 1.15f };

    /// <param name="rules">One paragraph each.</param>
    public PatiencePanels(params string[] rules)
    {
        FillsParent = true;
        rulesPanel = new RulesPanel(string.Join("\n<size=12> </size>\n", rules));
        Children = [rulesPanel, scoreBoardPanel];
    }

    /// <summary>The button that leads on from the panel that is open, if one is.</summary>
    public Button? WayOn => FindAll<Button>().LastOrDefault(button => button.RestartsGame || button.Name == "Close");

    /// <param name="notes">Lines under the figures.</param>
    public void ShowWin(GameFigures figures, string[] notes) => ShowEnd(isWon: true, WinnerPaper.YouWin, figures, notes);

    public void ShowGameOver(GameFigures figures, string message) => ShowEnd(isWon: false, message, figures, []);

    void ShowEnd(bool isWon, string title, GameFigures figures, string[] notes)
    {
        rulesPanel.HidePanel();
        scoreBoardPanel.Close();

        var time = PatienceHud.GetTimeString(figures.Seconds);
        var cells = new FigureCells(Width - 2 * Margin, ("Score", $"{figures.Score}"), ("Time", time), ("Moves", $"{figures.Moves}"));
        cells.Place = Place.Top.Down(cells.Size.Y / 2);
        var notesTop = cells.Size.Y + FigureCells.Gap;
        var lines = new Node("Figures") { Size = new(Width, notesTop + notes.Length * (NoteHeight + NoteFoot)), Children = [cells] };
        foreach (var (index, note) in notes.Index())
            lines.Add(new Label(note, TextStyle.OnCream(26)) { Box = new(0, notesTop + index * NoteHeight, Width, NoteHeight) });

        var board = new OutcomeBoard(lines, LevelShell.ReloadScene, LevelShell.CloseGame, again: "New game") { Silent = true };
        Add(board).Open(isWon, title, SignedInPlayer.Picture);
    }
}

using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>The four panels over a patience: rules, statistics, won and lost.</summary>
public class PatiencePanels : Node
{
    public readonly RulesPanel rulesPanel;
    public readonly StatisticsPanel scoreBoardPanel = new() { Zoom = 1.15f };
    public readonly EndPanel gameWinPanel;
    public readonly EndPanel gameOverPanel = new(isWon: false);

    /// <param name="winNotes">How many lines the game writes under the figures of a win.</param>
    /// <param name="rules">One paragraph each.</param>
    public PatiencePanels(int winNotes, params string[] rules)
    {
        FillsParent = true;
        rulesPanel = new RulesPanel(string.Join("\n\n", rules));
        gameWinPanel = new(isWon: true, winNotes);
        Children = [rulesPanel, scoreBoardPanel, gameWinPanel, gameOverPanel];
    }

    /// <summary>Why the game was lost.</summary>
    public string message { get; private set; } = "";

    /// <summary>The button that leads on from the panel that is open, if one is.</summary>
    public Button? WayOn => FindAll<Button>().LastOrDefault(button => button.RestartsGame || button.Name == "Close");

    /// <summary>Hides all four.</summary>
    public void CreateMan()
    {
        rulesPanel.HidePanel();
        scoreBoardPanel.Close();
        gameWinPanel.Hide();
        gameOverPanel.Hide();
    }

    public void UpdateGameOverMessage(string msg) => message = msg;

    public void PrepareWin() => gameWinPanel.Prepare(WinnerPaper.YouWin);

    public void ShowWin() => ShowAlone(gameWinPanel, WinnerPaper.YouWin);

    public void ShowGameOver() => ShowAlone(gameOverPanel, message);

    protected override void OnStarted() => SceneRenderer.Warm(scoreBoardPanel);

    void ShowAlone(EndPanel panel, string title)
    {
        CreateMan();
        panel.Open(title);
    }
}

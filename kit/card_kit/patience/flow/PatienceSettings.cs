/*
 * Links the stored statistics to the panels: a press on the scores button fills the board before
 * showing it, and the end of a game hands its figures to the win or loss panel.
 */
namespace VELTO_KIT.Patience;

/// <summary>The statistics of the game being played, and their way onto its panels.</summary>
public class PatienceSettings(PatienceGame game, string key) : PatienceStatistics(key)
{
    PatiencePanels Panels => game.Screen.Panels;

    /// <summary>
    /// Built anew at each read; PatienceGame stops the clock before it asks.
    /// </summary>
    GameFigures Figures => new(game.uiManager.GetScoreValue(), game.uiManager.GetCurrentPlayTime(), game.uiManager.moveValue);

    public void UpdateScoreBoard()
    {
        if (game.inputManager.IsFree)
            Panels.scoreBoardPanel.Fill(playerData);
    }

    public void ShowScoreBoard()
    {
        if (game.inputManager.IsFree)
            Panels.scoreBoardPanel.ShowPanel();
        else
            Panels.scoreBoardPanel.Close();
    }

    public void UpdateGameComplete() => Panels.gameWinPanel.Figures = Figures;

    public void UpdateGameOver() => Panels.gameOverPanel.Figures = Figures;
}

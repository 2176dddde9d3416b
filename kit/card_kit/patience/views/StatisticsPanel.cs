/*
 * Shows six figures of a player's record on a stall whose height follows its cells. Fill writes
 * the figures and ShowPanel presents them; neither calls the other, so fill first to show current
 * data.
 */
using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>The player's record in one patience.</summary>
public sealed class StatisticsPanel : TablePanel
{
    const float Width = 640, Margin = 36, Foot = 44;
    const string NoneYet = "–";

    readonly FigureCells cells = new(Width - 2 * Margin, "Games", "Won", "Lost", "High score", "Least moves", "Shortest time");

    public StatisticsPanel() : base(new Stall("Scores", Ramp.Blue))
    {
        HoldsGameTime = true;
        Stall.Size = new(Width, Stall.ContentTop + cells.Size.Y + Foot);
        Stall.Add(cells).Place = Place.Top.Down(Stall.ContentTop + cells.Size.Y / 2);
        AddCloseButton(() => Close());
    }

    /// <summary>
    /// The order must match the captions given to the cells. A least count or time of zero or below
    /// shows as a dash.
    /// </summary>
    public void Fill(PLAYER_DATA data) => cells.Fill(
        Numbers.Grouped(data.gamePlayed),
        Numbers.Grouped(data.gameWon),
        Numbers.Grouped(data.gameLost),
        Numbers.Grouped(data.highScore),
        data.lowestMovesTaken > 0 ? Numbers.Grouped(data.lowestMovesTaken) : NoneYet,
        data.leastTimeTaken > 0 ? PatienceHud.GetTimeString(data.leastTimeTaken) : NoneYet);

    public void ShowPanel() => Present();
}

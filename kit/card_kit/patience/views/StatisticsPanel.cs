using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>The player's record in one patience.</summary>
public sealed class StatisticsPanel : TablePanel
{
    const float Width = 640, Margin = 36, Foot = 44;
    const string NoneYet = "–";

    FigureCells? cells;

    public StatisticsPanel() : base(new Stall("Scores", Ramp.Blue)) => AddCloseButton(() => Close());

    public void Show(PLAYER_DATA data)
    {
        cells?.Destroy();
        cells = Stall.Add(new FigureCells(
            Width - 2 * Margin,
            ("Games", Numbers.Grouped(data.gamePlayed)),
            ("Won", Numbers.Grouped(data.gameWon)),
            ("Lost", Numbers.Grouped(data.gameLost)),
            ("High score", Numbers.Grouped(data.highScore)),
            ("Least moves", data.lowestMovesTaken > 0 ? Numbers.Grouped(data.lowestMovesTaken) : NoneYet),
            ("Shortest time", data.leastTimeTaken > 0 ? PatienceHud.GetTimeString(data.leastTimeTaken) : NoneYet)));
        cells.Place = Place.Top.Down(Stall.ContentTop + cells.Size.Y / 2);
        Stall.Size = new(Width, Stall.ContentTop + cells.Size.Y + Foot);
        Present();
    }
}

/*
 * Offers an automatic player the gestures that make sense now, and reports progress and wins.
 * SensibleMoves deals with open panels first, then with routes not yet drawn, and last with a
 * drive that has to be repeated; Draw turns ground points into a gesture on the screen.
 */
namespace ParkMaster;

/// <summary>Tells a program how to draw the level's solution, one car after the other.</summary>
sealed class ParkPlayable(GameController game) : Component, IPlayable
{
    const float DrawSeconds = 1.2f, LengthTolerance = .7f;

    public int Progress => game.DrivesStarted;

    public int RoundsFinished => game.IsWon ? 1 : 0;

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (game.screens.coomingSoonPanel.IsOpen)
            return [Gesture.Tap(game.screens.coomingSoonPanel.Button)];
        if (game.IsWon)
            return game.screens.gameCompletePanel.SensibleMoves();

        // Pairs by position, so Cars must keep the order of the level's allCars.
        var cars = game.Cars.Zip(game.Level.allCars, (pack, data) => (Pack: pack, data.Solution)).ToList();
        if (GameInput.IsCovered || cars.Count == 0 || cars.Any(car => !car.Pack.model.Active))
            return [];
        // FindIndex gives -1 when each route is drawn, which fails the pattern and goes on below.
        if (cars.FindIndex(car => !Follows(car.Pack.path, car.Solution)) is >= 0 and var undrawn)
            return [Draw(cars[undrawn].Solution)];

        // With all routes drawn and nobody on the way, the drive was undone or disturbed.
        bool isUnderWay = cars.Any(car => car.Pack.IsDriving || car.Pack is { IsOnSlot: true, destinationReached: false });
        return isUnderWay ? [] : cars.Select(car => Draw(car.Solution));
    }

    public Gesture Draw(IEnumerable<Vector2> way) =>
        Gesture.Route([.. way.Select(point => game.view.Camera.ToDesign(point.AtHeight(0)))], DrawSeconds);

    /// <summary>
    /// Compares only the end point and the total length, not the points between, so a drawn line
    /// may stray a little and still count.
    /// </summary>
    static bool Follows(RouteLine path, IReadOnlyList<Vector2> way) =>
        path.Count >= RouteLine.PointsToDrive
        && Vector2.Distance(path.Points[^1].OnGround(), way[^1]) < .01f
        && MathF.Abs(path.Length - way.Zip(way.Skip(1), Vector2.Distance).Sum()) < LengthTolerance;
}

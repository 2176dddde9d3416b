namespace CandyMatch;

/// <summary>How large a level's cells are, so that its board fits between the awning and the counter.</summary>
static class CameraScalar
{
    const float MostWidth = 640, MostHeight = 720, LargestCell = 88;

    public static float CellOf(int columns, int rows) =>
        MathF.Floor(MathF.Min(LargestCell, MathF.Min(MostWidth / columns, MostHeight / rows)));

    /// <summary>Centres and sizes a view for the grid whose last cell is (x, y).</summary>
    public static void Reposition(BoardView view, int x, int y) =>
        (view.Place, view.Size) = (Place.At(360, 710), CellOf(x + 1, y + 1) * new Vector2(x + 1, y + 1));
}

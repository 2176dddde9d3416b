/*
 * Lays out a level's pillars on a grid and moves them as the ball rolls. GenerateLevel fills
 * GridPoints and places the ground, the two floors and the ball. OnFrame then turns the ball's
 * position into a cell, switches colliders when that cell changes, and raises the pillars in a
 * wide window. CullColumn hides distant pillars, and Raise shows them again. Once isdead is set,
 * pillars still rise, but colliders, the count of cells and the culling stand still.
 */
using static Where_is_the_floor.PillarRules;

namespace Where_is_the_floor;

/// <summary>Builds a level's pillars, raises them round the ball, and lets only those next to it carry.</summary>
sealed class floor_GridManager : Singleton<floor_GridManager>
{
    const int CellsBehind = 14, CellsAhead = 10, GroundMargin = 5;
    const float GroundHeight = -3, FarthestSeen = 20;

    public required Node3 Sphere, Ground;
    public required floor_Piller StartingFloor, FinishingFloor;
    public required Camera3 MainCamera;
    public float PillerInitialYPos = -4.2f;

    /// <summary>Degrees a second.</summary>
    public float ObjectiveRotaionSpeed = 110;

    public short RowCount, ColumnCount;
    public floor_Piller?[,] GridPoints = { };
    public floor_LevelDataHolder CurrentLevel = new();
    public Grid SphereGridPosition, LastGridPosition;
    public bool isdead;

    short _colcount;

    public static floor_GridManager? instance => Instance;

    /// <summary>A pillar has come to stay.</summary>
    public event Action? Lifted;

    public int CellsEntered { get; private set; }

    /// <summary>
    /// Null means an empty cell as well as one outside the grid, so a caller such as Depths may ask
    /// for negative rows.
    /// </summary>
    public floor_Piller? PillerAt(int row, int column) =>
        row >= 0 && row < RowCount && column >= 0 && column < ColumnCount ? GridPoints[row, column] : null;

    public void GenerateLevel(floor_LevelDataHolder _level)
    {
        (CurrentLevel, RowCount, ColumnCount) = (_level, _level.RowCount, _level.ColumnCount);
        Ground.Scale = new(ColumnCount + 2 * GroundMargin, 1, RowCount + 2 * GroundMargin);
        // Half of the last cell's position is the middle of the grid: 21 rows and 9 columns give z
        // 10 and x -4.
        Ground.Position = GetGridPosition(RowCount - 1, ColumnCount - 1, 0) / 2 + Vector3.UnitY * GroundHeight;
        GridPoints = new floor_Piller?[RowCount, ColumnCount];
        foreach (var info in _level.CellInfos)
        {
            foreach (var cell in info.Cells)
                SpawnPiller(cell, info.cellType);
        }

        foreach (var (type, position) in _level.FloorInfos)
        {
            // The ball keeps its offset from the starting floor, so it must move first; once the
            // floor has moved, the difference would be zero.
            if (type == CellType.First_Floor)
                Sphere.Position += position.AtHeight(0) - StartingFloor.Position;
            (type == CellType.First_Floor ? StartingFloor : FinishingFloor).Position = position.AtHeight(0);
        }
        // Equal cells keep the first frame from counting as an entry, so the colliders have to be
        // set by a direct call.
        SphereGridPosition = LastGridPosition = GetGridFromPosition(Sphere.Position);
        OnChangeGridPosition();
    }

    public void SpawnPiller(Grid _grid, CellType _cellType)
    {
        GridPoints[_grid.Row, _grid.Column] = _cellType switch
        {
            CellType.First_Floor => StartingFloor,
            CellType.Second_Floor => FinishingFloor,
            _ => Node.Add(new floor_Piller(_cellType) { Position = GetGridPosition(_grid.Row, _grid.Column, PillerInitialYPos) }),
        };
    }

    public void OnChangeGridPosition()
    {
        // When the ball steps from row 5 to 6, row 4 leaves the carrying rows 5 to 7 but is still
        // among 4 to 8, and so is switched off.
        var (around, carrying) = (WindowOf(2, 2), WindowOf(1, 1));
        for (int row = around.startRow; row <= around.endRow; row++)
        {
            for (int column = around.startCol; column <= around.endCol; column++)
            {
                if (GridPoints[row, column] is { isFloor: false } piller)
                    piller.boxCollider.Enabled = carrying.Holds(row, column);
            }
        }
    }

    protected override void OnFrame()
    {
        SphereGridPosition = GetGridFromPosition(Sphere.Position);
        if (!isdead && SphereGridPosition != LastGridPosition)
        {
            OnChangeGridPosition();
            LastGridPosition = SphereGridPosition;
            CellsEntered++;
        }

        var active = WindowOf(CellsBehind, CellsAhead);
        for (int row = active.startRow; row <= active.endRow; row++)
        {
            for (int column = active.startCol; column <= active.endCol; column++)
            {
                if (GridPoints[row, column] is { isFloor: false } piller)
                    Raise(piller);
            }
        }
        // With no columns, the modulo in CullColumn would divide by zero.
        if (!isdead && ColumnCount > 0)
            CullColumn(active);
    }

    void Raise(floor_Piller piller)
    {
        float distance = Vector2.Distance(piller.Position.OnGround(), Sphere.Position.OnGround());
        piller.Active = true;
        piller.Diamond?.Turn(Vector3.UnitY, ObjectiveRotaionSpeed * Clock.Delta);
        piller.SetPillerColor(distance);
        // A locked pillar still turns its diamond and takes its colour, but keeps its height, so
        // Lifted fires once for it.
        if (piller.hasLifted)
            return;

        (float height, piller.hasLifted) = Rise(piller.cellType, distance, PillerInitialYPos);
        // For a plain way pillar 4.8 units off, Rise gives -4.2 * (4.8 - 1.8) / 6 = -2.1; at 1.8
        // units it gives 0 and locks.
        piller.Position = piller.Position with { Y = height };
        if (piller.hasLifted)
            Lifted?.Invoke();
    }

    /// <summary>Hides what is out of sight, one column in each frame.</summary>
    void CullColumn(Window active)
    {
        for (int row = 0; row < RowCount; row++)
        {
            // Pillars in the window are passed over, since Raise would show them again in the next
            // frame.
            if (GridPoints[row, _colcount] is { isFloor: false, Active: true } piller && !active.Holds(row, _colcount))
                piller.Active = MainCamera.ToViewport(piller.WorldPosition) is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: >= 0 and <= FarthestSeen };
        }
        _colcount = (short)((_colcount + 1) % ColumnCount);
    }

    Window WindowOf(int behind, int ahead)
    {
        // With no rows, or the ball far outside, the start lies past the end, and loops over the
        // window do nothing.
        var (row, column) = SphereGridPosition;
        return new(Math.Max(0, row - behind), Math.Min(row + ahead, RowCount - 1), Math.Max(0, column - behind), Math.Min(column + ahead, ColumnCount - 1));
    }
}

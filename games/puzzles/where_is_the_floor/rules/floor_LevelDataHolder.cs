using Tavo.Kit;

namespace Where_is_the_floor;

sealed class floor_LevelDataHolder
{
    /// <summary>One sign for each <see cref="CellType"/>, in its order.</summary>
    const string Signs = ".SF#~-=+*";

    /// <summary>Empty cells round the map: beyond the first row and column, positions would be mirrored back into it.</summary>
    const int Margin = 2;

    public List<FloorInfo> FloorInfos = [];
    public List<CellInfo> CellInfos = [];
    public short RowCount, ColumnCount;

    /// <summary>Reads maps that each follow a line "level N".</summary>
    public static List<floor_LevelDataHolder> ReadAll(string text) =>
        [.. LevelFile.Sections(text, "level ", comment: "//").Select(level => Read(level[1..]))];

    /// <summary>Reads one map as the player sees it, the farthest row first.</summary>
    public static floor_LevelDataHolder Read(string[] map)
    {
        string[] lines = [.. map.Select(row => row.Replace(" ", ""))];
        var level = new floor_LevelDataHolder
        {
            RowCount = (short)(lines.Length + 2 * Margin),
            ColumnCount = (short)(lines[0].Length + 2 * Margin),
        };
        for (int row = 0; row < lines.Length; row++)
        {
            string line = string.Concat(lines[^(row + 1)].Reverse());
            for (int column = 0, run; column < line.Length; column += run)
            {
                run = line.Skip(column).TakeWhile(sign => sign == line[column]).Count();
                level.Add(TypeOf(line[column]), new Grid(row + Margin, column + Margin), run);
            }
        }
        return level;
    }

    /// <summary>The shortest way from a cell to the finish, both included; empty where there is none.</summary>
    public List<Grid> WayFrom(Grid start)
    {
        var carrying = CellInfos.Where(info => !info.cellType.IsBorder).SelectMany(info => info.Cells).ToHashSet();
        var finish = CellInfos.Find(info => info.cellType == CellType.Second_Floor).StartingGrid;
        var next = new Dictionary<Grid, Grid> { [finish] = finish };
        for (var open = new Queue<Grid>([finish]); open.TryDequeue(out var cell);)
        {
            foreach (var neighbour in cell.Neighbours.Where(neighbour => carrying.Contains(neighbour) && next.TryAdd(neighbour, cell)))
                open.Enqueue(neighbour);
        }

        List<Grid> way = next.ContainsKey(start) ? [start] : [];
        while (way is [.., var last] && last != finish)
            way.Add(next[last]);
        return way;
    }

    static CellType TypeOf(char sign) =>
        Signs.IndexOf(sign) is >= 0 and var index ? (CellType)index : throw new FormatException($"No cell is written '{sign}'");

    void Add(CellType type, Grid first, int run)
    {
        if (type != CellType.none)
            CellInfos.Add(new CellInfo(type, first, new Grid(1, run)));
        if (type.IsFloor)
            FloorInfos.Add(new FloorInfo(type, PillarRules.GetGridPosition(first.Row, first.Column, 0).OnGround()));
    }
}

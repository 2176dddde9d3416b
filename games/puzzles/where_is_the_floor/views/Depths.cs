namespace Where_is_the_floor;

/// <summary>
/// The endless field of pillars that never rise, far below the way. A patch of them travels with the camera; they swell
/// towards the ball, and give way when it falls.
/// </summary>
sealed class Depths : Node3
{
    const int CellsAside = 8, CellsBehind = 7, CellsAhead = 12, Across = 2 * CellsAside + 1;
    const float Highest = -1.25f, Unevenness = 1.1f, Slope = .36f, SlopeEnds = 8, Deepest = -12;

    readonly floor_GridManager grid;
    Vector3 middle;

    public Depths(floor_GridManager grid)
    {
        this.grid = grid;
        Children = [.. Enumerable.Range(0, Across * (CellsBehind + CellsAhead + 1)).Select(_ => new Node3 { Solids = FloorArt.DeepPillar })];
    }

    protected override void OnLateFrame()
    {
        var ball = grid.Sphere.Position;
        if (!grid.isdead)
            middle = ball;
        for (int i = 0; i < Children.Count; i++)
        {
            int x = (int)MathF.Round(middle.X) + i % Across - CellsAside, z = (int)MathF.Round(middle.Z) + i / Across - CellsBehind;
            var pillar = (Node3)Children[i];
            pillar.Position = new(x, HeightOf(x, z, ball), z);
            pillar.Ramp = FloorArt.DeepMaterials[(x + z) & 1];
            pillar.Solids = grid.PillerAt(z, -x) == null ? FloorArt.DeepPillar : [];
        }
    }

    float HeightOf(int x, int z, Vector3 ball)
    {
        var cell = new Vector2(x, z);
        float resting = Highest - Slope * Math.Min(Vector2.Distance(cell, middle.OnGround()), SlopeEnds) - Unevenness * Scatter.At(x, z);
        float funnel = Math.Max(ball.Y, Deepest) - 1 + 5 * Math.Max(0, Vector2.Distance(cell, ball.OnGround()) - 1.2f);
        return Math.Min(resting, funnel);
    }
}

/// <summary>Unevenness that is the same at each visit and takes nothing from the source of chance.</summary>
static class Scatter
{
    /// <summary>From 0 to 1.</summary>
    public static float At(int x, int z)
    {
        uint mixed = (uint)x * 0x9E3779B1 ^ (uint)z * 0x85EBCA6B;
        mixed = (mixed ^ mixed >> 15) * 0x2C1B3C6D;
        return (mixed >> 8) / (float)(1 << 24);
    }
}

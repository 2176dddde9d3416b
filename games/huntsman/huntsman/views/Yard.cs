/*
 * Holds the layers of the level's world and fills them with scenery. The constructor stacks the
 * layers in World. Enclose then sets the ground and plants the border, and Furnish adds
 * decorations where the terrain has room. ShowWeather reads the ground that Enclose stored in the
 * paving, so it has to come later. The ground colour is painted by Draw on the yard itself, behind
 * the world.
 */
namespace Huntsman2D;

/// <summary>All that the camera sees, in layers from the paving up to the weather.</summary>
sealed class Yard : Node
{
    const float BushStep = .78f, BushRows = 2, FurnishingStep = 2.5f;

    readonly Node border = new("Border"), stains = new("Stains"), clouds = new("Clouds");
    readonly Paving paving;
    Colour groundSR = PropsData.groundSprites[0];

    public Yard()
    {
        FillsParent = true;
        World = Add(new World());
        paving = World.Add(new Paving(World));
        // The order here is the order of the layers, so a new one must be put in at its proper
        // height.
        foreach (var layer in new[] { Decorations, stains, Cones, Obstacles, border, Route, Markers, Figures, Effects, KillStreak, clouds })
            World.Add(layer);
        Art.Warm();
    }

    public World World { get; }

    public Node Decorations { get; } = new("Decorations");

    public Node Cones { get; } = new("Cones");

    public Node Obstacles { get; } = new("Obstacles");

    public RouteView Route { get; } = new();

    /// <summary>What lies on the ground to be picked up or tapped.</summary>
    public Node Markers { get; } = new("Markers");

    public Node Figures { get; } = new("Figures");

    public Effects Effects { get; } = new();

    public KillStreak KillStreak { get; } = new();

    public void Pave(int groundSpriteIndex) => groundSR = PropsData.groundSprites[groundSpriteIndex];

    /// <summary>The four walls, the garden beyond them, and the forecourt's rug and plants.</summary>
    public void Enclose(Terrain terrain)
    {
        border.DestroyChildren();
        var ground = paving.Ground = terrain.Ground;
        var outer = ground.Grown(Terrain.WallThickness);
        // The outer row comes first, so that the inner one lies over it: row 0 is grown by .3 +
        // .78 = 1.08 and row 1 by .3.
        for (int row = 0; row < BushRows; row++)
            PlantHedge(outer.Grown(.3f + (BushRows - 1 - row) * BushStep), row);
        foreach (var wall in terrain.Walls)
            border.Add(new ObstacleEntity(new Prop(PropLook.Wall, wall.Size)) { Position = wall.Centre });

        Decorations.Add(Art.InWorld(Art.Rug, new(0, Terrain.Bottom + 2.6f)));
        Decorations.Add(Art.InWorld(Art.Inlay, new(0, Terrain.Bottom + .95f)));
        foreach (float x in new[] { ground.X + .5f, ground.Right - .5f })
        {
            Decorations.Add(Art.InWorld(Art.Plant, new(x, Terrain.Bottom + .55f)));
            Decorations.Add(Art.InWorld(Art.Plant, new(x, Terrain.Bottom + 2.3f)));
        }
    }

    /// <summary>Plants and rugs wherever a generated level leaves room. They follow from its layout, so a replay has the same.</summary>
    public void Furnish(Terrain terrain)
    {
        Sprite[] mats = [Art.BlueRug, Art.Inlay, Art.Rug, Art.Inlay];
        float half = terrain.Size.X / 2;
        // Rows start at 1 and stop short of 1 below the top: a terrain 10 high gets them at 1,
        // 3.5, 6 and 8.5.
        for (int step = 0; step * FurnishingStep + 1 < terrain.Size.Y - 1; step++)
        {
            // The side alternates between -1 and 1. With a half width of 4, step 0 puts the plant
            // at x = -3.5 and the mat across from it at 1.4.
            float y = step * FurnishingStep + 1, side = step % 2 * 2 - 1;
            Place(Art.Plant, new(side * (half - .5f), y), room: .4f);
            Place(mats[step % mats.Length], new(-side * half * .35f, y + .5f), room: 1);
        }

        void Place(Sprite sprite, Vector2 place, float room)
        {
            if (terrain.IsFree(place, room))
                Decorations.Add(Art.InWorld(sprite, place));
        }
    }

    /// <summary>A flower in the shade of whoever fell there.</summary>
    public void Stain(Vector2 place, Ramp ramp, float scale)
    {
        var stain = stains.Add(Art.InWorld(Art.Stain, place, scale * .8f));
        (stain.Tint, stain.Rotation) = (ramp.Shade.WithAlpha(.7f), Chance.Range(0, 360));
        stain.PopIn();
    }

    public void ShowWeather(bool hasCloud, bool hasRain)
    {
        // Rain is added to the yard and not to World, so it stays with the screen, while the
        // clouds belong to the world.
        if (hasRain)
            Add(new Rain());
        // One cloud for every 3.5 units of height: a ground that ends at 10 gets them at -2, 1.5,
        // 5 and 8.5. The extra reach puts their jump back beyond the ground's edge.
        for (float y = -2; hasCloud && y < paving.Ground.Max.Y; y += 3.5f)
            clouds.Add(new Cloud(y, reach: paving.Ground.Right + 3.5f));
    }

    /// <summary>The light stays in the middle of the screen while the paving slides under it.</summary>
    protected override void Draw(Painter painter) => painter.Kept(Area, groundSR, bleed: 0, static (painter, box, colour) =>
    {
        // The colour comes in as an argument because a static lambda cannot capture groundSR.
        painter.Fill(box, colour);
        painter.Fill(box, Brush.Radial(Colour.Hex(0xFFF3C4, .34f), Colour.Hex(0x0B3A58, .38f)).Over(Rect.Around(box.Centre, new(1440))));
    });

    void PlantHedge(Rect line, int row)
    {
        // The first corner is repeated at the end, so that pairing each with the next gives all
        // four sides.
        Vector2[] corners = [line.Max, new(line.X, line.Max.Y), line.Min, new(line.Max.X, line.Y), line.Max];
        foreach (var (from, to) in corners.Zip(corners.Skip(1)))
        {
            // Rounding down spaces the bushes at least BushStep apart: a side of 10 gets 12, about
            // .83 from each other. None is set at the far corner, where the next side starts with
            // its own.
            int count = (int)(Vector2.Distance(from, to) / BushStep);
            for (int index = 0; index < count; index++)
                border.Add(Art.InWorld((index + row) % 3 == 0 ? Art.PinkBush : Art.Bush, Vector2.Lerp(from, to, (float)index / count)));
        }
    }
}

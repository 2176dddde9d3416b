/*
 * Supplies the wooden tray, its dividers and the ground of a bead level. View sets up the physics
 * rules, camera and ground, while Lay puts the tray and dividers that a level asks for on a board.
 * The solids and the carving are static and shared by the levels, so a change to one shows in all
 * of them. Thickness ties the heights together: slab, shadow sheet and ground are all lowered by
 * it.
 */
namespace BeadSort;

/// <summary>The wood of a level, and the space in which it stands.</summary>
static class TrayArt
{
    const float Thickness = .55f;

    static readonly Solid Shadows = new Solid(Mesh3.Box(30, .1f, 40, 0), Ramp.Slate) { Finish = SolidFinish.Catch }.Moved(0, -Thickness - .05f, 0);

    /// <summary>
    /// Raised by half its height and moved on by half of DividerLength, so a divider stands on its
    /// node's position and turns about one end. The extra .1 of length juts out by .05 at either
    /// end.
    /// </summary>
    static readonly Solid[] Divider =
        [new Solid(Mesh3.Box(.2f, .9f, Boards.DividerLength + .1f, .08f), Ramp.Wood).Moved(0, .45f, Boards.DividerLength / 2)];

    /// <summary>Carved flowers, which show between bowls.</summary>
    static readonly Sprite Carving = Sprite.Drawn(new Vector2(600), painter =>
    {
        foreach (var (radius, petals) in (ReadOnlySpan<(float, int)>)[(290, 24), (205, 16), (120, 12), (45, 8)])
        {
            // Fewer petals are cut deeper: the last value is .0625 for 24 petals and about .19 for
            // 8.
            var flower = Shape.Flower(300, 300, radius, petals, 1.5f / petals);
            painter.Stroke(flower.Moved(0, 4), Ramp.Wood.Glow.WithAlpha(.45f), 5);
            painter.Fill(flower, Ramp.Wood.Shade.WithAlpha(.1f));
            painter.Stroke(flower, Ramp.Wood.Shade.WithAlpha(.7f), 5);
        }
        // The dots run between the flowers of radius 205 and 290, at 7.5, 22.5 and so on up to
        // 352.5 degrees.
        for (int dot = 0; dot < 24; dot++)
            painter.Circle(new Vector2(300) + Boards.Way(15 * dot + 7.5f) * 245, 8, Ramp.Wood.Glow.WithAlpha(.6f));
    });

    static readonly Dictionary<Tray, Solid> Trays = new()
    {
        [Tray.Round] = Slab(Outlines.Scallop(4.95f, 24, .05f)),
        [Tray.Square] = Slab(Outlines.Oblong(9.2f, 9.2f, 1.2f)),
        [Tray.Long] = Slab(Outlines.Oblong(8.95f, 13, 1.1f)),
    };

    /// <summary>The view with its camera and the ground round the holders. Held beads meet only each other and the head.</summary>
    public static SolidView View(Space3 space)
    {
        space.Gravity = CustomGravity.Pull;
        space.Ignore(Layers.ball, Layers.Bubble).Ignore(Layers.ball, Layers.Board).Ignore(Layers.Barrier, Layers.Bubble);
        var ground = new Body3(BodyKind.Fixed, Shape3.Box(60, 20, 60).Moved(0, -10 - Thickness, 0));
        // The camera aims at the middle of the long tray whatever the level, and Lay does not move
        // it.
        return new SolidView
        {
            Camera = Camera3.Above(Boards.MiddleOf(Tray.Long).AtHeight(0), pitch: 60, distance: 44, fieldOfView: 23.5f),
            FloorHeight = HolderForms.FloorTop + .02f,
            Reach = 11,
            SmoothsInSoftware = false,
            Expected = BeadArt.All,
            Components = [space],
            Children = [new Node3 { Tag = Tags.Ground, IsBackdrop = true, Solids = [Shadows], Components = [ground] }],
        };
    }

    public static void Lay(Node3 board, LevelData level)
    {
        // A Tray value without an entry in Trays throws here, so a new kind of tray needs its slab
        // there first.
        board.Add(new Node3("Tray") { IsBackdrop = true, Position = Boards.MiddleOf(level.tray).AtHeight(0), Solids = [Trays[level.tray]] });
        var dividers = board.Add(new Node3("Deviders") { IsBackdrop = true });
        foreach (var (position, rotation, scale) in level.allDeviders)
            dividers.Add(new Node3("Devider") { Position = position, Rotation = rotation, Scale = scale, Solids = Divider });
    }

    static Solid Slab(Vector2[] outline) =>
        new Solid(Mesh3.Prism(outline, Thickness, .2f), Ramp.Wood) { Decal = Carving, DecalSize = new(8.6f) }.Moved(0, -Thickness, 0);
}

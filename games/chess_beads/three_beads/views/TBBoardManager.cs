/*
 * Sets up the beads of both sides on their home points, shares the arrays with the AI manager, and
 * draws every mark on the board. Movable beads are highlighted on the beads themselves, while the
 * marks for target points live in two nodes, rods and EmptyPointers, which are emptied before new
 * ones are laid. Celebrate puts its rod into the same rods node, so ClearHighlightedPoints removes
 * that one too.
 */
using Tavo.Kit;

namespace ThreeBeads;

/// <summary>The round board with its beads, and the marks that show what may move and where.</summary>
public sealed class TBBoardManager : SingletonNode<TBBoardManager>, ILifeCycleCallBack
{
    const float RodHeight = 47, MarkersApart = .02f, GrowSeconds = .16f;

    public readonly TBGrid Grid = new();
    public readonly TBBlink BlinkImage = new();

    public TBBead[] PlayerSideBeads = [], EnemySideBeads = [];
    public float BeadMovingDuration = .5f;

    readonly Node rods = new("Rods"), EmptyPointers = new("Markers");

    public TBBoardManager() =>
        Children = [new Picture(TBArt.Board), rods, EmptyPointers, BlinkImage, new Node("Points") { Children = Grid.AllPoints }];

    public static TBBoardManager? instance => Instance;

    IEnumerable<TBBead> Beads => PlayerSideBeads.Concat(EnemySideBeads);

    public void OnStart()
    {
        SetUpBeads();
        // SetUpBeads replaces both arrays, so the AI must be given them after it has run.
        TBAIManager.instance!.AIBeads = EnemySideBeads;
        TBAIManager.instance.PlayerBeads = PlayerSideBeads;
    }

    public void SetUpBeads() => (PlayerSideBeads, EnemySideBeads) = (SpawnBeads(TBPlayerType.Player), SpawnBeads(TBPlayerType.Enemy));

    public void CheckBeadsToHighLight(TBPlayerType sideToMove)
    {
        foreach (var bead in Beads)
            bead.Highlight(bead.PlayerType == sideToMove && bead.AssignedPoint.ShouldHighLight());
    }

    public void ClearBeadHighlights()
    {
        foreach (var bead in Beads)
            bead.Highlight(false);
    }

    public void HighLightEmptyPoints(Point from, List<Point> points)
    {
        ClearHighlightedPoints();
        foreach (var (index, point) in points.Index())
        {
            GrowRod(from, point, GrowSeconds);
            var marker = new Picture(BeadMarks.Target, "Marker") { Size = new(TBArt.TargetSize), Position = point.Position };
            // Marker n waits .08 + .02 * n seconds: the first pops when its rod is half way
            // through its time, the fourth at .14, so they appear one after another.
            EmptyPointers.Add(marker).PopIn(GrowSeconds).SetDelay(GrowSeconds / 2 + index * MarkersApart);
        }
    }

    public void ClearHighlightedPoints()
    {
        rods.DestroyChildren();
        EmptyPointers.DestroyChildren();
    }

    /// <summary>Gold runs along the line, and each bead on it jumps as it passes.</summary>
    public void Celebrate(Point[] line)
    {
        const float apart = .12f;
        // Takes .24 seconds, which is when the bead at index 2 jumps, so on a line of three the
        // rod is complete as the last bead goes.
        GrowRod(line[0], line[^1], 2 * apart);
        foreach (var (index, point) in line.Index())
        {
            After(index * apart, () =>
            {
                // Runs after the delay, so the points of the line must keep their beads until
                // then.
                point.AssignedBead!.IsChosen = true;
                point.AssignedBead.Pop(.2f);
                Petals.Burst(this, point.Position, count: 10, scale: 1.3f);
            });
        }
    }

    TBBead[] SpawnBeads(TBPlayerType playerType) => Array.ConvertAll(Grid.HomeOf(playerType), point => new TBBead(point, playerType));

    void GrowRod(Point from, Point to, float seconds)
    {
        var rod = rods.Add(new Drawing(BeadMarks.PaintRod, "Rod"));
        // The near end stays at from; share moves the far end from there to the target.
        rod.Animate(seconds, share => BeadMarks.LayRod(rod, from.Position, Vector2.Lerp(from.Position, to.Position, share), RodHeight));
    }
}

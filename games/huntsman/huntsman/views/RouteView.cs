namespace Huntsman2D;

/// <summary>The player's way as a line of running dots, with an arrow at its end or a ring on the guard he is after.</summary>
sealed class RouteView : Node
{
    const float Passed = .3f, DotsPerSecond = 2.5f;

    readonly LineNode shadow = Dots(Colour.Hex(0x0B3A58, .5f), .085f), lr = Dots(Colour.White, .06f);
    readonly Picture arrowTransform = Art.InWorld(Art.Destination), attackSpriteTransform = Art.InWorld(Art.Target);
    readonly Picture hoverRing = Art.InWorld(Art.Target);

    public RouteView()
    {
        Children = [shadow, lr, arrowTransform, hoverRing, attackSpriteTransform];
        arrowTransform.Active = attackSpriteTransform.Active = hoverRing.Active = false;
        hoverRing.Opacity = .55f;
    }

    /// <summary>The guard whom a click would hunt.</summary>
    public Node? Hovered { get; set; }

    public Node? Target
    {
        get;
        set
        {
            field = value;
            attackSpriteTransform.KillTweens();
            (attackSpriteTransform.Active, attackSpriteTransform.Scale) = (value != null, Vector2.One);
            if (value != null)
                attackSpriteTransform.ScaleTo(1.1f, .2f).SetLoops(Tween.Forever, LoopType.BackAndForth);
        }
    }

    /// <summary>The dots are counted from the far end, so that they keep their places as the near end is used up.</summary>
    public void DrawPath(List<Vector2> points)
    {
        Clear();
        lr.Points.AddRange(Enumerable.Reverse(points));
        arrowTransform.Active = Target == null;
        arrowTransform.Position = points[^1];
        arrowTransform.Rotation = MathHelpers.GetAngleFromVectorFloat(points[^1] - points[Math.Max(0, points.Count - 3)]);
    }

    public void Shorten(Vector2 walker)
    {
        var points = lr.Points;
        if (points.Count < 2)
            return;
        for (int index = 1; index < points.Count - 1; index++)
        {
            if (Vector2.Distance(points[index], walker) < Passed)
                points.RemoveRange(index + 1, points.Count - index - 1);
        }
        points[^1] = walker;
        shadow.DashShift = lr.DashShift -= DotsPerSecond * Clock.Delta;
    }

    public void Clear()
    {
        lr.Points.Clear();
        arrowTransform.Active = false;
    }

    protected override void OnLateFrame()
    {
        shadow.Points.Clear();
        shadow.Points.AddRange(lr.Points);
        if (Target != null)
            attackSpriteTransform.Position = Target.Position;
        hoverRing.Active = Hovered != null && Hovered != Target;
        if (Hovered != null)
            hoverRing.Position = Hovered.Position;
    }

    static LineNode Dots(Colour colour, float width) => new() { Brush = colour, Width = width, Dash = .008f, Gap = .16f };
}

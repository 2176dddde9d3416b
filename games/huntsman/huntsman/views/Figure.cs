namespace Huntsman2D;

/// <summary>Somebody seen from above. The shoulders turn with the node; the head stays upright and only its eyes turn.</summary>
abstract class Figure : Node
{
    /// <summary>From -1 to 1: which foot is ahead.</summary>
    public float Stride { get; set; }

    /// <summary>How far the shoulders are thrown forwards, or below 0 back, in the art's units.</summary>
    public float Lunge { get; set; }

    /// <summary>Degrees by which the shoulders swing in a blow.</summary>
    public float Twist { get; set; }

    /// <summary>From -1 to 1.</summary>
    public float Breath { get; set; }

    protected abstract Sprite Shoulders { get; }

    protected override void Draw(Painter painter)
    {
        painter.Upright(this);
        painter.Ellipse(7, 13, 38, 32, Art.Shadow);
        DrawUnder(painter);
        using (painter.At(0, 0, degrees: -WorldRotation))
        {
            painter.Ellipse(Stride * 24, -14, 13, 8, Art.Line);
            painter.Ellipse(-Stride * 24, 14, 13, 8, Art.Line);
            painter.Rotate(Stride * 9 + Twist);
            painter.Put(Shoulders, new(Lunge, 0));
        }

        var facing = MathHelpers.GetVectorFromAngle(-WorldRotation);
        painter.Translate(facing * new Vector2(5 + Lunge * .7f, 3 + Lunge * .7f) - new Vector2(0, 13 + Breath + MathF.Abs(Stride) * 3));
        DrawHead(painter, facing);
    }

    protected virtual void DrawUnder(Painter painter)
    {
    }

    /// <param name="facing">As the painter counts, y down.</param>
    protected abstract void DrawHead(Painter painter, Vector2 facing);
}

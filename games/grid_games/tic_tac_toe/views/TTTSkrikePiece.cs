namespace TicTacToe;

/// <summary>The stroke through a winning line.</summary>
sealed class TTTSkrikePiece : Node
{
    /// <summary>The proportions of the stroke: a longer one is thicker too.</summary>
    static readonly Vector2 strikeInitDim = new(700, 17);

    public float tweenTime = .3f;

    Ramp ramp = Ramp.Pink;
    float fill;

    /// <summary>Draws the stroke, holds it twice as long, then calls back.</summary>
    public void Initiate(Vector2 position, float length, float rotZ, Colour colour, Action? finishCallback)
    {
        Position = position;
        Size = strikeInitDim * length / strikeInitDim.X;
        Rotation = rotZ;
        ramp = Ramp.Nearest(colour) with { Base = colour };
        ResetFill();
        this.Sequence()
            .Append(this.Animate(tweenTime, share => fill = share))
            .AppendPause(2 * tweenTime)
            .OnComplete(finishCallback);
    }

    public void ResetFill()
    {
        this.KillTweens();
        fill = 0;
    }

    protected override void Draw(Painter painter)
    {
        if (fill == 0)
            return;

        float width = Size.Y;
        var down = new Vector2(-float.SinPi(Rotation / 180), float.CosPi(Rotation / 180));
        var stroke = Lacquer.Line(new(width / 2), new(Size.X - width / 2, width / 2), fill);
        stroke.Paint(painter, ramp, ramp.Base, width, down);
        stroke.Trace(painter, ramp.Light, width * .3f, down * width * -.2f);
        if (fill < 1)
            TTTArt.PaintSpark(painter, stroke.Tip, width * 3);
    }
}

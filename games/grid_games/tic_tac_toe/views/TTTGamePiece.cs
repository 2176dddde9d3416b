namespace TicTacToe;

/// <summary>A cross or a circle that draws itself, stroke by stroke.</summary>
sealed class TTTGamePiece : Node
{
    /// <summary>The round ends of the strokes reach beyond the piece's rectangle.</summary>
    const float Overhang = 1.2f;

    const float FadeSeconds = .3f;

    public float tweenTime = .3f;

    /// <summary>The drawn share of the circle and of the cross's two strokes.</summary>
    float circleImg, fin01, fin02;

    public SYMBOLS sym { get; private set; } = SYMBOLS.NOT_ANYTHING;

    public Cell Cell { get; set; }

    public bool IsDrawn => circleImg >= 1 || fin02 >= 1;

    public void Initiate(SYMBOLS symbol, Vector2 size, Vector2 position)
    {
        sym = symbol;
        Position = position;
        ResetDim(size.X, size.Y);
        ResetFill();

        if (symbol == SYMBOLS.CIRCLE)
        {
            this.Animate(tweenTime, share => circleImg = share).OnComplete(Settle);
        }
        else if (symbol == SYMBOLS.CROSS)
        {
            this.Sequence()
                .Append(this.Animate(tweenTime / 2, share => fin01 = share))
                .Append(this.Animate(tweenTime / 2, share => fin02 = share))
                .OnComplete(Settle);
        }
    }

    public void ResetFill()
    {
        this.KillTweens();
        circleImg = fin01 = fin02 = 0;
        ResetFade();
    }

    public void ResetFade() => Opacity = 1;

    public void ResetDim(float width, float height) => Size = new(width, height);

    /// <summary>Makes the whole sign this wide. Its scale makes up for the change, so that it can grow on without a jump.</summary>
    public void Span(float width)
    {
        float side = width / Overhang;
        Scale *= Size.X / side;
        ResetDim(side, side);
    }

    public void FadeOut() => this.FadeTo(0, FadeSeconds);

    protected override void Draw(Painter painter)
    {
        if (circleImg == 0 && fin01 == 0)
            return;

        using var centred = painter.At(Size / 2, Size.X * Overhang / TTTArt.SignSize);
        if (IsDrawn)
        {
            painter.Draw(TTTArt.SignOf(sym), Vector2.Zero, TTTArt.SignSize);
            return;
        }

        TTTArt.PaintWaiting(painter, sym);
        if (sym == SYMBOLS.CIRCLE)
            TTTArt.PaintCircle(painter, circleImg);
        else
            TTTArt.PaintCross(painter, fin01, fin02);
    }

    void Settle() => this.Pop(.07f);
}

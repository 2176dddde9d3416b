namespace Huntsman2D;

/// <summary>The shadow of a square thing, as large as its picture is drawn.</summary>
sealed class ShadowAdjuster(Node parentSprite) : Node
{
    const float Radius = 12;

    protected override void OnStarted() => Size = parentSprite.Size;

    protected override void Draw(Painter painter)
    {
        painter.Scale(1 / Art.Unit);
        painter.Fill(new Rect(Size * Art.Unit), Radius, Art.Shadow);
    }
}

/// <summary>Paints a vertical gradient on the <see cref="Picture"/> that carries it; on any other node it does nothing.</summary>
public sealed class BGGradientController : Component
{
    static readonly Vector2 BlankSize = new(64);
    static readonly Sprite Blank = Sprite.Drawn(BlankSize, painter => painter.Fill(new Rect(BlankSize), Colour.White));

    public Colour topColor = Colour.White;
    public Colour bottomColor = Colour.White;

    /// <param name="outline">Changes nothing.</param>
    public void UpdateGradient(bool outline = false)
    {
        if (Node is Picture picture)
            Paint(picture, topColor, bottomColor);
    }

    /// <summary>A picture without a sprite becomes the gradient itself.</summary>
    internal static void Paint(Picture picture, Colour top, Colour bottom)
    {
        if (picture.Sprite == null)
        {
            picture.Sprite = Blank;
            picture.KeepsAspect = false;
        }
        picture.Corners = new CornerColours(top, top, bottom, bottom);
    }

    protected override void OnEnabled() => UpdateGradient();

    protected override void OnDisabled() => UpdateGradient();
}

namespace Tavo.Platform;

/// <summary>All that one view holds on the graphics card, at one size. It ends with its view or its renderer.</summary>
sealed class SolidLayers(SolidRenderer owner, SolidView view, Vector2 pixels) : IDisposable
{
    public SolidRenderer Owner => owner;

    public Vector2 Pixels => pixels;

    public required GlStore Store { get; init; }

    public required GlShadowMap Shadows { get; init; }

    /// <summary>The still things.</summary>
    public required GlPicture Back { get; init; }

    /// <summary>The moving things, on clear.</summary>
    public required GlPicture Front { get; init; }

    public void Dispose()
    {
        view.Layers = null;
        Store.Dispose();
        Shadows.Dispose();
        Back.Dispose();
        Front.Dispose();
        owner.Forget(this);
    }
}

/*
 * Gives Bench the same Draw and Present with or without a window. The picture is made at the first
 * Draw and replaced when Screen.Size changes; it is disposed here, while the window is left to the
 * caller that opened it.
 */
namespace Tavo.Stage;

/// <summary>The window where there is one, else a picture of the screen's size.</summary>
sealed class BenchScreen(GameWindow? window) : IDisposable
{
    ImageTarget? picture;

    public Vector2 Pixels => window?.Pixels ?? Screen.Size;

    public void Draw()
    {
        if (window != null)
        {
            window.FollowOrientation();
            window.DrawToTheEnd();
            return;
        }
        if (picture?.Size != Screen.Size)
        {
            picture?.Dispose();
            picture = new ImageTarget((int)Screen.Size.X, (int)Screen.Size.Y, moving: true);
        }
        SceneRenderer.Draw(picture!);
    }

    public void Present() => window?.Present();

    public void Dispose() => picture?.Dispose();
}

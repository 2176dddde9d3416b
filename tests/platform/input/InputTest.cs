/*
 * Turns gestures and key strokes into calls on Input, and runs a frame after each pointer step so
 * that nodes react before the next. Positions pass through Feed, which converts design points to
 * screen points and uses finger 0. A test that needs another finger, or several pointer events
 * without a frame between them, has to call Input itself.
 */
namespace Tavo.Tests;

/// <summary>Plays gestures step by step. Points count from the middle of the screen, like the positions of the nodes shown.</summary>
public abstract class InputTest : SceneTest
{
    protected static Node Box(string name, float width = 200, float height = 200) => new(name) { Size = new(width, height) };

    protected Node Show(params Node[] nodes) => Driver.Show(new Node("Top") { Children = nodes });

    protected void MoveTo(float x, float y) => Feed(Input.MovePointer, x, y);

    protected void PressAt(float x, float y) => Feed(Input.PressPointer, x, y);

    protected void ReleaseAt(float x, float y) => Feed(Input.ReleasePointer, x, y);

    protected void TapAt(float x, float y)
    {
        PressAt(x, y);
        ReleaseAt(x, y);
    }

    /// <summary>
    /// The last move already lands on the end point, so the release adds no way. With one frame the
    /// pointer jumps there at once.
    /// </summary>
    protected void Swipe(Vector2 from, Vector2 to, int frames = 6, float rest = 0)
    {
        PressAt(from.X, from.Y);
        for (int frame = 1; frame <= frames; frame++)
        {
            var point = Vector2.Lerp(from, to, frame / (float)frames);
            MoveTo(point.X, point.Y);
        }
        Driver.Wait(rest);
        ReleaseAt(to.X, to.Y);
    }

    protected void Stroke(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        // Press and release share one frame, so Keys.WentDown can still be read after a stroke.
        Input.PressKey(key, modifiers);
        Input.ReleaseKey(key);
        Driver.Frames();
    }

    void Feed(Action<Vector2, int> door, float x, float y)
    {
        door(Screen.FromDesign(new(x, y)), 0);
        Driver.Frames();
    }
}

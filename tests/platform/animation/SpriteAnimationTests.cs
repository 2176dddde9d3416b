/*
 * Checks which picture of three an animation shows at fixed moments, looping or not, and how often
 * it calls back at its end.
 */
namespace Tavo.Tests;

public sealed class SpriteAnimationTests : SceneTest
{
    [Theory]
    [InlineData(true, "01201", 0)]
    [InlineData(false, "01222", 1)]
    public void ASequenceGoesRoundOrRestsOnItsLastPicture(bool loops, string pictures, int endCalls)
    {
        List<Sprite> frames = [.. Enumerable.Range(0, 3).Select(_ => Sprite.Drawn(Vector2.One, _ => { }))];
        var animation = new SpriteAnimation(frames, framesPerSecond: 10) { Loops = loops };
        int ends = 0;
        animation.Play(() => ends++);
        Driver.Show(animation);
        // Samples fall mid-picture, at .05, .15, .25 s and so on, so rounding cannot tip one
        // across a change.
        Driver.Wait(.05f);

        string seen = "";
        while (seen.Length < pictures.Length)
        {
            seen += frames.IndexOf(animation.Sprite!);
            Driver.Wait(.1f);
        }

        Assert.Equal((pictures, endCalls), (seen, ends));
    }
}

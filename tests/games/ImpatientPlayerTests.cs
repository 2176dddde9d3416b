/*
 * Shows `ImpatientPlayer` a scene without a playable node and one whose round never finishes, and
 * expects `FinishRound` to time out with a message that names the trouble.
 */
namespace Tavo.Tests;

/// <summary>The player that vouches for every game must itself notice a broken one.</summary>
public sealed class ImpatientPlayerTests : SceneTest
{
    [Theory]
    [InlineData(false, "no IPlayable")]
    [InlineData(true, "does not end")]
    public void AGameThatCannotEndFails(bool isPlayable, string complaint)
    {
        Driver.Show(isPlayable ? new Endless() : new Node());

        Assert.Contains(complaint, Assert.Throws<TimeoutException>(new ImpatientPlayer(Driver).FinishRound).Message);
    }

    /// <summary>
    /// Progress grows with the frames while no round is ever finished, so movement alone must not
    /// pass for a game that ends.
    /// </summary>
    sealed class Endless : Node, IPlayable
    {
        public int Progress => (int)Clock.FrameCount;

        public int RoundsFinished => 0;

        public IEnumerable<Gesture> SensibleMoves() => [];
    }
}

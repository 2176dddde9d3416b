/*
 * Builds the scene around one GameManager, which supplies the UI node, runs as a component and is
 * handed to CandyPlayable.
 */
namespace CandyMatch;

public sealed class CandyMatchScene : Scene
{
    protected override Node Build()
    {
        var game = new GameManager();
        return new Node("CandyMatch")
        {
            Children = [game.UiManager],
            Components = [new CandyMatchAudioManager(), game, new CandyPlayable(game)],
        };
    }
}

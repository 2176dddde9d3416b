/*
 * Offers a button for each way to end a level and for each loose effect, with no level behind
 * them. Ending and Effect both build their node at the click and add it to the shared layer ends,
 * which is the last child of the scene.
 */
namespace Tavo.Kit.Gallery;

/// <summary>A level without rules: its header, its lesson, and a button for each plain way that it can end.</summary>
public sealed class LevelEndsScene : Scene
{
    /// <summary>
    /// Holds whatever the buttons have brought up; the continue action of an end panel empties it.
    /// </summary>
    readonly Node ends = new("Ends") { FillsParent = true };

    protected override Node Build() => new("LevelEnds")
    {
        Children =
        [
            new Background(360, 600),
            new LevelHeader("Level 9"),
            Ending("Won", GameResult.Win, y: 480),
            Ending("Won grandly", GameResult.Win, y: 590, grand: true),
            Ending("Lost", GameResult.Lose, y: 700),
            Effect("Petals", y: 840, () => new PetalCannon(68) { Place = Place.At(0, 1000), Active = true }),
            Effect("Bang", y: 950, () => new Bang { Place = Place.At(360, 300) }),
            Effect("Points", y: 1060, () => new RisingPoints(120, Ramp.Red, 50) { Place = Place.At(360, 300) }),
            new LessonPill("Tap a button to end the level") { Place = Place.At(360, 1168) },
            ends,
        ],
    };

    /// <summary>
    /// Takes a method so that each click gets a new node; a node made beforehand would be gone
    /// after the layer is emptied.
    /// </summary>
    Button Effect(string text, float y, Func<Node> make) =>
        new(text, Ramp.Purple) { Size = new(320, 88), Place = Place.At(360, y), OnClick = () => ends.Add(make()) };

    /// <summary>
    /// The panel is added to the layer first and told the result afterwards. Continue destroys all
    /// children of the layer, so effects still lying there go together with the panel.
    /// </summary>
    Button Ending(string text, GameResult result, float y, bool grand = false) => new(text, Ramp.Blue)
    {
        Size = new(320, 88),
        Place = Place.At(360, y),
        OnClick = () => ends.Add(new LevelEndPanel(grand) { EndScreenShowingDelay = 0, OnContinue = ends.DestroyChildren }).End(result),
    };
}

/*
 * Turns a line of text into calls on the driver, one action after the other. Run splits it at
 * commas and Act picks the call by the first word and the number of words. An action that fits no
 * form throws only when its turn comes, after those before it have been played. One
 * ImpatientPlayer serves the whole script, so its counts run on between actions.
 */
namespace Tavo.Stage;

/// <summary>Acts out a line such as "tap Play, wait 1, drag 360 900 360 600, key Escape".</summary>
public sealed class Script(Driver driver, int seed, Action? takePicture = null)
{
    const StringSplitOptions Tidy = StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries;

    readonly ImpatientPlayer player = new(driver, seed);

    public void Run(string actions)
    {
        // Commas split first, so a name or typed text can't hold one: "type a, b" types "a" and
        // then fails on "b".
        foreach (string action in actions.Split(',', Tidy))
            Act(action.Split(' ', Tidy));
    }

    void Act(string[] words)
    {
        switch (words)
        {
            // Without two numbers it is a name: "tap Play Now" has three words too, and goes on to
            // the next case.
            case ["tap", var x, var y] when float.TryParse(x, out _) && float.TryParse(y, out _):
                driver.Tap(Point(x, y));
                break;
            case ["tap", .. var name]:
                driver.Tap(string.Join(' ', name));
                break;
            case ["drag", var x, var y, var toX, var toY]:
                driver.Drag(Point(x, y), Point(toX, toY));
                break;
            // An even count means whole pairs after the first two words, so each chunk below has
            // its y.
            case ["route", var seconds, _, _, ..] when words.Length % 2 == 0:
                driver.Perform(Gesture.Route([.. words[2..].Chunk(2).Select(pair => Point(pair[0], pair[1]))], float.Parse(seconds)));
                break;
            case ["hold", var seconds, var x, var y]:
                driver.Perform(Gesture.Tap(Point(x, y)) with { Hold = float.Parse(seconds) });
                break;
            case ["press", var x, var y]:
                driver.Press(Point(x, y));
                break;
            case ["move", var x, var y]:
                driver.Move(Point(x, y));
                break;
            case ["release", var x, var y]:
                driver.Release(Point(x, y));
                break;
            case ["wheel", var notches]:
                driver.Wheel(float.Parse(notches));
                break;
            case ["key", var key]:
                driver.Key(Enum.Parse<Key>(key, ignoreCase: true));
                break;
            case ["type", .. var text]:
                driver.Type(string.Join(' ', text));
                break;
            case ["wait", var seconds]:
                driver.Wait(float.Parse(seconds));
                break;
            case ["moves", var count]:
                // Counted from the touches so far: after 5, "moves 3" plays until there are 8.
                int touches = player.Touches + int.Parse(count);
                player.PlayCalmly(() => player.Touches >= touches);
                break;
            case ["finish"]:
                player.FinishRound();
                break;
            case ["shot"]:
                takePicture?.Invoke();
                break;
            default:
                throw new ArgumentException($"Not an action: {string.Join(' ', words)}");
        }
    }

    /// <summary>
    /// Turns y over, as scripts count it from the top: on a screen 1280 high, 900 becomes 380.
    /// </summary>
    static Vector2 Point(string x, string y) => Screen.ToDesign(new(float.Parse(x), Screen.Size.Y - float.Parse(y)));
}

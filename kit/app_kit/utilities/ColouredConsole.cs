/*
 * Turns each call into a single rich-text line of the log. The static methods choose coloured
 * parts and pass them to Write, which puts the source in front and hands the result to Log.Info,
 * errors included. Source and prefix are read from one instance of TSelf, made through its
 * parameterless constructor.
 */
namespace Tavo.Kit;

/// <summary>A game's lines in the debug log, as coloured rich text. Each game derives one, which has a switch of its own.</summary>
/// <param name="source">Stands before every line.</param>
/// <param name="commonPrefix">Is left out of the names of classes.</param>
public abstract class ColouredConsole<TSelf>(string source, string commonPrefix) where TSelf : ColouredConsole<TSelf>, new()
{
    const string Message = "008bdb", Detail = "008c83", Alarm = "ff0062", Noted = "00ff00";

    /// <summary>
    /// Statics of a generic class exist once per TSelf, so turning one game off leaves the others
    /// logging.
    /// </summary>
    public static bool enable = true;

    static readonly TSelf game = new();

    readonly string source = source, commonPrefix = commonPrefix;

    public static void Out(string msg) => Write(("000000", "LOG->"), ("a36f00", msg));

    public static void Out(string className, string msg) => Write(Tag(className), (Message, msg));

    public static void Out(string className, string msg, int int0) => Out(className, msg, $"{int0}");

    public static void Out(string className, string msg, int int0, int int1) =>
        Write(Tag(className), (Message, msg), (Detail, $"{int0}"), (Detail, $"{int1}"));

    public static void Out(string className, string msg0, string msg1) => Write(Tag(className), (Message, msg0), (Detail, msg1));

    public static void Out(string className, string msg0, string msg1, int int0) =>
        Write(Tag(className), (Message, msg0), (Detail, msg1), ("99006e", $"{int0}"));

    public static void Error(string msg) => Write(("aa0000", "ERROR->"), (Alarm, msg));

    public static void Special(string msg) => Write((Noted, "NOTED->"), ("6200ff", msg));

    public static void Special01(string msg) => Write((Noted, "NOTED->"), (Alarm, msg));

    /// <summary>
    /// Replace removes the prefix wherever it occurs, not just in front, and throws if the prefix
    /// is empty. With prefix "Ludo", "LudoBoard" shows as "Board".
    /// </summary>
    static (string, string) Tag(string className) => ("4400ff", className.Replace(game.commonPrefix, ""));

    static void Write(params (string Colour, string Text)[] parts)
    {
        // Callers have built their strings and tags by now; the switch saves only the joining and
        // the logging.
        if (!enable)
            return;

        var coloured = parts.Prepend((Colour: "db0000", Text: game.source)).Select(part => $"<color=#{part.Colour}>{part.Text}</color>");
        Log.Info($"<size=25>{string.Join(' ', coloured)}</size>\n\n");
    }
}

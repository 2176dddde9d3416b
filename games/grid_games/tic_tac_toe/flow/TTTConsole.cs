namespace TicTacToe;

/// <summary>The game's debug lines, as coloured rich text.</summary>
static class TTTConsole
{
    const string Source = "db0000", ClassName = "4400ff", Message = "008bdb", Detail = "008c83", Alarm = "ff0062", Noted = "00ff00";

    public static bool enable = true;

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

    static (string, string) Tag(string className) => (ClassName, className.Replace("ThreeTwoFive", ""));

    static void Write(params (string Colour, string Text)[] parts)
    {
        if (!enable)
            return;

        var coloured = parts.Prepend((Colour: Source, Text: "TTTCon:")).Select(part => $"<color=#{part.Colour}>{part.Text}</color>");
        Log.Info($"<size=25>{string.Join(' ', coloured)}</size>\n\n");
    }
}

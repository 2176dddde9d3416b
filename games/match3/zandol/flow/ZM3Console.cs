namespace ZandolMatch3;

/// <summary>The game's lines in the debug log, each piece tagged with a colour.</summary>
public static class ZM3Console
{
    const string Message = "008bdb", Detail = "008c83";

    public static bool enable = true;

    public static void Out(string _msg) => Write(("LOG->", "000000"), (_msg, "a36f00"));

    public static void Out(string _className, string _msg) => Write(Class(_className), (_msg, Message));

    public static void Out(string _className, string _msg, int _int0) => Out(_className, _msg, $"{_int0}");

    public static void Out(string _className, string _msg, int _int0, int _int1) =>
        Write(Class(_className), (_msg, Message), ($"{_int0}", Detail), ($"{_int1}", Detail));

    public static void Out(string _className, string _msg0, string _msg1) => Write(Class(_className), (_msg0, Message), (_msg1, Detail));

    public static void Out(string _className, string _msg0, string _msg1, int _int0) =>
        Write(Class(_className), (_msg0, Message), (_msg1, Detail), ($"{_int0}", "99006e"));

    public static void Error(string _msg) => Write(("ERROR->", "aa0000"), (_msg, "ff0062"));

    public static void Special(string _msg) => Write(("NOTED->", "00ff00"), (_msg, "6200ff"));

    public static void Special01(string _msg) => Write(("NOTED->", "00ff00"), (_msg, "ff0062"));

    static (string, string) Class(string name) => (name.Replace(nameof(ZandolMatch3), ""), "4400ff");

    static void Write(params (string Text, string Colour)[] pieces)
    {
        if (!enable)
            return;
        var tagged = pieces.Prepend((Text: "ZM3Con:", Colour: "db0000")).Select(piece => $"<color=#{piece.Colour}>{piece.Text}</color>");
        Log.Info($"<size=25>{string.Join(' ', tagged)}</size>\n\n");
    }
}

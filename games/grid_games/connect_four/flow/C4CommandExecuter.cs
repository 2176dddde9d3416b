using VELTO_KIT;

namespace Connect4;

/// <summary>The kind of game that a reloaded scene starts at once.</summary>
record struct COMMAND(bool isvalid, bool pvcom, bool isyellow);

/// <summary>Carries a <see cref="COMMAND"/> over one reload of the scene.</summary>
static class C4CommandExecuter
{
    public const string connect4Key = "CONNECT4";

    /// <summary>Takes the waiting command, if there is one: it serves one start only.</summary>
    public static bool IsCommandExist(out COMMAND command)
    {
        command = PlayerSettings.Load<COMMAND>(connect4Key);
        ResetCommand();
        return command.isvalid;
    }

    public static void InjectCommand(COMMAND command) => PlayerSettings.Save(connect4Key, command);

    public static void ResetCommand() => InjectCommand(default);
}

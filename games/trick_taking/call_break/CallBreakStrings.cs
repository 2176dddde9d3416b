namespace CallBreak;

/// <summary>The names set aside for the events of the call break table.</summary>
public static class CallBreakStrings
{
    public const string GAME_COMPLETE = "callbreak_game_complete";
    public const string NEW_ROUND = "callbreak_new_round";
    public const string GAME_RESULT_WIN = "callbreak_game_won";
    public const string GAME_RESULT_LOOSE = "callbreak_game_loose";
}

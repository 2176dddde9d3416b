namespace Spades;

/// <summary>The names set aside for the events of the spades table.</summary>
public static class SpadesStrings
{
    public const string GAME_COMPLETE = "spades_game_complete";
    public const string NEW_ROUND = "spades_new_round";
    public const string GAME_RESULT_WIN = "spades_game_won";
    public const string GAME_RESULT_LOOSE = "spades_game_loose";
    public const string BLIND_NIL = "spades_playing_blind_nil";
}

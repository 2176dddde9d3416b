namespace ZoroVozazo;

/// <summary>The names set aside for the events of the call bridge table.</summary>
public static class ZoroVozazoStrings
{
    public const string GAME_COMPLETE = "zorovozazo_game_complete";
    public const string NEW_ROUND = "zorovozazo_new_round";
    public const string GAME_RESULT_WIN = "zorovozazo_game_won";
    public const string GAME_RESULT_LOOSE = "zorovozazo_game_loose";
}

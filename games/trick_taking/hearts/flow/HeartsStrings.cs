namespace Hearts;

/// <summary>The names set aside for the events of the hearts table.</summary>
public static class HeartsStrings
{
    public const string GAME_COMPLETE = "hearts_game_complete";
    public const string NEW_ROUND = "hearts_new_round";
    public const string GAME_RESULT_WIN = "hearts_game_won";
    public const string GAME_RESULT_LOOSE = "hearts_game_loose";
    public const string SHOOTING_THE_MOON = "hearts_shooting_the_moon";
}

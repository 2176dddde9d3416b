/*
 * Holds the game's fixed string keys and its rules text, which is fetched and tidied at every read
 * of Rules.
 */
namespace TeenPattie;

public static class TeenPattieStrings
{
    public const string GAME_COMPLETE = "teenpattie_game_complete";
    public const string NEW_ROUND = "teenpattie_new_round";
    public const string GAME_RESULT_WIN = "teenpattie_game_won";
    public const string GAME_RESULT_LOOSE = "teenpattie_game_loose";

    public static string Rules => Assets.Text("games/teen_patti/teen_patti/data/rules.txt").ReplaceLineEndings("\n").Trim();
}

using VELTO_KIT;

namespace Spades;

/// <summary>A game's result read by team, 0 being the person's. The keys below 4 are the seats' own points.</summary>
public static class SpadesResult
{
    const int FirstGameKey = 4, FirstTotalKey = 6;

    extension(GameData result)
    {
        /// <summary>Of this game alone.</summary>
        public (int Points, int Bags) GameOf(int team) => Read(result, FirstGameKey + team);

        /// <summary>Of the match after this game.</summary>
        public (int Points, int Bags) TotalOf(int team) => Read(result, FirstTotalKey + team);

        public void Enter(int team, (int Points, int Bags) game, (int Points, int Bags) total)
        {
            Write(result, FirstGameKey + team, game);
            Write(result, FirstTotalKey + team, total);
        }
    }

    static (int, int) Read(GameData result, int key) => (result.scoreOfAllPlayers[key], (int)result.extraDataOfAllPlayers![key]);

    static void Write(GameData result, int key, (int Points, int Bags) score)
    {
        result.scoreOfAllPlayers[key] = score.Points;
        (result.extraDataOfAllPlayers ??= [])[key] = score.Bags;
    }
}

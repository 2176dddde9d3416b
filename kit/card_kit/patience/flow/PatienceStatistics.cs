namespace VELTO_KIT.Patience;

/// <summary>Keeps a patience's statistics, and saves them with every change.</summary>
public class PatienceStatistics(string key)
{
    /// <summary>No game lasts this long: a stored time above it is damage.</summary>
    const float LongestSeconds = 1e7f;

    public PLAYER_DATA playerData;

    /// <summary>The name of the stored record.</summary>
    public string spiderKey => key;

    /// <summary>The smaller of two records, of which 0 and nonsense mean none yet.</summary>
    public static float LeastTime(float stored, float time) => IsTime(stored) ? MathF.Min(stored, time) : time;

    public virtual void PreSyncData()
    {
        playerData = PlayerSettings.Load<PLAYER_DATA>(key);
        var data = playerData;
        if (Math.Min(Math.Min(data.gamePlayed, data.gameWon), Math.Min(data.gameLost, data.highScore)) < 0)
            playerData = default;
        playerData.lowestMovesTaken = Math.Max(0, playerData.lowestMovesTaken);
        if (!IsTime(playerData.leastTimeTaken))
            playerData.leastTimeTaken = 0;
        SyncData();
    }

    public void SyncData() => PlayerSettings.Save(key, playerData);

    public PLAYER_DATA GetPlayerData()
    {
        PreSyncData();
        return playerData;
    }

    public void GamePlayed() => Store(ref playerData.gamePlayed, playerData.gamePlayed + 1);

    public void GameWon() => Store(ref playerData.gameWon, playerData.gameWon + 1);

    public void GameLost() => Store(ref playerData.gameLost, playerData.gameLost + 1);

    public void HighScore(int score) => Store(ref playerData.highScore, Math.Max(playerData.highScore, score));

    public void LowestMoveTaken(int move) =>
        Store(ref playerData.lowestMovesTaken, playerData.lowestMovesTaken > 0 ? Math.Min(playerData.lowestMovesTaken, move) : move);

    public void LeastTimeTaken(float time) => Store(ref playerData.leastTimeTaken, LeastTime(playerData.leastTimeTaken, time));

    public void ResetData() => Store(ref playerData, default);

    static bool IsTime(float seconds) => seconds is > 0 and < LongestSeconds;

    void Store<T>(ref T member, T value)
    {
        member = value;
        SyncData();
    }
}

namespace IdentityAndSocial;

public enum SexType { MALE, FEMALE, UNSPECIFIED }

/// <summary>What the back end knows of a player, as it answers a login.</summary>
public sealed class StartupData
{
    public string DisplayName = "";
    public string AvatarUrl = "";
    public string CountryCode = "";
    public int XP;
    public int Sex;
    public int Age = -1;
    public List<GameStat> GameStats = [];
    public List<GameConfig> GamePool = [];
}

/// <summary>The player's totals in one game.</summary>
public sealed class GameStat
{
    public string GameName = "";
    public int GameId;
    public int WinCount;
    public int LoseCount;
    public int DrawCount;
    public int Score;
    public float TimeSpent;
}

/// <summary>A game that accepts results and has leaderboards.</summary>
public sealed class GameConfig
{
    public string GameName = "";
    public string GameId = "";
    public string[] LeaderBoardNames = [];
}

namespace UserProfile;

/// <summary>A profile with a career.</summary>
public sealed class PlayerInfo : PlayerProfile
{
    public string UserName = "";
    public string Id = "";
    public int AvatarIndex;
    public int FrameIndex;
    public int Rank;
    public int Level;
    public int Xp;
    public int TotalWinningCoin;
    public int GamesWon;
    public int TotalGame;
    public float WinRate;
    public int CurrentWinStreak;
    public int BestWinStreak;
    public int WorldRankRecord;
    public int CountryRankRecord;
}

namespace ZandolMatch3;

/// <summary>The show of a search, which always finds the scene's one bot. It takes the entry fee and can't be cancelled.</summary>
public sealed class ZI_MatchMackingLobby : Singleton<ZI_MatchMackingLobby>
{
    public required MatchmakingScreen screen;
    public required ZI_Profile profile;
    public required ZI_ChipSystem chips;

    public static ZI_MatchMackingLobby? instance => Instance;

    public void Init(Action<Sprite?, string> onMatchMakingComplete)
    {
        var bots = ProfileLoader.instance!;
        var (picture, name) = (bots.GetProfilePicByIndex(0), bots.GetNameByIndex(0));
        screen.ShowPerson(profile.ClientPic, profile.ClientName);
        screen.RunReel(picture, name, () => screen.FillPot(
            staked: () => chips.Add(-ZI_ChipSystem.EntryFee),
            filled: () => onMatchMakingComplete(picture, name)));
    }
}
